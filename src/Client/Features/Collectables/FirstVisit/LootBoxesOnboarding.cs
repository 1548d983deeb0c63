using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

/// <summary>The slots as they are on the first visit. A free box lies in the first one.</summary>
sealed class LootBoxesOnboarding : KitObject
{
    readonly TimedLootBoxes slots = new();
    QuorzelBundle? onboardingContent;
    LootBoxInfo? freeBox;

    public LootBoxesOnboarding()
        : base("FirstSlots")
    {
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        Children.Add(slots);
    }

    /// <summary>Told what was in the free box, once it has been seen.</summary>
    public Action<QuorzelBundle?>? Opened { get; set; }

    /// <param name="contents">What each box gives, by its item.</param>
    public void RenderLootBoxes(IReadOnlyList<TimedLootBoxSlot> records, IReadOnlyDictionary<int, QuorzelBundle> contents)
    {
        foreach (var (slot, i) in records.Select((slot, i) => (slot, i)))
        {
            if (!IsFree(slot))
            {
                slots.ViewAt(i).Init(slot, i, null);
                continue;
            }
            slot.ReadyOnly = true;
            slots.ViewAt(i).InitOnBoarding(slot, i, OnLootboxClicked);
            freeBox = new() { loot_box = slot.LootBox, user_item_id = slot.UserItemId };
            onboardingContent = contents.GetValueOrDefault(slot.LootBox?.id ?? 0);
        }
        slots.LockOthers();
        if (records is [var first, ..] && IsFree(first))
            Guide.PointAt(slots.ViewAt(0), "collectables.onboarding.lootbox", "collectables.onboarding.lootbox.title");
    }

    /// <summary>It takes no time, as only this one does.</summary>
    static bool IsFree(TimedLootBoxSlot slot) => slot.Id != 0 && !LootboxHelper.IsValidLootboxSlot(slot);

    void OnLootboxClicked()
    {
        const string id = "collectables_lootbox_popup_onboarding";
        PopupsScheduler.Dismiss(CollectablesPopupsHelper.MascotPopup);
        if (onboardingContent is { } content)
            CollectablesPopupsHelper.ShowLootBoxPopup(freeBox!, content, TakeContent, id);
        else
            CollectablesPopupsHelper.ShowLootBoxPopup(freeBox!, TakeContent, id);
    }

    void TakeContent()
    {
        if (!Object.IsAlive)
            return;
        slots.ViewAt(0).UpdateSlotData(null);
        Opened?.Invoke(onboardingContent);
    }
}
