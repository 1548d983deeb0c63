namespace Quorzel;

/// <summary>What the lobby asks of the game server.</summary>
public static partial class RegularGamesActions
{
    /// <summary>Asks at which table the player sits, unless one is on screen.</summary>
    public static void CurrentGame()
    {
        if (OurSceneManager.GetActiveScene() != "InGame")
            OurWebSocket.Instance?.Send("engine", "current_game", [0]);
    }
}
