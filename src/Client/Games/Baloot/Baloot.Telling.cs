using Newtonsoft.Json.Linq;

namespace Quorzel;

// What is seen and heard of the hand.
public partial class Baloot
{
    /// <summary>What the buyer plays for, by how much the stake was raised and by whom, or who deals.</summary>
    public override JObject PlayerHandInfo(int playerIndex)
    {
        var info = new JObject { ["hand_info"] = "", ["suit"] = "" };
        var (contract, stake) = (GameStore.Read("buying_hash.sheryeh").ToText(), GameStore.Read("buying_hash.multiplier_amount").ToText());
        if (playerIndex == SeatAt("buying_hash.sheryeh_buyer"))
        {
            info["suit"] = GameStore.Read("buying_hash.hokm_suit");
            info["hand_info"] =
                (bool)GameStore.Read("is_ashkal", false) ? Word("ashkal")
                : stake == "qahwa" ? $"{Word("hokm")} {Word("qahwa")}"
                : stake == "3" ? $"{Word("hokm")} {Word("three")}"
                : Word(contract);
        }
        else if (playerIndex == SeatAt("buying_hash.multiplier_initiator") && stake is "2" or "4")
        {
            var raised = Word(stake == "2" ? "double" : "four");
            info["hand_info"] =
                contract != "hokm" ? raised : $"{raised} {Word((bool)GameStore.Read("hokm_closed", false) ? "closed" : "open")}";
        }
        else if (GameStore.InState("before_hands") && playerIndex == (int)GameStore.Read("dealer", -1))
        {
            info["hand_info"] = I18n.TFixer("games.dealer");
        }
        return info;
    }

    /// <summary>The count of what the seat's side has taken.</summary>
    public override JObject? PlayerHandScore(int playerIndex) =>
        GameStore.Read("eats") is JArray eats ? new JObject { ["score"] = eats[playerIndex % 2], ["state"] = "" } : null;

    public override List<List<JToken>> GetRoundScores() => [.. (GameStore.Read("track_scores") ?? new JArray()).Select(Row)];

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(false);
        if (GameStore.HasChanged("buying_hash.round"))
            PlayGameSound("baloot_round_" + GameStore.Read("buying_hash.round").ToText(), false, 0);
        else if (GameStore.HasChanged("buying_hash"))
            PlayGameSound(GameStore.Read("play_sound").ToText(), false, 0);
    }

    public override void ActionBubble()
    {
        if (!GameStore.HasChanged("buying_hash"))
            return;
        var (bid, bidder) = (GameStore.Read("last_bid").ToText(), (int)GameStore.Read("last_bidder", -1));
        if (bid != "" && bidder != -1)
            EmitActionBubble(Word(bid), bidder, "text");
    }

    internal static string Word(string term) => I18n.TFixer("baloot." + term);

    /// <summary>A label, and the score of each side; the side that had to make the hand also has how that went.</summary>
    static List<JToken> Row(JToken hand)
    {
        var judged = (int)hand[1]! % 2;
        return
        [
            "",
            .. hand[0]!.Select(
                (score, side) =>
                    side == judged ? new JObject { ["score"] = score, ["status"] = hand[2] } : new JObject { ["score"] = score }
            ),
        ];
    }

    static int? SeatAt(string place) => arrangementToSeat((int?)GameStore.Read(place), dealer: null);
}
