/*
 * Settles who plays with whom before the first cards are dealt, then plays by KoutRules. While
 * State is that of Partnering, ToAct, Act and Choose go to partners; afterwards they go to the
 * base class. Collect gathers the cards that have been played, and Playable passes them to the
 * rules. Value estimates a hand's tricks for each trump suit.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.LocalServer.Tables.Vavader;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Kout;
using Quorzel.Rules.Vavader;

namespace Quorzel.LocalServer.Tables.Kout;

/// <summary>Vavader with nine cards each and two jokers, for two pairs of partners or for three against three.</summary>
sealed class KoutGame(GameSetup setup, int seats) : VavaderGame(setup, seats, finalScore: 101)
{
    const double Joker = 1,
        LongTrump = 0.7;

    /// <summary>What a partner is likely to add.</summary>
    double FromPartners => Seats == 4 ? 1.6 : 2;

    readonly List<Card> played = [];
    readonly Partnering partners = new(seats, setup.Random);

    [ModuleInitializer]
    internal static void EnterBoth()
    {
        TableGames.Add("KoutBo4", setup => new KoutGame(setup, 4));
        TableGames.Add("KoutBo6", setup => new KoutGame(setup, 6));
    }

    protected override IEnumerable<Card> CardsOfGame => KoutRules.Pack(Seats);

    protected override int CardsEach => KoutRules.CardsEach;

    protected override Trick Order => KoutRules.Order(Trump, Seats);

    // Clients see from them whether jokers may be led.
    protected override bool ShowsAllTricks => true;

    protected override int LowestBid => KoutRules.LowestBid;

    protected override int HighestBid => KoutRules.HighestBid;

    protected override HandResult Result => KoutRules.Score(Bidder, Bid, Taken);

    public override IReadOnlyList<int> ToAct => State == Partnering.State ? partners.ToAct : base.ToAct;

    /// <summary>
    /// Until the partners are settled this deals nothing and only sets the state. Act hands this
    /// same method to partners, so that dealing can start from there.
    /// </summary>
    public override void Deal()
    {
        if (!partners.IsSettled)
        {
            State = Partnering.State;
            return;
        }
        base.Deal();
        played.Clear();
    }

    public override Outcome Act(int seat, JObject action) =>
        State == Partnering.State ? partners.Act(seat, action, Host(), Deal) : base.Act(seat, action);

    public override JObject Choose(int seat) => State == Partnering.State ? partners.Choose() : base.Choose(seat);

    public override IReadOnlyList<int>? TakeSeating() => partners.TakeSeating();

    /// <summary>
    /// A bid must top the standing one as well as keep within the limits, so equal bids are
    /// refused.
    /// </summary>
    protected override bool MayBid(int bid) => bid >= LowestBid && bid <= HighestBid && bid > Bid;

    /// <summary>
    /// Only the bidder's side, the seats of the same parity, is judged with the bid; the others
    /// pass 0. Trump must be set by now, or reading its value throws.
    /// </summary>
    protected override IReadOnlyList<Card> Playable(int seat) =>
        KoutRules.Playable(HandOf(seat), Led, Trump!.Value, seat % 2 == Bidder % 2 ? Bid : 0, played);

    protected override void Collect(int seat, IReadOnlyList<Card> cards) => played.AddRange(cards);

    /// <summary>
    /// FromPartners is the same for all four suits, so it never changes which suit wins, only how
    /// many tricks are expected.
    /// </summary>
    protected override (Suit Trump, double Tricks) Value(IReadOnlyList<Card> hand) =>
        Enumerable.Range(0, 4).Select(suit => ((Suit)suit, FromPartners + Alone((Suit)suit, hand))).MaxBy(choice => choice.Item2);

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        hand["forced_to_bid"] = IsForced;
        partners.Describe(state);
    }

    /// <summary>
    /// Jokers are counted apart, and Strength sees only the plain cards. Trumps beyond the third
    /// add 0.7 each: one joker and five trumps give 1 + 2 × 0.7 = 2.4 on top of what Strength
    /// finds. Three trumps or fewer add nothing here, as the difference is held at zero.
    /// </summary>
    static double Alone(Suit trump, IReadOnlyList<Card> hand)
    {
        var plain = hand.Where(card => card.Suit != Suit.Jokers).ToArray();
        return (hand.Count - plain.Length) * Joker
            + Strength.Alone(trump, plain)
            + Math.Max(0, plain.Count(card => card.Suit == trump) - 3) * LongTrump;
    }
}
