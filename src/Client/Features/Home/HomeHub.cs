using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Utilities.Patterns;

[assembly: AtLoad<Quorzel.Home.HomeHub.Listening>]

namespace Quorzel.Home;

/// <summary>Knows the game that the home screen shows, and tells others when it changes.</summary>
public sealed partial class HomeHub : Singleton<HomeHub>
{
    const string FirstGame = "Vavader";

    static readonly PerRun<string?> currentGame = new(() => null);
    static readonly PerRun<List<Action<string>>> listeners = new(() => []);

    public static string? GetCurrentGame() => currentGame.Value;

    /// <summary>Ignored while there is no home screen.</summary>
    public static void SetCurrentGame(string game)
    {
        if (Instance == null)
            return;
        StorageHelper.WriteStorage(StorageHelper.lastGamePrefs, game);
        Choose(game);
        SendGameModule(isCarouselMode: SignedIn.Settings is { quick_access_carousel_competitions: true });
    }

    /// <param name="listener">Told the game after each change, even if it is the same again.</param>
    /// <param name="callAfterRegister">Whether to tell it of the present game, too.</param>
    public static void Register(Action<string> listener, bool callAfterRegister)
    {
        listeners.Value.Add(listener);
        if (callAfterRegister && GetCurrentGame() is { Length: > 0 } game)
            listener(game);
    }

    public static void UnRegister(Action<string> listener) => listeners.Value.Remove(listener);

    /// <summary>Asks the server for competitions that go with the game.</summary>
    public static void SendGameModule(bool isCarouselMode)
    {
        var settings = SignedIn.Settings;
        var isOn = isCarouselMode ? settings?.quick_access_carousel_competitions : settings?.quick_access_competitions;
        if (isOn == true && GetCurrentGame() is { Length: > 0 } game)
            OurWebSocket.Instance?.Send(
                "web",
                isCarouselMode ? "fetch_suggested_competitions_list" : "fetch_suggested_competition",
                new JArray(game)
            );
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Instance == this)
        {
            Choose(FindLast() ?? FindFavourites().FirstOrDefault(CanBePlayed) ?? FirstGame);
            SendGameModule(isCarouselMode: SignedIn.Settings is { quick_access_carousel_competitions: true });
        }
    }

    static void Choose(string game)
    {
        currentGame.Value = game;
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, game);
        foreach (var listener in listeners.Value.ToArray())
            listener(game);
    }

    /// <summary>Lists and links name games that this client has no table for.</summary>
    internal static bool CanBePlayed(string game) => GameStore.GetGame(game) is not null;

    internal abstract class Listening : IAtLoad
    {
        public static void AtLoad() => SharedEvents.GameChosen.Add(SetCurrentGame);
    }

    static string? FindLast() => StorageHelper.ReadStorage(StorageHelper.lastGamePrefs) is { } last && CanBePlayed(last) ? last : null;

    /// <summary>As stored: some may be games of old.</summary>
    internal static string[] FindFavourites()
    {
        try
        {
            return Json.Read<string[]>(StorageHelper.ReadStorage(StorageHelper.FavoriteGames, "[]")) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
