[assembly: Template<Quorzel.BatakTable>("Scenes/Games/Batak")]

namespace Quorzel;

/// <summary>Nothing else at this table depends on whether one plays.</summary>
public sealed class BatakUIController : TableUIController;

abstract class BatakTable : ITemplate
{
    const float ScoresWidth = 640,
        BidWidth = 336;

    public static SceneObject Build()
    {
        var cards = CardTable.Build();
        var table = SeatedTable.Build(
            "Batak",
            cards,
            new BatakUIController(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth), (BidUI.Build(isNarrow: true), BidWidth)),
            AwaitedCard.Build()
        );
        // The tricks stand beside the bid, at the picture.
        foreach (var seat in table.GetAllInChildren<PlayerUI>(includeInactive: true))
        {
            seat.scoreBadge!.ActiveSelf = false;
            seat.scoreBadge = null;
        }
        return table;
    }
}
