[assembly: Quorzel.Entry<Quorzel.AppearOnlineSetting>(order: 110)]
[assembly: Quorzel.Entry<Quorzel.BlockedSetting>(order: 130)]

namespace Quorzel;

/// <summary>What the server has answered is what is shown.</summary>
sealed class AppearOnlineSetting : SettingsSwitch
{
    public override SettingsSection Section => SettingsSection.People;

    public override string Icon => "eye";

    public override string Term => "settings.appear_online";

    public override bool IsOffered => UserHelper.CanAppearOffline();

    public override bool IsOn => SignedIn.User?.appears_offline != true;

    public override void Turn(bool isOn) => ChatActions.ToggleAppearOffline(!isOn);
}

sealed class BlockedSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.People;

    public override string Icon => "blocked";

    public override string Term => "settings.blocked";

    public override void Press() => Profile.DisplayBlockedList();
}
