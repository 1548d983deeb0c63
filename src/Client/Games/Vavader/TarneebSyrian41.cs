/*
 * Turns the state of a game with one bid per seat into popups, seat texts, sounds, bubbles and
 * score rows. The bids lie in hs.bids by seat, where 0 or less means that the seat has yet to bid,
 * and seats of equal parity are partners. PlayBid and ShowBids find new bids by comparing with the
 * state before, so they belong after an update. Tarneeb400 inherits all this and calls these two
 * itself, to leave out the announcement of the trump.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.TarneebSyrian41>(Colour = 0xFF8C5C12)]

namespace Quorzel;

/// <summary>Everybody bids for himself and keeps a score of his own; partners win together. The trump is turned up.</summary>
public class TarneebSyrian41 : Vavader
{
    public override IEnumerable<TableChoice> Choices => [];

    const int Tricks = 13,
        UsualGoal = 41;

    public override bool HasOwnScores => true;

    public override string ContractTerm => "ingame.trump";

    public override string? FixedContract => "";

    public override string? Table => "Vavader";

    public override string? PopupsFolder => "Vavader";

    protected static JArray Bids => GameStore.Read("hs.bids") as JArray ?? [];

    public override List<JToken> GetStackCards(string stkName, string realStackName) =>
        realStackName.StartsWith("stack_p_", StringComparison.Ordinal)
            ? WholeHand(realStackName)
            : base.GetStackCards(stkName, realStackName);

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(true);
        // The bid popup gives way to any popup of the base class. The turn alone is not enough:
        // some seat must still be without a bid, so nobody is asked again once all have spoken.
        return
            common == ""
            && GameStore.IAmPlaying()
            && GameStore.InState("hand_more")
            && (int)GameStore.Read("hs.next_bidder", -1) == GameStore.GetMyIndex()
            && Bids.Any(bid => (int)bid <= 0)
            ? "BidPopUp"
            : common;
    }

    /// <summary>While others still speak, the bid of each seat.</summary>
    public override JObject? PlayerHandInfo(int playerIndex) =>
        GameStore.InState("hand_more") && BidOf(playerIndex) is > 0 and var bid ? new() { ["hand_info"] = bid, ["suit"] = "" } : null;

    /// <summary>Tricks against the bid, and whether it can still be made.</summary>
    public override JObject? PlayerHandScore(int playerIndex)
    {
        if (!GameStore.Exists(["hs.num_eaten", "hs.bidder", "hs.bids"]))
            return null;
        var eaten = GameStore.Read("hs.num_eaten")!.Select(tricks => (int)tricks).ToList();
        var (mine, bid) = (eaten[playerIndex], BidOf(playerIndex));
        // A bid is lost once fewer tricks remain than are missing. With a bid of 5, 2 taken and 11
        // played, 2 remain but 3 are missing: "losing". With 10 played, 3 remain and it is still
        // open. A bid of 0 is neither won nor lost.
        var state =
            bid != 0 && mine >= bid ? "winning"
            : Tricks - eaten.Sum() < bid - mine ? "losing"
            : "";
        return new() { ["score"] = string.Create(CultureInfo.InvariantCulture, $"{mine} / {bid}"), ["state"] = state };
    }

    public override JObject ScoresInfo(JArray scores)
    {
        var values = scores.Select(score => (float)score).ToList();
        // Seats 0 and 2 count for, 1 and 3 against. Scores of 10, 5, 8 and 9 give 18 - 14 = 4, so
        // seats 0 and 2 lead. On a tie no winner is named.
        var lead = values.Select((score, seat) => seat % 2 == 0 ? score : -score).Sum();
        return values.Distinct().Count() < 2 || lead == 0
            ? []
            : new JObject { ["winIndex"] = lead > 0 ? new JArray(0, 2) : new JArray(1, 3) };
    }

    /// <summary>Whoever has enough still waits for a partner with points.</summary>
    public override string? WhyAnotherHand() =>
        base.WhyAnotherHand() ?? (GameStore.InState("between_hands") && HasEnoughAlone() ? I18n.T("games.syrian.partner_below") : null);

    /// <summary>Partners side by side.</summary>
    public override List<List<JToken>> GetRoundScores() =>
        [
            .. (GameStore.Read("track_scores") ?? new JArray()).Select(hand =>
            {
                // The first cell stays empty here, where TarneebEgyptian puts the label of the
                // hand.
                List<JToken> row = [""];
                foreach (var seat in new[] { 0, 2, 1, 3 })
                {
                    // A score above 0 marks the cell as a success, and the seat named in hand[1]
                    // gets the extra wIndex.
                    var cell = new JObject { ["score"] = hand[0]![seat], ["status"] = (int)hand[0]![seat]! > 0 };
                    if (seat == (int)hand[1]!)
                        cell["wIndex"] = true;
                    row.Add(cell);
                }
                return row;
            }),
        ];

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(true);
        // Tarneeb400 passes true to stop here, before the suit is played, and then calls PlayBid
        // itself.
        if (suppressOwn)
            return;
        // The trump is called once, on the change into the bidding; later updates can only bring
        // bids.
        if (GameStore.HasChanged("state") && GameStore.InState("hand_more") && (int?)GameStore.Read("hs.tarneeb") is { } suit)
            PlaySuit(suit);
        else
            PlayBid();
    }

    public override void ActionBubble()
    {
        // The trump appears as a picture at the dealer's seat.
        if (GameStore.HasChanged("hs.tarneeb") && (int?)GameStore.Read("hs.tarneeb") is not null)
            EmitActionBubble(GameStore.Read("hs.tarneeb").ToText(), (int)GameStore.Read("dealer", 0), "image");
        ShowBids();
    }

    protected void PlayBid()
    {
        // The turn has already moved on, so the seat that has just bid is the next bidder of the
        // state before, while the bid itself is read from the present one.
        if (GameStore.HasChanged("hs.bids") && BidOf((int)GameStore.ReadOld("hs.next_bidder", 0)) is > 0 and var bid)
            PlayGameSound(string.Create(CultureInfo.InvariantCulture, $"tarneeb_{bid}"), true, 0);
    }

    protected void ShowBids()
    {
        if (!GameStore.WasInState("hand_more"))
            return;
        var before = GameStore.ReadOld("hs.bids") as JArray ?? [];
        for (var seat = 0; seat < Bids.Count; seat++)
        {
            // A seat that the earlier list did not have yet counts as changed, so a first bid gets
            // its bubble too.
            if (seat >= before.Count || Bids[seat].ToText() != before[seat].ToText())
                EmitActionBubble(Bids[seat].ToText(), seat, "text");
        }
    }

    static bool HasEnoughAlone()
    {
        var goal = (int)GameStore.Read("game_options.final_score", UsualGoal);
        int[] scores = [.. (GameStore.Read("overall_scores") ?? new JArray()).Select(score => (int)score)];
        // With a goal of 41 and scores 43, 20, -3 and 15, seat 0 has enough but its partner, seat
        // (0 + 2) % 4 = 2, has no points, so the game goes on. A partner at exactly 0 holds it up
        // as well. An empty list gives false.
        return scores.Where((score, seat) => score >= goal && scores[(seat + 2) % scores.Length] <= 0).Any();
    }

    /// <summary>
    /// Falls back to 0, which the callers treat as no bid.
    /// </summary>
    static int BidOf(int seat) => (int)GameStore.ReadFromArray($"hs.bids.{seat}", 0)!;
}
