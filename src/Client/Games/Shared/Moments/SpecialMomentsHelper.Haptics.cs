/*
 * Translates an item's settings into vibrations: one long one while charging, one while the full
 * card is held, and a double knock at the end of the charge and at the hit. All of them pass
 * IsFelt, which wants an item and either force or the player's switch. StopHaptics cuts short
 * whatever is running.
 */
using Quorzel.Haptics;
using Quorzel.Models;

namespace Quorzel.Games.SpecialMoments;

// What is felt of a moment. The item says how strongly.
public static partial class SpecialMomentsHelper
{
    /// <summary>
    /// In milliseconds, so 20 seconds unless StopHaptics comes first.
    /// </summary>
    const long UntilCancelled = 20_000;

    /// <summary>
    /// The player's stored choice counts; the setting only fills in where there is none.
    /// </summary>
    public static bool IsHapticsEnabled() =>
        StorageHelper.ES3_Load(StorageHelper.MomentVibrationsKey, SignedIn.Settings is { moment_haptics_on_by_default: true });

    /// <returns>0 for what the item leaves open.</returns>
    public static float GetHapticSetting(Item? item, string name) =>
        item?.special_moment_item_detail?.haptic_settings?.GetValueOrDefault(name) ?? 0;

    public static float GetCameraShakeAmount(Item? item) => GetHapticSetting(item, "camera_shake");

    public static float GetEmissionMultiplierAmount(Item? item) => GetHapticSetting(item, "emission_multiplier");

    /// <param name="force">Whatever the player's own switch says.</param>
    public static void HandleChargingStartHaptic(Item? item, bool force)
    {
        if (IsFelt(item, force))
            QuorzelHaptics.VibrateAndroidOneShot(
                (long)MathF.Round(ChargingDuration * 1000),
                (int)MathF.Round(GetHapticSetting(item, "charging_intensity") * 200),
                forcePlay: true
            );
    }

    /// <summary>
    /// The intensity makes the knock longer, not stronger: 0.5 with a duration of 0.5 gives 0.5 x
    /// 1.2 x 50 = 30 milliseconds.
    /// </summary>
    public static void HandleChargingEndHaptic(Item? item, bool force) =>
        Knock(
            item,
            force,
            GetHapticSetting(item, "charging_end_intensity") * 1.2f * (GetHapticSetting(item, "charging_end_duration") * 100)
        );

    public static void HandleChargedStartHaptic(Item? item)
    {
        if (IsFelt(item, force: false))
            QuorzelHaptics.VibrateAndroidOneShot(
                UntilCancelled,
                (int)MathF.Round(GetHapticSetting(item, "charged_intensity") * 0.2f * 100),
                forcePlay: true
            );
    }

    public static void HandleCardHitHaptic(Item? item, bool force) =>
        Knock(item, force, GetHapticSetting(item, "hit_intensity") * 2 * (GetHapticSetting(item, "hit_duration") * 100));

    public static void StopHaptics() => QuorzelHaptics.CancelVibration();

    static void Knock(Item? item, bool force, float milliseconds)
    {
        var each = (long)MathF.Round(milliseconds);
        // The pattern alternates waiting and vibrating: for 30 it starts at once, buzzes 30, rests
        // 30 and buzzes 30. With -1 it is not repeated.
        if (IsFelt(item, force))
            QuorzelHaptics.VibrateAndroidPattern([0, each, 0, each], repeat: -1, forcePlay: true);
    }

    static bool IsFelt(Item? item, bool force) => item is not null && (force || IsHapticsEnabled());
}
