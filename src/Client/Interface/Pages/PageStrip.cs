using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// Pages as wide as the strip, to turn by dragging: `var offers = new PageStrip("Offers", 344)`, then
/// `offers.Pages.Children.Add(page)`. Its <see cref="Dots"/> stand wherever one likes.
/// </summary>
sealed class PageStrip : KitObject
{
    public PageStrip(string name, float height)
        : base(name)
    {
        Pages = new("Pages")
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(0, 1),
                Pivot = new(0, 0.5f),
                SizeDelta = default,
            },
            Components =
            {
                new HorizontalGroup
                {
                    Spacing = Theme.Space.BetweenBlocks,
                    ExpandsWidth = true,
                    ExpandsHeight = true,
                },
            },
        };
        Component = new() { Content = Pages.Transform };
        Dots = new(Component);
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(Component);
        Components.Add(Mask);
        Components.Add(new ReadingSpace { TurnsTexts = false });
        Components.Add(
            new LayoutElement
            {
                Width = 0,
                FlexibleWidth = 1,
                Height = height,
            }
        );
        Children.Add(Pages);
    }

    public PagedScrollView Component { get; }

    public SceneObject Pages { get; }

    public PageDots Dots { get; }

    public RectangleMask Mask { get; } = new();

    /// <summary>A page of equal cells.</summary>
    /// <param name="rows">Of as many cells each as there are columns; the last ones may be missing.</param>
    public void Add(int columns, int rows, IReadOnlyList<SceneObject> cells) =>
        Pages.Children.Add(EqualCells.Build("Page", columns, rows, cells));
}
