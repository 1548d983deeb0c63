using Quorzel.Interface;

[assembly: Quorzel.TableButton<Quorzel.NotificationsGameButton>(Quorzel.ButtonGroup.Menu, order: 20)]

namespace Quorzel;

public sealed class NotificationsGameButton : TableButton
{
    readonly Badge count = new();

    public override string Icon => "notifications";

    public override string Term => "settings.notifications";

    public override void ButtonClicked() => NotificationsHelper.ShowNew();

    public override void Change() => count.Component.Count = NotificationsHelper.CountNew();

    protected override void WhenCreated()
    {
        var place = count.InRow();
        Object.Children.Add(place);
        place.SiblingIndex = Object.Find("Arrow")!.SiblingIndex;
    }

    protected override void WhenEnabled() => Listen(UserNotifications.OnCountUpdate, Change);
}
