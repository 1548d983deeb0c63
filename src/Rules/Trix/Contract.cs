using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Trix;

/// <summary>What the owner of a kingdom chooses to play: which cards and tricks cost, and what may be doubled.</summary>
public sealed record Contract(string Name, int King = 0, int Queen = 0, int Diamond = 0, int Trick = 0)
{
    /// <summary>Cards are laid in rows instead of tricks.</summary>
    public const string Rows = "Trix";

    /// <summary>Those rows begin with the jacks.</summary>
    public static readonly SuitRows Layout = new(9);

    public static readonly Card KingOfHearts = Card.Parse("♥K");

    static readonly Card[] Queens = [.. "♥♠♦♣".Select(suit => Card.Parse($"{suit}Q"))];

    /// <summary>What each rank in the rows brings, the first to be rid of his cards first.</summary>
    public static readonly IReadOnlyList<int> Prizes = [200, 150, 100, 50];

    public static readonly IReadOnlyDictionary<string, Contract> All = new Contract[]
    {
        new("King", King: 75),
        new("Queens", Queen: 25),
        new("Diamonds", Diamond: 10),
        new("Ltoosh", Trick: 15),
        new("Complex", King: 75, Queen: 25, Diamond: 10, Trick: 15),
        new("tarneeb", Trick: -15),
        new(Rows),
    }.ToDictionary(contract => contract.Name);

    /// <summary>The most that it can cost.</summary>
    public int Total => King + 4 * Queen + 13 * (Diamond + Trick);

    public int CostOf(Card card) =>
        (card == KingOfHearts ? King : 0) + (Queens.Contains(card) ? Queen : 0) + (card.Suit == Suit.Diamonds ? Diamond : 0);

    public bool MayBeDoubled(Card card) => (card == KingOfHearts && King > 0) || (Queens.Contains(card) && Queen > 0);

    /// <summary>Whether nothing that is still to be taken matters.</summary>
    public bool IsOver(IEnumerable<Card> taken) => Trick == 0 && !Card.Pack.Except(taken).Any(card => CostOf(card) > 0);
}
