using Quorzel.Interface;

namespace Quorzel;

/// <summary>The panels that tell how the game and the hand stand, for the templates of games.</summary>
public static class TableCorners
{
    /// <param name="panels">In reading order, with the width that each has where they lie beside each other.</param>
    public static SceneObject Build(params ReadOnlySpan<(SceneObject Panel, float Width)> panels)
    {
        var places = TableLayout.Current;
        LinearGroup group = places.IsWide
            ? new VerticalGroup
            {
                ExpandsWidth = true,
                ExpandsHeight = true,
                Spacing = Theme.Space.BetweenTargets,
            }
            : new HorizontalGroup { ExpandsHeight = true, Spacing = Theme.Space.BetweenBlocks };
        var corners = new SceneObject("Corners")
        {
            Components = { group, new ReadingOrder(), new TableLight(), new NewGameHiddenElement() },
        };
        places.Corners.ApplyTo(corners.Transform);
        foreach (var (panel, width) in panels)
        {
            // Whatever is written there. One alone has all the room.
            if (!places.IsWide)
                panel.Components.Add(
                    new LayoutElement
                    {
                        Width = width,
                        FlexibleWidth = 1,
                        LayoutPriority = 2,
                    }
                );
            corners.Children.Add(panel);
        }
        return corners;
    }
}
