/*
 * Offers the filter choices and remembers which one holds. Render rebuilds the row and goes back
 * to "all"; a press stores the new value and calls OnFilterValueChanged. The owner is then
 * expected to call FilterCollectableItems, which reads the stored value.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Utilities;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>Chooses cards of one rarity, shards of cues, or all.</summary>
sealed class CollectedCardsRarityFilter : KitObject
{
    /// <summary>
    /// These share one set of strings with the rarities, so no rarity may bear either name.
    /// </summary>
    const string DefaultFilterValue = "all",
        CueShards = "pool_shard";

    readonly FilterView filterView = new();
    /// <summary>
    /// Either one of the two constants or a rarity as the details spell it.
    /// </summary>
    string filterValue = DefaultFilterValue;

    public CollectedCardsRarityFilter()
        : base("RarityFilter")
    {
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        Children.Add(filterView);
    }

    public Action? OnFilterValueChanged { get; set; }

    public void Render() => Render(CollectablesHelper.GetAllRarities(), renderPoolShards: true);

    public void Render(IEnumerable<string> raritiesToRender, bool renderPoolShards)
    {
        filterView.Clear();
        var all = Add(
            I18n.T("All"),
            CollectablesHelper.ToTextColor("all"),
            CollectablesHelper.ToRarityBackgroundGradient("all"),
            DefaultFilterValue
        );
        foreach (var rarity in raritiesToRender)
            Add(
                I18n.T("collectables.rarity." + rarity).ToUpperInvariant(),
                CollectablesHelper.ToTextColor(rarity),
                CollectablesHelper.ToRarityBackgroundGradient(rarity),
                rarity
            );
        // Needs the caller's wish, the setting and at least some shards of the player's; missing
        // settings fail the pattern.
        if (renderPoolShards && SignedIn.Settings is { pool_game_store: true } && CollectablesHelper.UserHasPoolShards())
            Add(
                I18n.T("collectables.pool_shards").ToUpperInvariant(),
                CollectablesHelper.PoolShardsTextColor(),
                CollectablesHelper.PoolShardsBackgroundGradient(),
                CueShards
            );
        // Set by hand, since SetSelectedItem changes only the looks. OnFilterValueChanged is not
        // called here, so the caller has to filter again after Render.
        filterValue = DefaultFilterValue;
        filterView.SetSelectedItem(all);
    }

    /// <summary>
    /// Compares the rarity in the details, not the card's own. A card without details passes only
    /// under "all".
    /// </summary>
    public Collectable[] FilterCollectableItems(IEnumerable<Collectable> collectables) =>
        [
            .. collectables.Where(card =>
                filterValue switch
                {
                    DefaultFilterValue => true,
                    CueShards => card.collectable_details is { IsCueShard: true },
                    _ => card.collectable_details?.rarity == filterValue,
                }
            ),
        ];

    FilterItemView Add(string label, SKColor color, GradientUtils.GradientHex background, string value)
    {
        // Each choice keeps its own value in the closure. The value is stored before the owner is
        // told, because the owner filters by it at once.
        var item = filterView.AddFilterItem(label, () =>
        {
            filterValue = value;
            OnFilterValueChanged?.Invoke();
        });
        item.SetUnselectedTitleColor(color);
        item.SetSelectedBackgroundGradient(background);
        return item;
    }
}
