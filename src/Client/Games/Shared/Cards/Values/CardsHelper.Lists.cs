/*
 * Finds, removes and compares cards by the equality of CardInfo, which needs both value and id to
 * match; only the list form of ContainsCard looks at the id alone.
 */
namespace Quorzel.Games.Cards;

public static partial class CardsHelper
{
    /// <summary>Whether the card lies there with the same value.</summary>
    public static bool ContainsCard(CardInfo?[] cards, CardInfo? card) => card != null && Array.Exists(cards, other => other == card);

    /// <summary>Whether the card lies there, whatever it shows.</summary>
    public static bool ContainsCard(List<CardInfo?> cards, CardInfo? card) =>
        card != null && cards.Exists(other => other is not null && other.id == card.id);

    /// <param name="nullify">Leaves its place empty.</param>
    public static void RemoveCard(List<CardInfo?> list, CardInfo? card, bool nullify)
    {
        // Takes the first match only; a null card matches an empty place or a card lacking its
        // value or id.
        var index = list.FindIndex(other => other == card);
        if (index < 0)
            return;
        if (nullify)
            list[index] = null;
        else
            list.RemoveAt(index);
    }

    /// <summary>
    /// A card that keeps its id but turns from -1 to 12 counts as added, and under its old value as
    /// removed.
    /// </summary>
    public static bool IsAdded(CardInfo? card, CardInfo?[] currentCards, CardInfo?[] newCards) =>
        !ContainsCard(currentCards, card) && ContainsCard(newCards, card);

    public static bool IsRemoved(CardInfo? card, CardInfo?[] currentCards, CardInfo?[] newCards) => IsAdded(card, newCards, currentCards);

    /// <summary>
    /// Lengths are compared first so that newCards[place] stays in range; the same cards in another
    /// order count as changed.
    /// </summary>
    public static bool HasChanged(CardInfo?[] currentCards, CardInfo?[] newCards) =>
        currentCards.Length != newCards.Length || currentCards.Where((card, place) => card != newCards[place]).Any();

    public static float GetGroupSum(IEnumerable<CardInfo> cards, Func<CardInfo, float> valueOf) => cards.Sum(valueOf);
}
