using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Fishing;

/// <summary>
/// Two players take cards from the table with those that they play. Empty hands are filled again until the deck is empty
/// too; what then lies on the table goes to whoever took the last card.
/// </summary>
abstract class FishingGame : CardGame
{
    const int Players = 2;
    const int FirstOnTable = 4;

    // Clients let the cards fly for a second before they show what has changed.
    static readonly TimeSpan FlightShown = TimeSpan.FromSeconds(1.2);

    readonly int goal;
    readonly Pile deck;
    readonly Pile[] rows;
    readonly HashSet<Card> seen = [];
    int next;
    int lastTaker;

    /// <summary>The card that was played last, if it still lies there.</summary>
    Card? justPlayed;

    /// <param name="rows">In how many rows the cards lie on the table.</param>
    protected FishingGame(GameSetup setup, int rows, int goal)
        : base(setup, setup.Players(Players))
    {
        this.goal = setup.Number("final_score", goal, 1, 1000);
        deck = Pile("stack_deck");
        this.rows = [.. Enumerable.Range(0, rows).Select(row => Pile($"stack_t_{row}", isOpen: true))];
    }

    public override int PercentCompleted => 100 * Math.Clamp(Scores.Max(), 0, goal) / goal;

    protected override bool IsPartnering => false;

    protected override bool IsDecided => Scores.Max() >= goal && Scores[0] != Scores[1];

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    protected IReadOnlyList<Card> OnTable => [.. rows.SelectMany(row => row.Cards)];

    /// <summary>What each seat has taken in this hand.</summary>
    protected List<Card>[] Won { get; } =
    [
        [],
        [],
    ];

    public override void Deal()
    {
        base.Deal();
        seen.Clear();
        foreach (var cards in Won)
            cards.Clear();
        for (var card = 0; card < FirstOnTable; card++)
            Open(TurnUp(Pack, MayOpen));
        Pack.MoveAll(deck);
        (lastTaker, justPlayed) = (Dealer, null);
        HandsDealt();
    }

    public override void Continue()
    {
        if (State != TableState.Playing)
        {
            base.Continue();
            return;
        }
        Pause = null;
        GoOn();
    }

    public override bool Lay(IReadOnlyDictionary<string, Card[]> wanted)
    {
        if (!KeepsCounts(wanted) || !base.Lay(wanted))
            return false;
        Pack.MoveAll(deck);
        HandsDealt();
        return true;
    }

    public override Outcome Act(int seat, JObject action) => (string?)action["action"] == "move" ? Move(seat, action) : Outcome.Ignored;

    public override JObject Choose(int seat) => new() { ["action"] = "move", ["card"] = Best(seat).Value };

    /// <summary>Whether the card may be among the first on the table.</summary>
    protected abstract bool MayOpen(Card card);

    protected abstract IReadOnlyList<Card> Taken(Card played, IReadOnlyList<Card> table);

    /// <summary>What an opponent expects of playing a card to such a table, in points.</summary>
    /// <param name="before">The card played before it, if it still lies there.</param>
    protected abstract double GainOf(Card played, IReadOnlyList<Card> table, Card? before);

    /// <summary>Both hands are full.</summary>
    protected virtual void HandsDealt() { }

    /// <summary>Somebody has played a card.</summary>
    /// <param name="table">What lay there until then.</param>
    /// <param name="taken">The cards that it takes from there.</param>
    /// <param name="before">The card played before it, if it still lay there.</param>
    protected virtual void Played(int seat, Card card, IReadOnlyList<Card> table, IReadOnlyList<Card> taken, Card? before) { }

    /// <summary>All cards of the deck have been played: says by <see cref="CardGame.Score"/> what they bring.</summary>
    protected abstract void EndHand();

    protected override void BeginHand()
    {
        State = TableState.Playing;
        Turn = Next(Dealer);
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer) =>
        hand["num_eaten"] = new JArray(Won.Select(cards => cards.Count));

    Outcome Move(int seat, JObject action)
    {
        if (Hand(seat).Dealt.Find(card => card.Card.Value == (int?)action["card"]) is not { } played)
            return Outcome.Ignored;
        if (State != TableState.Playing || seat != Turn)
            return Outcome.Refused;

        var table = OnTable;
        var taken = Taken(played.Card, table);
        Hand(seat).Dealt.Remove(played);
        Announce(["move", Hand(seat).Name, "stack_table", played.Card.Value], exceptSeat: seat);
        Open(played, rows.FirstOrDefault(row => row.Name == (string?)action["to_name"]));
        if (taken.Count > 0)
            Take(seat, [played.Card, .. taken]);
        Played(seat, played.Card, table, taken, justPlayed);
        justPlayed = OnTable.Contains(played.Card) ? played.Card : null;

        next = Next(seat);
        if (Pause is null && Hand(next).Count == 0)
            Pause = FlightShown;
        if (Pause is null)
            Turn = next;
        else
            Turn = -1;
        return Outcome.Done;
    }

    /// <summary>The cards fly to a player, and are gone from the table.</summary>
    protected void Take(int seat, IReadOnlyCollection<Card> cards)
    {
        var flying = rows.SelectMany(row => row.Dealt).Where(card => cards.Contains(card.Card)).ToArray();
        foreach (var row in rows)
            row.Dealt.RemoveAll(flying.Contains);
        Won[seat].AddRange(flying.Select(card => card.Card));
        lastTaker = seat;
        Announce(["flushCertainCards", seat, JValue.CreateNull(), new JArray(flying.Select(card => card.Describe(isSeen: true)))]);
        Pause = FlightShown;
    }

    void GoOn()
    {
        if (Hand(next).Count > 0)
        {
            Turn = next;
        }
        else if (deck.Count > 0)
        {
            for (var seat = 0; seat < Seats; seat++)
                foreach (var card in deck.Dealt.Take(CardsEach).ToArray())
                    deck.Move(card, Hand(seat));
            HandsDealt();
            Turn = next;
        }
        else if (OnTable is { Count: > 0 } left)
        {
            Take(lastTaker, [.. left]);
        }
        else
        {
            EndHand();
        }
    }

    /// <summary>Lays a card where all can see it, in order; without a row, where the fewest lie.</summary>
    void Open(DealtCard card, Pile? row = null)
    {
        Pack.Dealt.Remove(card);
        seen.Add(card.Card);
        var cards = (row ?? rows.MinBy(other => other.Count)!).Dealt;
        // As clients do, who lay their own card before they are told.
        if (cards.Count > 0 && card.Card.Value > cards[^1].Card.Value)
            cards.Add(card);
        else
            cards.Insert(0, card);
    }

    /// <summary>The card that brings the most, less what the other may then expect, who can hold any card not seen yet.</summary>
    Card Best(int seat)
    {
        var hand = HandOf(seat);
        var hidden = CardsOfGame.Except(seen).Except(hand).ToArray();
        var share = hidden.Length == 0 ? 0 : (double)Hand(Next(seat)).Count / hidden.Length;
        return hand.MaxBy(card =>
        {
            var taken = Taken(card, OnTable);
            Card[] left = taken.Count > 0 ? [.. OnTable.Except(taken)] : [.. OnTable, card];
            var (expected, chance) = (0.0, 1.0);
            foreach (var gain in hidden.Select(other => GainOf(other, left, taken.Count > 0 ? null : card)).OrderDescending())
            {
                expected += gain * share * chance;
                chance *= 1 - share;
            }
            return GainOf(card, OnTable, justPlayed) - expected;
        });
    }
}
