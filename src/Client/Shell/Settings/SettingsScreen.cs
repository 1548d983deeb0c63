using Quorzel.Shared.UI.DesignSystem.Toggles;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Settings;

/// <summary>What the player sets on this device.</summary>
public sealed partial class SettingsScreen : Component
{
    public required ToggleSwitch toggleSounds { get; init; }
    public required ToggleSwitch uiSoundsToggle { get; init; }

    public static void ShowChooseLanguagePopup() =>
        PopupsScheduler.Show(new BasePopup("choose_language_popup") { TemplatePath = "Settings/ChooseLanguagePopup" });

    public static void ShowHelp() => HelpshiftHelper.Desk.ShowAll(HelpshiftHelper.GetHSConfig(bannedUser: false));

    /// <param name="state">"true" or "false".</param>
    public static void ChangeSounds(string state)
    {
        if (StorageHelper.ReadStorage(StorageHelper.SoundKey) == state)
            return;
        StorageHelper.WriteStorage(StorageHelper.SoundKey, state);
        LogToggleState("sound_effects", state == "true");
    }

    protected override void WhenStarted()
    {
        if (StorageHelper.IsKeyEmpty(StorageHelper.SoundKey))
            StorageHelper.WriteStorage(StorageHelper.SoundKey, "true");
        toggleSounds.Value = StorageHelper.ReadStorage(StorageHelper.SoundKey) == "true";
        toggleSounds.onValueChange.Add(() => ChangeSounds(toggleSounds.Value ? "true" : "false"));

        uiSoundsToggle.Value = StorageHelper.ES3_Load(StorageHelper.UISounds, SignedIn.Settings is { user_interface_sounds: true });
        uiSoundsToggle.onValueChange.Add(ChangeUiSounds);
    }

    static void LogToggleState(string stateName, bool stateValue) =>
        QuorzelHandlers.VarduneLog(new SettingsToggleStateEvent($"settings_{stateName}_state", stateValue));

    void ChangeUiSounds()
    {
        StorageHelper.ES3_Save(StorageHelper.UISounds, uiSoundsToggle.Value);
        SoundManager.UpdateUISourceMute();
        LogToggleState("sounds_ui", uiSoundsToggle.Value);
    }
}
