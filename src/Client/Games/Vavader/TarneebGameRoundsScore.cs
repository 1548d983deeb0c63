namespace Quorzel;

/// <summary>The scores of Vavader and its relatives, with what only some of them have.</summary>
public sealed class TarneebGameRoundsScore : GameRoundsScore
{
    public SceneObject? bidTarneebSyrian41 { get; private init; }
    public SceneObject? tarneebegyptionMultiplier { get; private init; }

    /// <summary>A panel for the templates of these games.</summary>
    /// <param name="syrian">Seen in Syrian 41 alone.</param>
    /// <param name="egyptian">Seen in Egyptian Vavader alone.</param>
    public static SceneObject Build(SceneObject? syrian = null, SceneObject? egyptian = null)
    {
        var panel = Build(
            new TarneebGameRoundsScore { bidTarneebSyrian41 = syrian, tarneebegyptionMultiplier = egyptian },
            withRounds: false
        );
        foreach (var part in (SceneObject?[])[syrian, egyptian])
            if (part is not null)
                panel.Children.Add(part);
        return panel;
    }

    public override void RenderScores()
    {
        base.RenderScores();
        bidTarneebSyrian41.OrNull()?.SetActive(GameStore.IsTarneebSyrian41());
        tarneebegyptionMultiplier.OrNull()?.SetActive(GameStore.IsTarneebEgyptian());
    }
}
