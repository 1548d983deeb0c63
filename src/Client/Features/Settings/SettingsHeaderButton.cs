/*
 * Puts a button into the header that logs the press and then goes to the settings scene; it is
 * offered while the active scene is "Home" and in no other.
 */
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Settings.SettingsHeaderButton>(order: 30)]

namespace Quorzel.Shared.UI.Settings;

/// <summary>The only way to the settings.</summary>
sealed class SettingsHeaderButton : HeaderButton
{
    public override string Icon => "settings";

    public override string Term => "sidepanel.settings";

    public override bool IsOffered => OurSceneManager.GetActiveScene() == "Home";

    public override void Press()
    {
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("settings_clicked", InterfaceEvent.ComponentType.home)));
        OurSceneManager.GoToScene("Settings");
    }
}
