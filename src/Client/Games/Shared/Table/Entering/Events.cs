namespace Quorzel.Games.Common.Scripts;

/// <summary>Steps on the way to a table.</summary>
public static class Events
{
    static readonly PerRun<Signal<long>> requestGameState = new(() => new());
    static readonly PerRun<Signal> loadGame = new(() => new());

    /// <summary>The game with that id is to be opened.</summary>
    public static Signal<long> RequestGameState => requestGameState.Value;

    /// <summary>Its state is there.</summary>
    public static Signal LoadGame => loadGame.Value;
}
