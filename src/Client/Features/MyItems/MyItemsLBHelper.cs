/*
 * Shows the inventory popup over a profile, and the popup that asks the player to confirm an
 * action. Opening may hide a profile object, which is kept in hiddenProfile until
 * DismissMyItemsPopup shows it again. The two calls therefore belong together: a popup closed in
 * another way does not pass through the code here that brings the profile back.
 */
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.MyItems;

/// <summary>Opens and closes the popups of the player's inventory.</summary>
static class MyItemsLBHelper
{
    /// <summary>
    /// Opening and dismissing must use the same name, as the scheduler finds the popup by it.
    /// </summary>
    const string MyItemsPopup = "my_items_categories_popup";

    static readonly PerRun<SceneObject?> hiddenProfile = new(() => null);

    /// <param name="profile">Hidden as long as the popup is open.</param>
    /// <param name="popupParent">Shows it there, in its smaller form.</param>
    /// <returns>None if the popup is open already, or cannot be.</returns>
    public static MyItemsCategories? OpenMyItemsPopup(
        SceneObject? profile = null,
        Transform? popupParent = null,
        Action<SceneObject>? onPopupShow = null,
        Action? onPopupClosed = null
    )
    {
        var popup = PopupsScheduler.Show<MyItemsCategories>(
            new BasePopup<MyItemsCategoriesParameters>(MyItemsPopup)
            {
                TemplatePath = "MyItems/MyItemsCategories",
                ParentTransform = popupParent,
                CloseBackground = false,
                CloseButton = false,
                OpenAnimation = new(BottomUpChildContainer),
                DismissAnimation = new(popupParent == null ? TopDownChildContainer : TopDown),
                Parameters =
                {
                    CompactView = popupParent != null,
                    ShowAction = onPopupShow,
                    DismissAction = onPopupClosed,
                },
            }
        );
        // Leaving here keeps hiddenProfile as it was, so a second attempt to open does not forget
        // the profile hidden by the first.
        if (popup == null)
            return null;
        MyItemsAnalytics.LogEvent("my_items_profile_clicked");
        // Also set when no profile is given, so that closing does not bring back one from an
        // earlier opening.
        hiddenProfile.Value = profile;
        profile.OrNull()?.SetActive(false);
        return popup;
    }

    public static void DismissMyItemsPopup()
    {
        PopupsScheduler.Dismiss(MyItemsPopup);
        // The profile may have been destroyed while the popup was open, and OrNull then skips it.
        hiddenProfile.Value.OrNull()?.SetActive(true);
        hiddenProfile.Value = null;
    }

    /// <summary>
    /// The action is part of the popup's name, so Discard and Activate have different ones. If no
    /// popup comes back, InitPopup is skipped and onConfirmed is not handed on.
    /// </summary>
    public static void OpenActionConfirmationPopup(
        string[] itemNames,
        int[] itemAmount,
        ItemActionConfirmationPopup.ItemAction itemAction,
        Action<bool>? onConfirmed
    ) =>
        PopupsScheduler
            .Show<ItemActionConfirmationPopup>(
                new BasePopup($"{itemAction}_send_item_confirmation_popup") { TemplatePath = "MyItems/ItemActionConfirmationPopup" }
            )
            .OrNull()
            ?.InitPopup(itemNames, itemAmount, itemAction, onConfirmed);
}
