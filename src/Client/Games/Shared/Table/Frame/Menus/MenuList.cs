using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>What the menus of a table open.</summary>
static class MenuList
{
    const float Width = 560,
        Inset = 16;
    const int TilesInRow = 4;

    /// <summary>Entries below each other.</summary>
    public static SceneObject Rows(string name, IEnumerable<TableButton> entries)
    {
        var list = Hidden(name, Theme.Popup.Image(Theme.Radius.Panel), new VerticalGroup { Padding = new(Inset), ExpandsWidth = true });
        list.Transform.Size = new(Width, 0);
        foreach (var entry in entries)
            entry.StandOn(
                list,
                new ListRow(entry.GetType().Name)
                {
                    Icon = entry.Icon,
                    Term = entry.Term,
                    Surface = new(SKColors.Transparent, Theme.Ivory),
                }
            );
        return list;
    }

    /// <summary>Entries beside each other, for tables that have room for few at a time.</summary>
    public static SceneObject Tiles(string name, Area place, IEnumerable<TableButton> entries)
    {
        var width = (place.Width - (TilesInRow - 1) * Theme.Space.BetweenTargets) / TilesInRow;
        var list = Hidden(
            name,
            new Image { Color = SKColors.Transparent },
            ReadingGrid.Of(TilesInRow, new(width, place.Height), Theme.Space.BetweenTargets)
        );
        list.Get<ContentFitter>()!.Width = Fit.Preferred;
        foreach (var entry in entries)
            entry.StandOn(list, TableFrame.Tile(entry, place.Height));
        return list;
    }

    static SceneObject Hidden(string name, Graphic ground, LayoutGroup group) =>
        new(name)
        {
            ActiveSelf = false,
            Components =
            {
                ground,
                group,
                new ContentFitter { Height = Fit.Preferred },
                new TransparencyGroup(),
                new TableButtons(),
                // Above the cards, and what the table itself asks.
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGameLightbox,
                    SortingOrder = 1,
                },
                new RayTester(),
            },
        };
}
