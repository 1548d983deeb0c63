namespace Quorzel.LocalServer.Tables;

/// <summary>The games that can be played here. Each enters itself from its own file.</summary>
static class TableGames
{
    static readonly Dictionary<string, Func<GameSetup, TableGame>> Makers = [];

    public static IReadOnlyCollection<string> Modules => Makers.Keys;

    public static void Add(string module, Func<GameSetup, TableGame> make) => Makers.Add(module, make);

    /// <summary>Null for a game that nobody has built.</summary>
    public static TableGame? Make(GameSetup setup) => Makers.GetValueOrDefault(setup.Module)?.Invoke(setup);
}
