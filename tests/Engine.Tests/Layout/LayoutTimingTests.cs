/*
 * Checks when layouts run, in what order, and that idle frames cost none. The Paragraph's Measured
 * counter shows whether a layout ran, Presented whether a frame was drawn, and OwnGroup's diary in
 * which order a component is called. Layouts normally run with the next frame; Rebuild and
 * UpdateAll do the work within the call.
 */
using static Quorzel.Engine.Tests.Boxes;

namespace Quorzel.Engine.Tests;

public class LayoutTimingTests : IDisposable
{
    readonly TestHost host = new(400, 400);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Only_what_changes_a_layout_starts_one()
    {
        var text = new Paragraph(1000);
        var movable = Box(20, 10, text);
        var column = Scenes.Place(Box(100, 100, new VerticalGroup()).With(movable, Box(10, 10)));
        // Stands apart from the column and has no group, so moving its 108 cards must not start a
        // layout.
        var table = Scenes.Place(Box(0, 0));
        for (var i = 0; i < 108; i++)
            table.Children.Add(Box(10, 10));
        // Lets the first layout pass, or it would be counted for the first change.
        host.Frames(3);
        bool Starts(Action change)
        {
            // Read before the change, so that measuring done within the change itself counts too.
            var before = text.Measured;
            change();
            host.Frames();
            return text.Measured > before;
        }

        Assert.False(Starts(() => { }));
        Assert.False(
            Starts(() =>
            {
                foreach (var card in table.Children)
                    card.Transform.Position += new System.Numerics.Vector3(1, 2, 0);
            })
        );
        Assert.False(Starts(() => column.Transform.LocalScale = new(2, 2, 1)));
        Assert.True(Starts(() => column.Transform.Size = new(120, 100)));
        Assert.True(Starts(() => column.Children[1].Transform.Size = new(10, 20)));
        Assert.True(Starts(() => column.Children[1].SetActive(false)));
        // The steps build on each other: this puts the plain box first, so the paragraph becomes
        // Children[1]. The next step adds a third child, and it is this one that Children[2] then
        // destroys, leaving the counted paragraph alive.
        Assert.True(Starts(() => column.Children[1].SetAsFirstSibling()));
        Assert.True(Starts(() => column.Children.Add(Box(10, 10))));
        Assert.True(Starts(() => column.Children[2].DestroyNow()));
        Assert.True(
            Starts(() =>
            {
                column.SetActive(false);
                column.SetActive(true);
            })
        );
    }

    [Fact]
    public void An_unchanged_frame_after_a_layout_is_not_drawn()
    {
        var column = Scenes.Place(Box(100, 100, new VerticalGroup()).With(Box(10, 10), Box(10, 10)));
        host.Frames(2);
        column.Children[0].Transform.Size = new(10, 30);
        host.Frames();
        // Taken after the frame that did the layout; the three idle frames must not add to it.
        var drawn = host.Window.Presented;
        host.Frames(3);
        Assert.Equal(drawn, host.Window.Presented);
    }

    [Fact]
    public void A_forced_rebuild_is_right_in_the_same_call_also_for_panels_below()
    {
        // Inner fills a plain box, which gets its width from the column. The column must therefore
        // be done first: 100 wide gives inner two shares of 50, and 60 gives two of 30.
        var inner = Box(1, 1, new HorizontalGroup { ExpandsWidth = true }).With(Box(1, 10), Box(1, 10));
        inner.Transform.Fill();
        var column = Scenes.Place(Box(100, 100, new VerticalGroup { ExpandsWidth = true }).With(Box(1, 40).With(inner)));
        Layouts.Rebuild(column.Transform);
        Assert.Equal("0 0 50 10, 50 0 50 10", inner.Places());

        column.Transform.Size = new(60, 100);
        Layouts.UpdateAll();
        Assert.Equal("0 0 30 10, 30 0 30 10", inner.Places());
    }

    [Fact]
    public void Components_of_the_application_take_part_and_are_told()
    {
        var own = new OwnGroup();
        var panel = Scenes.Place(Box(100, 100, own).With(Box(10, 10)));
        Layouts.Observe(own);
        host.Frames(2);
        // "resized" comes first, from the size set in WhenStarted. The across axis runs before the
        // upright one, and the second frame adds nothing.
        Assert.Equal(["resized", "before", "Horizontal True", "Vertical True", "after"], own.Diary);
        Assert.False(Layouts.IsRunning);
        host.ExpectError("no room");
        own.Fails = true;
        Layouts.Mark(panel.Transform);
        // Shares the frame with the group that throws, and must be laid out all the same.
        var other = Scenes.Place(Box(100, 100, new VerticalGroup()).With(Box(10, 10)));
        host.Frames();
        Assert.Equal("0 0 10 10", other.Places());
    }

    class OwnGroup : Component, ILayoutGroup, ILayoutObserver
    {
        public readonly List<string> Diary = [];
        public bool Fails;

        public void SetLayout(Axis axis)
        {
            // Fails on the second axis only, when the first has already been done.
            if (Fails && axis == Axis.Vertical)
                throw new InvalidOperationException("no room");
            Diary.Add($"{axis} {Layouts.IsRunning}");
        }

        public void BeforeLayout() => Diary.Add("before");

        public void AfterLayout() => Diary.Add("after");

        protected override void WhenStarted() => Transform.Size = new(90, 90);

        protected override void WhenResized() => Diary.Add("resized");
    }
}
