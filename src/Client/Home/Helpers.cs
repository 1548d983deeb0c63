using Quorzel.Models;

namespace Quorzel.FTUE;

/// <summary>Which screens open only when a new player has reached a level.</summary>
public static partial class Helpers
{
    public static int EventsUnlockLevel() => Constants?.events_unlock_level ?? 0;

    public static int ClubsUnlockLevel() => Constants?.clubs_unlock_level ?? 0;

    public static bool ShouldLockEventsScene() => IsBelow(EventsUnlockLevel());

    public static bool ShouldLockClubsScene() => IsBelow(ClubsUnlockLevel());

    /// <summary>Tells at which level the screen opens; nothing once it is open.</summary>
    public static void LockEventsScenePopUp()
    {
        if (ShouldLockEventsScene())
            NotYet.Say("The popup of the locked events");
    }

    public static void LockClubsScene()
    {
        if (ShouldLockClubsScene())
            NotYet.Say("The popup of the locked clubs");
    }

    public static void UnlockClubsScene() => NotYet.Say("Presenting the clubs");

    public static void UnlockEventsScene() => NotYet.Say("Presenting the events");

    static AppConsts? Constants => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;

    static bool IsBelow(int level) => SignedIn.Settings is { ftue_user_journey: true } && SignedIn.User?.level < level;
}
