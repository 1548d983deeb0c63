/*
 * Adds the four switches for sounds and vibrations to the Touch section, sorted by their order
 * from 10 to 40. The base class SettingsSwitch passes a flip of the toggle to Turn, which stores
 * and logs the value, and Change moves the toggle whenever it differs from IsOn. IsOn and Turn of
 * a switch must therefore speak of the same stored value, or the toggle would jump back.
 */
using Quorzel.Games.SpecialMoments;
using Quorzel.Haptics;
using Quorzel.Shared.UI.Settings;

[assembly: Quorzel.Entry<SoundsSetting>(order: 10)]
[assembly: Quorzel.Entry<InterfaceSoundsSetting>(order: 20)]
[assembly: Quorzel.Entry<VibrationsSetting>(order: 30)]
[assembly: Quorzel.Entry<MomentVibrationsSetting>(order: 40)]

namespace Quorzel.Shared.UI.Settings;

sealed class SoundsSetting : SettingsSwitch
{
    public override SettingsSection Section => SettingsSection.Touch;

    public override string Icon => "volume";

    public override string Term => "settings.sounds";

    public override bool IsOn => StorageHelper.ReadStorage(StorageHelper.SoundKey) == "true";

    /// <summary>
    /// This value is stored as text, unlike the others, and ChangeSounds does the logging.
    /// </summary>
    public override void Turn(bool isOn) => SettingsScreen.ChangeSounds(isOn ? "true" : "false");
}

sealed class InterfaceSoundsSetting : SettingsSwitch
{
    public override SettingsSection Section => SettingsSection.Touch;

    public override string Icon => "press";

    public override string Term => "settings.ui_sounds";

    /// <summary>
    /// Until the player has chosen on this device, the account's setting decides; without settings
    /// that is off.
    /// </summary>
    public override bool IsOn => StorageHelper.ES3_Load(StorageHelper.UISounds, SignedIn.Settings is { user_interface_sounds: true });

    public override void Turn(bool isOn)
    {
        StorageHelper.ES3_Save(StorageHelper.UISounds, isOn);
        // Follows the save, so that the new value is stored by the time the mute is updated.
        SoundManager.UpdateUISourceMute();
        SettingsScreen.LogToggleState("sounds_ui", isOn);
    }
}

sealed class VibrationsSetting : SettingsSwitch
{
    public override SettingsSection Section => SettingsSection.Touch;

    public override string Icon => "vibration";

    public override string Term => "settings.vibrations";

    public override bool IsOffered => QuorzelHaptics.IsSupported;

    public override bool IsOn => QuorzelHaptics.IsHapticsEnabled();

    /// <summary>Takes those of the moments along.</summary>
    public override void Turn(bool isOn)
    {
        StorageHelper.ES3_Save(StorageHelper.VibrationsKey, isOn);
        SettingsScreen.LogToggleState("vibrations", isOn);
        // Flipping the main switch overwrites the choice for moments both ways: if that was off,
        // turning vibrations on turns it on too. One event is logged for both. Refresh stands
        // last, when both values are stored.
        StorageHelper.ES3_Save(StorageHelper.MomentVibrationsKey, isOn);
        Refresh();
    }
}

sealed class MomentVibrationsSetting : SettingsSwitch
{
    public override SettingsSection Section => SettingsSection.Touch;

    public override string Icon => "star";

    public override string Term => "settings.moment_vibrations";

    /// <summary>
    /// Either of the two flags is enough, but the device must support vibrations; without settings
    /// the row is not offered.
    /// </summary>
    public override bool IsOffered =>
        QuorzelHaptics.IsSupported && SignedIn.Settings is { can_play_special_moment: true } or { show_special_moments: true };

    public override bool IsOn => SpecialMomentsHelper.IsHapticsEnabled();

    /// <summary>
    /// Writes its own key alone, so the main switch stays as it is.
    /// </summary>
    public override void Turn(bool isOn)
    {
        StorageHelper.ES3_Save(StorageHelper.MomentVibrationsKey, isOn);
        SettingsScreen.LogToggleState("moment_vibrations", isOn);
    }
}
