namespace Quorzel.LocalServer.Tables;

/// <summary>The games that can be played here. Each enters itself from its own file.</summary>
static class TableGames
{
    static readonly Dictionary<string, Func<GameSetup, TableGame>> Makers = [];
    static readonly HashSet<string> SingleRounds = [];

    public static IReadOnlyCollection<string> Modules => Makers.Keys;

    /// <summary>Those that also come as one round.</summary>
    public static IEnumerable<string> QuickModules => Makers.Keys.Except(SingleRounds);

    /// <param name="isOneRound">A whole game is no longer than that.</param>
    public static void Add(string module, Func<GameSetup, TableGame> make, bool isOneRound = false)
    {
        Makers.Add(module, make);
        if (isOneRound)
            SingleRounds.Add(module);
    }

    /// <summary>Null for a game that nobody has built.</summary>
    public static TableGame? Make(GameSetup setup) => Makers.GetValueOrDefault(setup.Module)?.Invoke(setup);
}
