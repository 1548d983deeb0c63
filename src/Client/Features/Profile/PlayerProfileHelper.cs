namespace Quorzel;

public static partial class PlayerProfileHelper
{
    public static string GetPlayerProfilePath() => "PlayerProfile";

    public static bool ShowBlurEffectOnProfile() => SignedIn.Settings?.new_player_profile_blur_effect == true;

    /// <summary>Players may put the sections of their page in order, and hide some.</summary>
    public static bool IsEditProfileEnabled() => SignedIn.Settings?.edit_player_profile_enabled == true;
}
