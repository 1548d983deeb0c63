/*
 * Shows the items of several categories in one recycling grid by flattening them into a single
 * list of cells. A cell without an item is a heading. TemplateOf, FillsLine and UpdateViewsHolder
 * all go by that one rule, so template, width and content agree for each index.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <param name="Name">The term of its heading; empty for none.</param>
sealed record StoreItemsCategoryModel(string Name, IReadOnlyList<Item> Items);

/// <summary>Items in lines, each category below its heading.</summary>
sealed class StoreCategoryContainerOSA : RecyclingList<TablesGridParams, TableViewsHolder>
{
    readonly ListData<StoreItemModel> data;

    public StoreCategoryContainerOSA()
    {
        data = new(this);
        Parameters.Columns = StoreTile.Columns;
        Parameters.Template = StoreItemUI.Build();
        Parameters.Heading = new SectionHeader("Heading");
    }

    /// <summary>Leaves alone what has not changed.</summary>
    public void ResetData(IReadOnlyList<StoreItemsCategoryModel> categories) =>
        data.Update([.. categories.SelectMany(Flatten)], static cell => (cell.Category, cell.Item?.id));

    protected override SceneObject? TemplateOf(int itemIndex) => FillsLine(itemIndex) ? Parameters.Heading : Parameters.Template;

    protected override bool FillsLine(int itemIndex) => data[itemIndex].Item is null;

    protected override void UpdateViewsHolder(TableViewsHolder holder)
    {
        var cell = data[holder.ItemIndex];
        // The null-forgiving marks rest on TemplateOf: a cell with an item has the tile's
        // template, and any other has the heading's.
        if (cell.Item is { } item)
            holder.Tile!.Show(item);
        else
            holder.HeaderText!.Text = I18n.T(cell.Category);
    }

    /// <summary>
    /// A category "a" with two items gives three cells: the heading, then both items. With an empty
    /// name it gives only the two.
    /// </summary>
    static IEnumerable<StoreItemModel> Flatten(StoreItemsCategoryModel category)
    {
        if (category.Name != "")
            yield return new(category.Name, null);
        foreach (var item in category.Items)
            yield return new(category.Name, item);
    }

    /// <param name="Item">None in the line of the heading.</param>
    sealed record StoreItemModel(string Category, Item? Item);
}

sealed class TablesGridParams : ListParameters
{
    public SceneObject? Heading { get; set; }
}

sealed class TableViewsHolder : RowHolder
{
    public StoreItemUI? Tile { get; private set; }

    public Label? HeaderText { get; private set; }

    protected override void CollectViews()
    {
        Tile = Root.Get<StoreItemUI>();
        // A tile may have labels of its own, so a label is taken for the heading only where there
        // is no tile.
        HeaderText = Tile == null ? Root.GetInChildren<Label>() : null;
    }
}
