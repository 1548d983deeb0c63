namespace Quorzel;

public sealed partial class NavBarController
{
    static readonly string[] lockedSounds = ["locked_feature_1", "locked_feature_2", "locked_feature_3"];

    NavBarTab? current;

    /// <summary>The player has pressed the tab: it answers even if it was open already.</summary>
    bool isPressed;

    /// <summary>What a press on a tab does.</summary>
    public void CallScreenByName(string name)
    {
        QuorzelHandlers.VarduneLog(
            new InterfaceEvent(new($"nav_bar_{StringHelpers.ToUnderScore(name)}_clicked", InterfaceEvent.ComponentType.navigation_bar))
        );
        isPressed = true;
        RenderAllGamesToolTip(name);
        // The newer router does nothing on the way to where the player is.
        if (OurSceneManager.GetActiveScene() == name && (name == "Store" || RoutesManagerHelper.ShouldUseNewRouteManager()))
        {
            SetButtonState(name, muteNavButtonSound: false);
            return;
        }
        switch (name)
        {
            case "Store":
                OurSceneManager.GoToStore("default");
                break;
            // A guest's way leads back to where he is a guest.
            case "Clubs" when SignedIn.User is { group_for_guest: { id: not 0 } visited } player && visited.id != player.group?.id:
                DeepLinking.Route(FormattableString.Invariant($"clubs/{visited.id}"), []);
                break;
            case "Clubs":
                Open(name, FTUE.Helpers.LockClubsScene, FTUE.Helpers.ShouldLockClubsScene());
                break;
            case "AllEvents":
                Open(name, FTUE.Helpers.LockEventsScenePopUp, FTUE.Helpers.ShouldLockEventsScene());
                break;
            default:
                OurSceneManager.GoToScene(name);
                break;
        }
    }

    /// <summary>Marks the tab of a screen. One without a tab closes the bar.</summary>
    public void SetButtonState(string name, bool muteNavButtonSound)
    {
        var next = Find(name == "AllCompetitions" ? "Home" : name);
        if (next is null)
        {
            CloseNavBar();
            return;
        }
        if (current != null && current != next)
            current.SwitchOff(IsLocked(current.Screen));
        if (current == next && !isPressed)
            return;
        isPressed = false;
        current = next;
        var isLocked = IsLocked(name);
        next.SwitchOn(isLocked);
        if (!muteNavButtonSound)
            Play(isLocked ? lockedSounds[Randomness.Generator().Next(lockedSounds.Length)] : next.Sound);
    }

    /// <summary>What tells that the screen is locked stays open when its tab is pressed again.</summary>
    static void Open(string name, Action tellIfLocked, bool isLocked) =>
        OurSceneManager.GoToScene(name, tellIfLocked, shouldDismissPopups: !isLocked || OurSceneManager.GetActiveScene() != name);

    static bool IsLocked(string screen) =>
        screen switch
        {
            "Clubs" => FTUE.Helpers.ShouldLockClubsScene(),
            "AllEvents" => FTUE.Helpers.ShouldLockEventsScene(),
            _ => false,
        };

    static void Play(string sound) => SoundManager.PlaySound("NavigationBar/" + sound, sourceType: SoundManager.SourceType.UI);
}
