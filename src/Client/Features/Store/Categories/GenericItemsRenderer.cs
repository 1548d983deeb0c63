/*
 * Turns a term and some kinds of item into a finished sheet, so that a plain category needs no
 * renderer of its own. Each small sheet class ties one popup path to a static Build that names the
 * term and the kinds. GenericItemsRenderer keeps those kinds and looks them up in each catalogue
 * that the base class hands to it.
 */
using Quorzel.Models;

[assembly: Template<Quorzel.Store.SeatColoursSheet>(Quorzel.Models.StorePopupPath.SeatColors)]
[assembly: Template<Quorzel.Store.FontColoursSheet>(Quorzel.Models.StorePopupPath.FontColors)]
[assembly: Template<Quorzel.Store.BadgesSheet>(Quorzel.Models.StorePopupPath.VIP)]
[assembly: Template<Quorzel.Store.BoostersSheet>(Quorzel.Models.StorePopupPath.Boosters)]

namespace Quorzel.Store;

/// <summary>Items of certain kinds, in the order of the catalogue.</summary>
sealed class GenericItemsRenderer : StoreItemsRenderer
{
    public required string[] appliesOn { get; init; }
    public required StoreCategoryContainerOSA items { get; init; }

    public static SceneObject Build(string term, params string[] kinds)
    {
        var items = new StoreCategoryContainerOSA();
        return Sheet(new GenericItemsRenderer { appliesOn = kinds, items = items }, term, items);
    }

    /// <summary>
    /// A single category with an empty name, so several kinds stand together without a heading.
    /// </summary>
    protected override void Render(StoreItems catalogue) => items.ResetData([new("", catalogue.GetItemsByAppliesOn(appliesOn))]);
}

/// <summary>
/// Cannot be a static class, which could neither implement ITemplate nor be a type argument of the
/// attribute.
/// </summary>
abstract class SeatColoursSheet : ITemplate
{
    public static SceneObject Build() => GenericItemsRenderer.Build("store.store_items.seat_colors", ItemsHelpers.AppliesOn.SeatColor);
}

abstract class FontColoursSheet : ITemplate
{
    public static SceneObject Build() => GenericItemsRenderer.Build("store.store_items.font_colors", ItemsHelpers.AppliesOn.FontColor);
}

abstract class BadgesSheet : ITemplate
{
    public static SceneObject Build() =>
        GenericItemsRenderer.Build("profile.badges", ItemsHelpers.AppliesOn.SeatSpecial, ItemsHelpers.AppliesOn.SeatName);
}

abstract class BoostersSheet : ITemplate
{
    public static SceneObject Build() => GenericItemsRenderer.Build("store.store_items.booster", ItemsHelpers.AppliesOn.Xps);
}
