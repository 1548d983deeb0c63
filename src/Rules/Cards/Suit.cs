namespace Quorzel.Rules.Cards;

/// <summary>In the order of card values.</summary>
public enum Suit
{
    Hearts,
    Spades,
    Diamonds,
    Clubs,
    Jokers,
}
