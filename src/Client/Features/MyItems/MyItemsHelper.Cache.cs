namespace Quorzel.MyItems;

// What has been fetched of the inventory, and its changes in place.
static partial class MyItemsHelper
{
    static List<MyItemsModels.CategoryItems> Cache => UniduxWrapper.State.GetState<MyItemsState>().myItems;

    public static MyItemsModels.CategoryItems? GetCategoryItems(MyItemsModels.ItemCategory category) =>
        Cache.Find(items => items.itemCategory?.applies_on == category.applies_on);

    public static bool CategoryExist(MyItemsModels.ItemCategory category) => GetCategoryItems(category) is not null;

    /// <summary>Despite its name: whether the category has still to be fetched.</summary>
    public static bool HasCachedItems(MyItemsModels.ItemCategory category) => !CategoryExist(category);

    public static bool CategoryHasNewItems(MyItemsModels.ItemCategory category) =>
        GetCategoryItems(category)?.my_items?.Exists(item => item.new_item) == true;

    /// <summary>False only for what was in use once, and is no longer.</summary>
    public static bool IsNeverActivated(MyItemsModels.CategoryItem item) => string.IsNullOrEmpty(item.used_at) || item.active == true;

    public static bool IsNewItem(MyItemsModels.CategoryItem item) => item.new_item && IsNeverActivated(item);

    /// <summary>Puts an item to use, in front of the others, which are used no more.</summary>
    public static void MarkItemAsActive(MyItemsModels.ItemCategory category, MyItemsModels.CategoryItem item)
    {
        if (GetCategoryItems(category) is not { my_items: { } tiles } items)
            return;
        foreach (var tile in tiles)
            tile.active = false;
        item.active = true;
        item.transferable = false;
        item.siblingIndex = 0;
        if (item.duration_days is { } days)
            item.remaining_seconds ??= (int)MathF.Round(days * TimeAgo.DAY);
        Place(items, item);
    }

    /// <summary>Puts a tile back to where it was drawn.</summary>
    public static void UpdateCategoryItem(MyItemsModels.ItemCategory category, MyItemsModels.CategoryItem item)
    {
        if (GetCategoryItems(category) is { my_items: not null } items)
            Place(items, item);
    }

    public static void UpdateCategoryInfo(MyItemsModels.ItemCategory category, MyItemsModels.CategoryItem item) =>
        UpdateCategoryItem(category, item);

    public static void UpdateCategoryInfo(MyItemsModels.ItemCategory category)
    {
        if (Cache.Find(items => items.itemCategory?.id == category.id) is { } items)
            items.itemCategory = category;
    }

    /// <summary>Takes the first thing of a stack for use, as a tile of its own.</summary>
    public static MyItemsModels.CategoryItem UnStackItem(MyItemsModels.ItemCategory category, MyItemsModels.CategoryItem stack)
    {
        var single = new MyItemsModels.CategoryItem
        {
            active = true,
            siblingIndex = 0,
            name = stack.name,
            expiry = stack.expiry,
            item_id = stack.item_id,
            mini_item = stack.mini_item,
            profilePreview = stack.profilePreview,
            remaining_seconds = stack.remaining_seconds,
            duration_days = stack.duration_days,
            used_at = stack.used_at,
            ids = stack.ids?[..1],
        };
        stack.ids = stack.ids?[1..];
        UpdateCategoryItem(category, stack);
        GetCategoryItems(category)?.my_items?.Add(single);
        return single;
    }

    static void Place(MyItemsModels.CategoryItems items, MyItemsModels.CategoryItem item)
    {
        var tiles = items.my_items!;
        tiles.Remove(item);
        tiles.Insert(Math.Clamp(item.siblingIndex, 0, tiles.Count), item);
        UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.UpdateMyItems(items));
    }
}
