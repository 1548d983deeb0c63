/*
 * Registers, at load, handlers for three messages and one shared event, each of which leads to a
 * loot box popup or drawer. A message carries its data in the second element of its frame. A box
 * that interrupts a queued drawer is given Resume as its callback, which brings the drawer back.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Collectables.Helpers;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.Collectables.LootBoxCommands>]

namespace Quorzel.Collectables;

/// <summary>Tables show the boxes that were won at them by themselves.</summary>
abstract class LootBoxCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("lootBoxRewarded", static frame =>
        {
            Analytics.Log("lootBoxRewarded " + Json.Write(frame[1]));
            Open(Json.Read<LootBoxInfo>(frame[1]));
        });
        MuxReceiver.Handle("timedLootBoxRewarded", frame => ShowDrawer(frame, slotsAreFull: false));
        MuxReceiver.Handle("timedLootBoxFullSlots", frame => ShowDrawer(frame, slotsAreFull: true));
        SharedEvents.LootBoxAsked.Add(static box =>
            CollectablesPopupsHelper.ShowLootboxDetailsPopup(TimedLootBoxSlot.Of(box), previewOnly: true)
        );
    }

    static void ShowDrawer(JArray frame, bool slotsAreFull)
    {
        // During a game the message is dropped here, and so is one whose data reads as null.
        if (!ScreenStack.IsGame(OurSceneManager.GetActiveScene()) && Json.Read<LootBoxDrawer>(frame[1]) is { } drawer)
            CollectablesPopupsHelper.ShowSleevesDrawer(drawer, slotsAreFull);
    }

    static void Open(LootBoxInfo? box)
    {
        if (box is null)
            return;
        // Asked before the box's own popup is shown. With no drawer in the queue there is nothing
        // to resume, and the callback stays null.
        var interrupts = PopupsScheduler.QueueContainsPopup(CollectablesPopupsHelper.InteractiveDrawer);
        // The new Guid gives each box an id of its own, even when two come in a row.
        CollectablesPopupsHelper.ShowLootBoxPopup(box, interrupts ? Resume : null, $"collectables_lootbox_popup_{Guid.NewGuid()}");
    }

    /// <summary>Brings back the drawer that an opening has interrupted, and tells the summary of the game.</summary>
    public static void Resume()
    {
        // Without details the summary is told nothing, but the drawer is resumed all the same.
        if (GameStore.Read("loot_box") is JObject won && won["loot_box_details"] is { } details)
            TableCommands.AddLootBox(details, isFull: false);
        CollectablesPopupsHelper.ResumeInteractiveLootBoxDrawer(fullSprite: null);
    }
}
