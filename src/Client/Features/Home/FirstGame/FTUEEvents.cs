namespace Quorzel;

/// <summary>A step of a new player's first minutes.</summary>
public sealed class FTUEEvents(string name) : AbstractEvent(name);

/// <summary>The game that a new player has chosen to begin with.</summary>
public sealed class FtueChooseGame(string gameModule) : AbstractEvent("ftue_choose_game")
{
    public string game_module = gameModule;
}
