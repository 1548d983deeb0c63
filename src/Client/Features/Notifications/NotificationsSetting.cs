[assembly: Quorzel.Entry<Quorzel.NotificationsSetting>(order: 120)]

namespace Quorzel;

sealed class NotificationsSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.People;

    public override string Icon => "notifications";

    public override string Term => "settings.notifications";

    public override bool IsOffered => SignedIn.Settings is { show_notification_settings: true };

    public override void Press() => Profile.DisplayNotificationSettings();
}
