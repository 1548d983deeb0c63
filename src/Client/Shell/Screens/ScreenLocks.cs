using System.Globalization;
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
            TellLevel(EventsUnlockLevel());
    }

    public static void LockClubsScene()
    {
        if (ShouldLockClubsScene())
            TellLevel(ClubsUnlockLevel());
    }

    public static void UnlockClubsScene() => NotYet.Say("Presenting the clubs");

    public static void UnlockEventsScene() => NotYet.Say("Presenting the events");

    internal static void TellLevel(int level) =>
        ToastMessage.ShowText(I18n.T("home.opens_at_level", "VALUE", level.ToString(CultureInfo.InvariantCulture)));

    static AppConsts? Constants => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;

    static bool IsBelow(int level) => SignedIn.Settings is { ftue_user_journey: true } && SignedIn.User?.level < level;
}
