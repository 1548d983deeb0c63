/*
 * Plays a card duel in which two seats try to get rid of their deck, fire and starters. Deal fills
 * the piles and BeginHand picks who begins; after that Act leads to OpenDeck or Move. A card laid
 * elsewhere keeps the turn, while one for the player's own fire goes through Discard, which ends
 * it. Both ways finish in GoOn, which refills an empty deck, skips a seat that cannot act, or
 * scores the game. While playsDeck is set, the deck is the one source Move accepts.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;
using Quorzel.Rules.Tonj;

namespace Quorzel.LocalServer.Tables.Tonj;

/// <summary>
/// A duel of patience. A turn lasts until its player discards. Whoever does so although a card could go up hears "tonj":
/// the card comes face down onto his deck. When no card has gone up for long, the fewest cards win.
/// </summary>
sealed partial class TonjGame : CardGame
{
    /// <summary>Turns in which no card goes up, after which nobody can be expected to win.</summary>
    const int Patience = 160;

    /// <summary>
    /// Decks, fires and starters are indexed by seat; houses and foundations are shared and indexed
    /// by number.
    /// </summary>
    readonly Pile[] decks,
        fires,
        starters,
        houses,
        foundations;

    /// <summary>The top of the deck has been opened, and has to be played next.</summary>
    bool playsDeck;

    /// <summary>
    /// Turns ended since a card last went up, including those that GoOn skips.
    /// </summary>
    int quietTurns;

    TonjGame(GameSetup setup)
        : base(setup, setup.Players(2))
    {
        Pile[] Own(string name, bool isOpen = false) =>
            [.. Enumerable.Range(0, Seats).Select(seat => Pile($"stack_p_{seat}_{name}", isOpen: isOpen))];
        Pile[] Shared(string name, int count) =>
            [.. Enumerable.Range(0, count).Select(number => Pile($"stack_{name}_{number}", isOpen: true))];
        (decks, fires, starters) = (Own("deck"), Own("fire", isOpen: true), Own("starter"));
        (houses, foundations) = (Shared("h", TonjRules.Houses), Shared("t", TonjRules.Foundations));
        for (var seat = 0; seat < Seats; seat++)
        {
            // The lambdas run after the loop, when seat would have its final value for all of
            // them; these locals keep one value for each round.
            var (owner, deck, starter) = (seat, decks[seat], starters[seat]);
            deck.IsShown = card => playsDeck && owner == Turn && card == TopOf(deck);
            starter.IsShown = card => card == TopOf(starter);
        }
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Tonj", setup => new TonjGame(setup), isOneRound: true);

    public override int PercentCompleted => 100 * foundations.Sum(pile => pile.Count) / Packs.WithoutJokers.Count;

    protected override IEnumerable<Card> CardsOfGame => Packs.WithoutJokers;

    /// <summary>
    /// Nobody holds a hand; Deal puts the cards on the piles instead.
    /// </summary>
    protected override int CardsEach => 0;

    protected override bool IsPartnering => false;

    protected override bool IsDecided => true;

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    public override void Deal()
    {
        base.Deal();
        foreach (var starter in starters)
            Draw(starter, TonjRules.Starters);
        foreach (var house in houses)
            Draw(house);
        // Each seat's share is half of what the houses leave, and its starters are taken off that
        // share.
        foreach (var deck in decks)
            Draw(deck, (Packs.WithoutJokers.Count - TonjRules.Houses) / Seats - TonjRules.Starters);
        (playsDeck, quietTurns) = (false, 0);
    }

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "open_card" => OpenDeck(seat),
            "move" => Move(seat, action),
            _ => Outcome.Ignored,
        };

    /// <summary>The higher starter begins.</summary>
    protected override void BeginHand()
    {
        (State, Turn) = (TableState.Playing, TopOf(starters[1])!.Value.Rank > TopOf(starters[0])!.Value.Rank ? 1 : 0);
        // Equal ranks leave the first turn to seat 0.
        GoOn();
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer) => state["deck_play"] = playsDeck;

    /// <summary>
    /// The end of Dealt is the top of a pile; null stands for an empty one.
    /// </summary>
    static Card? TopOf(Pile pile) => pile.Count == 0 ? null : pile.Dealt[^1].Card;

    int HeldBy(int seat) => decks[seat].Count + fires[seat].Count + starters[seat].Count;

    bool MayGoUp(Card card) => foundations.Any(pile => MayGoUp(card, pile));

    // There is one foundation for each ace.
    bool MayGoUp(Card card, Pile foundation) =>
        (int)card.Suit == Array.IndexOf(foundations, foundation) % 4 && TonjRules.MayGoUp(card, TopOf(foundation));

    bool MayLay(int seat, Card card, Pile from, Pile to)
    {
        var top = TopOf(to);
        // Foundation n takes suit n % 4, so a card that fits one foundation by rank may still be
        // turned down there.
        if (foundations.Contains(to))
            return MayGoUp(card, to);
        if (houses.Contains(to))
            return TonjRules.MayBuild(card, top);
        if (to == fires[seat])
            return from != starters[seat];
        // An empty pile of starters takes any card, an empty fire none.
        return (to == starters[Next(seat)] && top is null) || (IsOthers(seat, to) && top is { } last && TonjRules.MayLoad(card, last));
    }

    bool IsOthers(int seat, Pile pile) => pile == starters[Next(seat)] || pile == fires[Next(seat)];

    Outcome OpenDeck(int seat)
    {
        if (State != TableState.Playing || seat != Turn || playsDeck || decks[seat].Count == 0)
            return Outcome.Ignored;
        // The card itself stays on the deck until Move lays it; the flag shows it to clients and
        // cannot be taken back by the player.
        playsDeck = true;
        return Outcome.Done;
    }

    Outcome Move(int seat, JObject action)
    {
        // Looks among the given piles alone, so a name outside the list gives null and the action
        // fails.
        Pile? Named(string key, params IEnumerable<Pile> piles) => piles.FirstOrDefault(pile => pile.Name == (string?)action[key]);
        if (
            Named("from_name", [decks[seat], starters[seat], .. houses]) is not { Count: > 0 } from
            || TopOf(from)!.Value.Value != (int?)action["card"]
        )
            return Outcome.Ignored;
        // An opened deck must be played from, and a closed one must not: with the deck closed, a
        // starter gives false != false and passes.
        if (State != TableState.Playing || seat != Turn || playsDeck != (from == decks[seat]))
            return Outcome.Refused;
        var card = from.Dealt[^1];
        if (
            Named("to_name", [fires[seat], fires[Next(seat)], starters[Next(seat)], .. houses, .. foundations]) is not { } to
            || to == from
            || !MayLay(seat, card.Card, from, to)
        )
            return Outcome.Refused;

        // Handled apart, because the card may end up on the deck instead of the fire.
        if (to == fires[seat])
        {
            Discard(seat, card, from);
            return Outcome.Done;
        }
        from.Move(card, to);
        // The turn goes on with the deck closed again, so starters and houses are free to use and
        // the next card may be opened.
        playsDeck = false;
        if (foundations.Contains(to))
            quietTurns = 0;
        // Needed after every card laid: it may have been the player's last, or have emptied the
        // deck.
        GoOn();
        return Outcome.Done;
    }

    void Discard(int seat, DealtCard card, Pile from)
    {
        // Has to be worked out before the card moves, as it looks at the tops the player could
        // have used, the discarded card among them.
        var isMissed = houses.Append(starters[seat]).Append(from).Any(pile => TopOf(pile) is { } top && MayGoUp(top));
        from.Move(card, isMissed ? decks[seat] : fires[seat]);
        if (isMissed)
            Announce(["playSound", "tonj", Next(seat)]);
        EndTurn();
        GoOn();
    }

    void EndTurn()
    {
        playsDeck = false;
        quietTurns++;
        Turn = Next(Turn);
    }

    /// <summary>Goes on with whoever can do something, until somebody has nothing left.</summary>
    void GoOn()
    {
        // If neither seat can act, each skipped turn still raises quietTurns, so the loop ends.
        while (HeldBy(Turn) > 0 && quietTurns < Patience)
        {
            if (decks[Turn].Count == 0)
                TurnOver(fires[Turn], decks[Turn]);
            // The callers have reset playsDeck by now, so FindPlay looks at starters and houses.
            if (decks[Turn].Count > 0 || FindPlay(Turn) is not null)
                return;
            EndTurn();
        }
        // With 12 cards against 9 the scores are 0 and 1; equal counts give 0 to both. A seat with
        // nothing left has the fewest.
        var (mine, others) = (HeldBy(0), HeldBy(1));
        Score([mine < others ? 1 : 0, others < mine ? 1 : 0]);
    }

    /// <summary>What was discarded first comes to lie on top.</summary>
    static void TurnOver(Pile fire, Pile deck)
    {
        // Discards 1, 2, 3 become 3, 2, 1, and the end of the list is the top.
        fire.Dealt.Reverse();
        fire.MoveAll(deck);
    }
}
