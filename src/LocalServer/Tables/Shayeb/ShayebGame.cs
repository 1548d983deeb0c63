using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Shayeb;

/// <summary>
/// Everybody lays down pairs. Then each in turn draws a card from a neighbour's closed hand, and whoever is left with the
/// only king loses the round.
/// </summary>
sealed class ShayebGame : CardGame
{
    const int Players = 4,
        Rounds = 5,
        PlacesEach = 6,
        Nobody = -1;

    static readonly ShayebRules rules = new();
    static readonly Card king = new(Suit.Hearts, 11);

    readonly List<JArray> results = [];
    readonly bool[] passed = new bool[Players];
    readonly int[] laid = new int[Players];

    /// <summary>Who has no cards left, in that order.</summary>
    readonly List<int> finished = [];

    bool hasDrawn;
    int passing = Nobody;
    int shownRound;

    ShayebGame(GameSetup setup)
        : base(setup, Players)
    {
        Aside = Pile("stack_deck");
        Places = [.. Enumerable.Range(0, Players * PlacesEach).Select(place => Pile($"stack_ontable_{place}", isOpen: true))];
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Shayeb", setup => new ShayebGame(setup));

    public override int PercentCompleted => 100 * Round / Rounds;

    protected override IEnumerable<Card> CardsOfGame => Card.Pack.Where(card => card.Rank != king.Rank || card == king);

    protected override int CardsEach => 12;

    protected override bool IsPartnering => false;

    protected override bool IsDecided => Round >= Rounds;

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    Pile[] Places { get; }

    /// <summary>Pairs that had to make room for later ones.</summary>
    Pile Aside { get; }

    bool IsDrawing => Array.TrueForAll(passed, has => has);

    int Starter => Next(Dealer);

    /// <summary>Who still has cards, from that seat on.</summary>
    IEnumerable<int> Left(int from) =>
        Enumerable.Range(0, Players).Select(after => (from + after) % Players).Where(seat => Hand(seat).Count > 0);

    /// <summary>Whose card is drawn: the last player before that seat who has any.</summary>
    int DrawnFrom(int seat) => Left(seat + 1).Last(other => other != seat);

    /// <summary>The hand begins with its cards: clients sweep the table for both at once.</summary>
    public override void Deal()
    {
        base.Deal();
        Draw(Hand(Starter));
        Array.Clear(passed);
        Array.Clear(laid);
        finished.Clear();
        (hasDrawn, passing, shownRound, State) = (false, Nobody, Round, TableState.Playing);
    }

    protected override void BeginHand() => Turn = Starter;

    public override Outcome Act(int seat, JObject action)
    {
        if (State != TableState.Playing || seat != Turn)
            return Outcome.Refused;
        passing = Nobody;
        return ((string?)action["action"], IsDrawing) switch
        {
            ("discard_and_pass", false) => LayDown(seat, action["cards"]) ? Pass(seat) : Outcome.Refused,
            // A double click says it twice.
            ("take_card", true) when hasDrawn => Outcome.Ignored,
            ("take_card", true) => DrawFrom(seat, DrawnFrom(seat)),
            ("discard", true) when hasDrawn => LayDown(seat, action["cards"]) ? GoOnOrEnd(seat) : Outcome.Refused,
            ("pass", true) when hasDrawn => Pass(seat),
            _ => Outcome.Refused,
        };
    }

    public override JObject Choose(int seat)
    {
        if (IsDrawing && !hasDrawn)
            return new() { ["action"] = "take_card" };
        var pairs = new MeldSearch(rules).FindBest(HandOf(seat));
        return IsDrawing && pairs.Count == 0
            ? new() { ["action"] = "pass" }
            : new()
            {
                ["action"] = IsDrawing ? "discard" : "discard_and_pass",
                ["cards"] = new JArray(pairs.Select(pair => new JArray(pair.Select(card => Hand(seat).Find(card)!.Id)))),
            };
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["scores"] = new JArray(Scores);
        state["track_scores"] = new JArray(results);
        state["round"] = shownRound;
        state["num_rounds"] = Setup.Quick ? 1 : Rounds;
        state["passed"] = new JArray(passed);
        state["pass_player"] = passing;
        // While pairs are laid down nobody has to draw before passing.
        var isAsked = State == TableState.Playing && Turn != Nobody && IsDrawing;
        state["took_card"] = isAsked ? hasDrawn : null;
        state["draw_from"] = isAsked ? DrawnFrom(Turn) : null;
    }

    bool LayDown(int seat, JToken? named)
    {
        DealtCard?[][] pairs =
        [
            .. (named as JArray ?? []).Select(pair => pair.Select(id => Hand(seat).Dealt.Find(card => card.Id == (int?)id)).ToArray()),
        ];
        DealtCard?[] all = [.. pairs.SelectMany(pair => pair)];
        if (
            all.Contains(null)
            || all.Distinct().Count() < all.Length
            || !pairs.All(pair => rules.IsMeld([.. pair.Select(card => card!.Card)]))
        )
            return false;
        foreach (var pair in pairs)
        {
            var place = Places[seat * PlacesEach + laid[seat]++ % PlacesEach];
            place.MoveAll(Aside);
            foreach (var card in pair)
                Hand(seat).Move(card!, place);
        }
        if (pairs.Length > 0)
            Announce(["playSound", "handgame", "handgame_tanzeel"]);
        return true;
    }

    Outcome DrawFrom(int seat, int other)
    {
        var card = Hand(other).Dealt[Random.Next(Hand(other).Count)];
        Hand(other).Move(card, Hand(seat));
        Announce(["move", Hand(other).Name, Hand(seat).Name, Nobody], exceptSeat: other);
        hasDrawn = true;
        return GoOnOrEnd(other);
    }

    Outcome Pass(int seat)
    {
        var wasDrawing = IsDrawing;
        passed[seat] = true;
        passing = seat;
        if (GoOnOrEnd(seat) == Outcome.Done && State == TableState.Playing)
            BeginTurn(wasDrawing == IsDrawing ? Next(seat) : Starter);
        return Outcome.Done;
    }

    /// <summary>Whoever has no cards left in the first part still gets a turn there, in which there is nothing to do.</summary>
    void BeginTurn(int seat) => (Turn, hasDrawn) = (IsDrawing ? Left(seat).First() : seat, false);

    /// <param name="emptied">Whose hand may have no cards any more.</param>
    Outcome GoOnOrEnd(int emptied)
    {
        if (Hand(emptied).Count == 0 && !finished.Contains(emptied))
            finished.Add(emptied);
        if (finished.Count < Players - 1)
        {
            // Without cards there is nothing to pass on.
            if (IsDrawing && Turn == emptied && Hand(emptied).Count == 0)
                BeginTurn(Next(emptied));
            return Outcome.Done;
        }
        int[] points = [.. Enumerable.Range(0, Players).Select(seat => finished.Contains(seat) ? Players - 1 - finished.IndexOf(seat) : 0)];
        results.Add([new JArray(points), finished[0], false]);
        Score(points);
        return Outcome.Done;
    }
}
