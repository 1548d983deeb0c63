namespace Quorzel;

public static partial class ItemsHelpers
{
    /// <summary>What a name is written on, which decides its colour.</summary>
    public const int DARK_BACKGROUND = 0, LIGHT_BACKGROUND = 1, TIMEOUT_BACKGROUND = 2, WHITE_BACKGROUND = 3;
}
