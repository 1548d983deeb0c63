using Quorzel.Haptics;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Settings;

/// <summary>What the player sets, on this device or for all to see.</summary>
public sealed partial class SettingsScreen : Component
{
    public required QuorzelGenericToggle toggleSounds { get; init; }
    public required QuorzelGenericToggle uiSoundsToggle { get; init; }
    public required QuorzelGenericToggle appearOnlineToggle { get; init; }
    public required QuorzelGenericToggle vibrationToggle { get; init; }
    public required QuorzelGenericToggle momentVibrationToggle { get; init; }
    public required SceneObject momentVibrationToggleParent { get; init; }
    public required SceneObject devicesList { get; init; }

    public static void ShowChooseLanguagePopup() =>
        PopupsScheduler.Show(new BasePopup("choose_language_popup") { TemplatePath = "Settings/ChooseLanguagePopup" });

    /// <param name="state">"true" or "false".</param>
    public static void ChangeSounds(string state)
    {
        if (StorageHelper.ReadStorage(StorageHelper.SoundKey) == state)
            return;
        StorageHelper.WriteStorage(StorageHelper.SoundKey, state);
        LogToggleState("sound_effects", state == "true");
    }

    public static void LogToggleState(string stateName, bool stateValue) =>
        QuorzelHandlers.VarduneLog(new SettingsToggleStateEvent($"settings_{stateName}_state", stateValue));

    protected override void WhenEnabled() => SettingsReducer.On(this, _ =>
    {
        momentVibrationToggleParent.SetActive(SignedIn.Settings is { can_play_special_moment: true } or { show_special_moments: true });
        devicesList.SetActive(SignedIn.Settings is { show_devices_list: true });
        // The server's answer is what stays shown.
        appearOnlineToggle.ForceToggle(SignedIn.User?.appears_offline != true);
    });

    protected override void WhenStarted()
    {
        BindSounds();
        BindVibrations();
        if (UserHelper.CanAppearOffline())
            appearOnlineToggle.AddListener(isOnline => ChatActions.ToggleAppearOffline(!isOnline));
    }

    void BindSounds()
    {
        if (StorageHelper.IsKeyEmpty(StorageHelper.SoundKey))
            StorageHelper.WriteStorage(StorageHelper.SoundKey, "true");
        toggleSounds.ForceToggle(StorageHelper.ReadStorage(StorageHelper.SoundKey) == "true");
        toggleSounds.AddListener(isOn => ChangeSounds(isOn ? "true" : "false"));

        uiSoundsToggle.ForceToggle(StorageHelper.ES3_Load(StorageHelper.UISounds, SignedIn.Settings is { user_interface_sounds: true }));
        uiSoundsToggle.AddListener(isOn =>
        {
            StorageHelper.ES3_Save(StorageHelper.UISounds, isOn);
            SoundManager.UpdateUISourceMute();
            LogToggleState("sounds_ui", isOn);
        });
    }

    void BindVibrations()
    {
        vibrationToggle.ForceToggle(QuorzelHaptics.IsHapticsEnabled());
        vibrationToggle.AddListener(isOn =>
        {
            StorageHelper.ES3_Save(StorageHelper.VibrationsKey, isOn);
            LogToggleState("vibrations", isOn);
            StorageHelper.ES3_Save(StorageHelper.MomentVibrationsKey, isOn);
            momentVibrationToggle.ForceToggle(isOn);
        });

        momentVibrationToggle.ForceToggle(SpecialMomentsHelper.IsHapticsEnabled());
        momentVibrationToggle.AddListener(isOn =>
        {
            StorageHelper.ES3_Save(StorageHelper.MomentVibrationsKey, isOn);
            LogToggleState("moment_vibrations", isOn);
        });
    }
}
