namespace Quorzel;

/// <summary>Where cards may lie, as the client sees it. The server has the last word.</summary>
static class SolitaireRaycaster
{
    const int PerSuit = 13,
        King = 12;

    /// <summary>From 0 for an ace to 12 for a king.</summary>
    public static int Rank(int value) => (value % 54 % PerSuit + 1) % PerSuit;

    public static int Rank(CardController card) => Rank(card.Value);

    public static int Suit(CardController card) => card.Value % 54 / PerSuit;

    /// <summary>Downwards, in turning colours.</summary>
    public static bool CanDropToTableauStack(CardController card, CardController? top) =>
        top == null
            ? Rank(card) == King || (bool)GameStore.Read("relaxed_tableau", false)
            : IsRed(top) != IsRed(card) && Rank(top) == Rank(card) + 1;

    /// <summary>Upwards in suit, one by one.</summary>
    public static bool CanDropToFoundationStack(CardController card, CardController? top, int cardsPileCount) =>
        cardsPileCount == 0 && (top == null ? Rank(card) == 0 : Suit(top) == Suit(card) && Rank(top) + 1 == Rank(card));

    static bool IsRed(CardController card) => Suit(card) is 0 or 2;
}
