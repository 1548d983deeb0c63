using System.Runtime.InteropServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Cards;

/// <summary>What games of cards share: a pack that is shuffled and dealt, hands, and whatever piles lie on the table.</summary>
abstract partial class CardGame : TableGame
{
    readonly Dictionary<string, Pile> piles = [];
    readonly Dictionary<int, Card[]> wishes = [];

    protected CardGame(GameSetup setup, int seats)
        : base(setup)
    {
        Seats = seats;
        Scores = new int[seats];
        Dealer = seats - 1;
        for (var seat = 0; seat < seats; seat++)
            Hand(seat);
    }

    public override int Seats { get; }

    /// <summary>What is left of the pack once the hands are dealt.</summary>
    protected Pile Pack { get; } = new("pack", owner: -1, isOpen: false);

    /// <summary>A seat's closed cards.</summary>
    protected Pile Hand(int seat) => Pile($"stack_p_{seat}", seat);

    /// <summary>The cards of a hand that everybody sees.</summary>
    protected Pile OpenHand(int seat) => Pile($"stack_pv_{seat}", seat, isOpen: true);

    /// <summary>The pile of that name, which clients see from its first mention on.</summary>
    protected Pile Pile(string name, int owner = -1, bool isOpen = false)
    {
        if (!piles.TryGetValue(name, out var pile))
            piles.Add(name, pile = new Pile(name, owner, isOpen));
        return pile;
    }

    /// <summary>All cards of a seat, closed and open.</summary>
    public IReadOnlyList<Card> HandOf(int seat) => [.. PilesOf(seat).SelectMany(pile => pile.Cards)];

    protected IEnumerable<Pile> PilesOf(int seat) =>
        piles.TryGetValue($"stack_pv_{seat}", out var open) ? [Hand(seat), open] : [Hand(seat)];

    /// <summary>Whether piles also carry a plain list of their values.</summary>
    protected virtual bool ListsValues => false;

    /// <summary>Gathers all cards, shuffles the pack and gives each seat as many.</summary>
    protected void Deal(IEnumerable<Card> pack, int each)
    {
        foreach (var pile in piles.Values)
            pile.Dealt.Clear();
        Pack.Dealt.Clear();

        var shuffled = pack.ToArray();
        Random.Shuffle(shuffled);
        Pack.Dealt.AddRange(shuffled.Select((card, id) => new DealtCard(id, card)));
        foreach (var (seat, wanted) in wishes)
        foreach (var card in wanted.Take(each))
            Take(card, Hand(seat));
        wishes.Clear();
        for (var seat = 0; seat < Seats; seat++)
            Draw(Hand(seat), each - Hand(seat).Count);
    }

    /// <summary>Lays the first card open that may lie there. Those before it go back among the others: on top they would all come to one seat.</summary>
    protected DealtCard TurnUp(Pile deck, Func<Card, bool> mayLie)
    {
        var card = deck.Dealt.Find(card => mayLie(card.Card))!;
        var isFirst = deck.Dealt[0] == card;
        deck.Dealt.Remove(card);
        if (!isFirst)
            Random.Shuffle(CollectionsMarshal.AsSpan(deck.Dealt));
        return card;
    }

    /// <summary>Moves cards from the top of the pack, as many as there are.</summary>
    protected void Draw(Pile to, int count = 1)
    {
        for (var i = 0; i < count && Pack.Count > 0; i++)
            Pack.Move(Pack.Dealt[0], to);
    }

    /// <summary>Shuffles all but the top card of a pile into the deck, which has run out. False if there are none.</summary>
    protected bool TakeUp(Pile pile, Pile deck)
    {
        var under = pile.Dealt.SkipLast(1).ToArray();
        if (under.Length == 0)
            return false;
        pile.Dealt.RemoveRange(0, under.Length);
        // Nobody is to know a card again by its number.
        var ids = under.Select(card => card.Id).ToArray();
        Random.Shuffle(ids);
        Random.Shuffle(under);
        deck.Dealt.AddRange(under.Zip(ids, (card, id) => card with { Id = id }));
        return true;
    }

    /// <summary>A tester's wish for the next deal.</summary>
    public void WishFor(int seat, IEnumerable<Card> cards)
    {
        if (seat >= 0 && seat < Seats)
            wishes[seat] = [.. cards];
    }

    /// <summary>Lays the cards as a tester wants them; what is not named goes under the pack.</summary>
    public virtual bool Lay(IReadOnlyDictionary<string, Card[]> wanted)
    {
        foreach (var pile in piles.Values)
            pile.MoveAll(Pack);
        foreach (var (name, cards) in wanted)
            if (piles.TryGetValue(name, out var pile))
                foreach (var card in cards)
                    Take(card, pile);
        return true;
    }

    /// <summary>Whether every hand would have as many cards as now.</summary>
    protected bool KeepsCounts(IReadOnlyDictionary<string, Card[]> wanted) =>
        Enumerable
            .Range(0, Seats)
            .Select(Hand)
            .All(hand => wanted.TryGetValue(hand.Name, out var cards) && cards.Distinct().Count() == hand.Count);

    protected JObject DescribePiles(Viewer viewer) =>
        new(piles.Values.Select(pile => new JProperty(pile.Name, pile.Describe(viewer, ListsValues))));

    void Take(Card card, Pile to)
    {
        if (Pack.Find(card) is { } dealt)
            Pack.Move(dealt, to);
    }
}
