using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.LocalServer.Tables.Melds;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Hand;

/// <summary>
/// The first melds of a player must be worth enough together. Whoever goes out loses points, the others get those of their
/// cards, and after five rounds the fewest win. Partners add theirs up.
/// </summary>
partial class HandGame : MeldGame
{
    protected const int Rounds = 5,
        Enough = 51,
        LongestMeld = 5;

    const int PlacesEach = 4,
        AllPlaces = 18;

    /// <summary>What going out brings.</summary>
    const int Out = -30;

    const int NeverDown = 100,
        Joker = 15;

    static readonly HandRules rules = new();

    readonly List<JArray> results = [];

    protected HandGame(GameSetup setup, bool isPartnering, params int[] players)
        : base(setup, setup.Players(players), Rounds)
    {
        IsPartnering = isPartnering;
        Places = [.. Enumerable.Range(0, AllPlaces).Select(place => Pile($"stack_ontable_{place}", isOpen: true))];
    }

    [ModuleInitializer]
    internal static void Enter()
    {
        TableGames.Add("Handgame", setup => new HandGame(setup, isPartnering: false, 2, 3, 4));
        TableGames.Add("HandPartner", setup => new HandGame(setup, isPartnering: true, 4));
    }

    protected override IEnumerable<Card> CardsOfGame => Packs.WithTwoJokers;

    protected override int CardsEach => 14;

    protected override bool IsPartnering { get; }

    protected override bool SumsPartners => IsPartnering;

    protected override IReadOnlyCollection<int> Winners =>
        !IsPartnering ? SeatsWith(Scores.Min())
        : TeamTotal(0) == TeamTotal(1) ? []
        : SeatsOf(TeamTotal(0) < TeamTotal(1) ? 0 : 1);

    protected override Pile[] Places { get; }

    protected override MeldRules RulesFor(int seat) => rules;

    protected override void DealRest() => Deck.Move(Deck.Dealt[0], Hand(Starter));

    protected override bool MayTake(Card top) => top.Suit != Suit.Jokers;

    /// <summary>What the first melds of a seat must be worth.</summary>
    protected virtual int Needed(int seat) => Enough;

    protected override bool MayLayDown(int seat, IReadOnlyList<Card[]> melds) =>
        melds.All(meld => meld.Length <= LongestMeld)
        && (IsDown[seat] || melds.Sum(RulesFor(seat).WorthOf) >= Needed(seat) || melds.Sum(meld => meld.Length) == CardsEach);

    /// <summary>Clients know four places for each seat by its place at the table, and two that are free to all.</summary>
    protected override Pile? FreePlace(int seat)
    {
        var group = (Seats, seat) is (2, 1) or (3, 2) ? seat + 1 : seat;
        return Places
            .Skip(group * PlacesEach)
            .Take(PlacesEach)
            .Concat(Places.Skip(4 * PlacesEach))
            .FirstOrDefault(place => place.Count == 0);
    }

    protected override double CostOf(Card card) => card.Suit == Suit.Jokers ? Joker : HandRules.PointsOf(card.Rank);

    protected override void EndHand(int winner) => Pay(winner, winner != Nobody && IsDownAtOnce ? 2 : 1, _ => 1);

    /// <param name="factor">Two for whoever went out at once, without melds on the table before.</param>
    /// <param name="fine">What a seat pays in any case.</param>
    protected void Pay(int winner, int factor, Func<int, int> fine)
    {
        int[] points =
        [
            .. Enumerable.Range(0, Seats).Select(seat => seat == winner ? factor * Out : Math.Max(factor, fine(seat)) * CostOfHand(seat)),
        ];
        results.Add([new JArray(points), winner, factor == 2]);
        Score(points);
    }

    int CostOfHand(int seat) => IsDown[seat] ? (int)HandOf(seat).Sum(CostOf) : NeverDown;

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        state["track_scores"] = new JArray(results);
        if (IsPartnering)
            state["team_scores"] = new JArray(TeamTotal(0), TeamTotal(1));
    }
}
