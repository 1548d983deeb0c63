/*
 * Decides what the settings screen shows and holds the actions for language and sounds that
 * entries can call. Build fills the fields; WhenStarted then shows the entries once and again at
 * each call from SettingsReducer.
 */
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.VIPTiering;

namespace Quorzel.Shared.UI.Settings;

/// <summary>What the player sets, on this device or for all to see.</summary>
public sealed partial class SettingsScreen : Component
{
    List<SettingsEntry> entries = [];
    List<SettingsGroup> groups = [];
    SceneObject vipRoad = null!,
        vipBar = null!;

    public static void ShowChooseLanguagePopup() =>
        PopupsScheduler.Show(new BasePopup("choose_language_popup") { TemplatePath = "Settings/ChooseLanguagePopup" });

    /// <param name="state">"true" or "false".</param>
    public static void ChangeSounds(string state)
    {
        // Choosing the value already stored writes nothing and logs no event.
        if (StorageHelper.ReadStorage(StorageHelper.SoundKey) == state)
            return;
        StorageHelper.WriteStorage(StorageHelper.SoundKey, state);
        LogToggleState("sound_effects", state == "true");
    }

    public static void LogToggleState(string stateName, bool stateValue) =>
        QuorzelHandlers.VarduneLog(new SettingsToggleStateEvent($"settings_{stateName}_state", stateValue));

    protected override void WhenStarted()
    {
        // Sounds are on by default. This has to precede ShowEntries, because SoundsSetting counts
        // as on just when the stored text is "true".
        if (StorageHelper.IsKeyEmpty(StorageHelper.SoundKey))
            StorageHelper.WriteStorage(StorageHelper.SoundKey, "true");
        ShowEntries();
        SettingsReducer.On(this, _ => ShowEntries());
    }

    /// <summary>
    /// Entries go first: a group looks at which of its rows are active to place the lines and to
    /// hide itself when none is left.
    /// </summary>
    void ShowEntries()
    {
        foreach (var entry in entries)
            entry.Show(entry.IsOffered);
        foreach (var group in groups)
            group.Refresh();
        vipRoad.SetActive(VIPTieringProgress.IsOffered);
        vipBar.SetActive(VIPProgressBar.IsOffered);
    }
}
