using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.Cards;

public static partial class CardsHelper
{
    public const string DeckStackId = "stack_deck",
        FireStackId = "stack_fire",
        TableFireStackId = "stack_table_fire";

    public static string PlayerStackId(int index) => $"stack_p_{index}";

    /// <summary>The part of a hand that all can see.</summary>
    public static string VisiblePlayerStackId(int index) => $"stack_pv_{index}";

    /// <summary>A meld on the table.</summary>
    public static string OntableStackId(int index) => $"stack_ontable_{index}";

    public static bool IsOnTableStack(string stackName) => stackName.StartsWith("stack_ontable_", StringComparison.Ordinal);

    /// <summary>The cards of a stack by its name in the state, or null.</summary>
    public static CardInfo[]? GetStack(string stackName) =>
        EngineStateBehaviour.GetTypedKeyValue<CardInfo[]>($"hs.stacks.{stackName}.contains_new");

    public static CardInfo[]? GetDeckStack() => GetStack(DeckStackId);

    public static CardInfo[]? GetFireStack() => GetStack(FireStackId);

    public static CardInfo[]? GetTableFireStack() => GetStack(TableFireStackId);

    public static CardInfo[]? GetOntableStack(int index) => GetStack(OntableStackId(index));

    public static CardInfo[]? GetMyStack() => GetPlayerStack(GameStore.GetMyIndex(), withPv: false);

    /// <param name="withPv">Adds the cards that all can see.</param>
    public static CardInfo[]? GetPlayerStack(int realIndex, bool withPv)
    {
        var hand = GetStack(PlayerStackId(realIndex));
        return withPv && GetStack(VisiblePlayerStackId(realIndex)) is { } visible ? [.. hand ?? [], .. visible] : hand;
    }
}
