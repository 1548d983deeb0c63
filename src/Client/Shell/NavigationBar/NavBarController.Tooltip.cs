namespace Quorzel;

// The tip on all games, for players who have found their way around home.
public sealed partial class NavBarController
{
    const int LevelBeforeTip = 2;

    public required GenericToolTip genericToolTip { get; init; }

    bool shouldShowAllGamesTooltip;

    /// <summary>The tip is still to come, or to be closed. Other hints wait for it.</summary>
    public static bool HasTip => Scenes.FindFirst<NavBarController>() is { shouldShowAllGamesTooltip: true };

    /// <summary>Whether the tip on all games is still to be shown.</summary>
    public void ShowAllGamesTooltip(bool show) => shouldShowAllGamesTooltip = show;

    static bool IsTipDue() =>
        SignedIn.Settings is { ftue_selector: true }
        && SignedIn.User?.level > LevelBeforeTip
        && !StorageHelper.ES3_Load(StorageHelper.AllGamesToolTip, false);

    void RenderAllGamesToolTip(string sceneName)
    {
        if (!shouldShowAllGamesTooltip)
            return;
        if (sceneName == "Home" && PlayHint.IsDue)
            return; // one hint at a time
        if (sceneName == "Home")
        {
            genericToolTip.Render(noBackground: true, onDisable: RememberTip, onStartUpAnimation: true);
            return;
        }
        if (!genericToolTip.Object.IsActive)
            genericToolTip.RemoveAllListeners(); // nobody has read it
        genericToolTip.Disable();
        if (sceneName == "AllGames")
            RememberTip();
    }

    void RememberTip()
    {
        shouldShowAllGamesTooltip = false;
        StorageHelper.ES3_Save(StorageHelper.AllGamesToolTip, true);
    }
}
