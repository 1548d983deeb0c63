/*
 * Supplies the rules and the scoring of Basra to the shared fishing game, which moves the cards
 * and calls in here. Played counts each seat's basras while a hand lasts, and EndHand adds their
 * points to those for the cards in Won. GainOf serves only the choice of a computer's card and
 * never changes a score.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Fishing;

namespace Quorzel.LocalServer.Tables.Fishing;

sealed class BasraGame(GameSetup setup) : FishingGame(setup, rows: 2, goal: 101)
{
    /// <summary>What a card is worth to whoever wants most of them.</summary>
    const double PerCard = 1.2;

    /// <summary>What it is worth to keep a card that takes all for a fuller table.</summary>
    const double Patience = 6;

    readonly List<JArray> results = [];
    readonly int[] basras = new int[2];

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Basra", setup => new BasraGame(setup));

    protected override int CardsEach => 4;

    /// <summary>
    /// Only the count of the hand starts anew; results keeps its rows for the whole game.
    /// </summary>
    public override void Deal()
    {
        base.Deal();
        Array.Clear(basras);
    }

    protected override bool MayOpen(Card card) => !BasraRules.TakesAll(card);

    protected override IReadOnlyList<Card> Taken(Card played, IReadOnlyList<Card> table) => BasraRules.Taken(played, table);

    /// <summary>
    /// Taking two cards counts 1.2 * 3 = 3.6 plus the worth of all three. A card that takes all
    /// loses 6 unless it makes a basra, even on an empty table, so it tends to be kept. What was
    /// played before plays no part.
    /// </summary>
    protected override double GainOf(Card played, IReadOnlyList<Card> table, Card? before)
    {
        var taken = Taken(played, table);
        return (taken.Count == 0 ? 0 : PerCard * (taken.Count + 1) + taken.Append(played).Sum(BasraRules.WorthOf))
            + (
                BasraRules.IsBasra(played, table, taken) ? BasraRules.PointsOfBasra
                : BasraRules.TakesAll(played) ? -Patience
                : 0
            );
    }

    /// <summary>
    /// The table is the one from before the move, which by now has changed.
    /// </summary>
    protected override void Played(int seat, Card card, IReadOnlyList<Card> table, IReadOnlyList<Card> taken, Card? before)
    {
        if (BasraRules.IsBasra(card, table, taken))
            basras[seat]++;
    }

    /// <summary>
    /// Cards left on the table have already gone to the last taker. They count here in Won, but
    /// never as a basra, because that last taking does not pass through Played.
    /// </summary>
    protected override void EndHand()
    {
        int[] most = [.. Won.Select(cards => BasraRules.PointsForMost(cards.Count))];
        int[] worth = [.. Won.Select(cards => cards.Sum(BasraRules.WorthOf))];
        int[] cleared = [.. basras.Select(count => count * BasraRules.PointsOfBasra)];
        results.Add([new JArray(most), new JArray(worth), new JArray(cleared), new JArray(Won.Select(cards => cards.Count))]);
        Score(Enumerable.Range(0, Seats).Select(seat => most[seat] + worth[seat] + cleared[seat]));
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        hand["num_basras"] = new JArray(basras);
        state["track_scores"] = new JArray(results);
    }
}
