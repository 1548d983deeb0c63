using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel;

public static partial class PlayerProfileHelper
{
    public static string GetPlayerProfilePath() => "PlayerProfile";

    public static bool ShowBlurEffectOnProfile() => SignedIn.Settings?.new_player_profile_blur_effect == true;

    /// <summary>Players may put the sections of their page in order, and hide some.</summary>
    public static bool IsEditProfileEnabled() => SignedIn.Settings?.edit_player_profile_enabled == true;

    /// <param name="profile">Shown anew when the player has saved.</param>
    public static void ShowEditProfilePopup(LoadProfile profile) =>
        PopupsScheduler.Show(
            new BasePopup<EditProfilePopupParameters>(EditProfilePopup.Id)
            {
                TemplatePath = "EditProfilePopup",
                BlurBackground = true,
                OpenAnimation = new(ScaleUpSmoothed),
                DismissAnimation = new(ScaleDownSmoothed),
                Parameters = { Profile = profile },
            }
        );
}
