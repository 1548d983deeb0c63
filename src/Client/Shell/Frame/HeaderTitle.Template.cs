/*
 * Builds the object tree of the header for upright and for wide screens; both templates go through
 * the same private Build and differ only in the distance from the top and in what surrounds the
 * row. The parts that the component needs later are handed to it first, then its object is made,
 * and only then are the entered buttons laid on that object and given faces. Faces start hidden,
 * and ShowButtons decides which are seen.
 */
using Quorzel.Home;
using Quorzel.Interface;

[assembly: Template<Quorzel.HeaderTitle>("Shell/Header")]
[assembly: Template<Quorzel.HeaderTitle.Wide>("Shell/HeaderLandscape")]

namespace Quorzel;

public sealed partial class HeaderTitle : ITemplate
{
    const float FromTop = 36,
        FromTopWide = 16,
        RecordingSize = 64;

    /// <summary>Two buttons may stand at each side.</summary>
    const float TitleWidth =
        Theme.CanvasWidth - 2 * (Theme.Space.ScreenMargin + 2 * (Theme.Space.TouchTarget + Theme.Space.BetweenTargets));

    /// <summary>For screens that lie on their side: from edge to edge.</summary>
    internal abstract class Wide : ITemplate
    {
        public static SceneObject Build() => HeaderTitle.Build(isWide: true);
    }

    public static SceneObject Build() => Build(isWide: false);

    static SceneObject Build(bool isWide)
    {
        // Render switches wrapping on again for screens that are not tables.
        var title = Theme.Headline1.Label(Theme.Ivory);
        // Long names are written smaller, and at a table on one line, or they would run into what it says below them.
        (title.Wraps, title.SmallestSize, title.LargestSize) = (false, Theme.Body1.Size, Theme.Headline1.Size);
        // Takes no part in the row's layout, so it neither pushes the buttons aside nor moves when
        // some of them are hidden.
        var titlePlace = new SceneObject("Title")
        {
            Transform = { Size = new(TitleWidth, Theme.Space.TouchTarget) },
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new Button(),
                new LayoutElement { IgnoresLayout = true },
            },
            Children =
            {
                new SceneObject("Text") { Transform = { Size = new(TitleWidth, Theme.Space.TouchTarget) }, Components = { title } },
            },
        };
        var header = new HeaderTitle
        {
            titleText = title,
            titleButton = titlePlace.Get<Button>()!,
            backArrow = new IconButton("BackArrow", "arrow-left") { Clicked = { () => OurSceneManager.GetBack() } },
            recordingCircle = RecordingCircle(),
        };
        var row = new SceneObject("Row")
        {
            Components =
            {
                new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter },
            },
            // Where the title is empty, buttons may stand on its place.
            Children = { titlePlace, header.backArrow },
        };
        // Anchors and pivot lie on the upper edge, so the offset is the gap above the header: 36
        // upright, 16 wide. Render shows and hides Children[0], so what holds the row has to stay
        // the first child.
        var place = new SceneObject("Header")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                AnchoredPosition = new(0, isWide ? -FromTopWide : -FromTop),
                SizeDelta = new(0, Theme.Space.TouchTarget),
            },
            // Turned first: what the header shows at once asks which way it lies.
            Components = { new RTL(), header },
            Children = { isWide ? Across(row) : ScreenColumn.Around(row) },
        };
        // Needs the finished object, since the entries become components of it. Each also gets
        // ShowButtons as what its Refresh calls.
        header.buttons = Entries.Enter<HeaderButton>(place, header.ShowButtons);
        header.others.Object.ActiveSelf = false;
        header.others.Children.Add(header.waiting);
        // ToLookup makes all faces at once and keeps the entries' order on both sides: orders 10
        // and 30 at the start and 20 at the end give 10, 30, the circle, Room, 20. ShareRow finds
        // Room by its name and moves it to the front, which pushes all buttons to the end.
        var faces = header.buttons.ToLookup(button => button.IsAtStart, Face);
        foreach (
            var part in (SceneObject[])
                [
                    .. faces[true],
                    header.recordingCircle,
                    new("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                    .. faces[false],
                    header.others,
                ]
        )
            row.Children.Add(part);
        return place;
    }

    static SceneObject Face(HeaderButton button)
    {
        var face = new IconButton(button.GetType().Name, button.Icon) { Object = { ActiveSelf = false } };
        if (button.Build() is { } own)
        {
            face.Picture.Object.ActiveSelf = false;
            face.Children.Add(own);
        }
        // Without this Face stays null, and Show would return before it ever made the button
        // visible.
        button.StandOn(face);
        return face;
    }

    static SceneObject Across(SceneObject row)
    {
        var place = new SceneObject("Column")
        {
            Components =
            {
                new HorizontalGroup
                {
                    Padding = new(Theme.Space.ScreenMargin, 0),
                    ExpandsWidth = true,
                    ExpandsHeight = true,
                },
            },
            Children = { row },
        };
        place.Transform.Fill();
        return place;
    }

    static SceneObject RecordingCircle() =>
        new("RecordingCircle")
        {
            ActiveSelf = false,
            Transform = { Size = new(RecordingSize) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Buttons.Red.Top,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Ivory,
                    OutlineWidth = 4,
                },
                new Button { Clicked = { WarnOfRecording } },
            },
        };
}
