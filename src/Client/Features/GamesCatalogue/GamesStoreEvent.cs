namespace Quorzel;

/// <summary>How a player went through the catalogue.</summary>
public sealed class GamesStoreEvent(
    string name,
    string selectedGame,
    string lastGame,
    bool searchPerformed,
    float timeElapsed,
    float maxScrollDepth
) : AbstractEvent(name)
{
    public string SelectedGame = selectedGame;
    public string LastGame = lastGame;
    public float TimeElapsed = timeElapsed;
    public bool SearchPerformed = searchPerformed;
    public float MaxScrollDepth = maxScrollDepth;
}
