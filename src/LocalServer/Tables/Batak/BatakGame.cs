/*
 * Runs a trick game whose hands begin with an auction. BeginHand lets the seat after the dealer
 * speak first; Bid and Pass record each answer, and AskNext moves the turn on or, once the auction
 * is settled, gives it to the bidder. NameTrump then starts the play, during which Collect notes
 * whether a trump has fallen and Playable depends on it. EndHand scores the tricks against the bid
 * and keeps a row of results for the clients. Choose picks an action for whichever of these phases
 * the table is in.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Batak;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Batak;

/// <summary>Everybody plays for himself; the highest bidder names the trump. Clients are told which cards they may play.</summary>
sealed class BatakGame(GameSetup setup) : TrickGame(setup)
{
    const string Bidding = "bidding";
    const string NamingTrump = "hand_more";

    readonly int rounds = setup.Number("num_rounds", 5, 1, 9);
    readonly List<JArray> results = [];
    bool[] finishedBidding = new bool[4];
    int bid;
    int bidder = -1;
    Suit? trump;
    bool hasTrumpFallen;

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Batak", setup => new BatakGame(setup));

    public override int PercentCompleted => 100 * Round / rounds;

    protected override Trick Order => new(trump);

    protected override bool NamesCardsById => true;

    protected override bool IsPartnering => false;

    protected override bool IsDecided => Round >= rounds;

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    public override void Deal()
    {
        base.Deal();
        (finishedBidding, bid, bidder, trump, hasTrumpFallen) = (new bool[4], 0, -1, null, false);
    }

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "bid" => Bid(seat, (int?)action["bid"] ?? 0),
            "pass" => Pass(seat),
            "select_trump" => NameTrump(seat, (int?)action["suit"] ?? -1),
            "move" => Move(seat, action),
            _ => Outcome.Ignored,
        };

    public override JObject Choose(int seat)
    {
        if (State == TableState.Playing)
            return ChooseCard(seat, Aim.Take);

        var hand = HandOf(seat);
        var (suit, tricks) = Enumerable.Range(0, 4).Select(suit => (suit, Strength.Alone((Suit)suit, hand))).MaxBy(choice => choice.Item2);
        if (State == NamingTrump)
            return new() { ["action"] = "select_trump", ["suit"] = suit };
        // Half a trick of optimism is allowed: an estimate of 5.6 tricks supports a bid of 6, as 6
        // is below 6.1, but not one of 7.
        var next = Math.Max(BatakRules.LowestBid, bid + 1);
        return next <= tricks + 0.5 && next <= BatakRules.HighestBid
            ? new() { ["action"] = "bid", ["bid"] = next }
            : new() { ["action"] = "pass" };
    }

    protected override IReadOnlyList<Card> Playable(int seat) =>
        BatakRules.Playable(HandOf(seat), OnTable, Leader, trump!.Value, hasTrumpFallen);

    /// <summary>
    /// Once set, the flag stays set for the rest of the hand; Deal clears it.
    /// </summary>
    protected override void Collect(int seat, IReadOnlyList<Card> cards) => hasTrumpFallen |= cards.Any(card => card.Suit == trump);

    protected override void BeginHand()
    {
        State = Bidding;
        Turn = Next(Dealer);
    }

    protected override void EndHand()
    {
        var scores = BatakRules.Score(Taken, bidder, bid);
        // The last entry flags the bidder with 1 if his score is above zero; the other seats get 0
        // whatever they scored.
        results.Add([
            new JArray(scores),
            bidder,
            bid,
            (int)trump!.Value,
            new JArray(scores.Select((score, seat) => seat == bidder && score > 0 ? 1 : 0)),
        ]);
        Score(scores);
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["finished_bidding"] = new JArray(finishedBidding);
        hand["bid"] = bid;
        hand["bidder"] = bidder < 0 ? null : bidder;
        hand["trump"] = state["trump"] = trump is { } suit ? (int)suit : null;
        state["num_rounds"] = Setup.Quick ? 1 : rounds;
        state["eat_status"] = new JArray(Enumerable.Range(0, Seats).Select(StatusOf));
        // Only the viewer whose turn it is gets ids here; others get an empty list, which keeps
        // his hand from showing.
        state["valid_cards"] = new JArray(
            State == TableState.Playing && viewer.Seat == Turn ? Playable(Turn).Select(card => Hand(Turn).Find(card)!.Id) : []
        );
        state["track_scores"] = new JArray(results);
    }

    /// <summary>Above 0 for whoever has what he needs, below for whoever cannot get it any more.</summary>
    int StatusOf(int seat)
    {
        // The bidder needs his bid, the others a single trick. With two tricks left, a bidder who
        // has 4 of 7 misses 3 and gets -1; with 5 of 7 he gets 0.
        var missing = (seat == bidder ? bid : 1) - Taken[seat];
        return missing <= 0 ? 1
            : missing > CardsEach - Taken.Sum() ? -1
            : 0;
    }

    Outcome Bid(int seat, int value)
    {
        if (State != Bidding || seat != Turn)
            return Outcome.Ignored;
        // A missing bid arrives as 0 and is refused here, since bid starts at 0 and must be
        // exceeded.
        if (value < BatakRules.LowestBid || value > BatakRules.HighestBid || value <= bid)
            return Outcome.Refused;
        (bid, bidder) = (value, seat);
        AskNext();
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (State != Bidding || seat != Turn)
            return Outcome.Ignored;
        finishedBidding[seat] = true;
        // This happens only if nobody has bid, because AskNext ends the auction as soon as all but
        // the bidder have passed. The seat that spoke first must then buy, and AskNext finds the
        // auction settled.
        if (!finishedBidding.Contains(false))
            (bid, bidder) = (BatakRules.ForcedBid, Next(Dealer));
        AskNext();
        return Outcome.Done;
    }

    void AskNext()
    {
        var isSettled =
            bid == BatakRules.HighestBid
            || (bidder >= 0 && finishedBidding.Where((finished, seat) => !finished && seat != bidder).Count() == 0);
        if (isSettled)
        {
            Array.Fill(finishedBidding, true);
            (State, Turn) = (NamingTrump, bidder);
            return;
        }
        // Unless the auction is settled, somebody besides the bidder has not passed, so the loop
        // ends. It reaches that seat before it could come back to the highest bidder.
        do Turn = Next(Turn);
        while (finishedBidding[Turn]);
    }

    Outcome NameTrump(int seat, int suit)
    {
        if (State != NamingTrump || seat != Turn)
            return Outcome.Ignored;
        // A missing suit arrives as -1 and falls out of this range.
        if (suit is < (int)Suit.Hearts or > (int)Suit.Clubs)
            return Outcome.Refused;
        trump = (Suit)suit;
        Play(bidder);
        return Outcome.Done;
    }
}
