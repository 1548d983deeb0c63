using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.Games.ShootIt.ShootItFormationConfiguratorPopup>("Prefabs/Popups/Games/ShootIt/FormationConfiguratorPopup")]

namespace Quorzel.Games.ShootIt;

sealed partial class ShootItFormationConfiguratorPopup
{
    const int Columns = 3,
        Rows = 2;

    static readonly Vector2 view = new(
        Columns * ShootItFormationListItem.Width + (Columns - 1) * Theme.Space.BetweenTargets,
        Rows * ShootItFormationListItem.Height + (Rows - 1) * Theme.Space.BetweenTargets
    );

    public static SceneObject Build()
    {
        var pages = new SceneObject("Pages")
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
        var strip = new PagedScrollView { Content = pages.Transform };
        var dots = new PageDots(strip);
        return new PopupPanel("FormationConfiguratorPopup", icon: null, width: view.X + 2 * Theme.Space.InsideWide)
        {
            Components =
            {
                new ShootItFormationConfiguratorPopup { horizontalScrollSnap = strip, dots = dots.Component },
            },
            Children =
            {
                PopupPanel.Header("game.shootit.formations"),
                new SceneObject("Formations")
                {
                    Components =
                    {
                        new Image { Color = SKColors.Transparent },
                        new RectangleMask(),
                        new LayoutElement { PreferredHeight = view.Y },
                        strip,
                    },
                    Children = { pages },
                },
                dots,
            },
        };
    }

    static SceneObject Page() =>
        new("Page")
        {
            Components =
            {
                ReadingGrid.Of(Columns, new(ShootItFormationListItem.Width, ShootItFormationListItem.Height), Theme.Space.BetweenTargets),
            },
        };
}
