using Quorzel.Collectables.Helpers;

[assembly: Template<Quorzel.Collectables.TimedLootBoxesDrawer>("Prefabs/Popups/Collectables/LootBoxInteractiveDrawer")]

namespace Quorzel.Collectables;

/// <summary>The slots can be used. Whoever opens a box from here comes back, and the next one flies into the slot that is free.</summary>
sealed class TimedLootBoxesDrawer : LootBoxDrawerPopup, ITemplate
{
    protected override string PopupId => CollectablesPopupsHelper.InteractiveDrawer;

    public static SceneObject Build() => Build(new TimedLootBoxesDrawer());

    public override void OnPopupLoaded(LootBoxesDrawerParameters parameters)
    {
        if (parameters.LootBoxDrawer is not { } drawer)
            ResumeDrawer(parameters.FullSprite);
        // What is pushed brings no time.
        else if (ServerClock.IsKnown)
            Init(drawer, parameters.SlotsAreFull, parameters.FullSprite);
        else
            CollectablesActions.GetTimedLootBoxes(
                (_, _) =>
                {
                    if (this != null)
                        Init(drawer, parameters.SlotsAreFull, parameters.FullSprite);
                }
            );
    }

    void Init(LootBoxDrawer drawer, bool slotsWithExtra, Sprite? fullSprite)
    {
        Strip.Show(drawer.Slots ?? []);
        // Opened before this box was won, it is no place for the next one.
        TimedLootBoxes.LastEmptySlotIndex = -1;
        var slotToAdd = slotsWithExtra ? drawer.SlotsWithExtra?.Find(slot => !slot.Usable) : drawer.Slot;
        if (slotToAdd is null)
        {
            AnimateDrawer();
            ShowFooterSection();
            return;
        }
        var isFull = slotsWithExtra || !slotToAdd.Usable;
        if (!isFull)
            Strip.ViewAt(slotToAdd.SlotIndex).UpdateSlotData(null);
        LoadIncomingLootboxSkin(slotToAdd.LootBox, fullSprite, AnimateDrawer);
        AnimateLootBox(1, slotToAdd, isFull);
    }

    void ResumeDrawer(Sprite? fullSprite)
    {
        ShowAtOnce();
        ShowFooterSection();
        Strip.LoadLootBoxes(() =>
        {
            var freed = TimedLootBoxes.LastEmptySlotIndex;
            TimedLootBoxes.LastEmptySlotIndex = -1;
            if (this == null || Strip.LoadedViews.ElementAtOrDefault(freed)?.Slot is not { LootBox: { } box } slotToAdd)
                return;
            Strip.ViewAt(freed).UpdateSlotData(null);
            LoadIncomingLootboxSkin(box, fullSprite, static () => { });
            AnimateLootBox(0.5, slotToAdd, isFull: false);
        });
    }
}
