using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>A few things side by side, which scroll if they don't fit: `new Shelf("HereNow", 200) { Items = { player, another } }`.</summary>
sealed class Shelf : KitObject
{
    public Shelf(string name, float height)
        : base(name)
    {
        Row = new SceneObject("Row")
        {
            Components =
            {
                Group,
                new ContentFitter { Width = Fit.Preferred },
                new ShelfStart(),
            },
        };
        Components.Add(new Image { Color = SKColors.Transparent });
        // The things go on to the edge of the screen.
        Components.Add(new RectangleMask { Padding = new(-Theme.Space.ScreenMargin, 0) });
        Components.Add(new LayoutElement { PreferredHeight = height });
        Components.Add(new ScrollView { Content = Row.Transform, Vertical = false });
        Children.Add(Row);
    }

    public SceneObject Row { get; }

    public HorizontalGroup Group { get; } = new() { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft };

    public ChildList Items => Row.Children;
}

/// <summary>Hangs the row on its object by the side where reading begins.</summary>
sealed class ShelfStart : Component
{
    protected override void WhenCreated() => Begin(Transform, ReadingOrder.BeginsAtRight(Transform));

    public static void Begin(Transform row, bool atRight)
    {
        var edge = atRight ? 1 : 0;
        (row.AnchorMin, row.AnchorMax, row.Pivot) = (new(edge, 0), new(edge, 1), new(edge, 0.5f));
        var group = row.Object.Get<HorizontalGroup>()!;
        group.IsReversed = atRight;
        group.Alignment = atRight ? Alignment.MiddleRight : Alignment.MiddleLeft;
    }
}
