using Quorzel.Shared.UI.Settings;

[assembly: Quorzel.Entry<Quorzel.HelpSetting>(order: 300)]

namespace Quorzel;

sealed class HelpSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "help";

    public override string Term => "settings.help";

    public override void Press() => SettingsProfileRenderer.GoToHelpCenter();
}
