[assembly: Quorzel.Entry<Quorzel.NotificationsHeaderButton>(order: 10)]

namespace Quorzel;

/// <summary>Leads to the player's notifications.</summary>
sealed class NotificationsHeaderButton : HeaderButton
{
    public override string Icon => "notifications";

    public override bool IsAtStart => true;

    public override HeaderRole Role => HeaderRole.Notifications;

    /// <summary>Where an arrow leads back, the title needs the room.</summary>
    public override bool IsOffered => !HeaderTitle.ShouldShowBackArrow();

    public override int Count => NotificationsHelper.CountNew();

    public override void Press() => NotificationsHelper.ShowNew();

    protected override void WhenEnabled()
    {
        Listen(UserNotifications.OnCountUpdate, Refresh);
        UniduxWrapper.Follow(this, state => state.GetState<FriendsState>().RequestsCount, _ => Refresh());
    }
}
