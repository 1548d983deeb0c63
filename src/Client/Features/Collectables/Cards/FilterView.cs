/*
 * Keeps a row of filter pills and lights the one chosen. Each pill's press selects it and then
 * runs the callback given for it. Call Clear before filling the row anew, or the old pills stay
 * beside the new ones.
 */
using Quorzel.Interface;

namespace Quorzel.Collectables;

/// <summary>A row of filters, of which one is chosen.</summary>
sealed class FilterView : KitObject
{
    readonly Shelf itemsParent = new("Filters", FilterItemView.Height + 8);
    readonly List<FilterItemView> filterItemViews = [];

    public FilterView()
        : base("FilterView")
    {
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        Components.Add(new LayoutElement { MinHeight = FilterItemView.Height + 8 });
        Children.Add(itemsParent);
    }

    public void Clear()
    {
        foreach (var item in filterItemViews)
            item.Object.Destroy();
        // The list is emptied too, so that SetSelectedItem does not reach destroyed pills.
        filterItemViews.Clear();
    }

    public FilterItemView AddFilterItem(string label, Action onClickedCallback)
    {
        var item = new FilterItemView(label);
        // Handlers run in the order they are added, so the highlight has moved before the caller's
        // callback runs.
        item.OnSelected += () => SetSelectedItem(item);
        item.OnSelected += onClickedCallback;
        filterItemViews.Add(item);
        itemsParent.Items.Add(item);
        return item;
    }

    public void SetSelectedItem(FilterItemView selectedItemView)
    {
        foreach (var item in filterItemViews)
            item.SetSelected(item == selectedItemView);
    }
}
