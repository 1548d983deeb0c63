/*
 * Dresses a copy of the signed-in user in items from the inventory and keeps the changes to be
 * saved. A preview event alters activeItems, which ShowTried writes into tempUser and renders; an
 * activation event adds to itemsActivationState and shows the action bar. Saving sends those
 * changes to the server in two lists, to put on and to take off, while discarding clears them and
 * goes back to the signed-in user. Closing the drawer drops mere previews but keeps pending
 * changes on view.
 */
using Newtonsoft.Json;
using Quorzel.Models;
using static Quorzel.MyItems.MyItemsModels;

namespace Quorzel.MyItems;

/// <summary>The player as others see him, in the items that he tries on. They are saved together.</summary>
sealed partial class ItemsProfilePreview : Component
{
    /// <summary>
    /// The kinds whose worn item is noted in defaults, to be put back when a tried one is taken
    /// off.
    /// </summary>
    static readonly string[] triedOn =
    [
        ItemsHelpers.AppliesOn.SeatSpecial,
        ItemsHelpers.AppliesOn.SeatColor,
        ItemsHelpers.AppliesOn.ProfileCover,
    ];

    /// <summary>
    /// Holds one change for each kind, the latest, because additions go through
    /// FindAndReplaceUserItemId first.
    /// </summary>
    readonly List<ItemActivationState> itemsActivationState = [];

    /// <summary>What was worn of each kind before anything was tried on.</summary>
    readonly Dictionary<string, ItemActivationState> defaults = [];

    /// <summary>
    /// currentUser is the one last rendered; tempUser is a clone that carries the tried items, so
    /// trying does not touch the signed-in user.
    /// </summary>
    User currentUser = new(),
        tempUser = new();
    ActiveCustomItems activeItems = new();
    /// <summary>
    /// Null before any cover has been shown, 0 for the usual cover, otherwise the item's id.
    /// </summary>
    int? shownCover;
    /// <summary>
    /// Set once the player confirms a save. It lets the next change of settings clear the pending
    /// changes and show the signed-in user again.
    /// </summary>
    bool updateUserRequested;

    public required AvatarNewUI avatar { get; init; }
    public required LoginTextUI login { get; init; }
    public required Image profileCover { get; init; }
    public required SceneObject coverContent { get; init; }
    public required SceneObject actionBar { get; init; }
    public required ChatTextPreview chatTextPreview { get; init; }

    public bool HasPendingChanges() => itemsActivationState.Count > 0;

    /// <param name="callBack">Told whether the player has agreed.</param>
    public void OnDiscardChangesClicked(Action<bool>? callBack)
    {
        // Asks about items to be put on. If the pending changes just take things off, there are no
        // names and they are discarded without a question. The single amount of 1 is enough, as
        // names beyond it count as single.
        var names = MyItemsHelper.GetFilteredItemActivationNames(itemsActivationState, true);
        if (names.Length == 0)
            OnDiscardChangesConfirmed(callBack);
        else
            MyItemsHelper.ShowActionConfirmationPopup(names, [1], ItemActionConfirmationPopup.ItemAction.Discard, isConfirmed =>
            {
                if (isConfirmed)
                    OnDiscardChangesConfirmed(callBack);
                else
                    callBack?.Invoke(false);
            });
    }

    public void OnSaveChangesClicked()
    {
        var names = MyItemsHelper.GetFilteredItemActivationNames(itemsActivationState, true);
        if (names.Length == 0)
            OnSaveChangesConfirmed();
        else
            MyItemsHelper.ShowActionConfirmationPopup(names, [1], ItemActionConfirmationPopup.ItemAction.Activate, isConfirmed =>
            {
                if (!isConfirmed)
                    return;
                // Set before the request goes out, because both its reply and the settings
                // listener look at it.
                updateUserRequested = true;
                OnSaveChangesConfirmed();
            });
    }

    /// <summary>What was only tried, and is not to be worn, goes with the tiles.</summary>
    public void OnCategoryDrawerStateChanged(bool active)
    {
        updateUserRequested = false;
        if (active)
            return;
        chatTextPreview.HideChatTextPreview();
        if (!HasPendingChanges())
        {
            ShowSignedIn();
            return;
        }
        // Starts again from what is really worn and puts the pending changes on top, which leaves
        // out items that were merely previewed.
        activeItems = new(SignedIn.User?.active_custom_items);
        // GetDefaultItem finds the pending change itself here. For an item taken off, the ids are
        // then equal, so UpdateActiveItems puts nothing back and the kind stays empty.
        foreach (var state in itemsActivationState)
            MyItemsHelper.UpdateActiveItems(activeItems, state, GetDefaultItem(state.activeItem?.applies_on));
        ShowTried();
    }

    /// <param name="item">None has the usual colour.</param>
    public void OnChatColorChanged(Item? item) => chatTextPreview.PreviewChatColor(item);

    protected override void WhenEnabled()
    {
        Listen(ItemDetails.OnItemPreviewTriggered, OnItemPreviewTriggered);
        Listen(ItemDetails.OnItemActiveStateChanged, OnItemActiveStateChanged);
        Listen(ItemDetails.OnChatColorChanged, OnChatColorChanged);
    }

    protected override void WhenStarted()
    {
        ShowSignedIn();
        SettingsReducer.On(this, _ =>
        {
            // Without this check, any change of settings would throw away what the player is still
            // trying on.
            if (!updateUserRequested)
                return;
            itemsActivationState.Clear();
            ShowSignedIn();
        });
    }

    void OnItemPreviewTriggered(ItemActivationState state)
    {
        // Changes the look alone: nothing is added to the pending changes, so a preview by itself
        // leaves nothing to save.
        MyItemsHelper.UpdateActiveItems(activeItems, state, GetDefaultItem(state.activeItem?.applies_on));
        ShowTried();
    }

    void OnItemActiveStateChanged(ItemActivationState state)
    {
        // A new entry is a copy, since a later change of the same kind overwrites its fields and
        // would otherwise alter the sender's object.
        if (!MyItemsHelper.FindAndReplaceUserItemId(itemsActivationState, state))
            itemsActivationState.Add(
                new()
                {
                    activeItem = state.activeItem,
                    itemName = state.itemName,
                    itemId = state.itemId,
                    activeState = state.activeState,
                    userItemId = state.userItemId,
                }
            );
        actionBar.SetActive(true);
    }

    void OnSaveChangesConfirmed()
    {
        MyItemsActions.ActivateItems(
            MyItemsHelper.GetFilteredItemActivationList(itemsActivationState, true),
            MyItemsHelper.GetFilteredItemActivationList(itemsActivationState, false),
            hasWorked =>
            {
                // Where more of the same is used, the player looks as before, and no news of it follows.
                if (hasWorked && updateUserRequested)
                    itemsActivationState.Clear();
                // The reply may come after the bar is destroyed, hence OrNull.
                actionBar.OrNull()?.SetActive(false);
                UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.ClearReducer());
            }
        );
        MyItemsAnalytics.LogEvent("item_changes_saved_clicked");
    }

    void OnDiscardChangesConfirmed(Action<bool>? callBack)
    {
        actionBar.SetActive(false);
        itemsActivationState.Clear();
        UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.ClearReducer());
        ShowSignedIn();
        // Called last, so that the listener already finds no pending changes and the usual look
        // restored.
        callBack?.Invoke(true);
        MyItemsAnalytics.LogEvent("item_changes_discarded_clicked");
    }

    /// <summary>
    /// A pending change goes before what was worn at first: with cover 3 worn and 5 pending, taking
    /// off a previewed 7 brings back 5. The check for null is needed because a dictionary does not
    /// accept it as a key.
    /// </summary>
    ItemActivationState? GetDefaultItem(string? kind) =>
        itemsActivationState.Find(state => state.activeItem?.applies_on == kind)
        ?? (kind is null ? null : defaults.GetValueOrDefault(kind));

    void ShowSignedIn()
    {
        if (SignedIn.User is not { } user)
            return;
        // Must come first: it sets currentUser, which SetUserProfilePreview then clones.
        RenderProfile(user);
        SetUserProfilePreview();
    }

    void SetUserProfilePreview()
    {
        tempUser = currentUser.Clone();
        activeItems = new(tempUser.active_custom_items);
        defaults.Clear();
        foreach (var kind in triedOn)
            ItemsHelpers.GetActiveItem(tempUser.active_custom_items, kind, item =>
            {
                if (item is not null)
                    defaults[kind] = new()
                    {
                        activeState = true,
                        activeItem = new(item.item_version, kind),
                        itemName = item.name,
                        itemId = item.id,
                    };
            });
    }

    void ShowTried()
    {
        tempUser.active_custom_items = JsonConvert.SerializeObject(activeItems);
        RenderProfile(tempUser);
    }

    void RenderProfile(User user)
    {
        currentUser = user;
        avatar.SetUser(user, false, true);
        login.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        var worn = user.active_custom_items;
        ItemsHelpers.GetActiveItem(worn, ItemsHelpers.AppliesOn.ProfileCover, item =>
        {
            // The cover may arrive late. If 5 and then 7 are tried, the reply for 5 finds other
            // items worn and is dropped. The last test avoids loading a cover already on show; as
            // shownCover begins as null, the usual cover is still drawn the first time.
            if (this == null || currentUser.active_custom_items != worn || shownCover == (item?.id ?? 0))
                return;
            shownCover = item?.id ?? 0;
            if (item is not null)
                ItemsHelpers.LoadProfileCover(item, user.login ?? "", profileCover, useSupplementaryUrl: true, coverContent);
            else
                profileCover.Object.Get<ProfileCover>()!.ShowUsual(SignedIn.User);
        });
    }
}
