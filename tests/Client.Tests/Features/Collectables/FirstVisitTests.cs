using System.Numerics;
using Quorzel.Collectables.Helpers;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Collectables;

/// <summary>From home to the collections, by mouse.</summary>
public sealed class FirstVisitTests : IAsyncLifetime
{
    const string Finish = "special_items_store/onboarding_finished";

    readonly MemoryDisk disk = new();
    readonly SteppedTime time = new();
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options(time));

    public async Task DisposeAsync() => await server.DisposeAsync();

    static Dictionary<int, int> Cards => SignedIn.User?.collectables ?? [];

    static bool IsGuided => PopupsScheduler.ContainsPopup(CollectablesPopupsHelper.MascotPopup);

    static void TapUntil(PlayingHost host, Func<bool> holds, string what)
    {
        var middle = new Vector2(host.Window.Size.Width / 2f, host.Window.Size.Height / 2f);
        for (var taps = 0; taps < 40 && !holds(); taps++)
        {
            host.Click(middle);
            host.Seconds(1.2);
        }
        Assert.True(holds(), what);
    }

    static void Claim(PlayingHost host, int level)
    {
        host.Until(() => IsGuided && Scenes.Find("Advance") is { IsActive: true }, $"level {level}");
        TapUntil(
            host,
            () =>
                Scenes.Find("Tooltip")!.FindDeepChild("Text")!.Get<LocalizedText>()!.Term
                    is "collectables.onboarding.first_level.advance"
                        or "collectables.onboarding.second_level.upgrade",
            "the way to pay"
        );
        host.Click("Advance");
        host.Until(() => Scenes.Find("Tap")?.Get<Label>() is { Color.Alpha: 255 }, "the item to be presented");
        host.Click("Tap");
        host.Until(() => Scenes.Find("Tap") is null);
    }

    [Fact]
    public void Whoever_leaves_half_way_goes_on_from_there_with_what_is_his()
    {
        using (var host = new PlayingHost(server, disk, small: true))
        {
            host.ComeHome();
            host.Click("CollectablesHomeButton");
            host.Until(() => IsGuided, "the free box");
            host.Click(Scenes.Find("FirstSlots")!.FindDeepChild("Slot")!);
            TapUntil(host, () => Scenes.Find("Continue") is { IsActive: true }, "all that was in it");
            host.Click("Continue");
            host.Until(() => PopupsScheduler.IsQueueEmpty() && IsGuided, "the way on");
            host.Click("Featured");
            host.Until(() => Cards.Count > 0 && IsGuided, "cards to be lent");
            host.Seconds(1);
            host.Click("CloseButton");
            host.Until(() => Cards.Count == 0, "them to be given back");
        }

        using var later = new PlayingHost(server, disk, small: true);
        later.ComeHome();
        later.Click("CollectablesHomeButton");
        later.Until(() => IsGuided, "the item");
        // The end that the server refuses can be played again.
        server.Control.Fail(Finish, 500);
        foreach (var isRefused in new[] { true, false })
        {
            later.Click("Featured");
            Claim(later, 0);
            Claim(later, 1);
            later.Until(() => Scenes.Find("CloseButton")?.Get<Button>() is { Interactable: true } && IsGuided, "the end");
            later.Click("CloseButton");
            if (!isRefused)
                continue;
            later.Until(() => PopupsScheduler.ContainsPopup("something_went_wrong") && Cards.Count == 0, "the refusal");
            PopupsScheduler.DismissAll();
            later.Until(PopupsScheduler.IsListEmpty);
        }
        later.Until(() => OurSceneManager.IsActive("CollectableItems") && IsGuided, "the collections");
        Assert.True(CollectablesHelper.DidUserFinishOnBoarding());
        Assert.NotEmpty(Cards);
    }
}
