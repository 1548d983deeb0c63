using Newtonsoft.Json.Linq;

[assembly: Template<Quorzel.RondaScores>("Prefabs/Popups/Games/Ronda/RondaScores")]

namespace Quorzel;

/// <summary>What each player has won in the whole game, by what it was for.</summary>
sealed class RondaScores : ScoreSheet, ITemplate
{
    public static SceneObject Build() => Build("RondaScores", new RondaScores());

    protected override (string Score, int Standing) ScoreOf(int seat)
    {
        var score = GameStore.gameModule?.PlayerHandScore(seat);
        return (score?["score"].ToText() ?? "", (bool?)score?["winning"] == true ? 1 : -1);
    }

    protected override IEnumerable<SheetLine> Read() =>
        (GameStore.Read("track_scores") as JObject ?? [])
            .Properties()
            .Select(static category => new SheetLine(
                category.Name,
                I18n.T(category.Name == "ronda" ? "games.ronda" : "games.ronda." + category.Name),
                category.Value
            ));
}
