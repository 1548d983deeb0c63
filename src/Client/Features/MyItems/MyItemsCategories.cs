/*
 * Runs the inventory screen: it loads the categories, opens a drawer for the one pressed and
 * closes step by step. WhenStarted clears the stored inventory and asks for the categories, whose
 * buttons lead to OnCategoryClicked. The back button and the back key both end in ExternalClose,
 * which dismisses an open drawer, or else goes through OnCloseClicked to HidePopup, with a
 * question in between if changes are pending. OnPopupLoaded has to run before OnPopupDismissed,
 * which uses the backKey it sets.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.MyItems.MyItemsModels;

namespace Quorzel.MyItems;

sealed class MyItemsCategoriesParameters
{
    /// <summary>It stands inside a profile.</summary>
    public bool CompactView { get; set; }
    public Action<SceneObject>? ShowAction { get; set; }
    public Action? DismissAction { get; set; }
}

/// <summary>The player's inventory, by kinds of items. Above them is seen how things look.</summary>
sealed partial class MyItemsCategories : PopupRenderer<MyItemsCategoriesParameters>
{
    readonly Dictionary<int, CategoryButton> categoryButtons = [];
    CategoryDrawer? drawer;
    Action? dismissAction;
    ClosedByBackKey? backKey;
    bool isClosing;

    public required SceneObject Header { get; init; }
    public required SceneObject Loading { get; init; }
    public required SceneObject Categories { get; init; }
    public required SceneObject DrawerHolder { get; init; }

    /// <summary>
    /// The drawer is kept after its first use, so it has to be active as well as present.
    /// </summary>
    bool IsDrawerOpen => drawer != null && drawer.IsActive();

    public override void OnPopupLoaded(MyItemsCategoriesParameters parameters)
    {
        Header.SetActive(!parameters.CompactView);
        parameters.ShowAction?.Invoke(Object);
        dismissAction = parameters.DismissAction;
        backKey = Object.Add(new ClosedByBackKey { Close = ExternalClose });
    }

    public override void OnPopupDismissed()
    {
        // Switched off first, so the back key no longer reaches ExternalClose while the owner's
        // action runs.
        backKey!.Enabled = false;
        dismissAction?.Invoke();
    }

    /// <summary>Goes step by step: closes what is open in it, else the inventory itself.</summary>
    public void ExternalClose()
    {
        if (IsDrawerOpen)
            drawer!.Dismiss();
        else
            OnCloseClicked(null);
    }

    /// <summary>Asks first if something is tried on that was not saved.</summary>
    /// <param name="onComplete">Not called if the player stays.</param>
    public void OnCloseClicked(Action<bool>? onComplete)
    {
        if (!profilePreview.HasPendingChanges())
            HidePopup(onComplete);
        else
            profilePreview.OnDiscardChangesClicked(isDiscarded =>
            {
                if (isDiscarded)
                    HidePopup(onComplete);
            });
    }

    public void HidePopup(Action<bool>? onComplete)
    {
        if (isClosing)
            return;
        // Set before the dismissal, so that a call made during it stops above. A second call does
        // not run its onComplete either.
        isClosing = true;
        MyItemsLBHelper.DismissMyItemsPopup();
        onComplete?.Invoke(true);
    }

    public void OnCategoryClicked(ItemCategory category)
    {
        // A press while the drawer is open changes nothing, so the category in it is not swapped
        // underway.
        if (IsDrawerOpen)
            return;
        ShowCategories(false);
        drawer = drawer.OrNull() ?? CategoryDrawer.Build(DrawerHolder);
        drawer.Init(category, this);
    }

    public void OnCategoryDrawerStateChanged(bool active) => profilePreview.OnCategoryDrawerStateChanged(active);

    public void UpdateActiveCategory(ItemCategory category) => categoryButtons.GetValueOrDefault(category.id)?.UpdateBadgeInfo();

    /// <summary>They make room for the tiles of one of them.</summary>
    public void ShowCategories(bool isShown) => Categories.SetActive(isShown);

    protected override void WhenStarted()
    {
        UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.ClearReducer());
        MyItemsActions.GetMyItemsCategories(
            (_, answer) =>
            {
                // The answer may come after the screen is gone. On failure it is null: the star
                // still goes, and the grid stays empty.
                if (this == null)
                    return;
                Loading.SetActive(false);
                foreach (var category in answer?.categories ?? [])
                {
                    var button = new CategoryButton(category, OnCategoryClicked);
                    CategoriesGrid.Children.Add(button);
                    // Kept by id for UpdateActiveCategory, which does nothing for an id that has
                    // no button.
                    categoryButtons[category.id] = button;
                }
            }
        );
    }
}
