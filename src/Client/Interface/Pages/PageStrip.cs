using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Pages of equal cells, the first of which may hold fewer.</summary>
sealed class PageStrip : KitObject
{
    readonly SceneObject pages;

    public PageStrip(string name, float height)
        : base(name)
    {
        pages = new("Pages")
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
        Component = new() { Content = pages.Transform };
        Dots = new(Component);
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(Component);
        Components.Add(new RectangleMask());
        Components.Add(new ReadingSpace { TurnsTexts = false });
        Components.Add(
            new LayoutElement
            {
                Width = 0,
                FlexibleWidth = 1,
                Height = height,
            }
        );
        Children.Add(pages);
    }

    public PagedScrollView Component { get; }

    public PageDots Dots { get; }

    /// <param name="rows">Of as many cells each as there are columns; the last ones may be missing.</param>
    public void Add(int columns, int rows, IReadOnlyList<SceneObject> cells) =>
        pages.Children.Add(EqualCells.Build("Page", columns, rows, cells));
}
