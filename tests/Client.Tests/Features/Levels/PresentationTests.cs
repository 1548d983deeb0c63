using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Popups;
using Quorzel.Client.Tests.Shell;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: FrameExample("updateLevel", """[{"rewards": {"tokens": 250}, "new_level": 7, "total_exp_points": 2600}]""")]
[assembly: FrameExample("show_reward_bundle", """[{"rewards": {"tokens": 250, "xps": 20}}]""")]

namespace Quorzel.Client.Tests.Levels;

/// <summary>New levels, bundles and announcements come one by one, whenever the server tells of them.</summary>
public class PresentationTests
{
    static readonly (string Frame, string Popup)[] news =
    [
        (
            """["updateLevel", {"rewards": {"tokens": 250, "mini_items": [{"id": 77}]}, "new_level": 7, "total_exp_points": 2600}]""",
            "new_level_up_popup_7"
        ),
        (
            """["show_reward_bundle", {"rewards": {"tokens": 5, "zorva_days": 1, "xps": 300, "xps_multipliers": {"zorva": true}, "mini_items": [{"id": 1}, {"id": 77}]}}]""",
            "reward_bundle_popup_"
        ),
        ("""["show_reward_bundle", {"rewards": {}}]""", "reward_bundle_popup_"),
        (
            """["show_reward_bundle", {"rewards": {"tokens": 5, "mini_items": [{"id": 11}, {"id": 12}, {"id": 13}, {"id": 14}, {"id": 15}, {"id": 16}, {"id": 17}, {"id": 18}, {"id": 19}]}}]""",
            "reward_bundle_popup_"
        ),
        ("""["updateLevel", {"rewards": {}, "new_level": 8, "total_exp_points": 2900}]""", "new_level_up_popup_8"),
        ("""["unlocked_badge", {"badge_group_id": 1, "badge_id": 5, "progress": 10}]""", "badge_claimed_5"),
        ("""["unlocked_badge", {"badge_group_id": 1, "badge_id": 6, "progress": 20}]""", "badge_claimed_6"),
        ("""["dynamic_image_announcement", {"id": 4, "title_text": "News", "until_ends": 60}]""", "image_announcement_popup"),
        ("""["simple_image_announcement", {"id": 5, "url": "https://quorzel.com/en/store"}]""", "basic_image_announcement_popup"),
    ];

    [Fact]
    public void All_that_comes_during_a_game_is_shown_after_it_one_by_one()
    {
        using var host = new ScreensHost(isNewer: false, "Kobraflip");
        StorageHelper.UpdateCachedItemValue(new() { id = 1, name = "Rose" }, "{}", useIdAsKey: true);
        foreach (
            var (kind, id) in new[]
            {
                "emote",
                "gift",
                "game_table",
                "seat_color",
                "profile_cover",
                "competition",
                "xps",
                "loot_box",
                "of a later version",
            }.Zip(Enumerable.Range(11, 9))
        )
            StorageHelper.UpdateCachedItemValue(
                new()
                {
                    id = id,
                    name = kind,
                    applies_on = kind,
                },
                "{}",
                useIdAsKey: true
            );
        host.Arrive();
        host.GoTo("Kobraflip");
        MuxReceiver.ExecCommand(
            JArray.Parse(
                """["badges_details", [{"badge_group_id": 1, "badges": [{"id": 5, "threshold": 10}, {"id": 6, "threshold": 20}]}]]"""
            )
        );
        // Nobody has told of this one.
        MuxReceiver.ExecCommand(JArray.Parse("""["unlocked_badge", {"badge_group_id": 1, "badge_id": 99}]"""));
        foreach (var (frame, _) in news)
            MuxReceiver.ExecCommand(JArray.Parse(frame));
        host.Seconds(2);
        Assert.False(PopupsScheduler.IsPopupFromQueueOnScreen());

        host.GoBack();
        List<string> seen = [];
        while (seen.Count < news.Length)
        {
            host.Until(() => Shown is not null, $"what comes after {string.Join(", ", seen)}");
            var popup = Shown!;
            seen.Add(popup.Name);
            host.Until(() => popup == null || !PressThrough(popup), "its end", 40);
        }
        Assert.Equal(
            news.Select(one => one.Popup).Order(),
            seen.Select(name => name.StartsWith("reward", StringComparison.Ordinal) ? "reward_bundle_popup_" : name).Order()
        );
        Assert.True(PopupsScheduler.IsQueueEmpty());
    }

    [ReturnsAlive]
    static SceneObject? Shown =>
        Scenes
            .Find("LightBoxCanvas")!
            .Children.FirstOrDefault(child => news.Any(one => child.Name.StartsWith(one.Popup, StringComparison.Ordinal)));

    /// <summary>Presses whatever can be pressed, as early as it can. False once the popup has gone.</summary>
    static bool PressThrough(SceneObject popup)
    {
        // Where a new badge leads to.
        PopupsScheduler.DismissAll();
        foreach (var name in new[] { "Continue", "Skip", "Tap", "Collect", "Exit", "CustomCloseButton", "CloseButton" })
        {
            if (popup.FindDeepChild(name) is { IsActive: true } part && part.Get<Button>() is { } button)
                button.Clicked.Raise();
        }
        return !popup.IsDestroyed;
    }

    sealed class Run(Platform platform) : PopupStage(platform)
    {
        public static void Announce()
        {
            MuxReceiver.ExecCommand(JArray.Parse(news[^2].Frame));
            MuxReceiver.ExecCommand(JArray.Parse(news[^1].Frame));
        }

        public static void Tell(int level) =>
            MuxPopupsHelper.ServeLevelUpPopup(
                new() { tokens = 5 },
                level,
                $$"""{"rewards": {"tokens": 5}, "new_level": {{level}}}""",
                null
            );

        public void Pass() => Host.Seconds(1);
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 0)]
    public void Levels_and_announcements_that_nobody_has_seen_come_at_the_next_start_to_the_same_player(bool signsOut, int left)
    {
        var platform = Platform.InMemory(1080, 2340);
        using (var run = new Run(platform))
        {
            Run.Tell(7);
            Run.Tell(8);
            Run.Announce();
            if (signsOut)
            {
                PopupsScheduler.ForgetAccount();
                UniduxWrapper.State.GetState<SettingsState>().user = new User { id = 9 };
                run.Pass();
                Assert.True(PopupsScheduler.IsQueueEmpty());
            }
        }
        using (new Run(Platform.InMemory(1080, 2340) with { Data = platform.Data, Keys = platform.Keys }))
        {
            PopupsScheduler.LoadQueue();
            Assert.Equal(
                left,
                new[] { "new_level_up_popup_7", "new_level_up_popup_8", news[^2].Popup, news[^1].Popup }.Count(
                    PopupsScheduler.QueueContainsPopup
                )
            );
            PopupsScheduler.ClearQueue();
        }
    }

    [Fact]
    public void The_older_celebration_of_a_wide_table_waits_for_its_end_and_is_kept_meanwhile()
    {
        using var host = new ScreensHost(isNewer: false, "InGameLandscape");
        host.Arrive();
        host.GoTo("InGameLandscape");
        MuxPopupsHelper.EnqueueLevelUpPopup();
        Assert.Equal(
            ("level_up_popup", "LevelUpPopupLandscape"),
            StorageHelper
                .ES3_Load<JArray>(StorageHelper.SnoozablePopups, [])
                .Select(popup => ((string?)popup["ID"], (string?)popup["PrefabPath"]))
                .Single()
        );
        host.GoBack();
        host.Until(() => Scenes.Find("level_up_popup") is not null, "the celebration");
    }
}
