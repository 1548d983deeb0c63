namespace Quorzel;

public static partial class PlayerProfileHelper
{
    public static string GetPlayerProfilePath() => "PlayerProfile";

    public static bool ShowBlurEffectOnProfile() => SignedIn.Settings?.new_player_profile_blur_effect == true;
}
