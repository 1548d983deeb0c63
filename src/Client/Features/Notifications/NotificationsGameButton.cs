using Quorzel.Shared.UI.Popups;

[assembly: Quorzel.TableButton<Quorzel.NotificationsGameButton>(Quorzel.ButtonGroup.Menu, order: 20)]

namespace Quorzel;

public sealed class NotificationsGameButton : TableButton
{
    public override string Icon => "notifications";

    public override string Term => "settings.notifications";

    public override void ButtonClicked() => CommonPopupsHelper.ShowNotificationsPopup();
}
