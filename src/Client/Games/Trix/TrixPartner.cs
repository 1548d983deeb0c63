using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.TrixPartner>(Colour = 0xFF7E1523)]

namespace Quorzel;

public sealed class TrixPartner : Trix
{
    protected override bool ShowsTwos => true;

    public override JObject? PlayerHandScore(int playerIndex) => TrixTeams.ScoreOf(playerIndex);

    protected override List<JToken> Row(JToken hand, int index) => TeamRow(hand, index);
}

/// <summary>Partners sit opposite each other and count together.</summary>
static class TrixTeams
{
    public static int[] Add(JToken scores) => [(int)scores[0]! + (int)scores[2]!, (int)scores[1]! + (int)scores[3]!];

    /// <summary>A seat's own score, and how its side stands.</summary>
    public static JObject? ScoreOf(int seat)
    {
        if (GameStore.Read("hs.scores") is not JArray scores)
            return null;
        var teams = Add(scores);
        var ahead = teams[seat % 2].CompareTo(teams[(seat + 1) % 2]);
        return new JObject
        {
            ["score"] = (int)scores[seat],
            ["state"] =
                ahead > 0 ? "winning"
                : ahead < 0 ? "losing"
                : "",
        };
    }
}
