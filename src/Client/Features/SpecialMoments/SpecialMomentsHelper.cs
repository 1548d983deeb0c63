/*
 * Looks up the stored vibration choice, with the account's setting as fallback.
 */
namespace Quorzel;

public static class SpecialMomentsHelper
{
    public static bool IsHapticsEnabled() =>
        StorageHelper.ES3_Load(StorageHelper.MomentVibrationsKey, SignedIn.Settings is { moment_haptics_on_by_default: true });
}
