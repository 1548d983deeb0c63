/*
 * Sets up a masked, vertically scrolling view around an empty grid. Callers put their cards into
 * Cards, and the grid's height follows its rows.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Cards in rows that scroll.</summary>
sealed class CardGrid : KitObject
{
    public const float CardWidth = 104;

    const float Spacing = 16;

    public CardGrid()
        : base("Cards")
    {
        // Anchored along the top edge with its pivot there, the grid takes the view's width and
        // grows downwards as rows are added, so the first row stays at the top.
        Cards = new SceneObject("Grid")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            Components =
            {
                new GridGroup
                {
                    // The height is derived from the width, so changing CardWidth keeps the cards'
                    // shape.
                    CellSize = new(CardWidth, CardButton.HeightOf(CardWidth)),
                    Spacing = new(Spacing),
                    Padding = new(Spacing),
                    Alignment = Alignment.UpperCenter,
                },
                new ContentFitter { Height = Fit.Preferred },
            },
        };
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(new RectangleMask());
        Components.Add(new ScrollView { Content = Cards.Transform, Horizontal = false });
        Components.Add(new LayoutElement { PreferredHeight = TableLayout.Current.IsWide ? 340 : TableLayout.Between(840, 1000) });
        Children.Add(Cards);
    }

    public SceneObject Cards { get; }
}
