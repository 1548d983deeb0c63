using Newtonsoft.Json.Linq;

namespace Quorzel;

public partial class Vavader
{
    /// <summary>The bid, at the seat of whoever made it.</summary>
    public override JObject? PlayerHandInfo(int playerIndex)
    {
        if ((int?)GameStore.Read("hs.bidder") != playerIndex || GameStore.Read("hs.bid", "0").ToText() == "0")
            return null;
        return new JObject { ["hand_info"] = (int)GameStore.Read("hs.bid")!, ["suit"] = GameStore.Read("hs.tarneeb").ToText() };
    }

    /// <summary>The tricks of a seat. Those of the bidders tell whether the bid is made, or can't be any more.</summary>
    public override JObject? PlayerHandScore(int playerIndex)
    {
        if (!GameStore.Exists(["hs.num_eaten", "hs.bidder", "hs.bid"]))
            return null;
        var eaten = GameStore.Read("hs.num_eaten")!;
        var (bidder, bid) = ((int)GameStore.Read("hs.bidder")!, (int)GameStore.Read("hs.bid")!);
        int TakenBy(int team) => (int)eaten[team % 2]! + (int)eaten[team % 2 + 2]!;
        var state =
            playerIndex % 2 != bidder % 2 ? ""
            : TakenBy(bidder) >= bid ? "winning"
            : TakenBy(bidder + 1) > Tricks - bid ? "losing"
            : "";
        return new JObject { ["score"] = eaten[playerIndex], ["state"] = state };
    }

    protected override (int Bidder, int Bid, int Taken)? Contract => GameStore.IsGameModule("Vavader") ? TricksBid : null;

    /// <summary>The tricks that the bidder's side has bid, and those that it has taken so far.</summary>
    protected static (int Bidder, int Bid, int Taken)? TricksBid =>
        GameStore.Read("hs.num_eaten") is JArray eaten
        && (int)GameStore.Read("hs.bid", 0) is > 0 and var bid
        && (int)GameStore.Read("hs.bidder", -1) is >= 0 and var bidder
            ? (bidder, bid, eaten.Where((_, seat) => seat % 2 == bidder % 2).Sum(static tricks => (int)tricks))
            : null;

    public override List<List<JToken>> GetRoundScores() =>
        [.. (GameStore.Read("track_scores") ?? new JArray()).Select(hand => ScoresOf(hand[0]!, (int)hand[1]!, hand[2]!, (bool)hand[3]!))];

    static List<JToken> ScoresOf(JToken teams, int bidder, JToken label, bool isMade)
    {
        List<JToken> row = [label, .. teams.Select(score => new JObject { ["score"] = score })];
        if (row[1 + bidder % 2] is JObject cell)
            (cell["status"], cell["wIndex"]) = (isMade, true);
        return row;
    }
}
