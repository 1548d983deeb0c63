namespace Quorzel;

public sealed partial class OurSceneManager
{
    public static void GetBack(Action? callback = null) => NotYet.Say("The way back");

    public static void GoToHome() => GoToScene("Home");

    /// <param name="popupName">The section to open, or "default".</param>
    public static void GoToStore(string popupName) => NotYet.Say("The store");

    public static void GoToStore(string activeTab, string windowName) => GoToStore(windowName);

    /// <summary>Chooses home's game, by its module name or by the name that links use.</summary>
    public static void GoToGameIndex(string gameName, bool directToHome) => NotYet.Say("The way to a game's home");

    public static void RemoveInGameScenes() { }

    public static void CreateLoadingRankedGameAnimation() => NotYet.Say("Waiting for a ranked game");

    public static HeaderTitle? GetActiveHeaderTitle() => null;
}
