[assembly: Template<Quorzel.HandTable>("Scenes/Games/Hand")]
[assembly: Template<Quorzel.HandTable>("Scenes/Games/HandLandscape")]

namespace Quorzel;

/// <summary>The table of Hand and its forms. Each player's melds lie before their seat.</summary>
abstract class HandTable : ITemplate
{
    const float ScoresWidth = 1000;

    public static SceneObject Build() => Build(MeldPanel.Build(new HandSumUI()));

    /// <param name="panel">Lays the player's melds down.</param>
    internal static SceneObject Build(SceneObject panel)
    {
        var places = MeldLayout.Current;
        // Two players have the room of four.
        Area[] rooms = GameStore.GetNumPlayers() == 2 ? [places.Sides[0], places.Seats[1], places.Sides[1], places.Seats[3]] : places.Seats;
        SceneObject[] seats =
        [
            .. rooms.Select(
                static (room, seat) =>
                    MeldTable.Melds(
                        room,
                        ArrangementOf(seat),
                        new HandgameNzoolStacksController { indexUI = seat },
                        isCentred: seat % 2 == 0
                    )
            ),
        ];
        var extra = MeldTable.Melds(
            places.Extra,
            ChildAlignment.HorizontaLeftUpper,
            new HandgameNzoolStacksController { indexUI = HandgameNzoolStacksController.Extra }
        );
        extra.Components.Add(new ExtraMeldsRoom { Neighbours = [.. seats.Where((_, seat) => rooms[seat].Overlaps(places.Extra))] });
        var cards = MeldTable.Build(static () => new MeldStacker(), new() { stackType = StacksType.Zero }, [.. seats, extra]);
        var table = MeldTable.Seat(
            "Hand",
            cards,
            new MeldUIController(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth)),
            panel,
            static () => GameStore.gameModule is Concan ? new ConcanOnboarding() : new HandOnboarding()
        );
        if (GameStore.GetGameModuleName() is nameof(Handgame) or nameof(Concan))
            table.Components.Add(new TooltipOnboarding());
        return table;
    }

    /// <summary>Those at the sides begin there.</summary>
    static ChildAlignment ArrangementOf(int screenSeat) =>
        screenSeat == 1 ? ChildAlignment.HorizontaRightUpper : ChildAlignment.HorizontaLeftUpper;
}
