/*
 * Shows one cue with its duration and the time left. ShowPopup takes the selected item, or else
 * looks in the store's state for the player's active cue, and hides the panel if there is none.
 * Both ways end in Fill, which resets the counter and the texts before it writes new ones, since
 * the same labels serve one cue after another.
 */
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;
using static Quorzel.MyItems.MyItemsModels;

namespace Quorzel.MyItems;

/// <summary>The chosen cue in large, or the one in use.</summary>
sealed class CuePoolPreviewPopup : PreviewPanel
{
    public required CueContent cueContent { get; init; }
    public required Label duration { get; init; }
    public required Label timer { get; init; }
    public required TimeCounter timeCounter { get; init; }

    public static CuePoolPreviewPopup Build(SceneObject stage)
    {
        // The counter needs no days: ShowTimeLeft starts it when less than a whole day is left,
        // and writes whole days as text.
        var (duration, timer, counter) = (
            Theme.Caption2.Label(Theme.Mist),
            Theme.Caption2.Label(SKColors.White),
            new TimeCounter { withDays = false }
        );
        var cue = new CueContent("Cue") { HasFace = false };
        cue.Actions.Children.Add(new Words("Duration", duration));
        cue.Actions.Children.Add(new Words("Timer", timer) { Components = { counter } });
        var panel = new CuePoolPreviewPopup
        {
            cueContent = cue,
            duration = duration,
            timer = timer,
            timeCounter = counter,
        };
        var face = Face("CuePreview", stage, panel);
        face.Components.Add(new VerticalGroup { Alignment = Alignment.MiddleCenter, ExpandsWidth = true });
        face.Children.Add(cue);
        return panel;
    }

    /// <param name="selectedItem">None shows the cue in use, if there is one of the player's own.</param>
    public void ShowPopup(ItemPreviewInfo? info, Item? selectedItem)
    {
        if (selectedItem is not null)
        {
            Fill(selectedItem, StoreActions.FindMyItem(selectedItem.id), info);
            return;
        }
        var inUse = UniduxWrapper
            .State.GetState<StoreState>()
            .myItems?.Find(static owned => owned is { active: true, applies_on: ItemsHelpers.AppliesOn.PoolCue });
        if (inUse is null)
            HidePopup();
        else
            ItemsHelpers.GetItem(inUse.mini_item, item =>
            {
                // The item may arrive after the panel is destroyed, or not be found. In both cases
                // nothing is filled in.
                if (this != null && item is not null)
                    Fill(item, inUse, info);
            });
    }

    public void HidePopup() => Hide(timeCounter.StopTimer);

    void Fill(Item item, UserItem? owned, ItemPreviewInfo? info) =>
        AnimatePopup(() =>
        {
            cueContent.SetProfile(item, owned: true, owned);
            // Stopped first, or the countdown of the previous cue could write over the texts set
            // below.
            timeCounter.StopTimer();
            // Any count but 0 gives white. This undoes the red of an earlier last day, which
            // ShowTimeLeft does not reset when it writes whole days.
            timer.Color = MyItemsHelper.GetTimerColor(1);
            duration.Text = MyItemsHelper.SayDuration(info?.durationDays);
            timer.Text =
                info is { permanent: true } ? I18n.T("store.item.permanent")
                : info is { active: false } ? info.expiryDate ?? ""
                : "";
            // Replaces the text set above when a time is known. With 200000 seconds it says 2
            // days; with 3600 it starts a red countdown. Without info, the timer stays empty.
            if (info is { permanent: false, remainingSeconds: { } seconds })
                MyItemsHelper.ShowTimeLeft(timer, timeCounter, seconds);
        });
}
