using System.Globalization;
using Newtonsoft.Json.Linq;

[assembly: Template<Quorzel.BasraScoresPopup>("Prefabs/Popups/Games/OldPopups/BasraScoresPopup")]

namespace Quorzel;

sealed class BasraScoresPopup : ScoreSheet, ITemplate
{
    /// <summary>As each round tells them. The cards taken bring nothing by themselves.</summary>
    static readonly string[] parts = ["most", "extra", "basras", "cards"];

    public static SceneObject Build() => Build("BasraScoresPopup", new BasraScoresPopup());

    protected override (string Score, int Standing) ScoreOf(int seat)
    {
        var scores = TeamScores.Of(isPartnered: false);
        return (TeamScores.TextOf(seat, scores), TeamScores.StandingOf(seat, scores));
    }

    protected override IEnumerable<SheetLine> Read() =>
        (GameStore.Read("track_scores") as JArray ?? []).SelectMany(static (round, i) => LinesOf(round, i + 1));

    static IEnumerable<SheetLine> LinesOf(JToken round, int number)
    {
        var text = number.ToString(CultureInfo.InvariantCulture);
        yield return new(text, I18n.T("basra.scores.round", "NUMBER", text));
        for (var part = 0; part < parts.Length; part++)
            yield return new($"{text}.{parts[part]}", I18n.T("basra.scores." + parts[part]), round[part]);
        var sums = new JArray(Enumerable.Range(0, 2).Select(seat => round.Take(parts.Length - 1).Sum(part => (int)part[seat]!)));
        yield return new(text + ".sum", I18n.T("basra.scores.sum"), sums, IsSum: true);
    }
}
