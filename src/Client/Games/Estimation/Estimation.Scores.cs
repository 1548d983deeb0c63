using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

public sealed partial class Estimation
{
    const int Tricks = 13;

    public override string ScoresPopup => "Prefabs/Popups/Games/Estimation/EstimationScoresPopup";

    public override SceneObject? SeatBadge(int screenSeat) => EstimationPlayerHandInfo.Build(screenSeat);

    /// <summary>What a seat has said, with the suit and the number of the highest bid at the bidder's.</summary>
    public override JObject PlayerHandInfo(int playerIndex)
    {
        var estimate = GameStore.ReadFromArray($"hs.estimations.{playerIndex}", "").ToText();
        var taken = GameStore.ReadFromArray($"hs.num_eaten.{playerIndex}", "").ToText();
        var isBidder = (int)GameStore.Read("hs.bidder", -1) == playerIndex;
        return new()
        {
            ["hand_info"] = estimate is "" or "b" ? "" : estimate.ToUpperInvariant() + (taken == "" ? "" : "/" + taken),
            ["state_info"] = GetState(GameStore.ReadFromArray($"hs.states.{playerIndex}", "").ToText()),
            ["suit"] = isBidder ? GameStore.Read("hs.bid_suit").ToText() : "",
            ["bid_info"] = isBidder ? GameStore.Read("hs.bid").ToText() : "",
        };
    }

    /// <summary>Tricks against the estimate, and whether it can still be met.</summary>
    public override JObject? PlayerHandScore(int playerIndex)
    {
        if (GameStore.ReadFromArray($"hs.estimations.{playerIndex}", null) is not JValue { Type: JTokenType.Integer } said)
            return null;
        var (estimate, taken) = ((int)said, (int)GameStore.ReadFromArray($"hs.num_eaten.{playerIndex}", 0)!);
        var left = Tricks - (GameStore.Read("hs.num_eaten") ?? new JArray()).Sum(tricks => (int?)tricks ?? 0);
        return new()
        {
            ["score"] = string.Create(CultureInfo.InvariantCulture, $"{taken}/{estimate}"),
            ["state"] =
                taken == estimate ? "winning"
                : taken > estimate || left < estimate - taken ? "losing"
                : "in_hand",
        };
    }

    /// <summary>Writes the letters of a seat for players: each risk counts, and the bidder is the caller.</summary>
    public static string GetState(string state)
    {
        var risks = state.Count(letter => letter == 'r') + (state.Contains('2', StringComparison.Ordinal) ? 1 : 0);
        var letters = string.Concat(state.Where(letter => letter != 'r').Select(letter => $"{(letter == 'b' ? 'c' : letter)} "));
        return (
            risks switch
            {
                0 => "",
                1 => "R ",
                _ => string.Create(CultureInfo.InvariantCulture, $"{risks}R "),
            } + letters
        ).ToUpperInvariant();
    }

    /// <summary>A cell for each seat, or a single one for a round in which nobody met his estimate: the next counts more.</summary>
    public override List<List<JToken>> GetRoundScores()
    {
        var rows = new List<List<JToken>>();
        var multiplier = 1;
        foreach (var round in GameStore.Read("track_scores") ?? new JArray())
        {
            var scores = round[0]!.Select(score => (int?)score ?? 0).ToList();
            multiplier = scores.Contains(0) ? multiplier + 1 : 1;
            rows.Add(
                scores.TrueForAll(score => score == 0)
                    ?
                    [
                        new JObject
                        {
                            ["multiplier"] = multiplier,
                            ["totalRisk"] = Number(round, 6),
                            ["bonusScore"] = Number(round, 7),
                            ["wIndex"] = round[3],
                        },
                    ]
                    : [.. scores.Select((_, seat) => CellOf(round, seat))]
            );
        }
        return rows;
    }

    static JObject CellOf(JToken round, int seat)
    {
        var (estimate, taken) = (round[2]![seat]!, round[5]![seat]!);
        return new()
        {
            ["score"] = round[0]![seat],
            ["status"] = estimate.ToText() == taken.ToText(),
            ["wIndex"] = (int)round[1]! == seat ? round[3] : null,
            ["totalRisk"] = Number(round, 6),
            ["bonusScore"] = Number(round, 7),
            ["wPlayer"] = new JArray($"{taken.ToText()}/{estimate.ToText()}", GetState(round[4]![seat].ToText())),
        };
    }

    /// <summary>Older rounds end before it.</summary>
    static int Number(JToken round, int place) => place < round.Count() ? (int)round[place]! : 0;
}
