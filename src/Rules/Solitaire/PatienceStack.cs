using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Solitaire;

/// <param name="Id">Which piece of card it is; it tells nothing of its face, and packs may hold several alike.</param>
public readonly record struct PatienceCard(int Id, Card Card)
{
    /// <summary>From 0 for an ace to 12 for a king.</summary>
    public int Rank => (Card.Rank + 1) % 13;

    public bool IsRed => Card.Suit is Suit.Hearts or Suit.Diamonds;
}

/// <summary>Cards that lie on each other, of which the lowest may be closed.</summary>
public sealed class PatienceStack(string name)
{
    public string Name { get; } = name;

    /// <summary>The lowest first.</summary>
    public List<PatienceCard> Cards { get; } = [];

    /// <summary>How many lie closed.</summary>
    public int Closed { get; set; }

    public PatienceCard? Top => Cards.Count > 0 ? Cards[^1] : null;

    /// <summary>Moves cards as they lie.</summary>
    /// <returns>Whether a closed card has been turned up below them.</returns>
    public bool Give(int from, PatienceStack to)
    {
        to.Cards.AddRange(Cards[from..]);
        Cards.RemoveRange(from, Cards.Count - from);
        if (Closed == 0 || Closed < Cards.Count)
            return false;
        Closed = Cards.Count - 1;
        return Closed >= 0;
    }
}
