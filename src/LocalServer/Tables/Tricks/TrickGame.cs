using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Tricks;

/// <summary>What games of tricks share: hands, the trick on the table, and who takes it.</summary>
abstract class TrickGame(GameSetup setup) : TableGame(setup)
{
    static readonly TimeSpan TrickShown = TimeSpan.FromSeconds(1.3);

    readonly List<DealtCard>[] hands = [[], [], [], []];
    readonly DealtCard?[] trick = new DealtCard?[4];
    int? taker;

    public override int Seats => 4;

    protected int Dealer { get; private set; } = 3;

    /// <summary>Whose turn it is, or -1.</summary>
    protected int Turn { get; set; } = -1;

    protected int Leader { get; private set; }

    /// <summary>The tricks that each seat has taken in this hand.</summary>
    protected int[] Taken { get; private set; } = new int[4];

    protected abstract Suit? Trump { get; }

    public override IReadOnlyList<int> ToAct => Turn < 0 ? [] : [Turn];

    public IReadOnlyList<Card> HandOf(int seat) => [.. hands[seat].Select(dealt => dealt.Card)];

    /// <summary>The trick on the table, by seat.</summary>
    protected IReadOnlyList<Card?> OnTable => [.. trick.Select(dealt => dealt?.Card)];

    public override void Deal()
    {
        var pack = Card.Pack.ToArray();
        Setup.Random.Shuffle(pack);
        for (var seat = 0; seat < Seats; seat++)
            hands[seat] = [.. Enumerable.Range(seat * 13, 13).Select(id => new DealtCard(id, pack[id]))];
        Dealer = (Dealer + 1) % Seats;
        Taken = new int[Seats];
        ClearTrick();
    }

    public override void Continue()
    {
        Pause = null;
        if (taker is not { } seat) return;
        Taken[seat]++;
        ClearTrick();
        if (hands[seat].Count == 0) EndHand();
        else Lead(seat);
    }

    protected void Lead(int seat) => Leader = Turn = seat;

    /// <summary>Counts the hand and says what comes next.</summary>
    protected abstract void EndHand();

    protected Outcome Play(int seat, Card card)
    {
        var dealt = hands[seat].Find(other => other.Card == card);
        if (dealt is null) return Outcome.Ignored;
        if (State != TableState.Playing || seat != Turn || !Playable(seat).Contains(card)) return Outcome.Refused;

        hands[seat].Remove(dealt);
        trick[seat] = dealt;
        Announce(["move", $"stack_p_{seat}", "stack_table", card.Value], exceptSeat: seat);
        if (trick.Contains(null))
        {
            Turn = (seat + 1) % Seats;
            return Outcome.Done;
        }
        taker = Trick.Holder(OnTable, Leader, Trump);
        Turn = -1;
        Pause = TrickShown;
        return Outcome.Done;
    }

    protected IReadOnlyList<Card> Playable(int seat) => Trick.Playable(HandOf(seat), trick[Leader]?.Card.Suit);

    /// <summary>Everything in "hs" that all games of tricks have.</summary>
    protected JObject DescribeHand(int viewer)
    {
        var stacks = new JObject();
        for (var seat = 0; seat < Seats; seat++)
            stacks[$"stack_p_{seat}"] = Stack(hands[seat].Select(dealt => dealt.Describe(isOpen: seat == viewer)));
        stacks["sane_table"] = Stack([new JObject
        {
            ["cards"] = new JArray(trick.Select(dealt => dealt?.Describe(isOpen: true) ?? (JToken)JValue.CreateNull())),
            ["flush_to"] = taker,
        }]);
        return new JObject
        {
            ["player_turn"] = Turn,
            ["round_index"] = Leader,
            ["num_eaten"] = new JArray(Taken),
            ["stacks"] = stacks,
        };
    }

    static JObject Stack(IEnumerable<JToken> cards) => new() { ["contains_new"] = new JArray(cards) };

    void ClearTrick()
    {
        Array.Clear(trick);
        taker = null;
    }
}
