using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// Card values; see CardsHelper for cards of the newer tables.
public static partial class GamesHelper
{
    static readonly int[] banakil = [0, 13, 26, 39];

    public static int CardSuit(int card) => card % 54 / 13;

    public static int CardSuit(JToken card) => CardSuit(ValueOf(card));

    /// <summary>Give it a value of the first deck.</summary>
    public static int CardRank(int card) => card % 13;

    public static int CardRank(JToken card) => CardRank(ValueOf(card) % 54);

    /// <summary>Knows those of the first deck only.</summary>
    public static bool isJoker(int val) => val is 52 or 53;

    public static bool isJoker(JToken card) => isJoker(ValueOf(card));

    public static bool AreSameColors(int card1, int card2) => CardSuit(card1) % 2 == CardSuit(card2) % 2;

    /// <summary>The twos, which count for any card in Banakil.</summary>
    public static bool IsBankal(int val) => banakil.Contains(val % 54);

    /// <summary>The card that the trick on the table began with, in games where "hs.round_index" tells who leads.</summary>
    public static JObject? LedCard() =>
        GameStore.GetStack("sane_table").LastOrDefault()?["cards"] is JArray cards
        && (int?)GameStore.Read("hs.round_index") is >= 0 and var leader
        && leader < cards.Count
            ? cards[leader] as JObject
            : null;

    static int ValueOf(JToken card) => (int)card["val"]!;
}
