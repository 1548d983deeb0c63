[assembly: Template<Quorzel.SbeetiyaTable>("Scenes/Games/Sbeetiya")]

namespace Quorzel;

/// <summary>Shows besides which cards were doubled.</summary>
abstract class SbeetiyaTable : ITemplate
{
    const float ScoresWidth = 1000;

    public static SceneObject Build()
    {
        var cards = CardTable.Build(new TarneebStacker(), static _ => new TrixCircleStacker());
        return SeatedTable.Build(
            "Sbeetiya",
            cards,
            new LeekhaUIController(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth)),
            AwaitedCard.Build(),
            OpenCardsRow.BuildAll()
        );
    }
}
