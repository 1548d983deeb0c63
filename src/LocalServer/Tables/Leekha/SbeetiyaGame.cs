/*
 * Runs a four-seat penalty card game without partners, won by the lowest score, and puts two
 * rounds of answers between the exchange of cards and the first trick. AfterExchange opens the
 * doubling round, the last seat's answer in Double opens the announcing round, and the last answer
 * in Announce starts play. Each round keeps its answers in an array with one entry per seat, where
 * null means that the seat has still to answer. The scoring, HasAnswered and the description for
 * clients read the same arrays.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

namespace Quorzel.LocalServer.Tables.Leekha;

/// <summary>
/// Everybody plays for himself. Cards go to the left and to the right in turn; then the queen and the ten may be doubled,
/// and whoever thinks to take no trick may say so.
/// </summary>
sealed class SbeetiyaGame(GameSetup setup) : PenaltyGame(setup)
{
    const string Doubling = "doubling";
    const string Announcing = "announcing";

    /// <summary>
    /// An empty array is an answer too: the seat doubles nothing. Only null keeps the round open.
    /// </summary>
    readonly Card[]?[] doubled = new Card[]?[4];
    readonly bool?[] announced = new bool?[4];

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Sbeetiya", setup => new SbeetiyaGame(setup));

    protected override bool IsPartnering => false;

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Min());

    IReadOnlyCollection<Card> Doubled => [.. doubled.SelectMany(cards => cards ?? [])];

    public override void Deal()
    {
        base.Deal();
        // Answers left from the last hand would make Double and Announce ignore every seat, and
        // the round would never end.
        Array.Clear(doubled);
        Array.Clear(announced);
    }

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "double_multi_and_ready" => Double(seat, [.. (action["cards"] ?? new JArray()).Select(card => new Card((int)card))]),
            "player_ready" => Double(seat, []),
            "announce" => Announce(seat, takesNone: true),
            "pass" => Announce(seat, takesNone: false),
            _ => base.Act(seat, action),
        };

    /// <summary>
    /// To announce, a hand needs its lowest card of each suit at rank 2 or less, the next at 4 or
    /// less, then 6 and so on. Ranks 2, 4, 6 pass and 2, 4, 7 fail; a missing suit does no harm.
    /// </summary>
    public override JObject Choose(int seat)
    {
        var hand = HandOf(seat);
        return State switch
        {
            Doubling => new()
            {
                ["action"] = "double_multi_and_ready",
                ["cards"] = new JArray(hand.Where(card => MayBeDoubled(card) && IsGuarded(card, hand)).Select(card => card.Value)),
            },
            Announcing => new() { ["action"] = TakesNone(hand) ? "announce" : "pass" },
            _ => base.Choose(seat),
        };
    }

    protected override bool HasAnswered(int seat) =>
        State switch
        {
            Doubling => doubled[seat] is not null,
            Announcing => announced[seat] is not null,
            _ => base.HasAnswered(seat),
        };

    /// <summary>
    /// While HandsScored is even, seat 0 of four gives to seat 3, and otherwise to Next(0). Adding
    /// Seats keeps the remainder from going negative.
    /// </summary>
    protected override int ReceiverOf(int seat) => HandsScored % 2 == 0 ? (seat + Seats - 1) % Seats : Next(seat);

    protected override void AfterExchange() => State = Doubling;

    protected override int PointsOf(int seat) => SbeetiyaScore.Of(Won[seat], Doubled, announced[seat] ?? false);

    protected override int CostOf(Card card) => SbeetiyaScore.Of(card, Doubled);

    protected override bool ArePartners(int seat, int other) => false;

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        state["current_hand"] = "Games::Sbeetiya::Sbeetiya";
        hand["finished_doubling"] = new JArray(doubled.Select(cards => cards is not null));
        // Seats that doubled nothing are left out, so a place in this list is not a seat number.
        hand["doubled_cards"] = new JArray(
            doubled.Where(cards => cards is { Length: > 0 }).Select(cards => new JArray(cards!.Select(card => card.Value)))
        );
        hand["has_announced_no_eat"] = new JArray(announced);
        hand["has_eaten"] = new JArray(Won.Select(cards => cards.Count > 0));
    }

    Outcome Double(int seat, Card[] cards)
    {
        if (State != Doubling || doubled[seat] is not null)
            return Outcome.Ignored;
        // One bad card refuses the whole answer before anything has changed, so the seat can
        // answer again.
        if (cards.Any(card => !MayBeDoubled(card) || Hand(seat).Find(card) is null))
            return Outcome.Refused;
        // A card named twice would be gone from the hand at its second Find, and Move would get
        // null.
        doubled[seat] = [.. cards.Distinct()];
        foreach (var card in doubled[seat]!)
            Hand(seat).Move(Hand(seat).Find(card)!, OpenHand(seat));
        if (!doubled.Contains(null))
            State = Announcing;
        return Outcome.Done;
    }

    Outcome Announce(int seat, bool takesNone)
    {
        if (State != Announcing || announced[seat] is not null)
            return Outcome.Ignored;
        announced[seat] = takesNone;
        if (!announced.Contains(null))
            Play(Next(Dealer));
        return Outcome.Done;
    }

    static bool MayBeDoubled(Card card) => card == Penalties.Queen || card == Penalties.Ten;

    // Low enough in every suit to stay below, card by card.
    static bool TakesNone(IReadOnlyList<Card> hand) =>
        hand.GroupBy(card => card.Suit)
            .All(suit => suit.Select(card => card.Rank).Order().Select((rank, place) => rank <= 2 * place + 2).All(isLow => isLow));
}
