/*
 * Shows one unseen notification in the notification popup, then leaves its tab and comes back, to
 * check that the mark for unseen is gone. It runs in a bare host without a server: the user, the
 * canvas and the notification are put in place by hand before the popup opens.
 */
using Quorzel.Shared.UI.Popups;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Notifications;

public sealed class NotificationCenterTests
{
    [Fact]
    public void What_was_read_looks_so_when_its_tab_is_opened_again()
    {
        using var host = new TestHost();
        ClientStart.Load(host.Engine);
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1001 },
                    user_settings = new(),
                }
            )
        );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        UserNotifications.AddNotifications(
            "alerts",
            [
                new()
                {
                    uuid = "a",
                    category = "alerts",
                    data = new(),
                },
            ],
            true,
            ""
        );
        CommonPopupsHelper.ShowNotificationsPopup();
        host.Seconds(1);
        // Being shown for a second does not remove the mark; that happens only on the way back to
        // the tab.
        Assert.True(Scenes.FindFirst<NewNotificationsRenderer>()!.Unseen.ActiveSelf);

        foreach (var tab in new[] { "competitions", "alerts" })
        {
            host.Click(tab);
            host.Frames(3);
        }
        // The row is looked up again, since the reopened tab need not hold the same object as
        // before.
        Assert.False(Scenes.FindFirst<NewNotificationsRenderer>()!.Unseen.ActiveSelf);
    }
}
