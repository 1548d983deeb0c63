using Quorzel.Games.SpecialMoments;

namespace Quorzel;

/// <summary>A whole table with seats around its cards, for the templates of games.</summary>
public static class SeatedTable
{
    const int AllCards = 1000;

    /// <param name="controller">Changes between the player's and the watcher's view.</param>
    /// <param name="onCloth">What lies below the cards: corners, marks.</param>
    public static SceneObject Build(string name, SceneObject cards, TableUIController controller, params ReadOnlySpan<SceneObject> onCloth)
    {
        var (watched, played) = (PlayerUI.Seat(0), PlayerUI.Seat(0, isPlaying: true));
        (controller.player0, controller.player0Playing, controller.stacksController) = (watched, played, cards.Get<StacksController>());
        var table = new SceneObject(name)
        {
            Components = { new InGameData(), controller, new RoundResetToast() },
            Children = { GameTable.Build() },
        };
        table.Transform.Fill();
        foreach (var part in onCloth)
            table.Children.Add(part);
        table.Children.Add(watched);
        table.Children.Add(played);
        table.Children.Add(cards);
        table.Children.Add(OtherSeats());
        if (cards.FindDeepChild("MyHand") is not null)
        {
            foreach (var hint in controller.BuildHints())
                table.Children.Add(hint);
        }
        if (SpecialMomentsReceiver.Build() is { } moments)
            table.Children.Add(moments);
        if (EnableReporter.Build() is { } reporter)
            table.Children.Add(reporter);
        return table;
    }

    /// <summary>The pictures of the others lie on their cards, and tricks vanish below them.</summary>
    static SceneObject OtherSeats()
    {
        var others = new SceneObject("Others")
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AllCards,
                },
                new RayTester(),
            },
        };
        others.Transform.Fill();
        for (var seat = 1; seat < TableLayout.Current.Seats.Length; seat++)
            others.Children.Add(PlayerUI.Seat(seat));
        return others;
    }
}
