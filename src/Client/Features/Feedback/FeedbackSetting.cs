/*
 * Adds an entry to the account section of the settings; pressing it opens the feedback popup
 * through SettingsProfileRenderer.
 */
using Quorzel.Shared.UI.Settings;

[assembly: Quorzel.Entry<Quorzel.FeedbackSetting>(order: 310)]

namespace Quorzel;

sealed class FeedbackSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "feedback";

    public override string Term => "settings.feedback";

    public override void Press() => SettingsProfileRenderer.DisplayFeedbackPopup();
}
