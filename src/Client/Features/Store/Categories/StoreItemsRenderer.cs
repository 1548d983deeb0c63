using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Store;

/// <summary>Fills the popup of a category, as soon as the catalogue is there and whenever it has changed.</summary>
abstract class StoreItemsRenderer : Component
{
    protected override void WhenEnabled()
    {
        // Tiles tell what the player has already.
        StoreActions.GetMyItems(null);
        UniduxWrapper.Follow(
            this,
            static state => state.GetState<StoreState>().storeItems,
            catalogue =>
            {
                if (catalogue is not null)
                    Render(catalogue);
            }
        );
    }

    protected abstract void Render(StoreItems catalogue);

    /// <param name="term">What the category is called.</param>
    /// <param name="above">Stands over the tiles.</param>
    protected static PopupSheet Sheet(StoreItemsRenderer renderer, string term, RecyclingList tiles, SceneObject? above = null)
    {
        tiles.Settings.Columns = StoreTile.Columns;
        var list = new ListView("Items", tiles)
        {
            Empty = new NothingHere("store", "store.store_items.none"),
            Component = { IsLoading = true },
        };
        var sheet = new PopupSheet(renderer.GetType().Name)
        {
            Components = { renderer },
            Frame =
            {
                Title = term,
                Back = { static () => PopupsScheduler.Dismiss(StoreGridController.CategoryPopup) },
                Content = { new StoreBalance() },
            },
        };
        if (above != null)
            sheet.Frame.Content.Add(above);
        sheet.Frame.Content.Add(list);
        return sheet;
    }
}
