[assembly: Template<Quorzel.ShayebTable>("Scenes/Games/Shayeb")]

namespace Quorzel;

/// <summary>Every seat's pairs lie before it; there is nothing else on the table.</summary>
abstract class ShayebTable : ITemplate
{
    const float ScoresWidth = 1000;

    public static SceneObject Build()
    {
        var middle = MeldTable.Middle([
            .. MeldLayout.Current.Seats.Select(
                static (room, seat) =>
                    MeldTable.Melds(room, ChildAlignment.HorizontaLeftUpper, new ShayebNzoolStacksController { indexUI = seat })
            ),
        ]);
        return MeldTable.Seat(
            "Shayeb",
            MeldTable.Build(static () => new ShayebStacker(), middle),
            new ShayebUIController(),
            TableCorners.Build((GameRoundsScore.Build(), ScoresWidth)),
            MeldPanel.Build(new ShayebSumUI())
        );
    }
}
