using Newtonsoft.Json.Linq;

namespace Quorzel;

public sealed partial class Batak
{
    /// <summary>The bid, at the seat of whoever made it.</summary>
    public override JObject? PlayerHandInfo(int playerIndex)
    {
        if ((int?)GameStore.Read("hs.bidder") != playerIndex || GameStore.Read("hs.bid", "0").ToText() == "0")
            return null;
        return new() { ["hand_info"] = (int)GameStore.Read("hs.bid")!, ["suit"] = GameStore.Read("trump").ToText() };
    }

    public override JObject? PlayerHandScore(int playerIndex)
    {
        if (!GameStore.Exists(["hs.num_eaten", "hs.bidder", "hs.bid"]))
            return null;
        var status = (int)GameStore.ReadFromArray($"eat_status.{playerIndex}", 0)!;
        return new()
        {
            ["score"] = GameStore.Read("hs.num_eaten")![playerIndex],
            ["state"] =
                status > 0 ? "winning"
                : status < 0 ? "losing"
                : "",
        };
    }

    public override SceneObject? SeatBadge(int screenSeat) => BatakHandInfo.Build(screenSeat);

    public override List<List<JToken>> GetRoundScores() =>
        [
            .. (GameStore.Read("track_scores") ?? new JArray()).Select(hand =>
            {
                List<JToken> row = [(int)hand[2]!];
                foreach (var (score, hasWon) in hand[0]!.Zip(hand[4]!))
                    row.Add(
                        (int)hasWon == 1
                            ? new JObject
                            {
                                ["score"] = score,
                                ["status"] = true,
                                ["wIndex"] = true,
                            }
                            : new JObject { ["score"] = score }
                    );
                return row;
            }),
        ];
}
