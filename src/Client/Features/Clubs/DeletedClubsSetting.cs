/*
 * Offers the list of deleted clubs in the account section of the settings, but only while the
 * player's settings are there and show_deleted_clubs_list is true.
 */
[assembly: Quorzel.Entry<Quorzel.DeletedClubsSetting>(order: 250)]

namespace Quorzel;

sealed class DeletedClubsSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "clubs";

    public override string Term => "settings.deleted_clubs";

    public override bool IsOffered => SignedIn.Settings is { show_deleted_clubs_list: true };

    public override void Press() => Profile.DisplayDeletedClubsList();
}
