namespace Quorzel;

/// <summary>In the last round of Concan players may declare that they will go out with nothing but a concan.</summary>
public static class ConcanHelpers
{
    public static bool HasConcanDeclaration(int seat) =>
        GameStore.IsConcan() && GameStore.InState("in_hand") && (bool)GameStore.ReadFromArray($"concan_declarations.{seat}", false)!;

    /// <summary>Long melds count as they are.</summary>
    public static bool AllowOverFiveMelds() => GameStore.IsConcan() && (bool)GameStore.Read("concan_event_flag", false);
}
