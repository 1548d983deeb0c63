/*
 * Puts the panel of the free day over a list of membership products. Only this component follows
 * the catalogue; its Render fills the list and then passes the catalogue on to FreeZorvaRenderer,
 * which would otherwise never be filled.
 */
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.Store.ZorvaItemsRenderer>(Quorzel.Models.StorePopupPath.Zorva)]

namespace Quorzel.Store;

/// <summary>Premium membership: the day that playing earns, and what can be bought.</summary>
sealed class ZorvaItemsRenderer : StoreItemsRenderer, ITemplate
{
    public required ItemList<InAppProduct, ZorvaItemUI> zorvaItems { get; init; }
    public required FreeZorvaRenderer freeZorvaRenderer { get; init; }

    public static SceneObject Build()
    {
        var products = new ItemList<InAppProduct, ZorvaItemUI>();
        var free = FreeZorvaRenderer.Build();
        var sheet = Sheet(
            new ZorvaItemsRenderer { zorvaItems = products, freeZorvaRenderer = free.Get<FreeZorvaRenderer>()! },
            "store.store_items.zorva",
            products,
            free
        );
        sheet.Frame.Header.Add(new IconButton("LearnMore", "info") { Clicked = { ZorvaFeaturesPopup.Open } });
        return sheet;
    }

    protected override void Render(StoreItems catalogue)
    {
        // A catalogue without such products empties the list, and the id tells the rows apart.
        zorvaItems.Data.Update(catalogue.zorva ?? [], static product => product.id);
        freeZorvaRenderer.Render(catalogue);
    }
}
