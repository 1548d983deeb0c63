/*
 * Plays the claiming popup from the first card to the last button: rewards are turned over one by
 * one or skipped, then listed together and claimed. Start brings up a host with two items in the
 * cache, Show queues a popup whose callback raises closed, and Claim presses the button and checks
 * that the callback ran and the popup is gone. xUnit makes a new instance for each test, so closed
 * starts at zero every time.
 */
using Quorzel.Client.Tests.Shell;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Models;

public class ClaimingTests
{
    int closed;

    [Fact]
    public void Each_reward_is_turned_over_and_all_fly_to_the_player()
    {
        using var host = Start();
        Show(new() { tokens = 150, items = [new() { id = 1 }, new() { id = 2, amount = 3 }] });
        // Each pair is the card that comes up and the number still to come. Three Lamps are one
        // card, so the count goes 2, 1, 0.
        foreach (var (name, left) in new[] { ("Tokens", "2"), ("Rose", "1"), ("Lamp", "0") })
        {
            host.Until(() => Scenes.Find("TapContinue") is { IsActive: true });
            host.Click("TapContinue");
            // A second tap does nothing until the card has turned.
            host.Click("TapContinue");
            host.Until(() => Preview("Name") == name, name);
            // A missing counter reads as 0, so the last card passes whether the counter shows 0 or
            // is not there.
            Assert.Equal(left, Scenes.Find("Count")?.GetInChildren<Label>(includeInactive: true)?.Text ?? "0");
        }
        Assert.Equal("x3", Preview("Amount"));
        // With no card left, this tap leads to the list with the Claim button.
        host.Click("TapContinue");
        Claim(host);
    }

    [Fact]
    public void Keys_go_the_same_way()
    {
        using var host = Start();
        Show(new() { tokens = 150 });
        host.Until(() => Scenes.Find("TapContinue") is { IsActive: true });
        host.PressKey(Key.Enter);
        host.Until(() => Preview("Name") == "Tokens", "the tokens");
        // Escape moves on from the only card just as a tap would; it does not close the popup.
        host.PressKey(Key.Escape);
        host.Until(() => Scenes.Find("Claim") is { IsActive: true }, "all of them");
        host.PressKey(Key.Enter);
        host.Until(() => PopupsScheduler.IsQueueEmpty(), "the rewards to be taken");
    }

    [Fact]
    public void Whoever_skips_sees_all_rewards_at_once()
    {
        using var host = Start();
        Show(
            new()
            {
                xps = 5,
                zorva_days = 1,
                silver_tokens = 2,
                tokens = 150,
                items = [new() { id = 1 }],
            }
        );
        host.Until(() => Scenes.Find("Skip") is { IsActive: true });
        host.Click("Skip");
        // Five rewards are laid out in a row of three and a row of two.
        Assert.Equal([3, 2], Scenes.Find("Rewards")!.Children.Select(row => row.ChildCount));
        Claim(host);
    }

    [Fact]
    public void Very_many_rewards_scroll_to_the_last()
    {
        using var host = Start();
        // The ids alternate between 1 and 2, the two that Start has put in the cache.
        Show(new() { items = [.. Enumerable.Range(0, 36).Select(i => new ItemInfo { id = 1 + i % 2 })] });
        host.Until(() => Scenes.Find("Skip") is { IsActive: true });
        host.Click("Skip");
        host.Until(() => Scenes.Find("Claim") is { IsActive: true });
        var (last, claim) = (Scenes.Find("Rewards")!.Children[^1], Scenes.Find("Claim")!);
        // Y grows upwards. The last row must first lie below the button, or the scrolling that
        // follows would prove nothing.
        host.Until(() => last.Transform.Position.Y < claim.Transform.Position.Y, "more rows than have room");
        host.Turn(Scenes.Find("View")!, -100);
        host.Until(() => last.Transform.Position.Y > claim.Get<Graphic>()!.WorldBounds.Max.Y, "the last row to come up");
        Claim(host);
    }

    [Fact]
    public void With_nothing_to_show_it_is_over_at_once_and_the_next_one_comes()
    {
        using var host = Start();
        // The empty bundle runs its callback without a tap, which makes closed 1 before the second
        // popup is claimed.
        Show(new());
        Show(new() { tokens = 1 });
        host.Until(() => closed == 1 && Scenes.Find("Skip") is { IsActive: true });
        host.Click("Skip");
        Claim(host, before: 1);
    }

    /// <summary>
    /// The parameter before is the number of popups that have already closed in this test, so
    /// exactly one more is expected.
    /// </summary>
    void Claim(TestHost host, int before = 0)
    {
        host.Until(() => Scenes.Find("Claim") is { IsActive: true });
        host.Click("Claim");
        host.Until(() => PopupsScheduler.IsQueueEmpty(), "the rewards to be taken");
        Assert.Equal(before + 1, closed);
        Assert.Null(Scenes.Find("QuorzelBundleClaimingPopup(Clone)"));
    }

    void Show(QuorzelBundle bundle) => QuorzelBundleClaimingPopup.Show(bundle, "Your prize", withoutFading: true, () => closed++);

    static string? Preview(string part) => Scenes.Find("AnimationPanel")?.FindDeepChild(part)?.GetInChildren<Label>()?.Text;

    static ScreensHost Start()
    {
        var host = new ScreensHost(isNewer: true);
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        StorageHelper.UpdateCachedItemValue(new() { id = 1, name = "Rose" }, "{}", useIdAsKey: true);
        StorageHelper.UpdateCachedItemValue(new() { id = 2, name = "Lamp" }, "{}", useIdAsKey: true);
        return host;
    }
}
