namespace Quorzel;

/// <summary>Ways into a game and out of it.</summary>
public static partial class GamesHelper
{
    public static void RedirectToGame(long id, bool recording) => NotYet.Say("Opening a table");

    /// <summary>Leaves one table for another.</summary>
    public static void ForceLeaveGame(long joiningGID, long leavingGID) => NotYet.Say("Leaving a table for another");

    /// <summary>Asks first if a game is being played.</summary>
    public static void LeaveGame() => OurSceneManager.GetBack();
}
