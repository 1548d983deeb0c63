using Newtonsoft.Json.Linq;
using Quorzel.Rules.Deal;

namespace Quorzel;

/// <summary>The player's own cards and moves.</summary>
static class DealHand
{
    static int Me => GameStore.GetMyIndex();

    /// <summary>Made in this turn.</summary>
    public static int Moves => GetNumberTurns(Me);

    public static int MovesLeft => Math.Max(0, GetMaxTurns(Me) - Moves);

    /// <summary>Money, and what is worth money.</summary>
    public static int Money => MoneyOf(Me);

    public static int GetNumberTurns(int seat) => (int)GameStore.ReadFromArray($"num_turns.{seat}", 0)!;

    public static int GetMaxTurns(int seat) => (int)GameStore.ReadFromArray($"max_turns.{seat}", DealRules.Moves)!;

    public static int MoneyOf(int seat) => GameStore.GetStack($"bank_{seat}").Sum(card => FaceOf(card)!.Price);

    /// <summary>The cards of all stacks. The others lie in the deck.</summary>
    public static IEnumerable<JToken> InStacks =>
        (GameStore.Read("hs.stacks") as JObject ?? [])
            .PropertyValues()
            .OfType<JObject>()
            .SelectMany(stack => stack["contains_new"] ?? new JArray());

    /// <summary>None for a closed card.</summary>
    public static DealCard? FaceOf(JToken card) => (int)card["val"]! is >= 0 and var value ? DealGame.Current.List[value] : null;

    public static IEnumerable<JToken> All(string name) => GameStore.GetMyStack().Where(card => FaceOf(card)?.Name == name);

    public static bool Has(string name) => All(name).Any();

    /// <summary>The stop cards that may answer one of that strength.</summary>
    /// <param name="last">0 for an action that nobody has stopped yet.</param>
    public static JArray GetMyJustSayNoCards(int last) =>
        new(
            GameStore
                .GetMyStack()
                .Where(card =>
                    FaceOf(card) is { } face
                    && DealRules.StopCards.Contains(face.Name)
                    && DealGame.Current.Rules.Answers(DealGame.Current.List.StrengthOf((int)card["val"]!), last)
                )
        );
}
