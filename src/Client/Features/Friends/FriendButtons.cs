using Quorzel.Shared.UI.DesignSystem.Utils;
using static Quorzel.CoplayersHelper;

[assembly: Quorzel.Entry<Quorzel.BefriendButton>(order: 20)]
[assembly: Quorzel.Entry<Quorzel.UnblockButton>(order: 20)]
[assembly: Quorzel.Entry<Quorzel.FriendButton>(order: 50)]

namespace Quorzel;

/// <summary>Follows what the other player is to the player.</summary>
abstract class RelationAction : PlayerAction
{
    protected int Relation => GetCoplayer(Player.id)?.relation ?? UNKNOWN;

    protected string Login => RichText.Escape(Player.login ?? "");

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => Relation, _ => Refresh());
}

/// <summary>Asks for a friendship, takes that back, or accepts. The server tells what has come of it.</summary>
sealed class BefriendButton : RelationAction
{
    const int UntilNext = 700;

    public override bool IsOffered => !IsMe && Relation is not (FRIENDS or BLOCKED);

    public override string Icon =>
        Relation switch
        {
            WAITING => "check",
            PENDING => "timer",
            _ => "friends-add",
        };

    public override string Term =>
        Relation switch
        {
            WAITING => "profile.actions.accept",
            PENDING => "profile.actions.pending",
            _ => "profile.actions.add_friend",
        };

    /// <summary>The second press of a double click would take back what the first has asked.</summary>
    public override void Press() => UIThrottler.Throttle(typeof(BefriendButton), UntilNext, ChangeRelation);

    void ChangeRelation()
    {
        if (Relation == WAITING)
        {
            AcceptFriend(Player.id);
            Analytics.SendEvent("New_Profile_AcceptFriend_button_clicked");
            Logging.LogAction("profile_accept_friend", Player);
            return;
        }
        var isNew = Relation != PENDING;
        if (isNew)
            AddCoplayer(Player.id);
        else
            RemoveCoplayer(Player.id);
        Analytics.SendEvent("New_Profile_AddOrCancelFriendRequest_button_clicked", new() { ["add"] = isNew });
        Logging.LogAction(isNew ? "profile_add_friend" : "profile_cancel_friend_request", Player);
    }
}

sealed class FriendButton : RelationAction
{
    public override bool IsOffered => !IsMe && Relation == FRIENDS;

    public override string Icon => "friends";

    public override string Term => "profile.actions.friends";

    public override void Press()
    {
        Confirmation.AskIfSure("remove_friend", I18n.T("profile.actions.remove_friend.ensure_remove", "USER", Login), () =>
        {
            RemoveCoplayer(Player.id);
            Logging.LogAction("profile_remove_friend", Player);
        });
        Analytics.SendEvent("New_Profile_RemoveFriend_button_clicked");
    }
}

class UnblockButton : RelationAction
{
    public override bool IsOffered => !IsMe && Relation == BLOCKED;

    public override string Icon => "unlock";

    public override string Term => "profile.actions.unblock";

    public override void Press() => UnblockCoplayer(Player.id, "profile_unblock_user", "New_Profile_UnblockUser_button_clicked");
}
