/*
 * Shows game tables in two groups within one container, split by use_addressable. Render passes
 * both groups in one list, so their order there is their order on the screen.
 */
using Quorzel.Models;

[assembly: Template<Quorzel.Store.GameTablesRenderer>(Quorzel.Models.StorePopupPath.Tables)]

namespace Quorzel.Store;

/// <summary>Tables: those that rest, and below them those that move.</summary>
sealed class GameTablesRenderer : StoreItemsRenderer, ITemplate
{
    public required StoreCategoryContainerOSA tablesContainerOSA { get; init; }

    public static SceneObject Build()
    {
        var tables = new StoreCategoryContainerOSA();
        return Sheet(new GameTablesRenderer { tablesContainerOSA = tables }, "store.store_items.game_tables", tables);
    }

    public static StoreItemsCategoryModel GetStaticTablesCategory(List<Item> tables) =>
        new("", tables.FindAll(static table => !table.use_addressable));

    /// <summary>
    /// Without such tables the name is empty too: the container makes a heading line for each
    /// category that has a name, even one without items, so a heading would otherwise stand over
    /// nothing.
    /// </summary>
    public static StoreItemsCategoryModel GetAnimatedTablesCategory(List<Item> tables) =>
        tables.FindAll(static table => table.use_addressable) is { Count: > 0 } moving
            ? new("store.store_items.animated_game_tables", moving)
            : new("", []);

    protected override void Render(StoreItems catalogue)
    {
        var tables = catalogue.GetItemsByAppliesOn(ItemsHelpers.AppliesOn.GameTable);
        tablesContainerOSA.ResetData([GetStaticTablesCategory(tables), GetAnimatedTablesCategory(tables)]);
    }
}
