/*
 * Turns an owned item into what the previews show, and keeps two records of a try-on: a list of
 * pending changes and the set of items worn. Both go by the kind in applies_on, so a change takes
 * the place of an earlier one of its kind. UpdateActiveItems relies on RemoveActiveItem to clear
 * the kind before it puts anything on. Nothing here is saved or drawn: the methods change the
 * collections that they are given, and the caller renders them.
 */
using Quorzel.Models;
using static Quorzel.MyItems.MyItemsModels;

namespace Quorzel.MyItems;

// What is tried on before it is saved.
static partial class MyItemsHelper
{
    /// <summary>
    /// Missing data falls back to plain values: an unset active counts as false, and without ids
    /// the quantity is 0.
    /// </summary>
    public static ItemPreviewInfo GetItemPreviewInfo(Item selectedItem, MyItemsModels.CategoryItem categoryItem) =>
        new()
        {
            active = categoryItem.active == true,
            name = selectedItem.GetName(),
            imageUrl = ItemsHelpers.GetItemImageUrl(selectedItem),
            durationDays = categoryItem.duration_days,
            remainingSeconds = categoryItem.remaining_seconds,
            expiryDate = categoryItem.expiry,
            transferable = categoryItem.transferable,
            quantity = categoryItem.ids?.Length ?? 0,
            appliesOn = selectedItem.applies_on,
            useAddressable = selectedItem.use_addressable,
            fullScreenPreview = selectedItem.applies_on is ItemsHelpers.AppliesOn.GameTable or ItemsHelpers.AppliesOn.SpecialMoment,
            permanent = categoryItem.permanent,
        };

    public static long[] GetFilteredItemActivationList(List<ItemActivationState> itemsList, bool activeState) =>
        [.. itemsList.Where(item => item.activeState == activeState).Select(item => item.userItemId)];

    /// <summary>
    /// An item without a name gives an empty string, so the array is as long as the number of
    /// changes in that state.
    /// </summary>
    public static string[] GetFilteredItemActivationNames(List<ItemActivationState> itemsList, bool activeState) =>
        [.. itemsList.Where(item => item.activeState == activeState).Select(item => item.itemName ?? "")];

    /// <summary>Has a change take the place of an earlier one of the same kind.</summary>
    /// <returns>False if there was none.</returns>
    public static bool FindAndReplaceUserItemId(List<ItemActivationState> itemsActivationState, ItemActivationState itemActivationState)
    {
        // Two changes that both lack an active item also count as the same kind, since null equals
        // null here.
        var earlier = itemsActivationState.FindAll(item => item.activeItem?.applies_on == itemActivationState.activeItem?.applies_on);
        foreach (var item in earlier)
        {
            (item.itemName, item.itemId, item.activeState) = (
                itemActivationState.itemName,
                itemActivationState.itemId,
                itemActivationState.activeState
            );
            (item.userItemId, item.activeItem) = (itemActivationState.userItemId, itemActivationState.activeItem);
        }
        // On false the list is untouched, and the caller has to add the change itself.
        return earlier.Count > 0;
    }

    /// <summary>Wears the item in place of another of its kind, or takes it off.</summary>
    /// <param name="defaultItem">Worn again when the item is taken off.</param>
    public static void UpdateActiveItems(ActiveCustomItems activeItems, ItemActivationState item, ItemActivationState? defaultItem)
    {
        // Needs an active item, even when the item is being taken off, because its kind decides
        // what is removed. Say cover 5 is worn and the default is 3: taking off 5 removes it and
        // puts on 3. If the default is 5 itself, the kind stays empty.
        var wasWorn = RemoveActiveItem(activeItems, item.activeItem!);
        if (item.activeState)
            activeItems[item.itemId] = item.activeItem!;
        else if (wasWorn && defaultItem is not null && defaultItem.itemId != item.itemId)
            activeItems[defaultItem.itemId] = defaultItem.activeItem!;
    }

    /// <returns>False if nothing of its kind was worn.</returns>
    public static bool RemoveActiveItem(ActiveCustomItems currentActiveItems, ActiveItem activeItem)
    {
        foreach (var (id, worn) in currentActiveItems)
        {
            // Removing inside the loop works because the method returns at once and never steps on
            // through the changed collection.
            if (!string.IsNullOrEmpty(worn.applies_on) && worn.applies_on == activeItem.applies_on)
                return currentActiveItems.Remove(id);
        }
        return false;
    }
}
