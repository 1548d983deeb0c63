using Newtonsoft.Json.Linq;

namespace Quorzel;

public partial class Trix
{
    /// <summary>The owner of the kingdom plays under its contract.</summary>
    public override JObject? PlayerHandInfo(int playerIndex)
    {
        if (!GameStore.Exists("current_hand") || (int)GameStore.Read("dealer", -1) != playerIndex || GetHandName() is "" or NoContract)
            return null;
        var contract = GetHandName();
        return new JObject { ["hand_info"] = I18n.T(HandPictures.TermOf(contract)), ["suit"] = contract.ToLowerInvariant() };
    }

    public override JObject? PlayerHandScore(int playerIndex) => CountedScore(playerIndex);

    /// <summary>The seat to which the kingdom belonged in which a contract was played.</summary>
    /// <param name="index">Of the contract, counted through the game.</param>
    public static int GetKingdomOwner(int index)
    {
        var inKingdom = Math.Max(1, GameStore.Read("hands")?.Count() ?? 0);
        var played = GameStore.Read("track_scores")?.Count() ?? 0;
        return ((int)GameStore.Read("dealer", 0) + index / inKingdom + 4 - played / inKingdom) % 4;
    }

    public override List<List<JToken>> GetRoundScores() => [.. (GameStore.Read("track_scores") ?? new JArray()).Select(Row)];

    public override string? ContractOfRound(int round) =>
        GameStore.Read("track_scores") is JArray played && round < played.Count ? ContractOf(played[round]) : "";

    protected virtual List<JToken> Row(JToken hand, int index) =>
        Row(I18n.T(HandPictures.TermOf(ContractOf(hand))), [.. hand[0]!.Take(4).Select(score => (int)score)], GetKingdomOwner(index));

    /// <summary>The same where partners count together.</summary>
    protected static List<JToken> TeamRow(JToken hand, int index) =>
        Row(ContractOf(hand), TrixTeams.Add(hand[0]!), GetKingdomOwner(index) % 2);

    protected static string ContractOf(JToken hand) => hand[1].ToText().Split("::")[^1];

    /// <param name="scores">By column.</param>
    /// <param name="owner">The column of whoever chose the contract.</param>
    protected static List<JToken> Row(string label, int[] scores, int owner)
    {
        return [label, .. scores.Select(Cell)];

        JObject Cell(int score, int column)
        {
            var cell = new JObject { ["score"] = score };
            if (column == owner)
                cell["wIndex"] = true;
            if (score == scores.Max() || score == scores.Min())
                cell["status"] = score == scores.Max();
            return cell;
        }
    }
}
