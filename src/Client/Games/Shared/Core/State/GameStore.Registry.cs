namespace Quorzel.Games.Core;

public static partial class GameStore
{
    static readonly PerRun<Dictionary<string, Game>> games = new(CreateAllGames);

    /// <summary>The game of that name; one object serves all its tables in turn.</summary>
    public static Game? GetGame(string? name) => name is null ? null : games.Value.GetValueOrDefault(name);

    public static IReadOnlyCollection<string> GetGamesKeys() => games.Value.Keys;

    /// <summary>For tests: plays a game by other rules than its own.</summary>
    internal static void EnterGame(string name, Game game) => games.Value[name] = game;

    static Dictionary<string, Game> CreateAllGames()
    {
        var created = new Dictionary<string, Game>(StringComparer.Ordinal);
        foreach (var module in GameModuleAttribute.All)
        {
            try
            {
                created[module.Name] = module.Create();
            }
            catch (Exception exception)
            {
                Log.Warning($"Could not create game {module.Name}: {exception.Message}");
            }
        }
        return created;
    }
}
