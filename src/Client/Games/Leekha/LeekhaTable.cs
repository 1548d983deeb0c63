[assembly: Template<Quorzel.LeekhaTable>("Scenes/Games/Leekha")]

namespace Quorzel;

/// <summary>Nothing else at this table depends on whether one plays.</summary>
public sealed class LeekhaUIController : TableUIController;

abstract class LeekhaTable : ITemplate
{
    const float ScoresWidth = 1000;

    public static SceneObject Build()
    {
        var cards = CardTable.Build();
        return SeatedTable.Build(
            "Leekha",
            cards,
            new LeekhaUIController(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth)),
            AwaitedCard.Build()
        );
    }
}
