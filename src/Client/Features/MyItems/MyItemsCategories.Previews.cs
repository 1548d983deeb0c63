using Quorzel.Models;
using static Quorzel.MyItems.MyItemsModels;

namespace Quorzel.MyItems;

// What is seen in large, above the categories.
sealed partial class MyItemsCategories
{
    MyItemsPreviewPopup? itemsPreview;
    CuePoolPreviewPopup? cuePreview;
    QuickChatPreviewPopup? quickChatPreview;

    public required ItemsProfilePreview profilePreview { get; init; }

    /// <summary>Where the previews slide over the profile.</summary>
    public required SceneObject Stage { get; init; }

    /// <param name="info">None tells what such items are for.</param>
    public void ShowItemTopPreview(ItemPreviewInfo? info, Item? item, string appliesOn)
    {
        itemsPreview = itemsPreview.OrNull() ?? MyItemsPreviewPopup.Build(Stage);
        itemsPreview.SetItemPreviewInfo(info, item, appliesOn);
    }

    /// <summary>How worn a cue is stands in the store's list, which may still have to come.</summary>
    public void ShowCuePoolPreview(ItemPreviewInfo? info, Item? item)
    {
        if (UniduxWrapper.State.GetState<StoreState>().myItems is null)
            StoreActions.GetMyItems(Show);
        else
            Show();

        void Show()
        {
            if (!IsDrawerOpen)
                return;
            cuePreview = cuePreview.OrNull() ?? CuePoolPreviewPopup.Build(Stage);
            cuePreview.ShowPopup(info, item);
        }
    }

    /// <returns>Where the emotes and phrases lie that the player has at hand.</returns>
    public QuickChatPreviewPopup ShowQuickChatPreview(bool showEmotes)
    {
        quickChatPreview = quickChatPreview.OrNull() ?? QuickChatPreviewPopup.Build(Stage);
        quickChatPreview.ShowPopup(showEmotes);
        return quickChatPreview;
    }

    /// <param name="item">None has the usual colour.</param>
    public void ShowChatColorPreview(Item? item) => profilePreview.OnChatColorChanged(item);

    public void HidePreviews()
    {
        itemsPreview.OrNull()?.HidePreviewInfo();
        cuePreview.OrNull()?.HidePopup();
        quickChatPreview.OrNull()?.HidePopup();
    }
}
