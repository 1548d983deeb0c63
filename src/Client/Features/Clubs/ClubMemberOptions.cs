using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.MakeAdminOption>(order: 70)]
[assembly: Quorzel.Entry<Quorzel.ModifyPermissionsOption>(order: 80)]
[assembly: Quorzel.Entry<Quorzel.RemoveAdminOption>(order: 90)]
[assembly: Quorzel.Entry<Quorzel.KickFromClubOption>(order: 100)]
[assembly: Quorzel.Entry<Quorzel.LeaveClubOption>(order: 110)]

namespace Quorzel;

/// <summary>What the menu of a player's page has in a club that both belong to.</summary>
abstract class ClubMemberOption : PlayerAction
{
    public override bool IsInMenu => true;

    public override bool IsOffered => Mine is { } me && Theirs is { } them && ClubsHelper.IsMember(Club, Player) && Suits(me, them);

    /// <summary>The club on display.</summary>
    protected static Group? Club =>
        OurSceneManager.GetActiveScene().Contains("InClub", StringComparison.Ordinal)
            ? UniduxWrapper.State.GetState<ClubsState>().currentGroup
            : null;

    protected static GroupUser? Mine => SignedIn.User is { } me ? ClubsHelper.GetGroupUser(Club, me) : null;

    protected GroupUser? Theirs => ClubsHelper.GetGroupUser(Club, Player);

    protected abstract bool Suits(GroupUser me, GroupUser them);

    protected bool IsLesserModerator(GroupUser me, GroupUser them) =>
        !IsMe && them.IsModerator() && me.HasSuperAdminAccess() && me.member_type != them.member_type;
}

class MakeAdminOption : ClubMemberOption
{
    public override string Icon => "crown";

    public override string Term => "profile.actions.make_admin";

    static string Form =>
        SignedIn.Settings is { new_permissions_popup: true } ? "Clubs/AdminsPermissionPopupNew" : "Clubs/AdminsPermissionPopup";

    protected override bool Suits(GroupUser me, GroupUser them) => me.HasSuperAdminAccess() && !them.HasAdminAccess();

    public override void Press() =>
        PopupsScheduler.Show(new BasePopup<User>("clubs_admin_permissions") { TemplatePath = Form, Parameters = Player });
}

sealed class ModifyPermissionsOption : MakeAdminOption
{
    public override string Icon => "settings";

    public override string Term => "profile.actions.modify_permissions";

    protected override bool Suits(GroupUser me, GroupUser them) => IsLesserModerator(me, them);
}

sealed class RemoveAdminOption : ClubMemberOption
{
    public override string Icon => "remove";

    public override string Term => "profile.actions.remove_admin";

    protected override bool Suits(GroupUser me, GroupUser them) => IsLesserModerator(me, them);

    public override void Press()
    {
        if (Theirs is { } member)
            ClubsActions.UpdateMember(member, ClubsHelper.MEMBER, 0);
        PopupsScheduler.DismissAll();
    }
}

sealed class KickFromClubOption : ClubMemberOption
{
    public override string Icon => "leave";

    public override string Term => "profile.actions.kick";

    protected override bool Suits(GroupUser me, GroupUser them) =>
        me.HasAdminAccess() && !them.HasAdminAccess() && me.member_type != them.member_type;

    public override void Press() => Ask(Player, () => ClubsActions.RemoveMember(Player.id));

    /// <summary>Who may not send anybody away is told so.</summary>
    internal static void Ask(User player, Action confirmed)
    {
        if (ClubsHelper.Can(ClubsHelper.KICK_MEMBER))
            Confirmation.AskIfSure(
                "kick_from_club",
                I18n.T("inclub.kick_message", "LOGIN", RichText.Escape(player.login ?? "")),
                confirmed
            );
        else
            CommonPopupsHelper.ShowNoPermissionsPopup();
    }
}

sealed class LeaveClubOption : ClubMemberOption
{
    public override string Icon => "leave";

    public override string Term => "profile.club_actions.leave";

    protected override bool Suits(GroupUser me, GroupUser them) => IsMe && !me.IsCreator();

    public override void Press() => Ask();

    internal static void Ask() =>
        Confirmation.AskToDestroy("exit_club", "are_you_sure", "inclub.leave_club_msg", ("inclub.leave_club", Leave));

    static void Leave()
    {
        if (SignedIn.User is { } player)
            ClubsActions.RemoveMember(player.id);
    }
}
