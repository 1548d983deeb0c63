/*
 * Groups the special moments of each catalogue by the category in their detail, and gives the
 * container one named category for each group, from which it makes a heading and tiles.
 */
using Quorzel.Models;
using Quorzel.Store;

[assembly: Template<Quorzel.Games.SpecialMoments.SpecialMomentItemsPopUp>(StorePopupPath.SpecialMoments)]

namespace Quorzel.Games.SpecialMoments;

/// <summary>Moments for sale, below a heading for each card that they are played with.</summary>
sealed class SpecialMomentItemsPopUp : StoreItemsRenderer, ITemplate
{
    public required StoreCategoryContainerOSA containerOSA { get; init; }

    public static SceneObject Build()
    {
        var moments = new StoreCategoryContainerOSA();
        return Sheet(new SpecialMomentItemsPopUp { containerOSA = moments }, "store.store_items.special_moment", moments);
    }

    /// <summary>
    /// GroupBy keeps the order in which categories first occur, and the catalogue's order within
    /// each. Moments without a detail share one group.
    /// </summary>
    protected override void Render(StoreItems catalogue) =>
        containerOSA.ResetData([
            .. catalogue
                .GetItemsByAppliesOn(ItemsHelpers.AppliesOn.SpecialMoment)
                .GroupBy(static moment => moment.special_moment_item_detail?.category)
                .Select(static category => new StoreItemsCategoryModel($"special_moments.{category.Key}", [.. category])),
        ]);
}
