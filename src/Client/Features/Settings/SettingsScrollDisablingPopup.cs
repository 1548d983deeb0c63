using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Settings;

public sealed class SettingsPopupsParameters
{
    /// <summary>The list of the settings screen.</summary>
    public SceneObject? SettingsScroll { get; set; }
}

/// <summary>Base of popups that cover the settings: their list is not drawn meanwhile.</summary>
public class SettingsScrollDisablingPopup : PopupRenderer<SettingsPopupsParameters>
{
    SceneObject? settingsScroll;

    public override void OnPopupLoaded(SettingsPopupsParameters parameters)
    {
        settingsScroll = parameters.SettingsScroll;
        settingsScroll.OrNull()?.SetActive(false);
    }

    public override void OnPopupDismissed() => settingsScroll.OrNull()?.SetActive(true);
}
