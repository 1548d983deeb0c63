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
    static readonly TimeSpan TrickShown = TimeSpan.FromSeconds(1.3);

    readonly DealtCard?[] trick;
    readonly List<JObject> taken = [];
    readonly List<Card> seen = [];
    JArray lastTrick = [];
    int? taker;

    protected TrickGame(GameSetup setup, int seats = 4)
        : base(setup, seats)
    {
        trick = new DealtCard?[seats];
        Taken = new int[seats];
    }

    protected int Leader { get; private set; }

    /// <summary>The first card of the trick on the table.</summary>
    protected Card? Led => trick[Leader]?.Card;

    /// <summary>The tricks that each seat has taken in this hand.</summary>
    protected int[] Taken { get; private set; }

    /// <summary>How the cards of this hand rank.</summary>
    protected abstract Trick Order { get; }

    protected override int CardsEach => 13;

    /// <summary>The cards played so far in this hand.</summary>
    protected IReadOnlyCollection<Card> Seen => seen;

    /// <summary>The trick on the table, by seat.</summary>
    protected IReadOnlyList<Card?> OnTable => [.. trick.Select(dealt => dealt?.Card)];

    public override void Deal()
    {
        base.Deal();
        Taken = new int[Seats];
        lastTrick = [];
        taken.Clear();
        seen.Clear();
        ClearTrick();
    }

    public override void Continue()
    {
        if (taker is { } seat && State == TableState.Playing)
            Take(seat);
        else
            base.Continue();
    }

    // Everybody must be able to play to every trick.
    public override bool Lay(IReadOnlyDictionary<string, Card[]> wanted) => KeepsCounts(wanted) && base.Lay(wanted);

    /// <summary>All tricks have been taken: says by <see cref="CardGame.Score"/> what they bring.</summary>
    protected abstract void EndHand();

    /// <summary>Somebody has taken a trick.</summary>
    protected virtual void Collect(int seat, IReadOnlyList<Card> cards) { }

    /// <summary>Some hands are decided before the last card.</summary>
    protected virtual bool IsHandOver => HandOf(Leader).Count == 0;

    /// <summary>Whether clients get every trick of the hand, or only the one on the table.</summary>
    protected virtual bool ShowsAllTricks => false;

    protected void Play(int leader)
    {
        State = TableState.Playing;
        Lead(leader);
    }

    protected virtual IReadOnlyList<Card> Playable(int seat) => Order.Playable(HandOf(seat), Led);

    /// <summary>Where breaking the rules is possible, any card may be played.</summary>
    protected virtual bool MayPlay(int seat, Card card) => Playable(seat).Contains(card);

    /// <summary>Whether clients name a card by its object instead of its value.</summary>
    protected virtual bool NamesCardsById => false;

    /// <summary>The type of <see cref="Moment"/> that a card has now, if it has any.</summary>
    protected virtual string? MomentOf(Card card) => null;

    protected Outcome Move(int seat, JObject action)
    {
        if ((int?)action["card"] is not { } named)
            return Outcome.Refused;
        foreach (var pile in PilesOf(seat))
        {
            if (pile.Dealt.Find(card => (NamesCardsById ? card.Id : card.Card.Value) == named) is not { } dealt)
                continue;
            var moment = Moment.Find((int?)action["moment_id"], MomentOf(dealt.Card), PlayerAt(seat));
            var outcome = Move(seat, dealt, pile);
            if (outcome == Outcome.Done && moment is not null)
                Announce([
                    "playAnimation",
                    Setup.Module,
                    "play_special_moment",
                    new JObject
                    {
                        ["card_id"] = dealt.Id,
                        ["moment_item"] = moment.Item.Reference(),
                        ["player_index"] = seat,
                    },
                ]);
            return outcome;
        }
        return Outcome.Ignored;
    }

    /// <summary>The move of a card, as a client would send it.</summary>
    public JObject MoveOf(int seat, Card card) =>
        new()
        {
            ["action"] = "move",
            ["card"] = NamesCardsById ? PilesOf(seat).Select(pile => pile.Find(card)).First(dealt => dealt is not null)!.Id : card.Value,
        };

    /// <summary>What an opponent plays who wants this of the tricks.</summary>
    protected JObject ChooseCard(int seat, Aim aim) =>
        MoveOf(
            seat,
            new Beginner(Order, aim)
            {
                Seen = seen,
                Cost = CostOf,
                ArePartners = ArePartners,
            }.Choose(HandOf(seat), Playable(seat), OnTable, seat, Leader)
        );

    /// <summary>What it costs to take a card, where cards cost.</summary>
    protected virtual int CostOf(Card card) => 0;

    protected virtual bool ArePartners(int seat, int other) => seat % 2 == other % 2;

    /// <summary>The cards that the viewer may play with a moment, while it is his turn.</summary>
    protected JArray DescribeMoments(Viewer viewer) =>
        State != TableState.Playing || viewer.Seat < 0 || viewer.Seat != Turn
            ? []
            : new(
                PilesOf(viewer.Seat)
                    .SelectMany(static pile => pile.Dealt)
                    .Where(dealt => MomentOf(dealt.Card) is not null && MayPlay(viewer.Seat, dealt.Card))
                    .Select(dealt => new JObject
                    {
                        ["type"] = MomentOf(dealt.Card),
                        ["card"] = new JObject { ["val"] = dealt.Card.Value, ["id"] = dealt.Id },
                    })
            );

    protected override JObject DescribeHand(Viewer viewer)
    {
        var hand = base.DescribeHand(viewer);
        hand["stacks"]!["sane_table"] = new JObject { ["contains_new"] = new JArray(taken.Append(DescribeTrick())) };
        hand["round_index"] = Leader;
        hand["num_eaten"] = new JArray(Taken);
        hand["last_round"] = lastTrick;
        return hand;
    }

    JObject DescribeTrick() =>
        new() { ["cards"] = new JArray(trick.Select(dealt => dealt?.Describe(isSeen: true) ?? JValue.CreateNull())), ["flush_to"] = taker };

    void Lead(int seat) => Leader = Turn = seat;

    Outcome Move(int seat, DealtCard card, Pile from)
    {
        if (State != TableState.Playing || seat != Turn || !MayPlay(seat, card.Card))
            return Outcome.Refused;

        from.Dealt.Remove(card);
        trick[seat] = card;
        seen.Add(card.Card);
        Announce(["move", Hand(seat).Name, "stack_table", card.Card.Value], exceptSeat: seat);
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
        Pause = null;
        Card[] cards = [.. Enumerable.Range(Leader, Seats).Select(turn => trick[turn % Seats]!.Card)];
        lastTrick = [Leader, new JArray(cards.Select(card => card.Value))];
        Taken[seat]++;
        if (ShowsAllTricks)
            taken.Add(DescribeTrick());
        ClearTrick();
        Collect(seat, cards);
        if (IsHandOver)
            EndHand();
        else
            Lead(seat);
    }

    void ClearTrick()
    {
        Array.Clear(trick);
        taker = null;
    }
}
