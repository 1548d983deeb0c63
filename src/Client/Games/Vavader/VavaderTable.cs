[assembly: Template<Quorzel.VavaderTable>("Scenes/Games/Vavader")]

namespace Quorzel;

/// <summary>The table of Vavader and its relatives.</summary>
abstract class VavaderTable : ITemplate
{
    const float Width = 976;

    /// <summary>Two scores, or one for each player.</summary>
    static float ScoresWidth => PlayerScoreUI.RealPartnering() ? 470 : 640;

    public static SceneObject Build()
    {
        var cards = CardTable.Build();
        return SeatedTable.Build(
            "Vavader",
            cards,
            new TarneebUIController(),
            TableCorners.Build(
                (GameRoundsScore.Build(withRounds: false), ScoresWidth),
                (BidUI.Build(isNarrow: !PlayerScoreUI.RealPartnering()), Width - ScoresWidth)
            ),
            AwaitedCard.Build()
        );
    }
}
