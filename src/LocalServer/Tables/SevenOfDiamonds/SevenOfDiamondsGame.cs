/*
 * Runs a hand of sevens for two teams of partners in two stages, first raising the multiplier and
 * then laying cards in four rows. Deal resets what belongs to a hand and opens the raising; Act
 * then passes each action to Raise, Pass or Lay. These hand the turn on through AskNextToRaise and
 * AskNextToLay, which may set a Pause instead of waiting for a move, and Continue goes on from
 * there. EndHand scores the hand when somebody has laid his last card.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.SevenOfDiamonds;

namespace Quorzel.LocalServer.Tables.SevenOfDiamonds;

/// <summary>
/// Partners lay their cards in rows. Before that everybody in turn may raise what the hand counts, or pass; nobody raises
/// what he has raised himself. Clients are told which cards they may lay.
/// </summary>
sealed class SevenOfDiamondsGame : CardGame
{
    const string Raising = "doubling";
    const int Nobody = -1;

    /// <summary>How near to the sevens a hand must be for an opponent to double it, or to treble it.</summary>
    const int GoodHand = 37,
        BestHand = 33;

    /// <summary>
    /// Used both after the last word of the raising and for a player who has nothing to lay.
    /// </summary>
    static readonly TimeSpan WordShown = TimeSpan.FromSeconds(1.2);

    readonly int goal;
    readonly Pile[] rows;
    readonly List<JArray> results = [];
    readonly bool[] passed = new bool[4];
    int multiplier = 1;
    int raiser = Nobody;
    /// <summary>
    /// The seat whose pass is shown. A raise or Continue clears it, whereas passed keeps its marks
    /// until the next deal.
    /// </summary>
    int passing = Nobody;
    int hasOneCard = Nobody;
    bool endedWithSeven;

    SevenOfDiamondsGame(GameSetup setup)
        : base(setup, seats: 4)
    {
        goal = setup.Number("final_score", 500, 1, 5000);
        rows = [.. Enumerable.Range(0, 4).Select(suit => Pile($"stack_t_{suit}", isOpen: true))];
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("SevenOfDiamondsPartner", setup => new SevenOfDiamondsGame(setup));

    /// <summary>
    /// Clamped because scores may lie past the goal: with a goal of 500, a best score of 260 gives
    /// 52, and 520 gives 100.
    /// </summary>
    public override int PercentCompleted => 100 * Math.Clamp(Scores.Max(), 0, goal) / goal;

    protected override int CardsEach => 13;

    protected override bool IsDecided => Scores.Max() >= goal;

    /// <summary>
    /// EndHand gives both partners the same points, so both seats of the leading team have the
    /// highest score.
    /// </summary>
    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    protected override bool ShowsLastResult => true;

    Card[] Laid => [.. rows.SelectMany(row => row.Cards)];

    public override void Deal()
    {
        base.Deal();
        // The multiplier starts at 1, so a hand that nobody raises counts once.
        Array.Clear(passed);
        (multiplier, raiser, passing, hasOneCard, endedWithSeven) = (1, Nobody, Nobody, Nobody, false);
        BeginHand();
    }

    public override void Continue()
    {
        // Pauses in any other state are left to the base class.
        if (State is not (Raising or TableState.Playing))
        {
            base.Continue();
            return;
        }
        // Cleared before the turn goes on, because Lay refuses cards during a pause, and
        // AskNextToLay may set a new one for the next player.
        Pause = null;
        passing = Nobody;
        // While cards are laid, the pause stands for a player who had to pass, so the turn moves
        // past him. After the raising, whoever holds SevensRules.First begins.
        if (State == TableState.Playing)
            AskNextToLay();
        else
            (State, Turn) = (TableState.Playing, Enumerable.Range(0, Seats).First(seat => Hand(seat).Find(SevensRules.First) is not null));
    }

    /// <summary>
    /// A move that names no card is looked up as −1. Anything but these three actions is ignored.
    /// </summary>
    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "double" => Raise(seat),
            "pass_double" => Pass(seat),
            "move" => Lay(seat, (int?)action["card"] ?? Nobody),
            _ => Outcome.Ignored,
        };

    public override JObject Choose(int seat)
    {
        var hand = HandOf(seat);
        if (State == Raising)
        {
            // Adds up how far each card is from the opening rank; a low sum means a hand that is
            // soon laid. A sum of 35 doubles at multiplier 1, as 35 < 37, but passes once it is 2,
            // as 35 is not below 33.
            var distance = hand.Sum(card => Math.Abs(card.Rank - SevensRules.Layout.Opening));
            return new() { ["action"] = distance < (multiplier == 1 ? GoodHand : BestHand) ? "double" : "pass_double" };
        }
        // Needs a card that may be laid. When there is none, AskNextToLay has set a pause for this
        // seat.
        return new() { ["action"] = "move", ["card"] = Hand(seat).Find(Playable(seat).MaxBy(card => GainOf(card, hand)))!.Id };
    }

    // At once: clients show the last hand's result when this question follows it.
    protected override void BeginHand() => (State, Turn, Pause) = (Raising, Next(Dealer), null);

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["scores"] = new JArray(Scores);
        state["multiplier"] = multiplier;
        state["multiplier_changed_by"] = raiser;
        state["passed"] = new JArray(passed);
        state["pass_player"] = passing;
        state["last_card_remaining"] = hasOneCard;
        state["finished_with_seven"] = endedWithSeven;
        // Only the viewer whose turn it is gets ids; for others the list is empty.
        state["valid_cards"] = new JArray(
            State == TableState.Playing && viewer.Seat == Turn ? Playable(Turn).Select(card => Hand(Turn).Find(card)!.Id) : []
        );
        // Seats 0 and 1 are in different teams and partners score alike, so the first two scores
        // are those of the teams.
        state["overall_scores"] = state["team_scores"] = new JArray(Scores.Take(2));
        state["track_scores"] = new JArray(results);
    }

    /// <summary>
    /// Laying a card lets all cards beyond it follow. That is good for one's own, the more the farther they are, and bad
    /// for those that others hold.
    /// </summary>
    static double GainOf(Card card, IReadOnlyList<Card> hand) =>
        Card
            .Pack.Where(other => SevensRules.Layout.IsBeyond(other, card))
            .Sum(other => hand.Contains(other) ? 1 + Math.Abs(other.Rank - card.Rank) : -0.4);

    Card[] Playable(int seat) => [.. Hand(seat).Cards.Where(card => SevensRules.MayLay(card, Laid))];

    Outcome Raise(int seat)
    {
        if (State != Raising || seat != Turn)
            return Outcome.Ignored;
        // Each raise adds one, so the hand counts double, then treble. The raiser is remembered
        // because MayRaise bars him until another has raised.
        multiplier++;
        (raiser, passing) = (seat, Nobody);
        AskNextToRaise();
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (State != Raising || seat != Turn)
            return Outcome.Ignored;
        // Lasts for the whole hand: who has passed is not asked again, even after a later raise.
        passed[seat] = true;
        passing = seat;
        AskNextToRaise();
        return Outcome.Done;
    }

    /// <summary>
    /// Looks at the three seats after Turn and asks the first that may still raise. If seat 1 has
    /// raised and 2 has passed before, 3 is next. With nobody left, or at the highest multiplier,
    /// Turn becomes Nobody and the pause leads on to laying through Continue.
    /// </summary>
    void AskNextToRaise()
    {
        if (
            multiplier < SevensRules.HighestMultiplier
            && Enumerable.Range(1, Seats - 1).Select(place => (Turn + place) % Seats).Where(MayRaise).ToArray() is [var next, ..]
        )
            Turn = next;
        else
            (Turn, Pause) = (Nobody, WordShown);
    }

    bool MayRaise(int seat) => !passed[seat] && seat != raiser;

    Outcome Lay(int seat, int id)
    {
        // Looked up in this seat's own hand, so an id from elsewhere is ignored before state and
        // turn are checked.
        if (Hand(seat).Dealt.Find(card => card.Id == id) is not { } dealt)
            return Outcome.Ignored;
        if (State != TableState.Playing || seat != Turn || Pause is not null || !SevensRules.MayLay(dealt.Card, Laid))
            return Outcome.Refused;

        // The suit's number is the index of its row, and the constructor makes the rows in that
        // order.
        Hand(seat).Move(dealt, rows[(int)dealt.Card.Suit]);
        // Counted after the move. It names only the player who has just laid, so the next card
        // laid replaces it.
        hasOneCard = Hand(seat).Count == 1 ? seat : Nobody;
        if (Hand(seat).Count == 0)
            EndHand(seat, dealt.Card);
        else
            AskNextToLay();
        return Outcome.Done;
    }

    /// <summary>Everybody is seen to pass who has nothing to lay.</summary>
    void AskNextToLay()
    {
        // A player without a playable card keeps the turn during the pause, and Continue then
        // calls this again for the next.
        Turn = Next(Turn);
        if (Playable(Turn).Length == 0)
            (passing, Pause) = (Turn, WordShown);
    }

    void EndHand(int winner, Card last)
    {
        endedWithSeven = last.Rank == SevensRules.Layout.Opening;
        var team = winner % 2;
        // The points depend on the last card, on what both opponents still hold and on the
        // multiplier, so the hands must not be cleared before this.
        var points = SevensRules.PointsOf(last, SeatsOf(1 - team).SelectMany(HandOf), multiplier);
        int[] scores = team == 0 ? [points, 0] : [0, points];
        results.Add([
            new JArray(scores),
            multiplier,
            new JArray(Enumerable.Range(0, Seats).Select(seat => new JArray(HandOf(seat).Select(card => card.Value)))),
            endedWithSeven,
        ]);
        // Spreads the team's points over its seats: 30 for team 0 become 30, 0, 30, 0.
        Score(Enumerable.Range(0, Seats).Select(seat => scores[seat % 2]));
    }
}
