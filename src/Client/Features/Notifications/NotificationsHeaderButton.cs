using Quorzel.Shared.UI.Popups;

[assembly: Quorzel.Entry<Quorzel.NotificationsHeaderButton>(order: 26)]

namespace Quorzel;

/// <summary>Leads to the player's notifications.</summary>
sealed class NotificationsHeaderButton : HeaderButton
{
    public override string Icon => "notifications";

    public override HeaderRole Role => HeaderRole.Notifications;

    public override int Count => NotificationsHelper.CountNew();

    public override void Press() => CommonPopupsHelper.ShowNotificationsPopup();

    protected override void WhenEnabled()
    {
        Listen(UserNotifications.OnCountUpdate, Refresh);
        UniduxWrapper.Follow(this, state => state.GetState<FriendsState>().RequestsCount, _ => Refresh());
    }
}
