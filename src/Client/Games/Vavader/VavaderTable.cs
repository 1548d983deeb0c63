using Quorzel.Interface;

[assembly: Template<Quorzel.VavaderTable>("Scenes/Games/Vavader")]

namespace Quorzel;

/// <summary>The table of Vavader and its relatives.</summary>
abstract class VavaderTable : ITemplate
{
    const float CornersFromTop = 184, CornersHeight = 114, ScoresWidth = 470, BidWidth = 506;
    const int AllCards = 1000;

    public static SceneObject Build()
    {
        var (watched, played) = (PlayerUI.Seat(0), PlayerUI.Seat(0, isPlaying: true));
        var cards = CardTable.Build(new TarneebStacker(), open => new TarneebCircleStacker { stackPVSortingController1 = open });
        var table = new SceneObject("Vavader")
        {
            Components = { new InGameData() },
            Children =
            {
                GameTable.Build(),
                Corners((GameRoundsScore.Build(withRounds: false), ScoresWidth), (BidUI.Build(), BidWidth)),
                AwaitedCard.Build(0, -25),
                watched,
                played,
                cards,
                AboveCards(PlayerUI.Seat(1), PlayerUI.Seat(2), PlayerUI.Seat(3)),
            },
        };
        table.Components.Add(new TarneebUIController { player0 = watched, player0Playing = played, stacksController = cards.Get<StacksController>() });
        table.Transform.Fill();
        return table;
    }

    /// <summary>The pictures of the others lie on their cards, and tricks vanish below them.</summary>
    static SceneObject AboveCards(params ReadOnlySpan<SceneObject> seats)
    {
        var others = new SceneObject("Others") { Components = { new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGame, SortingOrder = AllCards }, new RayTester() } };
        others.Transform.Fill();
        foreach (var seat in seats)
            others.Children.Add(seat);
        return others;
    }

    /// <summary>What is known of the game and the hand, above the table.</summary>
    static SceneObject Corners(params ReadOnlySpan<(SceneObject Panel, float Width)> panels)
    {
        var corners = new SceneObject("Corners")
        {
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Pivot = new(0.5f, 1),
                AnchoredPosition = new(0, -CornersFromTop),
                Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, CornersHeight),
            },
            Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsHeight = true }, new ReadingOrder() },
        };
        foreach (var (panel, width) in panels)
        {
            // Whatever is written there.
            panel.Components.Add(new LayoutElement { MinWidth = width, PreferredWidth = width, LayoutPriority = 2 });
            corners.Children.Add(panel);
        }
        return corners;
    }
}
