[assembly: Template<Quorzel.EstimationTable>("Scenes/Games/Estimation")]

namespace Quorzel;

/// <summary>Nothing else at this table depends on whether one plays.</summary>
public sealed class EstimationUIController : TableUIController;

abstract class EstimationTable : ITemplate
{
    const float ScoresWidth = 640,
        BidWidth = 336;

    public static SceneObject Build()
    {
        var cards = CardTable.Build();
        return SeatedTable.Build(
            "Estimation",
            cards,
            new EstimationUIController(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth), (BidUI.Build(isNarrow: true), BidWidth)),
            AwaitedCard.Build(),
            EstimationsScoreParts.Build()
        );
    }
}
