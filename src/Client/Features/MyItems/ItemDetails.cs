/*
 * Fills one inventory tile from a CategoryItem and turns what is done with it into signals for the
 * rest of the inventory. Build puts together the tile, its countdown and the component that make
 * returns; InitItem then fetches the Item, and draws the name, times, picture and background only
 * in that callback. PreviewItem, UseItem and RemoveItem work on the state that the callback left
 * behind. The signals are static, so a listener needs no tile to subscribe.
 */
using Quorzel.Models;
using SkiaSharp;
using static Quorzel.MyItems.MyItemsModels;

namespace Quorzel.MyItems;

/// <summary>Tells on a tile of an item that the player owns, and has it tried on the profile above.</summary>
sealed class ItemDetails : Component
{
    sealed class Signals
    {
        public readonly Signal<ItemActivationState> Previewed = new(),
            Changed = new();
        public readonly Signal<Item> ChatColor = new();
    }

    static readonly PerRun<Signals> signals = new(() => new());

    /// <summary>
    /// Set once an item that is no cue has loaded. While it is null, PreviewItem raises no preview
    /// state and TellOfChange sends nothing.
    /// </summary>
    ItemActivationState? activeItem;
    /// <summary>
    /// Written in full, since the bare name CategoryItem means a component in this namespace, as
    /// Build shows by adding one to the tile.
    /// </summary>
    MyItemsModels.CategoryItem categoryItem = new();
    Item? selectedItem;
    SceneObject? createdAsset;

    /// <summary>An item is to be seen on the profile, or no longer.</summary>
    public static Signal<ItemActivationState> OnItemPreviewTriggered => signals.Value.Previewed;

    /// <summary>The player wants to wear an item, or to take it off. It is saved later.</summary>
    public static Signal<ItemActivationState> OnItemActiveStateChanged => signals.Value.Changed;

    public static Signal<Item> OnChatColorChanged => signals.Value.ChatColor;

    public required ItemTile Tile { get; init; }

    public required TimeCounter Counter { get; init; }

    /// <summary>Called when the item's time has run out.</summary>
    public Action? WhenOver { get; set; }

    /// <summary>The tile with what it tells, for a component that says what can be done with it.</summary>
    public static SceneObject Build(Func<ItemDetails, CategoryItem> make)
    {
        var tile = new ItemTile("Item");
        var details = new ItemDetails
        {
            Tile = tile,
            Counter = new() { withDays = false },
        };
        tile.Timer.Object.Components.Add(details.Counter);
        tile.Components.Add(details);
        tile.Components.Add(make(details));
        return tile;
    }

    /// <param name="onItemLoaded">Not called for an item that cannot be had.</param>
    public void InitItem(MyItemsModels.CategoryItem data, Action<Item> onItemLoaded)
    {
        categoryItem = data;
        ItemsHelpers.GetItem(data.mini_item, item =>
        {
            if (this == null || item is null)
                return;
            selectedItem = item;
            data.profilePreview = MyItemsHelper.IsProfilePreviewableItem(item.applies_on);
            if (MyItemsHelper.IsCuePoolItem(item.applies_on))
                RenderCuePool(data, item);
            else
            {
                RenderTimeInfo(item, data);
                Tile.SetCount(data.ids?.Length ?? 0);
                SetActiveItem(item);
            }
            LoadItemImage(item);
            SetItemBackground(data);
            if (data.active == true && MyItemsHelper.IsChatColorItem(item.applies_on))
                OnChatColorChanged.Raise(item);
            onItemLoaded(item);
        });
    }

    /// <param name="onClick">Takes whether the item is tried on the profile, and else what is told of it in large.</param>
    public void OnItemClicked(Action<bool, ItemPreviewInfo?> onClick) =>
        EventsManager.ThrottleAction(
            Tile.Button,
            () =>
            {
                // Read at the press, so it is the item loaded last. A chat colour gives (false,
                // null) and goes out by its signal, a previewable item gives (true, null), and the
                // rest give (false, info).
                var item = selectedItem!;
                if (MyItemsHelper.IsChatColorItem(item.applies_on))
                {
                    OnChatColorChanged.Raise(item);
                    onClick(false, null);
                }
                else if (MyItemsHelper.IsProfilePreviewableItem(item.applies_on))
                    onClick(true, null);
                else
                    onClick(false, MyItemsHelper.GetItemPreviewInfo(item, categoryItem));
            },
            100
        );

    public void PreviewItem(bool activeState)
    {
        if (MyItemsHelper.IsChatColorItem(selectedItem?.applies_on))
            OnChatColorChanged.Raise(selectedItem!);
        else if (activeItem is { } state)
        {
            // The same object is changed and sent again each time, so a listener that keeps it
            // sees the later values too.
            state.activeState = activeState;
            OnItemPreviewTriggered.Raise(state);
        }
    }

    public void UseItem()
    {
        // The preview goes first: where it raises a state it also writes activeState, which
        // TellOfChange then sends in the same object.
        PreviewItem(true);
        TellOfChange();
    }

    public void RemoveItem()
    {
        PreviewItem(false);
        TellOfChange();
    }

    public void ResetActivationBackground()
    {
        // Changes the very object given to InitItem, so whoever else holds it also sees it as not
        // in use.
        categoryItem.active = false;
        SetItemBackground(categoryItem);
    }

    /// <summary>
    /// The used look needs a used_at and an item that is not active now: with used_at filled in,
    /// active gives (true, false) and inactive gives (false, true).
    /// </summary>
    public void SetItemBackground(MyItemsModels.CategoryItem data) =>
        Tile.SetUse(data.active == true, wasUsed: !MyItemsHelper.IsNeverActivated(data));

    void TellOfChange()
    {
        if (activeItem is { } state)
            OnItemActiveStateChanged.Raise(state);
    }

    /// <summary>
    /// A stack is handled through its first id: ids 41 and 42 give 41, and no ids give 0.
    /// </summary>
    void SetActiveItem(Item item) =>
        activeItem = new()
        {
            activeItem = new(item.item_version, item.applies_on ?? ""),
            itemId = categoryItem.item_id,
            itemName = item.GetName(),
            userItemId = categoryItem.ids?.FirstOrDefault() ?? 0,
        };

    void RenderCuePool(MyItemsModels.CategoryItem data, Item item)
    {
        Tile.Name.Text = MyItemsHelper.GetShortendTitle(item.GetName(), 30)!;
        Tile.Duration.Text = ItemsHelpers.GetFormattedItemDuration(data.duration_days ?? 0) ?? "";
    }

    void RenderTimeInfo(Item item, MyItemsModels.CategoryItem data)
    {
        var name = item.GetName();
        Tile.Name.Text = I18n.IsCurrentLangRTL() ? MyItemsHelper.GetShortendTitle(name, 14)! : name;
        Tile.Duration.Text = ItemsHelpers.GetFormattedItemDuration(data.duration_days ?? 0)
            ?? MyItemsHelper.SayWhetherTransferable(data.transferable);
        // The first case that fits wins, so a permanent item gets no countdown even with seconds
        // left. WhenOver is handed over here, so it has to be set before the item loads.
        if (data.permanent)
            Tile.Timer.Text = I18n.T("store.item.permanent");
        else if (data.remaining_seconds is { } seconds)
            MyItemsHelper.ShowTimeLeft(Tile.Timer, Counter, seconds, WhenOver);
        else if (data.active != true)
            Tile.Timer.Text = data.expiry ?? "";
    }

    void LoadItemImage(Item item)
    {
        // Hidden until a sprite comes, so that neither a blank picture nor that of an earlier item
        // is seen. What was made for an earlier item is destroyed too.
        Tile.Picture.Color = SKColors.Transparent;
        createdAsset.OrNull()?.Destroy();
        createdAsset = null;
        if (ItemsHelpers.GetItemImageUrl(item) is not { } url)
            return;
        item.DisplayAsset(
                (sprite, made) =>
                {
                    if (this == null)
                        return;
                    createdAsset = made;
                    // If DisplayAsset made an object, that is what shows, and the picture stays
                    // transparent; a bare sprite goes into the picture and makes it visible.
                    if (made == null && sprite != null)
                        (Tile.Picture.Sprite, Tile.Picture.Color) = (sprite, SKColors.White);
                },
                Tile.Picture.Object,
                ItemsHelpers.GetThumnailImageURL(url),
                new()
                {
                    CardBack = true,
                    SeatSpecial = true,
                    ProfileCover = true,
                }
            )
            .Forget();
    }
}
