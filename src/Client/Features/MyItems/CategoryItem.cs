using Quorzel.Models;
using static Quorzel.MyItems.MyItemsModels;

namespace Quorzel.MyItems;

/// <summary>Where tiles lie, of which one at a time is chosen.</summary>
abstract class TileHolder : Component
{
    /// <summary>The actions of the chosen tile stand there.</summary>
    public required SceneObject Sheet { get; init; }

    public abstract void ResetSelection(CategoryItem? excludeItem);

    /// <summary>Shows the items anew, as the server has them now.</summary>
    public abstract void LoadCategoryItems();
}

/// <summary>A tile of the inventory: an item that the player owns, and what he can do with it.</summary>
partial class CategoryItem : Component
{
    public const float Height = ItemTile.Height;

    ItemActionsUI? actions;
    ItemPreviewInfo? previewInfo;

    public required ItemDetails Details { get; init; }

    public MyItemsModels.CategoryItem Data { get; private set; } = new();

    public Item? LoadedItem { get; private set; }

    /// <summary>It is the chosen one.</summary>
    public bool activeState { get; private set; }

    protected TileHolder Holder { get; private set; } = null!;

    [ReturnsAlive]
    protected CategoryDrawer? Drawer => (Holder as CategoryDrawer).OrNull();

    protected ItemActionsUI Actions => actions.OrNull() ?? (actions = ItemActionsUI.Create(Holder.Sheet));

    string ItemName => LoadedItem?.GetName() ?? "";

    public void Init(MyItemsModels.CategoryItem data, TileHolder holder)
    {
        (Data, Holder) = (data, holder);
        // Not before the server has taken it away.
        Details.WhenOver = () => CallLater(() => Reload(holder), 2);
        data.siblingIndex = Object.SiblingIndex;
        InitItem();
    }

    protected virtual void InitItem()
    {
        SetActiveState();
        Details.InitItem(Data, OnItemLoaded);
        SetGlowEffect(MyItemsHelper.IsNewItem(Data));
    }

    protected virtual void OnItemLoaded(Item loadedItem)
    {
        LoadedItem = loadedItem;
        if (MyItemsHelper.IsTopPreviewItem(loadedItem.applies_on) && Data.active == true)
            Drawer?.ShowItemTopPreview(MyItemsHelper.GetItemPreviewInfo(loadedItem, Data), loadedItem);
        Details.OnItemClicked(OnItemClicked);
        if (MyItemsHelper.IsCuePoolItem(loadedItem.applies_on))
            SetRarity(loadedItem.rarity);
    }

    /// <param name="profilePreview">It is tried on the player's own profile.</param>
    /// <param name="itemPreviewInfo">For what is shown in large.</param>
    protected virtual void OnItemClicked(bool profilePreview, ItemPreviewInfo? itemPreviewInfo)
    {
        Data.profilePreview = profilePreview;
        Holder.ResetSelection(this);
        UpdateItemState();
        if (itemPreviewInfo is not null && activeState)
        {
            previewInfo = itemPreviewInfo;
            if (MyItemsHelper.IsCuePoolItem(LoadedItem!.applies_on))
                Drawer?.ShowCuePoolPreview(itemPreviewInfo, LoadedItem);
            else
                Drawer?.ShowItemTopPreview(itemPreviewInfo, LoadedItem);
        }
        else if (profilePreview && (Data.active != true || activeState))
            Details.PreviewItem(activeState);
        SetGlowEffect(false);
    }

    /// <param name="forceState">Whether it is chosen; none changes that.</param>
    protected virtual void UpdateItemState(bool? forceState = null)
    {
        activeState = forceState ?? !activeState;
        SetOverlay();
        InitItemActions();
        SetActiveState();
    }

    /// <summary>The actions stand below the tiles, and must not hide the chosen one.</summary>
    protected virtual void SetOverlay()
    {
        if (activeState)
            Drawer?.Reveal(this);
    }

    public void ResetSelection()
    {
        if (activeState)
            UpdateItemState(false);
    }

    public void ResetActiveItemBackground()
    {
        Details.ResetActivationBackground();
        ResetSelection();
    }

    public void SetActiveState()
    {
        Details.Tile.SetChosen(activeState);
        actions.OrNull()?.Show(activeState, ItemName);
    }

    public void SetRarity(string? itemRarity) => Details.Tile.SetRarity(itemRarity);

    /// <summary>What glowed until now has been seen.</summary>
    public void SetGlowEffect(bool state)
    {
        if (!MyItemsHelper.ShowNewItemsNotification())
            return;
        var glow = Details.Tile.Glow;
        if (glow.ActiveSelf)
        {
            Data.new_item = false;
            MyItemsActions.MarkItemsAsSeen(Data.ids, hasWorked =>
            {
                if (!hasWorked || Drawer is not { } drawer)
                    return;
                drawer.UpdateCategoryItem(Data);
                drawer.UpdateActiveCategory();
            });
        }
        glow.SetActive(state);
    }

    protected override void WhenDestroyed() => actions.OrNull()?.Object.Destroy();
}
