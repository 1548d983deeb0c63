using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

namespace Quorzel.LocalServer.Tables.Leekha;

/// <summary>
/// Tricks are to be avoided, or rather some cards in them. Everybody first passes three cards to the right; the first
/// to reach the limit loses the game, and his partner with him.
/// </summary>
sealed class LeekhaGame(GameSetup setup) : TrickGame(setup)
{
    const string Exchanging = "exchanging";
    const int Passed = 3;

    static readonly TimeSpan ExchangeShown = TimeSpan.FromSeconds(1.5);

    readonly int limit = setup.Number("final_score", 101, 1, 1000);
    readonly List<int[]> results = [];
    readonly Card[]?[] passing = new Card[]?[4];
    readonly List<Card>[] won = [[], [], [], []];

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Leekha", setup => new LeekhaGame(setup));

    public override int PercentCompleted => 100 * Math.Clamp(Scores.Max(), 0, limit) / limit;

    public override IReadOnlyList<int> ToAct =>
        State == Exchanging ? [.. Enumerable.Range(0, Seats).Where(seat => passing[seat] is null)] : base.ToAct;

    protected override Trick Order { get; } = new();

    protected override bool IsDecided => Scores.Max() >= limit;

    // The side of the highest score has lost; as on the clients' score sheet, side 1 if both share it.
    protected override IReadOnlyCollection<int> Winners => SeatsOf(SeatsOf(1).Any(seat => Scores[seat] == Scores.Max()) ? 0 : 1);

    public override void Deal()
    {
        base.Deal();
        Array.Clear(passing);
        foreach (var cards in won) cards.Clear();
    }

    public override Outcome Act(int seat, JObject action) => (string?)action["action"] switch
    {
        "exchange" => Pass(seat, (string?)action["cards"] ?? ""),
        "move" => Move(seat, action),
        _ => Outcome.Ignored,
    };

    public override JObject Choose(int seat) => State == Exchanging
        ? new() { ["action"] = "exchange", ["cards"] = string.Join(',', Unwanted(HandOf(seat)).Select(card => card.Value)) }
        : ChooseCard(seat, Aim.Avoid);

    protected override void DescribeGame(JObject state, JObject hand)
    {
        hand["finished_exchange"] = new JArray(passing.Select(cards => cards is not null));
        hand["doubled_cards"] = new JArray();
        hand["scores"] = new JArray(won.Select(Cost));
        hand["num_eaten_hearts"] = new JArray(won.Select(cards => cards.Count(card => card.Suit == Suit.Hearts)));
        hand["queen_eater"] = Array.FindIndex(won, cards => cards.Contains(Penalties.Queen));
        hand["diamonds_10_eater"] = Array.FindIndex(won, cards => cards.Contains(Penalties.Ten));

        state["new_engine"] = true;
        state["non_partnering_scores"] = true;
        state["track_scores"] = new JArray(results.Select(result => new JArray(new JArray(result), Array.IndexOf(result, result.Min()))));
    }

    protected override IReadOnlyList<Card> Playable(int seat) => Penalties.Playable(HandOf(seat), Led);

    protected override int CostOf(Card card) => Penalties.Of(card);

    protected override void BeginHand()
    {
        if (State == TableState.Dealing) State = Exchanging;
        else Play(Next(Dealer));
    }

    protected override void Collect(int seat, IReadOnlyList<Card> cards) => won[seat].AddRange(cards);

    protected override void EndHand()
    {
        int[] result = [.. won.Select(Cost)];
        results.Add(result);
        Score(result);
    }

    static int Cost(List<Card> cards) => cards.Sum(Penalties.Of);

    Outcome Pass(int seat, string values)
    {
        if (State != Exchanging || passing[seat] is not null) return Outcome.Ignored;
        Card[] cards = [.. values.Split(',').Select(value => new Card(int.TryParse(value, out var number) ? number : -1)).Distinct()];
        if (cards.Length != Passed || cards.Except(HandOf(seat)).Any()) return Outcome.Refused;
        passing[seat] = cards;
        if (passing.Contains(null)) return Outcome.Done;

        var moves = passing.SelectMany((passed, from) => passed!.Select(card => (From: Hand(from), Card: Hand(from).Find(card)!, To: Hand(Next(from)))));
        foreach (var (from, card, to) in moves.ToArray()) from.Move(card, to);
        Pause = ExchangeShown;
        return Outcome.Done;
    }

    /// <summary>What hurts most: the two worst cards and those that catch them, unless small ones protect them.</summary>
    static IEnumerable<Card> Unwanted(IReadOnlyList<Card> hand)
    {
        int Danger(Card card)
        {
            var worst = card.Suit switch { Suit.Spades => Penalties.Queen, Suit.Diamonds => Penalties.Ten, _ => new Card(card.Suit, 12) };
            var guards = hand.Count(other => other.Suit == card.Suit && other.Rank < worst.Rank);
            return card.Rank + (card.Rank >= worst.Rank && guards < 4 ? 5 * Penalties.Of(worst) + (card == worst ? 10 : 0) : 0);
        }
        return hand.OrderByDescending(Danger).Take(Passed);
    }
}
