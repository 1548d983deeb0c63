using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.HandPartner>(Colour = 0xFF0E5F38)]
[assembly: GameModule<Quorzel.HandDavov>(Colour = 0xFF0E5F38)]
[assembly: GameModule<Quorzel.HandDavovPartnerNew>(Colour = 0xFF0E5F38)]

namespace Quorzel;

/// <summary>Partners add their points up.</summary>
public sealed class HandPartner : Handgame
{
    public override bool ListsOwnScores => true;

    public override int? GetDefaultNumOfPlayers() => null;

    public override JObject? PlayerHandScore(int playerIndex) => PartnerScores.OfLastRound(playerIndex);

    public override List<List<JToken>> GetRoundScores() => PartnerScores.SideBySide(base.GetRoundScores());
}

/// <summary>Whoever goes down must beat the last one who did.</summary>
public class HandDavov : Handgame
{
    public override int SumNeeded() =>
        GameStore.Read("hs.nzools_so_far") is JArray { Count: > 0 } reached ? (int)reached.Last! + 1 : LeastNzool;

    protected int LeastNzool => (int)GameStore.Read("min_nzool", base.SumNeeded());
}

/// <summary>With partners, the best of the other side is to be beaten.</summary>
public sealed class HandDavovPartnerNew : HandDavov
{
    public override IEnumerable<TableChoice> Choices => [new("min_nzool", 51, 75) { IsSentOnceChosen = true }];

    public override bool ListsOwnScores => true;

    public override string? Table => "Hand";

    /// <summary>The name is that of its predecessor, whose choice is still stored.</summary>
    public override GamesOrientationInfo Orientation(string name) => new("HandDavovPartner", OrientationMode.Portrait, IsInNewSystem: true);

    public override int SumNeeded() =>
        GameStore.Read("hs.nzools_so_far") is JArray { Count: 2 } sides
        && sides[1 - GameStore.GetMyIndex() % 2] is JArray { Count: > 0 } others
            ? others.Max(static sum => (int)sum) + 1
            : LeastNzool;

    public override int? GetDefaultNumOfPlayers() => null;

    public override JObject? PlayerHandScore(int playerIndex) => PartnerScores.OfLastRound(playerIndex);

    public override List<List<JToken>> GetRoundScores() => PartnerScores.SideBySide(base.GetRoundScores());
}

static class PartnerScores
{
    /// <summary>What a seat and its partner got in the round before.</summary>
    public static JObject? OfLastRound(int seat) =>
        GameStore.Read("track_scores") is JArray { Count: > 0 } rounds && rounds.Last![0] is JArray { Count: 4 } points
            ? new() { ["score"] = (int)points[seat] + (int)points[(seat + 2) % 4], ["state"] = "" }
            : null;

    /// <summary>After the round's label come the first seat and its partner, then the others.</summary>
    public static List<List<JToken>> SideBySide(List<List<JToken>> rows)
    {
        foreach (var row in rows.Where(static row => row.Count > 3))
            (row[2], row[3]) = (row[3], row[2]);
        return rows;
    }
}
