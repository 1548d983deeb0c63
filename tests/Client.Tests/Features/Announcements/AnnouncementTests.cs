using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Shell;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample("image_announcement", """["https://quorzel.com/a.png", null, 2]""")]
[assembly: FrameExample(
    "dynamic_image_announcement",
    """[{"id": 4, "title_text": "News", "body_text": "Hello {[LOGIN]}", "until_ends": 60, "main_url": "https://quorzel.com/en/store"}]"""
)]
[assembly: FrameExample(
    "simple_image_announcement",
    """[{"id": 5, "url": "https://quorzel.com/en/store", "button_text_en": "Go", "until_ends": 60}]"""
)]

namespace Quorzel.Client.Tests.Announcements;

public class AnnouncementTests
{
    [Theory]
    [InlineData("dynamic_image_announcement", "main_url", "First")]
    [InlineData("simple_image_announcement", "url", "Action")]
    public void Its_time_runs_from_its_arrival_and_its_link_knows_the_player(string command, string link, string button)
    {
        using var host = new ScreensHost(isNewer: false, "Kobraflip");
        UniduxWrapper.State.GetState<SettingsState>().user = new()
        {
            id = 42,
            login = "a&b c",
            player_number = "7",
        };
        host.Arrive();
        host.GoTo("Kobraflip");
        MuxReceiver.ExecCommand([
            command,
            new JObject
            {
                ["id"] = 4,
                ["until_ends"] = 100,
                [link] = "https://pages.example/?u={[ID]}&n={[LOGIN]}&again={[ID]}",
            },
        ]);
        host.Seconds(30);
        host.GoBack();
        host.Until(
            () => Scenes.Find("Timer")?.GetInChildren<Label>()?.Text.StartsWith("00:01:0", StringComparison.Ordinal) == true,
            "the time that is left"
        );
        host.Click(button);
        Assert.Equal(
            "https://pages.example/?u=42&n=a%26b%20c&again=42",
            ((ScriptedDevice)host.Engine.Platform.Device).Opened.Single().AbsoluteUri
        );
        // Whoever comes back from the browser still finds it.
        Assert.True(PopupsScheduler.IsPopupFromQueueOnScreen());
    }

    [Fact]
    public void The_large_one_also_shows_a_picture_of_the_clients_own_with_a_button()
    {
        using var host = new ScreensHost(isNewer: false);
        host.Arrive();
        var presses = 0;
        PopupsScheduler
            .Show<BasicAnnouncementPopup>(new BasePopup("own") { TemplatePath = BasicAnnouncementPopup.Path })!
            .RenderPopup("https://pages.example/no-picture.png", closeButtonActive: false, () => presses++, "continue");
        Assert.Null(Scenes.Find("Action"));
        host.Until(() => Scenes.Find("Action") is not null, "the button, without the picture");
        host.Click("Action");
        Assert.Equal(
            (1, I18n.T("continue"), true),
            (presses, Scenes.Find("Action")!.GetInChildren<Label>()!.Text, Scenes.Find("CustomCloseButton") is null)
        );
    }
}
