/*
 * Adds announcements, blows and cleared tables to the shared fishing game. HandsDealt notes the
 * equal cards of each fresh hand, Played follows the chain of blows and books points at once, and
 * when both hands are empty it settles the announcements, before new cards overwrite them. Points
 * gather in won over the whole game, so EndHand passes on only what the hand has added.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Fishing;

namespace Quorzel.LocalServer.Tables.Fishing;

/// <summary>
/// Equal cards in a new hand are announced. Whoever takes the card that was just played deals a blow; the other may hit back with
/// the next equal card, and takes what the blow has taken.
/// </summary>
sealed class RondaGame : FishingGame
{
    const int Nobody = -1;
    const string Cleared = "misa",
        Cards = "cards";

    /// <summary>
    /// The index is the number of equal cards less 2: a pair is "ronda", three are "tringa".
    /// </summary>
    static readonly string[] announced = ["ronda", "tringa"];
    /// <summary>
    /// In step with RondaRules.PointsOfBlows; the Kind of a blow is the index into both.
    /// </summary>
    static readonly string[] blows = ["darba", "khamsa", "ashra"];

    /// <summary>What each seat has won in the whole game, by what it was for.</summary>
    readonly Dictionary<string, int[]> won = ((string[])[.. announced, Cleared, .. blows, Cards]).ToDictionary(
        name => name,
        _ => new int[2]
    );

    readonly (int Count, int Height)[] equals = new (int, int)[2];
    (int Seat, int Kind, Card[] Cards)? blow;
    int misa = Nobody;

    RondaGame(GameSetup setup)
        : base(setup, rows: 3, goal: 41) { }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Ronda", setup => new RondaGame(setup));

    protected override IEnumerable<Card> CardsOfGame => RondaRules.Pack;

    protected override int CardsEach => 3;

    bool AreHandsPlayed => Hand(0).Count + Hand(1).Count == 0;

    /// <summary>
    /// A pass only gives up the right to hit back. The turn stays, so the same seat must still play
    /// a card, and an equal one no longer counts as a hit.
    /// </summary>
    public override Outcome Act(int seat, JObject action)
    {
        if ((string?)action["action"] != "pass")
            return base.Act(seat, action);
        if (blow is null || seat != Turn)
            return Outcome.Ignored;
        blow = null;
        return Outcome.Done;
    }

    /// <summary>
    /// Hitting back goes before any reckoning of gains; the first card that can do it is played.
    /// </summary>
    public override JObject Choose(int seat) =>
        HandOf(seat).Where(card => HitsBack(seat, card)).ToArray() is [var card, ..]
            ? new() { ["action"] = "move", ["card"] = card.Value }
            : base.Choose(seat);

    /// <summary>
    /// OnTable grows with each card laid, so the first cards all differ in rank.
    /// </summary>
    protected override bool MayOpen(Card card) => OnTable.All(other => other.Rank != card.Rank);

    protected override IReadOnlyList<Card> Taken(Card played, IReadOnlyList<Card> table) => RondaRules.Taken(played, table);

    /// <summary>
    /// Only the first taken card is compared with the one before, so the order in which
    /// RondaRules.Taken lists them matters. The early return also keeps an empty table from
    /// counting as cleared.
    /// </summary>
    protected override double GainOf(Card played, IReadOnlyList<Card> table, Card? before)
    {
        var taken = Taken(played, table);
        if (taken.Count == 0)
            return 0;
        return taken.Count
            + 1
            + (taken[0] == before ? RondaRules.PointsOfBlows[0] : 0)
            + (taken.Count == table.Count ? RondaRules.PointsOfMisa : 0);
    }

    /// <summary>
    /// Runs for each refill too, so neither a blow nor a cleared table carries over into new hands.
    /// </summary>
    protected override void HandsDealt()
    {
        for (var seat = 0; seat < Seats; seat++)
            equals[seat] = RondaRules.EqualsIn(HandOf(seat));
        (blow, misa) = (null, Nobody);
    }

    /// <summary>
    /// Move has already put the played and taken cards into Won, and works out afterwards whether
    /// the card still lies on the table.
    /// </summary>
    protected override void Played(int seat, Card card, IReadOnlyList<Card> table, IReadOnlyList<Card> taken, Card? before)
    {
        if (HitsBack(seat, card))
        {
            // Only the equal cards of the blow change hands; whatever else was taken with them
            // stays with the other player.
            var (other, kind, cards) = blow!.Value;
            Won[other].RemoveAll(cards.Contains);
            Won[seat].AddRange(cards);
            // A card that takes nothing still lies on the table, so it has to be fetched
            // separately.
            if (taken.Count == 0)
                Take(seat, [card]);
            // The chain grows from two equal cards to three and then four. HitsBack demands a Kind
            // below 2, so this never goes past the end of blows.
            blow = (seat, kind + 1, [.. cards, card]);
        }
        else
        {
            blow = taken.Count > 0 && taken[0] == before ? (seat, 0, [taken[0], card]) : null;
        }
        // Each blow is paid when it falls, and a later hit does not take back the points of the
        // earlier one.
        if (blow is { } hit)
            won[blows[hit.Kind]][seat] += RondaRules.PointsOfBlows[hit.Kind];

        misa = taken.Count > 0 && taken.Count == table.Count ? seat : Nobody;
        if (misa == seat)
            won[Cleared][seat] += RondaRules.PointsOfMisa;
        if (AreHandsPlayed)
            CountAnnounced();
    }

    protected override void EndHand()
    {
        for (var seat = 0; seat < Seats; seat++)
            won[Cards][seat] += RondaRules.PointsForCards(Won[seat].Count);
        // A total of 17 with a score of 12 brings 5. ToArray settles the differences before Score
        // begins.
        Score(Enumerable.Range(0, Seats).Select(seat => Total(seat) - Scores[seat]).ToArray());
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        // While the game runs, points show as soon as they are booked, ahead of Scores, which wait
        // for the end of the hand.
        hand["scores"] = new JArray(State == TableState.Over ? Scores : Enumerable.Range(0, Seats).Select(Total));
        for (var kind = 0; kind < announced.Length; kind++)
        {
            var seats = SeatsWithEquals(kind + 2);
            state[announced[kind]] = new JArray(Enumerable.Range(0, Seats).Select(seats.Contains));
            // Told once the cards have been seen.
            state["last_" + announced[kind]] =
                seats.Length == Seats && AreHandsPlayed
                    ? new JArray(equals.Select(equal => equal.Height))
                    : new JArray(equals.Select(_ => JValue.CreateNull()));
        }
        state["darba"] = blow is { } hit ? new JArray(hit.Seat, hit.Cards[0].Value, hit.Kind) : null;
        state["last_darba"] = null;
        state["misa"] = misa;
        state["track_scores"] = new JObject(won.Select(points => new JProperty(points.Key, new JArray(points.Value))));
    }

    /// <summary>Of two announcements of a kind, the higher one gets the points of both.</summary>
    void CountAnnounced()
    {
        // If both hold a pair, the higher gets points * 2 / 1; at equal height each gets points *
        // 2 / 2. If nobody does, highest is empty and the division is never reached.
        for (var kind = 0; kind < announced.Length; kind++)
        {
            var seats = SeatsWithEquals(kind + 2);
            var points = RondaRules.PointsForEquals(kind + 2);
            var highest = seats.Where(seat => equals[seat].Height == seats.Max(other => equals[other].Height)).ToArray();
            foreach (var seat in highest)
                won[announced[kind]][seat] += points * seats.Length / highest.Length;
        }
    }

    /// <summary>
    /// Needs a blow by the other seat and a card of the same rank as the one it struck.
    /// </summary>
    bool HitsBack(int seat, Card card) => blow is { Kind: < 2 } hit && hit.Seat != seat && hit.Cards[0].Rank == card.Rank;

    int[] SeatsWithEquals(int count) => [.. Enumerable.Range(0, Seats).Where(seat => equals[seat].Count == count)];

    int Total(int seat) => won.Values.Sum(points => points[seat]);
}
