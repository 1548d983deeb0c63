using System.Globalization;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

namespace Quorzel.FTUE;

/// <summary>Which screens open only when a new player has reached a level.</summary>
public static partial class Helpers
{
    public static int EventsUnlockLevel() => Constants?.events_unlock_level ?? 0;

    public static int ClubsUnlockLevel() => Constants?.clubs_unlock_level ?? 0;

    public static bool ShouldLockEventsScene() => IsBelow(EventsUnlockLevel());

    public static bool ShouldLockClubsScene() => IsBelow(ClubsUnlockLevel());

    public static bool IsActiveSceneLocked() =>
        OurSceneManager.GetActiveScene() switch
        {
            "AllEvents" => ShouldLockEventsScene(),
            "Clubs" => ShouldLockClubsScene(),
            _ => false,
        };

    /// <summary>Tells over the screen at which level it opens; nothing once it is open.</summary>
    public static void LockEventsScenePopUp()
    {
        if (ShouldLockEventsScene())
            Cover("locked_events_popup", "Events/LockedEventsScenePopUp");
    }

    public static void LockClubsScene()
    {
        if (ShouldLockClubsScene())
            Cover("locked_clubs_popup", "Clubs/LockedClubsScenePopup");
    }

    /// <summary>Leads to the screen, and shows what it offers.</summary>
    public static void UnlockClubsScene() => Present("Clubs", "clubs_onboarding", "Clubs/ClubsOnboarding");

    public static void UnlockEventsScene() => Present("AllEvents", "events_onboarding", "Events/EventsOnboarding");

    /// <param name="feature">The term of its name.</param>
    internal static void TellLevel(string feature, int level) =>
        ToastMessage.ShowText(
            I18n.T(
                "home.opens_at_level",
                new Dictionary<string, string>
                {
                    ["FEATURE"] = I18n.TFixer(feature),
                    ["VALUE"] = level.ToString(CultureInfo.InvariantCulture),
                }
            )
        );

    static void Cover(string id, string template) =>
        PopupsScheduler.Show(
            new BasePopup(id)
            {
                TemplatePath = template,
                BlurBackground = true,
                CloseButton = false,
                OpenAnimation = new(PopupAnimationTween.None),
            }
        );

    static void Present(string screen, string id, string template) =>
        OurSceneManager.GoToScene(
            screen,
            () =>
                PopupsScheduler.Show(
                    new BasePopup(id)
                    {
                        TemplatePath = template,
                        BlurBackground = true,
                        DismissAnimation = new(PopupAnimationTween.None),
                    }
                ),
            muteNavButtonSound: true
        );

    static AppConsts? Constants => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;

    static bool IsBelow(int level) => SignedIn.Settings is { ftue_user_journey: true } && SignedIn.User?.level < level;
}
