using System.Globalization;

namespace Quorzel.Games.Cards;

/// <summary>Questions about cards of the newer tables, and about groups of them.</summary>
public static partial class CardsHelper
{
    const int PerDeck = 54,
        PerSuit = 13,
        FirstJoker = 52;
    const int Jack = 9,
        Queen = 10,
        King = 11,
        Ace = 12;

    static readonly string[] suits = ["Heart", "Spade", "Diamond", "Club"];

    public static int GetRank(CardInfo card) => card.val!.Value % PerDeck % PerSuit;

    /// <summary>Jokers have the fifth.</summary>
    public static int GetSuit(CardInfo card) => card.val!.Value % PerDeck / PerSuit;

    public static bool IsJack(CardInfo card) => GetRank(card) == Jack;

    public static bool IsQueen(CardInfo card) => GetRank(card) == Queen;

    public static bool IsKing(CardInfo card) => GetRank(card) == King;

    public static bool IsAce(CardInfo card) => GetRank(card) == Ace;

    public static bool IsJoker(CardInfo card) => card.val % PerDeck >= FirstJoker;

    /// <summary>From 2 to 14 for an ace.</summary>
    public static int GetRealValue(CardInfo card) => GetRank(card) + 2;

    /// <summary>As in "10 Heart".</summary>
    public static string GetName(CardInfo card)
    {
        if (IsJoker(card))
            return $"Joker {GetRank(card) + 1}";
        var rank = GetRank(card) switch
        {
            Jack => "Jack",
            Queen => "Queen",
            King => "King",
            Ace => "Ace",
            _ => GetRealValue(card).ToString(CultureInfo.InvariantCulture),
        };
        return $"{rank} {suits[GetSuit(card)]}";
    }

    /// <summary>The value of a card written like "10h", "qd" or "j1".</summary>
    /// <exception cref="FormatException">It is no card.</exception>
    public static int GetCardValue(string textValue, int deckIndex)
    {
        // Jokers are those of the first deck, whatever deck is asked for.
        if (textValue is "j1" or "j2")
            return textValue == "j1" ? FirstJoker : FirstJoker + 1;
        var suit = textValue.Length > 1 ? "hsdc".IndexOf(textValue[^1]) : -1;
        if (suit < 0)
            throw new FormatException($"'{textValue}' is no card");
        var rank = textValue[..^1] switch
        {
            "j" => Jack,
            "q" => Queen,
            "k" => King,
            "a" => Ace,
            var number => int.Parse(number, CultureInfo.InvariantCulture) - 2,
        };
        return deckIndex * PerDeck + suit * PerSuit + rank;
    }

    public static string GetPrintValue(IEnumerable<CardInfo?> cards, bool byName = false) =>
        $"[{string.Join(' ', cards.Select(card => card is null ? "null" : byName ? $"[{GetName(card)}]" : card.GetPrintValue()))}]";

    /// <summary>False when the player likes the classic faces, and the game has them.</summary>
    public static bool IsDefaultCardSprite() =>
        UniduxWrapper.State.GetState<SettingsState>().cardStyle != Models.LocalConsts.CardStyle.Classic
        || GameStore.gameModule?.HasCardStyle() != true;
}
