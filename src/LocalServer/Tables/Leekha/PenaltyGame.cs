using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

namespace Quorzel.LocalServer.Tables.Leekha;

/// <summary>
/// Tricks are to be avoided, or rather some cards in them. Everybody first passes three cards on. The first to reach the
/// limit loses the game.
/// </summary>
abstract class PenaltyGame(GameSetup setup) : TrickGame(setup)
{
    protected const string Exchanging = "exchanging";

    const int Passed = 3;

    static readonly TimeSpan ExchangeShown = TimeSpan.FromSeconds(1.5);

    readonly int limit = setup.Number("final_score", 101, 1, 1000);
    readonly List<int[]> results = [];
    readonly Card[]?[] passing = new Card[]?[4];

    public override int PercentCompleted => 100 * Math.Clamp(Scores.Max(), 0, limit) / limit;

    public override IReadOnlyList<int> ToAct =>
        State is TableState.Playing or TableState.Dealing ? base.ToAct : [.. Enumerable.Range(0, Seats).Where(seat => !HasAnswered(seat))];

    /// <summary>The cards that each seat has taken in this hand.</summary>
    protected List<Card>[] Won { get; } =
    [
        [],
        [],
        [],
        [],
    ];

    protected override Trick Order { get; } = new();

    protected override bool IsDecided => Scores.Max() >= limit;

    public override void Deal()
    {
        base.Deal();
        Array.Clear(passing);
        foreach (var cards in Won)
            cards.Clear();
    }

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "exchange" => Pass(seat, (string?)action["cards"] ?? ""),
            "move" => Move(seat, action),
            _ => Outcome.Ignored,
        };

    public override JObject Choose(int seat) =>
        State == Exchanging
            ? new() { ["action"] = "exchange", ["cards"] = string.Join(',', Unwanted(HandOf(seat)).Select(card => card.Value)) }
            : ChooseCard(seat, Aim.Avoid);

    /// <summary>Whether a seat has nothing more to say before the play goes on.</summary>
    protected virtual bool HasAnswered(int seat) => passing[seat] is not null;

    /// <summary>Who gets the cards that a seat passes on.</summary>
    protected abstract int ReceiverOf(int seat);

    /// <summary>The passed cards have been seen.</summary>
    protected virtual void AfterExchange() => Play(Next(Dealer));

    /// <summary>What the hand has cost a seat so far.</summary>
    protected abstract int PointsOf(int seat);

    protected override int CostOf(Card card) => Penalties.Of(card);

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["finished_exchange"] = new JArray(passing.Select(cards => cards is not null));
        hand["scores"] = new JArray(Enumerable.Range(0, Seats).Select(PointsOf));
        hand["num_eaten_hearts"] = new JArray(Won.Select(cards => cards.Count(card => card.Suit == Suit.Hearts)));
        hand["queen_eater"] = Array.FindIndex(Won, cards => cards.Contains(Penalties.Queen));
        hand["diamonds_10_eater"] = Array.FindIndex(Won, cards => cards.Contains(Penalties.Ten));

        state["new_engine"] = true;
        state["non_partnering_scores"] = true;
        state["track_scores"] = new JArray(results.Select(result => new JArray(new JArray(result), Array.IndexOf(result, result.Min()))));
    }

    /// <summary>How many hands have been written down, at which clients tell where cards are passed.</summary>
    protected int HandsScored => results.Count;

    protected override void BeginHand()
    {
        if (State == TableState.Dealing)
            State = Exchanging;
        else
            AfterExchange();
    }

    protected override void Collect(int seat, IReadOnlyList<Card> cards) => Won[seat].AddRange(cards);

    protected override void EndHand()
    {
        int[] result = [.. Enumerable.Range(0, Seats).Select(PointsOf)];
        results.Add(result);
        Score(result);
    }

    Outcome Pass(int seat, string values)
    {
        if (State != Exchanging || passing[seat] is not null)
            return Outcome.Ignored;
        Card[] cards = [.. values.Split(',').Select(value => new Card(int.TryParse(value, out var number) ? number : -1)).Distinct()];
        if (cards.Length != Passed || cards.Except(HandOf(seat)).Any())
            return Outcome.Refused;
        passing[seat] = cards;
        if (passing.Contains(null))
            return Outcome.Done;

        var moves = passing.SelectMany(
            (passed, from) => passed!.Select(card => (From: Hand(from), Card: Hand(from).Find(card)!, To: Hand(ReceiverOf(from))))
        );
        foreach (var (from, card, to) in moves.ToArray())
            from.Move(card, to);
        Pause = ExchangeShown;
        return Outcome.Done;
    }

    /// <summary>What hurts most: the two worst cards and those that catch them, unless small ones protect them.</summary>
    static IEnumerable<Card> Unwanted(IReadOnlyList<Card> hand)
    {
        int Danger(Card card)
        {
            var worst = card.Suit switch
            {
                Suit.Spades => Penalties.Queen,
                Suit.Diamonds => Penalties.Ten,
                _ => new Card(card.Suit, 12),
            };
            var catches = card.Rank >= worst.Rank && !IsGuarded(worst, hand);
            return card.Rank + (catches ? 5 * Penalties.Of(worst) + (card == worst ? 10 : 0) : 0);
        }
        return hand.OrderByDescending(Danger).Take(Passed);
    }

    /// <summary>Whether there are enough smaller cards to play before this one must go.</summary>
    protected static bool IsGuarded(Card card, IReadOnlyList<Card> hand) =>
        hand.Count(other => other.Suit == card.Suit && other.Rank < card.Rank) >= 4;
}
