namespace Quorzel;

public static partial class GameStore
{
    /// <summary>Tags the routines that end with the table.</summary>
    public const string GAME_COROUTINES = "GameCoroutines";
}
