using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Popups;

public sealed class KeptPopupsTests
{
    sealed class Run(Platform platform) : PopupStage(platform)
    {
        public void Wait(string id, string? message, bool cached = true) =>
            PopupsScheduler.Enqueue(
                new(id)
                {
                    TemplatePath = Plain,
                    BlurBackground = true,
                    Closable = false,
                    SnoozeOptions = new()
                    {
                        Cached = cached,
                        CustomData = message,
                        ScenesToSnooze = ["Splash"],
                    },
                }
            );
    }

    [Fact]
    public void What_waited_comes_back_after_a_restart_with_its_parameters()
    {
        var platform = Platform.InMemory(1080, 2340);
        var second = Platform.InMemory(1080, 2340) with { Data = platform.Data, Keys = platform.Keys };
        using (var run = new Run(platform))
        {
            run.Wait("new_level_up_popup_7", """{"rewards": {"tokens": 50}, "new_level": 7}""");
            run.Wait("new_level_up_popup_8", """{"rewards": 3}""");
            run.Wait("passing", null, cached: false);
            run.Wait("image_announcement_popup", """{"id": 4, "title_text": "News"}""");
            run.Wait("level_up_popup", null);
        }

        using (new Run(second))
        {
            var stored = StorageHelper.ES3_Load<JArray>(StorageHelper.SnoozablePopups, []);
            Assert.Equal(
                [
                    "ID",
                    "PrefabPath",
                    "CloseBackground",
                    "CloseButton",
                    "BlurBackground",
                    "BackgroundColor",
                    "OpenAnimation",
                    "DismissAnimation",
                    "SnoozeOptions",
                ],
                ((JObject)stored[0]).Properties().Select(property => property.Name)
            );

            PopupsScheduler.LoadQueue();
            Assert.True(PopupsScheduler.QueueContainsPopup("level_up_popup"));
            Assert.False(PopupsScheduler.QueueContainsPopup("new_level_up_popup_8"));
            Assert.False(PopupsScheduler.QueueContainsPopup("passing"));
            Assert.DoesNotContain(StorageHelper.ES3_Load<JArray>(StorageHelper.SnoozablePopups, []), popup =>
                (string?)popup["ID"] == "new_level_up_popup_8"
            );
            PopupsScheduler.ClearQueue();
        }
    }

    [Theory]
    [InlineData("new_level_up_popup_7", """{"rewards": {"tokens": 50}, "new_level": 7}""", "NewLevel", true)]
    [InlineData("image_announcement_popup", """{"id": 4}""", "Announcement", true)]
    [InlineData("image_announcement_popup_2", """{"id": 4}""", "Announcement", false)]
    [InlineData("image_announcement_popup", "", "Announcement", false)]
    public void The_servers_message_gives_the_parameters_again(string id, string message, string parameter, bool isThere)
    {
        using var host = new ClientHost();
        Assert.Equal(isThere, PopupsActionsBuilder.BuildParameters(id, message)?.TryGetValue(parameter, out _) ?? false);
    }
}
