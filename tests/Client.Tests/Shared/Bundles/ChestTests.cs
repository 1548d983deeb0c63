/*
 * Opens a chest from the popup queue and taps through its rewards, to check that the title still
 * counts up to the points when tokens were shown before them.
 */
using Quorzel.Client.Tests.Shell;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Client.Tests.Models;

public sealed class ChestTests
{
    [Fact]
    public void Points_are_counted_up_after_other_rewards_too()
    {
        using var host = new ScreensHost(isNewer: true);
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        // The multiplier comes along with the 300 points, and the title is still expected to end
        // on 300 XP.
        MuxPopupsHelper.EnqueueShowRewardBundle(
            new()
            {
                tokens = 5,
                xps = 300,
                xps_multipliers = new(zorva: true, booster_id: null),
            }
        );
        host.Until(() => Scenes.Find("Tap") is { IsActive: true }, "the chest");
        var title = Scenes.FindAll<RewardChest>().Single().Object.FindDeepChild("Title")!.Get<Label>()!;
        host.Click("Tap");
        host.Until(() => title.Text == "5 tokens" && title.Object.IsActive, "the tokens");
        host.Click("Tap");
        host.Until(() => title.Text == "300 XP", "the points");
    }
}
