using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("MyItems/MyItemsCategories", "MyItems/ItemActionConfirmationPopup")]

namespace Quorzel.MyItems;

/// <summary>Opens and closes the popups of the player's inventory.</summary>
public static class MyItemsLBHelper
{
    const string MyItemsPopup = "my_items_categories_popup";

    static readonly PerRun<SceneObject?> hiddenProfile = new(() => null);
    static readonly PerRun<string?> confirmation = new(() => null);

    /// <param name="profile">Hidden as long as the popup is open.</param>
    /// <param name="popupParent">Shows it there, in its smaller form.</param>
    /// <returns>None if the popup is open already, or cannot be.</returns>
    public static MyItemsCategories? OpenMyItemsPopup(SceneObject? profile = null, Transform? popupParent = null, Action? onPopupShow = null,
        Action? onPopupClosed = null, Transform? previewContentParent = null)
    {
        var popup = PopupsScheduler.Show<MyItemsCategories>(new BasePopup<MyItemsCategoriesParameters>(MyItemsPopup)
        {
            TemplatePath = "MyItems/MyItemsCategories",
            ParentTransform = popupParent,
            CloseBackground = false,
            CloseButton = false,
            OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
            DismissAnimation = new(popupParent == null ? PopupAnimation.PopupAnimationTween.None : PopupAnimation.PopupAnimationTween.TopDown),
            Parameters =
            {
                CompactView = popupParent != null,
                PreviewContentParent = previewContentParent,
                ShowAction = onPopupShow,
                DismissAction = onPopupClosed,
            },
        });
        if (popup == null)
            return null;
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("my_items_profile_clicked", InterfaceEvent.ComponentType.my_items)));
        hiddenProfile.Value = profile;
        profile.OrNull()?.SetActive(false);
        return popup;
    }

    public static void DismissMyItemsPopup()
    {
        PopupsScheduler.Dismiss(MyItemsPopup);
        hiddenProfile.Value.OrNull()?.SetActive(true);
        hiddenProfile.Value = null;
    }

    public static void OpenActionConfirmationPopup(string[] itemNames, int[] itemAmount, ItemActionConfirmationPopup.ItemAction itemAction, Action<bool>? onConfirmed)
    {
        var popup = new BasePopup($"{itemAction}_send_item_confirmation_popup") { TemplatePath = "MyItems/ItemActionConfirmationPopup" };
        if (PopupsScheduler.Show<ItemActionConfirmationPopup>(popup) is not { } shown)
            return;
        confirmation.Value = popup.ID;
        shown.InitPopup(itemNames, itemAmount, itemAction, onConfirmed);
    }

    public static void DismissSendConfirmationPopup()
    {
        if (confirmation.Value is { } id)
            PopupsScheduler.Dismiss(id);
    }
}
