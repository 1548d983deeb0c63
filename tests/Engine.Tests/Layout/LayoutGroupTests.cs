/*
 * Checks where layout groups and fitters put children, and how large they make them. Cases holds a
 * rule in words, a group, a function that makes the children, and the expected places;
 * Places_children puts each group on a panel of 300 by 100 and runs one frame. Places are compared
 * as text, "x y width height" for each child, counted from the parent's upper left corner. Two
 * further tests cover fitters inside fitters and boxes that keep their proportions.
 */
using static Quorzel.Engine.Tests.Boxes;

namespace Quorzel.Engine.Tests;

public class LayoutGroupTests : IDisposable
{
    readonly TestHost host = new(400, 400);

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The flexible share goes to both axes. In a row a child with a share therefore also fills the
    /// height of 100, while one left at -1 keeps its preferred 10.
    /// </summary>
    static LayoutElement Wants(float width, float height, float flexible = -1) =>
        new()
        {
            PreferredWidth = width,
            PreferredHeight = height,
            FlexibleWidth = flexible,
            FlexibleHeight = flexible,
        };

    /// <summary>
    /// Children come as functions, so they are built when the test runs, with its host already
    /// there. Flexible shares: 300 less 40 of spacing and 70 preferred leaves 190, split 1 to 3
    /// into 47.5 and 142.5, which gives widths of 57.5 and 152.5. Squeezing: minimums add up to 100
    /// and preferred widths to 400, so 300 lies 2/3 of the way; the children get 100 + 2/3 of 200 =
    /// 233.33 and 2/3 of 100 = 66.67.
    /// </summary>
    public static TheoryData<string, LayoutGroup, Func<SceneObject[]>, string> Cases =>
        new()
        {
            {
                "children keep their size, the row stands where the alignment says",
                new HorizontalGroup
                {
                    Spacing = 10,
                    Alignment = Alignment.LowerRight,
                    Padding = new(5),
                },
                () => [Box(40, 20), Box(30, 60)],
                "215 75 40 20, 265 35 30 60"
            },
            {
                "negative spacing overlaps",
                new HorizontalGroup { Spacing = -15 },
                () => [Box(40, 20), Box(40, 20), Box(40, 20)],
                "0 0 40 20, 25 0 40 20, 50 0 40 20"
            },
            {
                "a reversed row begins with the last",
                new HorizontalGroup { IsReversed = true },
                () => [Box(40, 20), Box(30, 20)],
                "30 0 40 20, 0 0 30 20"
            },
            {
                "what is left over goes by flexible shares",
                new HorizontalGroup { Spacing = 20 },
                () => [Box(0, 0, Wants(50, 10)), Box(0, 0, Wants(10, 10, 1)), Box(0, 0, Wants(10, 10, 3))],
                "0 0 50 10, 70 0 57.5 100, 147.5 0 152.5 100"
            },
            {
                "too little room squeezes between minimum and preferred",
                new HorizontalGroup(),
                () =>
                    [
                        Box(
                            0,
                            0,
                            new LayoutElement
                            {
                                MinWidth = 100,
                                PreferredWidth = 300,
                                PreferredHeight = 10,
                            }
                        ),
                        Box(0, 0, Wants(100, 10)),
                    ],
                "0 0 233.33 10, 233.33 0 66.67 10"
            },
            {
                "expanding shares the room, and fills across",
                new VerticalGroup
                {
                    ExpandsWidth = true,
                    ExpandsHeight = true,
                    Padding = new(0, 0, 20, 0),
                },
                () => [Box(10, 10), Box(10, 10)],
                "0 20 300 40, 0 60 300 40"
            },
            {
                "without control a child stands in its slot as the alignment says",
                new VerticalGroup
                {
                    ControlsHeight = false,
                    ControlsWidth = false,
                    ExpandsHeight = true,
                    Alignment = Alignment.MiddleCenter,
                },
                () => [Box(10, 10), Box(20, 20)],
                "145 17.5 10 10, 140 62.5 20 20"
            },
            {
                "a paragraph's height follows the width it was given",
                new VerticalGroup { Spacing = 5 },
                () => [Box(0, 0, new Paragraph(6000)), Box(30, 10)],
                "0 0 300 20, 0 25 30 10"
            },
            {
                "ignored and hidden children take no room",
                new VerticalGroup(),
                () => [Box(20, 30, new LayoutElement { IgnoresLayout = true }), Hidden(Box(20, 30)), Box(20, 30)],
                "140 35 20 30, 140 35 20 30, 0 0 20 30"
            },
            {
                "scale does not count",
                new HorizontalGroup(),
                () => [Scaled(Box(40, 20), -1), Scaled(Box(40, 20), 3)],
                "0 0 40 20, 40 0 40 20"
            },
            {
                "a grid fills rows as wide as fit",
                new GridGroup
                {
                    CellSize = new(90, 30),
                    Spacing = new(10, 5),
                    Alignment = Alignment.UpperCenter,
                },
                () => [Box(1, 1), Box(1, 1), Box(1, 1), Box(1, 1)],
                "5 0 90 30, 105 0 90 30, 205 0 90 30, 5 35 90 30"
            },
            {
                "a grid of two columns from the upper right",
                new GridGroup
                {
                    CellSize = new(50, 30),
                    Limit = GridLimit.Columns,
                    StartCorner = GridCorner.UpperRight,
                },
                () => [Box(1, 1), Box(1, 1), Box(1, 1)],
                "50 0 50 30, 0 0 50 30, 50 30 50 30"
            },
            {
                "a grid of two rows, column after column, from below",
                new GridGroup
                {
                    CellSize = new(50, 30),
                    Limit = GridLimit.Rows,
                    StartAxis = Axis.Vertical,
                    StartCorner = GridCorner.LowerLeft,
                    Alignment = Alignment.LowerLeft,
                },
                () => [Box(1, 1), Box(1, 1), Box(1, 1)],
                "0 70 50 30, 0 40 50 30, 50 70 50 30"
            },
        };

    /// <summary>
    /// Slots without control: 100 less 10 and 20 leaves 70, so the slots are 45 and 55 high; the
    /// first child stands at (45 - 10) / 2 = 17.5, the second at 45 + (55 - 20) / 2 = 62.5. The
    /// paragraph needs its width first: 6000 / 300 = 20 high. The centred grid fits three cells, 3
    /// * 90 + 2 * 10 = 290, and starts at 5. Ignored and hidden children stay in the middle of the
    /// panel, at 140 35, where no group has moved them.
    /// </summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void Places_children(string rule, LayoutGroup group, Func<SceneObject[]> children, string expected)
    {
        var panel = Scenes.Place(Box(300, 100, group).With(children()));
        host.Frames();
        // Names the rule, because the numbers alone would not tell which case failed.
        Assert.True(expected == panel.Places(), $"{rule}: {expected} expected, {panel.Places()} found");
    }

    [Fact]
    public void Fitters_at_every_depth_settle_in_one_frame()
    {
        // The group leaves the children's sizes alone and only stacks them; the fitter then takes
        // the widest width and the sum of the heights. It starts at 1 by 1, so a right size can
        // only come from the fitter.
        static SceneObject Fitted(params SceneObject[] children) =>
            Box(
                    1,
                    1,
                    new VerticalGroup { ControlsHeight = false, ControlsWidth = false },
                    new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred }
                )
                .With(children);
        var inner = Fitted(Box(30, 10), Box(20, 10));
        // Sizes must be found from the inside out: inner is 30 by 10 + 10 = 20, the one around it
        // 30 by 20 + 5 = 25, and outer 40 by 25 + 7 = 32. If a parent were measured first, it
        // would still see 1 by 1 and need more frames.
        var outer = Fitted(Fitted(inner, Box(10, 5)), Box(40, 7));
        Scenes.Place(Box(300, 300).With(outer));
        host.Frames();
        Assert.Equal((new(40, 32), new(30, 20)), (outer.Transform.Size, inner.Transform.Size));
        Assert.Equal("0 0 30 25, 0 25 40 7", outer.Places());
    }

    [Theory]
    [InlineData(AspectMode.WidthDecides, "100 25 100 50")]
    [InlineData(AspectMode.HeightDecides, "130 40 40 20")]
    [InlineData(AspectMode.FitParent, "50 0 200 100")]
    [InlineData(AspectMode.CoverParent, "0 -25 300 150")]
    public void Proportions_are_kept(AspectMode mode, string expected)
    {
        // The child starts at 100 by 20 and stays centred. From its width it gets 100 / 2 = 50
        // high, from its height 20 * 2 = 40 wide. Inside 300 by 100 the largest fit is 200 by 100;
        // to cover it takes 300 by 150, which sticks out by 25 above and below.
        var child = Box(100, 20, new AspectFitter { Mode = mode, Ratio = 2 });
        Scenes.Place(Box(300, 100).With(child));
        host.Frames();
        Assert.Equal(expected, child.Place());
    }

    /// <summary>
    /// Returns the item so that it can be used within a list of children.
    /// </summary>
    static SceneObject Hidden(SceneObject item)
    {
        item.ActiveSelf = false;
        return item;
    }

    /// <summary>
    /// Changes only the scale across. Place reads the unscaled rectangle, so the expected widths
    /// stay 40 even at -1 and 3.
    /// </summary>
    static SceneObject Scaled(SceneObject item, float scale)
    {
        item.Transform.LocalScale = new(scale, 1, 1);
        return item;
    }
}
