using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;

[assembly: Quorzel.TableButton<Quorzel.NotificationsGameButton>(Quorzel.ButtonGroup.Menu, order: 20)]

namespace Quorzel;

public sealed class NotificationsGameButton : TableButton
{
    readonly Badge count = new();

    public override string Icon => "notifications";

    public override string Term => "settings.notifications";

    public override void ButtonClicked() => CommonPopupsHelper.ShowNotificationsPopup();

    public override void Change() => count.Component.Count = NotificationsHelper.CountNew();

    protected override void WhenCreated()
    {
        var place = count.InRow();
        Object.Children.Add(place);
        place.SiblingIndex = Object.Find("Arrow")!.SiblingIndex;
    }

    protected override void WhenEnabled() => Listen(UserNotifications.OnCountUpdate, Change);
}
