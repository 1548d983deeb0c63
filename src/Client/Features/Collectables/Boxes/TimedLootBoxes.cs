using Quorzel.Collectables.Helpers;
using Quorzel.Interface;

namespace Quorzel.Collectables;

/// <summary>The player's slots side by side. One of them unlocks at a time.</summary>
sealed class TimedLootBoxes : KitObject
{
    const int SlotsOfAll = 4;

    static readonly PerRun<int> lastEmptySlotIndex = new(() => -1);

    readonly List<TimedLootbox> loadedViews = [];

    public TimedLootBoxes()
        : base("Slots")
    {
        Components.Add(new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter });
        Components.Add(new ReadingOrder());
        Components.Add(new LayoutElement { Height = TimedLootbox.Height });
        for (var i = 0; i < SlotsOfAll; i++)
            ViewAt(i);
    }

    /// <summary>Whose box was opened last, or unlocked with tokens; -1 for none. A box that waits flies there.</summary>
    public static int LastEmptySlotIndex
    {
        get => lastEmptySlotIndex.Value;
        set => lastEmptySlotIndex.Value = value;
    }

    public IReadOnlyList<TimedLootbox> LoadedViews => loadedViews;

    /// <param name="onComplete">Called in any case.</param>
    public void LoadLootBoxes(Action? onComplete = null) =>
        CollectablesActions.GetTimedLootBoxes(
            (_, answer) =>
            {
                if (Object.IsAlive && answer?.Slots is { } slots)
                    Show(slots);
                onComplete?.Invoke();
            }
        );

    public void Show(IReadOnlyList<TimedLootBoxSlot> slots)
    {
        for (var i = 0; i < slots.Count; i++)
            ViewAt(i).Init(slots[i], i, OnLootboxClicked);
        LockOthers();
    }

    /// <summary>While one unlocks.</summary>
    public void LockOthers()
    {
        if (loadedViews.FindLastIndex(view => LootboxHelper.IsInProgress(view.Slot)) is >= 0 and var unlocking)
            OnLootboxTimerStarted(unlocking);
    }

    public TimedLootbox ViewAt(int index)
    {
        while (loadedViews.Count <= index)
        {
            loadedViews.Add(new());
            Children.Add(loadedViews[^1]);
        }
        return loadedViews[index];
    }

    void OnLootboxClicked(int index)
    {
        if (loadedViews[index].Slot is { Purchased: true } or { TimerExpired: true })
            ResetLootBoxes();
        else if (LootboxHelper.IsInProgress(loadedViews[index].Slot))
            OnLootboxTimerStarted(index);
    }

    void OnLootboxTimerStarted(int index)
    {
        foreach (var view in loadedViews.Where(view => view != loadedViews[index]))
            view.SetAsLocked();
    }

    void ResetLootBoxes()
    {
        if (loadedViews.Exists(view => LootboxHelper.IsInProgress(view.Slot)))
            return;
        foreach (var view in loadedViews)
            view.Reset();
    }
}
