using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Baloot;

/// <summary>What the buyer of a hand plays for.</summary>
/// <param name="Trump">Only in hokm.</param>
public sealed record Purchase(Sheryeh Kind, Suit? Trump = null)
{
    const int LastTrick = 10;
    const int Seven = 5;
    const string Plain = "789JQKTA",
        Trumps = "78QKTA9J";

    /// <summary>The cards from the sevens on.</summary>
    public static IReadOnlyList<Card> Pack { get; } = [.. Card.Pack.Where(card => card.Rank >= Seven)];

    public Trick Order { get; } = Kind == Sheryeh.Tito ? new() { Plain = Trumps } : new(Trump) { Plain = Plain, Trumps = Trumps };

    /// <summary>What a side scores that takes everything but not every trick.</summary>
    public int Whole => Kind == Sheryeh.Hokm ? 16 : 26;

    /// <summary>What every trick is worth.</summary>
    public int Sweep => Kind == Sheryeh.Hokm ? 25 : 44;

    /// <summary>All that the cards of a hand and its last trick count.</summary>
    public int Total => Pack.Sum(CountOf) + LastTrick;

    public int CountOf(Card card) =>
        (IsTrump(card), card.Rank) switch
        {
            (true, 9) => 20,
            (true, 7) => 14,
            (false, 9) => 2,
            (_, 12) => 11,
            (_, 8) => 10,
            (_, 11) => 4,
            (_, 10) => 3,
            _ => 0,
        };

    /// <summary>What a count of cards scores.</summary>
    public int ScoreOf(int count)
    {
        var (tens, rest) = (count / 10, count % 10);
        // In sun tens count twice, so that a five is worth one.
        return Kind == Sheryeh.Sun ? 2 * tens + (rest > 5 ? 2 : rest / 5) : tens + (rest > 5 ? 1 : 0);
    }

    bool IsTrump(Card card) => Kind == Sheryeh.Tito || card.Suit == Trump;
}
