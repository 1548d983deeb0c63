/*
 * Lists cues in a single column by rarity. A catalogue only sets Render off; the cues themselves
 * are asked of ItemsProvider by type and arrive in a callback.
 */
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.Store.PoolCueRenderer>(Quorzel.Models.StorePopupPath.PoolCues)]

namespace Quorzel.Store;

/// <summary>Cues, from the common ones to the legendary.</summary>
sealed class PoolCueRenderer : StoreItemsRenderer, ITemplate
{
    public const string Type = "Items::PoolCue";

    public required ItemList<Item, PoolCueItemUI> Cues { get; init; }

    public static SceneObject Build()
    {
        var cues = new ItemList<Item, PoolCueItemUI>();
        var sheet = Sheet(new PoolCueRenderer { Cues = cues }, "store.store_items.pool_cue", cues);
        // Has to come after Sheet, which sets the number of columns for tiles.
        cues.Settings.Columns = 1;
        return sheet;
    }

    /// <summary>
    /// The answer may come when the popup has gone, hence the check of this. Only cues marked as
    /// not purchasable drop out; those without a mark stay.
    /// </summary>
    protected override void Render(StoreItems catalogue) => ItemsProvider.GetItemsByType(Type, cues =>
        {
            if (this != null)
                Cues.Data.Update(
                    [.. cues.Where(static cue => cue.purchasable != false).OrderBy(static cue => cue.GetRarityOrder())],
                    static cue => cue.id
                );
        });
}
