using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Collectables;

public sealed class LootBoxSlotsTests : IDisposable
{
    const string Details = "lootbox_details_popup_",
        Hour = "3600";

    readonly ScriptedServer server = new();
    readonly TimedLootBoxes strip = new();

    public LootBoxSlotsTests()
    {
        Scenes.Find("OurWebSocket")!.Destroy();
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateCollectablesOnBoarding(true));
        Scenes.Find("LightBoxCanvas")!.Children.Add(strip);
    }

    public void Dispose() => server.Dispose();

    static JObject Slot(int place, string more = "") =>
        JObject.Parse(
            $$"""{"id":{{place + 1}},"slot_index":{{place}},"seconds_to_unlock":{{Hour}},"tokens_to_unlock":4,"usable":true,"user_item_id":{{70 + place}},"loot_box":{"id":5,"name":"collectables.box.caravan"}{{more}}}"""
        );

    static JObject Answer(long now, params ReadOnlySpan<JObject> slots) =>
        new() { ["slots"] = new JArray(slots.ToArray()), ["server_time"] = now };

    string[] Said =>
        [
            .. strip.LoadedViews.Select(view =>
                view.Slot is null || !LootboxHelper.IsValidLootboxSlot(view.Slot) ? "" : Text(view, "Action")
            ),
        ];

    static string Text(TimedLootbox view, string part) => view.Object.FindDeepChild(part)!.GetInChildren<Label>()!.Text;

    void Load(JObject answer)
    {
        server.Answer("get api/v4/loot_box_slots", Json.Write(answer));
        strip.LoadLootBoxes();
        server.Host.Until(() => strip.LoadedViews[0].Slot is not null);
    }

    [Fact]
    public void One_box_unlocks_by_the_servers_clock_while_the_others_wait()
    {
        // The device is decades off.
        const long now = 2_000_000_000;
        Load(
            Answer(
                now,
                Slot(0),
                Slot(1, $",\"unlocking_started_at\":{now - 3598}"),
                Slot(2, ",\"unlocked\":true"),
                new JObject { ["id"] = 4, ["slot_index"] = 3 }
            )
        );
        Assert.Equal(["Waiting", "Open now", "Open", ""], Said);
        server.Host.Until(() => Text(strip.LoadedViews[1], "Left") == "00:00:02", "the countdown");
        server.Host.Until(() => Said[1] == "Open", "the box to unlock");
        Assert.Equal("Start", Said[0]);
    }

    [Fact]
    public void A_box_that_could_not_be_opened_stays_in_its_slot()
    {
        Load(Answer(1, Slot(0, ",\"unlocked\":true")));
        server.Host.Click(strip.LoadedViews[0].Object);
        server.Host.Until(() => PopupsScheduler.IsQueueEmpty(), "the refusal");
        Assert.Equal("Open", Said[0]);
        PopupsScheduler.DismissAll();

        server.Answer("post api/v4/my_items/open_loot_box", "{}");
        server.Host.Click(strip.LoadedViews[0].Object);
        server.Host.Until(() => Said[0] == "", "the slot to be free");
    }

    [Fact]
    public void Unlocking_starts_in_the_details_and_tokens_hasten_it()
    {
        Load(Answer(100, Slot(0)));
        server.Host.Click(strip.LoadedViews[0].Object);
        server.Answer(
            "post api/v4/loot_box_slots/1/start_unlocking",
            Json.Write(Slot(0, ",\"unlocking_started_at\":100,\"tokens_to_unlock_now\":4,\"seconds_for_tokens_drop\":0"))
        );
        server.Host.Click("Unlock");
        server.Host.Until(() => Said[0] == "Open now");
        // Without a period the price is not asked for, least of all in every frame.
        Assert.DoesNotContain("get api/v4/loot_box_slots/1", server.Asked);

        server.Answer("post api/v4/loot_box_slots/1/unlock_by_tokens", Json.Write(Slot(0)));
        // The button that pays comes where the other was pressed: a double click doesn't reach it.
        server.Host.Seconds(0.5);
        server.Host.Click("Purchase");
        server.Host.Click("Confirm");
        server.Host.Until(() => Said[0] == "", "the slot to be free");
        Assert.False(PopupsScheduler.ContainsPopup(Details + "1"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_box_that_was_won_flies_into_its_slot_or_finds_no_room(bool isFull)
    {
        server.Answer("get api/v4/loot_box_slots", Json.Write(Answer(1)));
        var drawer = new JObject
        {
            ["slots"] = new JArray(Slot(0)),
            ["slot_to_add"] = isFull ? null : Slot(0),
            ["slots_with_extra"] = isFull ? new JArray(Slot(0), Slot(4, ",\"usable\":false")) : null,
        };
        server.Push(isFull ? "timedLootBoxFullSlots" : "timedLootBoxRewarded", $"[{Json.Write(drawer)}]");
        server.Host.Until(() => Scenes.Find("Footer") is { IsActive: true }, "the end of the flight");
        Assert.Equal(isFull, Scenes.Find("Claimed") is { IsActive: true });
        server.Host.Click("Footer");
        server.Host.Until(PopupsScheduler.IsQueueEmpty);
    }

    [Fact]
    public void A_box_flies_in_once_whatever_was_opened_before()
    {
        TimedLootBoxes.LastEmptySlotIndex = 0;
        server.Answer("get api/v4/loot_box_slots", Json.Write(Answer(1, Slot(0))));
        CollectablesPopupsHelper.ShowInteractiveLootBoxDrawer(
            Json.Read<LootBoxDrawer>(new JObject { ["slots"] = new JArray(Slot(0)), ["slot_to_add"] = Slot(0) })!,
            slotsWithExtra: false,
            fullSprite: null
        );
        server.Host.Until(() => Scenes.Find("Footer") is { IsActive: true }, "the end of the flight");
        server.Host.Click("Footer");
        server.Host.Until(PopupsScheduler.IsQueueEmpty);

        CollectablesPopupsHelper.ResumeInteractiveLootBoxDrawer(fullSprite: null);
        server.Host.Until(() => IsFlying() || Scenes.Find("Drawer")?.FindDeepChild("Time") is { IsActive: true }, "the slots");
        Assert.False(IsFlying());

        static bool IsFlying() => Scenes.Find("Claimed") is { IsActive: true };
    }

    [Fact]
    public void A_box_among_prizes_tells_what_may_be_in_it()
    {
        StorageHelper.UpdateCachedItemValue(
            new()
            {
                id = 5,
                applies_on = "loot_box",
                name = "collectables.box.caravan",
                loot_box_details = new() { SecondsToUnlock = 7200, MinSilverTokens = 5 },
            },
            "{}",
            useIdAsKey: true
        );
        var prizes = new SceneObject("Prizes");
        Scenes.Find("LightBoxCanvas")!.Children.Add(prizes);
        PowerEventReward.AddAll(prizes, new() { mini_items = [new() { id = 5 }] }, withDurations: false);
        server.Host.Click("Reward");
        server.Host.Until(() => PopupsScheduler.ContainsPopup(Details + "0") && Scenes.Find("Will") is { IsActive: true }, "what is in it");
        Assert.False(Scenes.Find("Unlock") is { IsActive: true });
    }

    [Fact]
    public void A_drawer_with_no_box_on_its_way_comes_up_all_the_same()
    {
        CollectablesPopupsHelper.ShowInteractiveLootBoxDrawer(
            new() { Slots = [], SlotsWithExtra = [] },
            slotsWithExtra: true,
            fullSprite: null
        );
        server.Host.Until(() => Scenes.Find("Drawer") is { Transform.AnchoredPosition.Y: 0 });
        server.Host.Click("Footer");
        server.Host.Until(PopupsScheduler.IsQueueEmpty);
    }
}
