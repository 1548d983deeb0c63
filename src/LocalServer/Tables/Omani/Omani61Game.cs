/*
 * Runs a card game of tricks for two sides, the even seats against the odd ones. Deal waits until
 * the partners are settled; then LayOutPack turns what the hands leave of the pack into the deck
 * and the open trump card, and fixes the trump. After each trick Collect keeps the cards of value
 * in taken and lets everybody draw again. EndHand compares the worth of taken with the goal and
 * scores the hand. The counters on the table are rebuilt from Scores, so they must be laid out
 * again whenever Scores may have changed.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Omani;

namespace Quorzel.LocalServer.Tables.Omani;

/// <summary>
/// Three against three. The card under the pack names the trump. Everybody has seen it, so it stays open in the hand of
/// whoever draws it.
/// </summary>
sealed partial class Omani61Game : TrickGame
{
    // As long as clients show two results one after the other, and then how the winners' last cards fly.
    static readonly TimeSpan ResultsShown = TimeSpan.FromSeconds(5.5),
        VictoryShown = TimeSpan.FromSeconds(8);

    readonly Partnering partners;
    readonly Pile deck,
        trumpCard;

    /// <summary>The cards of value that each seat has taken in this hand.</summary>
    readonly List<Card>[] taken;

    /// <summary>
    /// Null until LayOutPack has first found a card to turn up. Order reads it afresh at each call,
    /// so a new trump counts at once.
    /// </summary>
    Suit? trump;

    Omani61Game(GameSetup setup)
        : base(setup, Omani61Rules.Players)
    {
        partners = new(Seats, Random);
        (deck, trumpCard) = (Pile("stack_deck"), Pile("stack_trump", isOpen: true));
        taken = [.. Enumerable.Range(0, Seats).Select(_ => new List<Card>())];
        setup.Options["final_score"] = Omani61Rules.Goal;
        LayOutCounters();
    }

    /// <summary>
    /// The runtime calls this when the module is loaded, so the game is registered by name without
    /// anybody calling it, and the constructor can stay private.
    /// </summary>
    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Omani61", setup => new Omani61Game(setup));

    public override int PercentCompleted => 100 * Scores.Max() / HandsToWin;

    public override IReadOnlyList<int> ToAct => State == Partnering.State ? partners.ToAct : base.ToAct;

    protected override IEnumerable<Card> CardsOfGame => Omani61Rules.Pack;

    protected override int CardsEach => Omani61Rules.CardsEach;

    protected override Trick Order => Omani61Rules.Order(trump);

    protected override bool IsDecided => Scores.Max() >= HandsToWin;

    protected override bool ShowsLastResult => true;

    protected override TimeSpan ScoreShown => IsDecided ? VictoryShown : ResultsShown;

    /// <summary>
    /// Partners score alike, so seats 0 and 1 stand for their sides. Equal scores give no winner.
    /// </summary>
    protected override IReadOnlyCollection<int> Winners => Scores[0] == Scores[1] ? [] : SeatsOf(Scores[0] > Scores[1] ? 0 : 1);

    /// <summary>
    /// A side loses one counter for each hand it wins, and has won the game when only LastCounters
    /// are left to it.
    /// </summary>
    static int HandsToWin => Omani61Rules.Counters - Omani61Rules.LastCounters;

    public override void Deal()
    {
        // Without settled partners nothing is dealt. Act hands this same method to the partnering,
        // so that it can deal afterwards.
        if (!partners.IsSettled)
        {
            State = Partnering.State;
            return;
        }
        base.Deal();
        foreach (var cards in taken)
            cards.Clear();
        LayOutPack();
        LayOutCounters();
    }

    public override bool Lay(IReadOnlyDictionary<string, Card[]> wanted)
    {
        if (!base.Lay(wanted))
            return false;
        // Cards that the game does not use must go before the pack is laid out, or they could be
        // drawn or, lying last, name the trump.
        Pack.Dealt.RemoveAll(dealt => !Omani61Rules.Pack.Contains(dealt.Card));
        LayOutPack();
        LayOutCounters();
        return true;
    }

    public override Outcome Act(int seat, JObject action) =>
        State == Partnering.State ? partners.Act(seat, action, Host(), Deal)
        : (string?)action["action"] == "move" ? Move(seat, action)
        : Outcome.Ignored;

    public override IReadOnlyList<int>? TakeSeating() => partners.TakeSeating();

    protected override void BeginHand() => Play(Next(Dealer));

    /// <summary>
    /// There is no duty to follow suit: the whole hand may be played.
    /// </summary>
    protected override IReadOnlyList<Card> Playable(int seat) => HandOf(seat);

    /// <summary>Whoever takes the trick draws first.</summary>
    protected override void Collect(int seat, IReadOnlyList<Card> cards)
    {
        // Cards worth nothing are left out, which changes no sum.
        taken[seat].AddRange(cards.Where(card => Omani61Rules.ValueOf(card) > 0));
        // One card each, in order of seats: if seat 4 of six takes the trick, 4, 5, 0, 1, 2, 3
        // draw.
        for (var i = 0; i < Seats; i++)
            DrawOne((seat + i) % Seats);
    }

    protected override void EndHand()
    {
        var (even, odd) = (WorthOf(0), WorthOf(1));
        // A side that reaches the goal gets 1 for each of its seats. If neither does, nobody
        // scores and the counters stay as they are.
        Score(Enumerable.Range(0, Seats).Select(seat => (seat % 2 == 0 ? even : odd) >= Omani61Rules.Goal ? 1 : 0));
        LayOutCounters();
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        partners.Describe(state);
        state["team_scores"] = new JArray(Scores.Take(2));
        state["eats"] = new JArray(taken.Select(Worth));
        // What has been taken is turned up when the hand is over.
        state["amwal"] = new JArray(
            new[] { 0, 1 }.Select(side => new JArray(
                State == TableState.Playing
                    ? []
                    : SeatsOf(side).SelectMany(seat => taken[seat].Select(card => new JArray(seat, card.Value)))
            ))
        );
        hand["tarneeb"] = trump is { } suit ? (int)suit : null;
    }

    static int Worth(IEnumerable<Card> cards) => cards.Sum(Omani61Rules.ValueOf);

    int WorthOf(int side) => SeatsOf(side).Sum(seat => Worth(taken[seat]));

    void DrawOne(int seat)
    {
        // The deck is drawn from its front and the trump card only after it, so that one goes
        // last. When both are gone, hands just shrink.
        if (deck.Count > 0)
            deck.Move(deck.Dealt[0], Hand(seat));
        else if (trumpCard.Count > 0)
            trumpCard.Move(trumpCard.Dealt[0], OpenHand(seat));
    }

    /// <summary>What is left of the pack, on its last card.</summary>
    void LayOutPack()
    {
        Pack.MoveAll(deck);
        // With nothing left over there is no card to turn up, and trump keeps its former value.
        if (deck.Count == 0)
            return;
        var last = deck.Dealt[^1];
        deck.Move(last, trumpCard);
        trump = last.Card.Suit;
    }

    /// <summary>They have numbers of their own, which no card of the pack gets.</summary>
    void LayOutCounters()
    {
        for (var side = 0; side < 2; side++)
        {
            // Side 0 counts on from the size of the pack and side 1 from Counters further, so no
            // two ids meet. The pile is cleared and filled anew, and a counter that stays keeps
            // its id.
            var (pile, first) = (Pile($"stack_excluded_{side}", isOpen: true), Omani61Rules.Pack.Count + side * Omani61Rules.Counters);
            pile.Dealt.Clear();
            pile.Dealt.AddRange(
                Omani61Rules.CountersOf(side).Take(Omani61Rules.Counters - Scores[side]).Select((card, i) => new DealtCard(first + i, card))
            );
        }
    }
}
