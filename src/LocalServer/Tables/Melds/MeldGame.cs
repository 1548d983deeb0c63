using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Melds;

/// <summary>
/// Players draw a card, from the deck or from the fire; lay melds down and further cards off on melds, if they like; and end
/// their turn by burning a card.
/// </summary>
abstract partial class MeldGame : CardGame
{
    protected const int Nobody = -1;

    /// <summary>So many turns of everybody in which nothing was laid down, and nobody will go out any more.</summary>
    const int MostIdleTurns = 40;

    readonly int lastRound;
    int shownRound,
        idleTurns;

    protected MeldGame(GameSetup setup, int seats, int rounds)
        : base(setup, seats)
    {
        lastRound = rounds;
        Deck = Pile("stack_deck");
        Fire = Pile("stack_table_fire", isOpen: true);
        IsDown = new bool[seats];
        turns = new int[seats];
        foreach (var hand in Enumerable.Range(0, seats).Select(Hand))
            hand.IsSorted = true;
    }

    public override int PercentCompleted => 100 * Round / lastRound;

    /// <summary>Which cards make a meld for this seat.</summary>
    protected abstract MeldRules RulesFor(int seat);

    protected Pile Deck { get; }

    /// <summary>The burnt cards, the last one on top.</summary>
    protected Pile Fire { get; }

    /// <summary>Who has melds on the table.</summary>
    protected bool[] IsDown { get; }

    /// <summary>Whoever's turn it is has drawn.</summary>
    protected bool HasDrawn { get; set; }

    /// <summary>They had none there before this turn.</summary>
    protected bool IsDownAtOnce { get; private set; }

    /// <summary>The card that was taken from the fire in this turn, until it is laid down or burnt again.</summary>
    protected Card? Owed { get; private set; }

    protected override bool ListsValues => true;

    protected override bool IsPartnering => false;

    protected override bool IsDecided => Round >= lastRound;

    /// <summary>The number of the hand that is dealt now, from 0.</summary>
    protected virtual int RoundDealt => Round;

    protected int Starter => Next(Dealer);

    /// <summary>The hand begins with its cards: clients sweep the table for both at once.</summary>
    public override void Deal()
    {
        if (Lesson is { } lesson)
            PlanLesson(lesson);
        base.Deal();
        shownRound = RoundDealt;
        Pack.MoveAll(Deck);
        Array.Clear(IsDown);
        Array.Clear(Taken);
        idleTurns = 0;
        if (Lesson is not null)
        {
            LayLesson(Lesson);
        }
        else
        {
            DealRest();
            foreach (var hand in Enumerable.Range(0, Seats).Select(Hand))
                hand.Dealt.Sort((one, other) => Packs.KindOf(one.Card).CompareTo(Packs.KindOf(other.Card)));
        }
        State = TableState.Playing;
    }

    public override bool Lay(IReadOnlyDictionary<string, Card[]> wanted)
    {
        if (!base.Lay(wanted))
            return false;
        Pack.MoveAll(Deck);
        return true;
    }

    public override Outcome Act(int seat, JObject action)
    {
        if (State != TableState.Playing || seat != Turn)
            return Outcome.Refused;
        var toFire = (string?)action["to_name"] == Fire.Name;
        return (string?)action["action"] switch
        {
            "take_card" => Draw(seat),
            "move" when (string?)action["from_name"] == Fire.Name => TakeFromFire(seat, action),
            "move" when toFire => FindBurnt(seat, action["card"]) is { } card ? Burn(seat, card) : Outcome.Refused,
            "go_down" => LayDown(seat, action["groups"] as JArray ?? []),
            "add_to_ontable" => LayOff(seat, action),
            _ => Outcome.Ignored,
        };
    }

    /// <summary>What lies open as the hand begins, and who has a card more.</summary>
    protected abstract void DealRest();

    /// <summary>Somebody has burnt or laid down his last card; with −1 there are no more cards to draw.</summary>
    protected abstract void EndHand(int winner);

    protected override void BeginHand() => BeginTurn(Starter, hasDrawn: Hand(Starter).Count > Hand(Dealer).Count);

    protected void BeginTurn(int seat, bool hasDrawn = false) => (Turn, HasDrawn, Owed, IsDownAtOnce) = (seat, hasDrawn, null, false);

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["player_went_down"] = new JObject(
            Enumerable.Range(0, Seats).Where(seat => IsDown[seat]).Select(seat => new JProperty($"{seat}", true))
        );
        hand["player_stabbed"] = new JObject(Enumerable.Range(0, Seats).Select(seat => new JProperty($"{seat}", seat == Turn && HasDrawn)));
        state["player_took_from_table"] = Owed is null ? Nobody : Turn;
        state["card_took_from_table"] = Owed?.Value ?? Nobody;
        DescribeLesson(state);
        state["round"] = shownRound;
        state["num_rounds"] = Setup.Quick ? 1 : lastRound;
    }
}
