using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

namespace Quorzel;

// The lower the score, the better.
public partial class Leekha
{
    const int Trailing = 0,
        Leading = 1;

    /// <summary>Partners side by side.</summary>
    protected virtual IEnumerable<int> SeatsOnSheet => [0, 2, 1, 3];

    public override JObject? PlayerHandScore(int playerIndex)
    {
        if (!GameStore.InState("in_hand"))
            return null;
        if (!GameStore.Exists("new_engine") || GameStore.Read("hs.scores") is not JArray counted)
            return new JObject { ["score"] = CountScore(playerIndex), ["state"] = "" };
        var scores = counted.Select(score => (int)score).ToList();
        var mine = scores[playerIndex];
        return new JObject
        {
            ["score"] = mine,
            ["state"] =
                mine == scores.Min() ? "winning"
                : mine == scores.Max() ? "losing"
                : "",
        };
    }

    /// <summary>What a seat has taken so far, where the server does not count it.</summary>
    protected virtual int CountScore(int seat) => PenaltiesOf(seat).Sum(Penalties.Of);

    /// <summary>Of hearts only the number is known.</summary>
    protected static IEnumerable<Card> PenaltiesOf(int seat)
    {
        if ((int)GameStore.Read("hs.queen_eater", -1) == seat)
            yield return Penalties.Queen;
        if ((int)GameStore.Read("hs.diamonds_10_eater", -1) == seat)
            yield return Penalties.Ten;
        for (var hearts = (int)GameStore.ReadFromArray($"hs.num_eaten_hearts.{seat}", 0)!; hearts > 0; hearts--)
            yield return new(Suit.Hearts, rank: 0);
    }

    public override List<List<JToken>> GetRoundScores() => [.. (GameStore.Read("track_scores") ?? new JArray()).Select(Row)];

    public override JObject ScoresInfo(JArray scores)
    {
        var values = scores.Select(score => (float)score).ToList();
        if (values.Distinct().Count() < 2)
            return [];
        var isSideOneWorst = values.Where((_, seat) => seat % 2 == 1).Contains(values.Max());
        return new JObject { ["winIndex"] = isSideOneWorst ? new JArray(0, 2) : new JArray(1, 3) };
    }

    List<JToken> Row(JToken hand)
    {
        var scores = hand[0]!.Select(score => (int)score).ToList();
        var winner = (int)hand[1]!;
        return ["", .. SeatsOnSheet.Where(seat => seat < scores.Count).Select(Cell)];

        JObject Cell(int seat)
        {
            var cell = new JObject { ["score"] = scores[seat] };
            if (scores[seat] == scores.Max())
                cell["status"] = Trailing;
            else if (scores[seat] == scores.Min())
                cell["status"] = Leading;
            if (seat == winner)
                cell["wIndex"] = 1;
            return cell;
        }
    }
}
