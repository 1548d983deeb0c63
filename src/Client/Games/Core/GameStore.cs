namespace Quorzel;

/// <summary>The state of the open table.</summary>
public static partial class GameStore
{
    /// <summary>No table is open.</summary>
    public static bool IsEmpty() => GameID is null;

    public static long? GameID => null;

    public static string GetGameModuleName() => "";

    /// <summary>The player has a seat at the table, and it is no recording.</summary>
    public static bool IAmPlaying() => false;

    /// <summary>Asks the server for the whole state again, if a table is open.</summary>
    public static void ReloadGame(bool fromRecording) { }
}
