using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Tricks;

/// <summary>
/// What games of tricks share: a hand is dealt, whatever comes before the play is settled, tricks are taken, and the
/// hand is counted.
/// </summary>
abstract class TrickGame : CardGame
{
    static readonly TimeSpan DealShown = TimeSpan.FromSeconds(1.5);
    static readonly TimeSpan TrickShown = TimeSpan.FromSeconds(1.3);
    static readonly TimeSpan ScoreShown = TimeSpan.FromSeconds(3);

    readonly DealtCard?[] trick;
    readonly List<JObject> taken = [];
    readonly List<Card> seen = [];
    JArray lastTrick = [];
    int? taker;

    protected TrickGame(GameSetup setup, int seats = 4) : base(setup, seats)
    {
        trick = new DealtCard?[seats];
        Taken = new int[seats];
        Dealer = seats - 1;
    }

    protected int Dealer { get; private set; }

    /// <summary>Whose turn it is, or -1.</summary>
    protected int Turn { get; set; } = -1;

    protected int Leader { get; private set; }

    /// <summary>The first card of the trick on the table.</summary>
    protected Card? Led => trick[Leader]?.Card;

    /// <summary>The tricks that each seat has taken in this hand.</summary>
    protected int[] Taken { get; private set; }

    /// <summary>How the cards of this hand rank.</summary>
    protected abstract Trick Order { get; }

    public override IReadOnlyList<int> ToAct => Turn < 0 ? [] : [Turn];

    protected virtual int CardsEach => 13;

    /// <summary>The trick on the table, by seat.</summary>
    protected IReadOnlyList<Card?> OnTable => [.. trick.Select(dealt => dealt?.Card)];

    protected virtual IEnumerable<Card> CardsOfGame => Card.Pack;

    public override void Deal()
    {
        Deal(CardsOfGame, CardsEach);
        Dealer = Next(Dealer);
        Taken = new int[Seats];
        Turn = -1;
        lastTrick = [];
        taken.Clear();
        seen.Clear();
        ClearTrick();
        State = TableState.Dealing;
        Pause = DealShown;
    }

    public override void Continue()
    {
        Pause = null;
        if (taker is { } seat) Take(seat);
        else if (State == TableState.BetweenHands) Deal();
        else BeginHand();
    }

    public override bool Lay(IReadOnlyDictionary<string, Card[]> wanted)
    {
        // Everybody must be able to play to every trick.
        var keepsCounts = Enumerable.Range(0, Seats).Select(Hand)
            .All(hand => wanted.TryGetValue(hand.Name, out var cards) && cards.Distinct().Count() == hand.Count);
        return keepsCounts && base.Lay(wanted);
    }

    /// <summary>The cards have been dealt and seen: asks for bids, or lets somebody lead.</summary>
    protected abstract void BeginHand();

    /// <summary>Counts the hand, and says by <see cref="Finish"/> what comes next.</summary>
    protected abstract void EndHand();

    /// <summary>Somebody has taken a trick.</summary>
    protected virtual void Collect(int seat, IReadOnlyList<Card> cards)
    {
    }

    /// <summary>Some hands are decided before the last card.</summary>
    protected virtual bool IsHandOver => HandOf(Leader).Count == 0;

    /// <summary>Whether clients get every trick of the hand, or only the one on the table.</summary>
    protected virtual bool ShowsAllTricks => false;

    protected void Play(int leader)
    {
        State = TableState.Playing;
        Lead(leader);
    }

    protected void Finish(bool isOver)
    {
        State = isOver ? TableState.Over : TableState.BetweenHands;
        Turn = -1;
        Pause = isOver ? null : ScoreShown;
    }

    protected int Next(int seat) => (seat + 1) % Seats;

    /// <summary>Partners sit across: the seats of team 0 or 1.</summary>
    protected int[] SeatsOf(int team) => [.. Enumerable.Range(0, Seats).Where(seat => seat % 2 == team)];

    protected virtual IReadOnlyList<Card> Playable(int seat) => Order.Playable(HandOf(seat), Led);

    protected Outcome Move(int seat, JObject action)
    {
        if ((int?)action["card"] is not { } value) return Outcome.Refused;
        var card = new Card(value);
        if (Hand(seat).Find(card) is not null) return Move(seat, card, Hand(seat));
        return HandOf(seat).Contains(card) ? Move(seat, card, OpenHand(seat)) : Outcome.Ignored;
    }

    /// <summary>What an opponent plays who wants this of the trick.</summary>
    protected JObject ChooseCard(int seat, Aim aim) => new()
    {
        ["action"] = "move",
        ["card"] = new Beginner(Order, aim) { Seen = seen, Cost = CostOf, ArePartners = ArePartners }
            .Choose(HandOf(seat), Playable(seat), OnTable, seat, Leader).Value,
    };

    /// <summary>What it costs to take a card, where cards cost.</summary>
    protected virtual int CostOf(Card card) => 0;

    protected virtual bool ArePartners(int seat, int other) => seat % 2 == other % 2;

    /// <summary>Everything in "hs" that all games of tricks have.</summary>
    protected JObject DescribeHand(Viewer viewer)
    {
        var stacks = DescribePiles(viewer);
        stacks["sane_table"] = new JObject { ["contains_new"] = new JArray(taken.Append(DescribeTrick())) };
        return new JObject
        {
            ["player_turn"] = Turn,
            ["round_index"] = Leader,
            ["num_eaten"] = new JArray(Taken),
            ["last_round"] = lastTrick,
            ["stacks"] = stacks,
        };
    }

    JObject DescribeTrick() => new()
    {
        ["cards"] = new JArray(trick.Select(dealt => dealt?.Describe(isSeen: true) ?? JValue.CreateNull())),
        ["flush_to"] = taker,
    };

    void Lead(int seat) => Leader = Turn = seat;

    Outcome Move(int seat, Card card, Pile from)
    {
        if (State != TableState.Playing || seat != Turn || !Playable(seat).Contains(card)) return Outcome.Refused;

        var dealt = from.Find(card)!;
        from.Dealt.Remove(dealt);
        trick[seat] = dealt;
        seen.Add(card);
        Announce(["move", Hand(seat).Name, "stack_table", card.Value], exceptSeat: seat);
        if (trick.Contains(null))
        {
            Turn = Next(seat);
            return Outcome.Done;
        }
        taker = Order.Holder(OnTable, Leader);
        Turn = -1;
        Pause = TrickShown;
        return Outcome.Done;
    }

    void Take(int seat)
    {
        Card[] cards = [.. Enumerable.Range(Leader, Seats).Select(turn => trick[turn % Seats]!.Card)];
        lastTrick = [Leader, new JArray(cards.Select(card => card.Value))];
        Taken[seat]++;
        if (ShowsAllTricks) taken.Add(DescribeTrick());
        ClearTrick();
        Collect(seat, cards);
        if (IsHandOver) EndHand();
        else Lead(seat);
    }

    void ClearTrick()
    {
        Array.Clear(trick);
        taker = null;
    }
}
