using Utilities.Patterns;

namespace Quorzel.Home;

/// <summary>Knows the game that the home screen shows, and tells others when it changes.</summary>
public sealed partial class HomeHub : Singleton<HomeHub>
{
    static readonly PerRun<string?> currentGame = new(() => null);

    public static string? GetCurrentGame() => currentGame.Value;

    /// <summary>Ignored while there is no home screen.</summary>
    public static void SetCurrentGame(string game) => NotYet.Say("Choosing home's game");

    public static void Register(Action<string>? listener, bool callAfterRegister) => NotYet.Say("Listening to home's game");

    public static void UnRegister(Action<string> listener) { }

    /// <summary>Asks the server for competitions that go with the game.</summary>
    public static void SendGameModule(bool isCarouselMode) { }
}
