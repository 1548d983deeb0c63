using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using InfoPopupType = Quorzel.Collectables.Helpers.CollectablesPopupsHelper.InfoPopupType;

[assembly: Template<Quorzel.Collectables.UpgradableCollectableItems>("Scenes/UpgradableCollectableItems")]
[assembly: Template<Quorzel.Collectables.PermanentCollectableItems>("Scenes/PermanentCollectableItems")]
[assembly: Template<Quorzel.Collectables.PoolCollectableItems>("Scenes/PoolCollectableItems")]

namespace Quorzel.Collectables;

/// <summary>All collections that the player has begun.</summary>
sealed class UpgradableCollectableItems : CollectionPages, ITemplate
{
    public static SceneObject Build() =>
        new UpgradableCollectableItems().Build("UpgradableCollectableItems", CollectablesInfoBar.For(InfoPopupType.Upgradable));

    protected override void Ask(string pageToken, Action<List<ItemCollection>, Pagination?> onSuccess, Action onFail) =>
        CollectablesActions.GetUpgradableItemCollectionsFullList(onSuccess, onFail, pageToken, PageSize);
}

/// <summary>All collections that stay, of one rarity or for one purpose.</summary>
sealed class PermanentCollectableItems : CollectionPages, ITemplate
{
    readonly FilterView filters = new();
    string? selectedRarity,
        selectedAppliesOn;

    public static SceneObject Build()
    {
        var screen = new PermanentCollectableItems();
        return screen.Build("PermanentCollectableItems", CollectablesInfoBar.For(InfoPopupType.PermanentItems), screen.filters);
    }

    protected override void WhenCreated()
    {
        filters.SetSelectedItem(Add("All", () => OnFilterSelected(null, null)));
        foreach (var rarity in CollectablesHelper.GetAllRarities())
        {
            var chip = Add("collectables.rarity." + rarity, () => OnFilterSelected(rarity, null));
            chip.SetUnselectedTitleColor(CollectablesHelper.ToTextColor(rarity));
            chip.SetSelectedBackgroundGradient(CollectablesHelper.ToRarityBackgroundGradient(rarity));
        }
        foreach (
            var type in UniduxWrapper
                .State.GetState<SettingsState>()
                .consts?.app_consts?.collectable_items_consts?.types_allowed_for_permanent_store
                ?? []
        )
            Add("collectables.items." + type, () => OnFilterSelected(null, type));
    }

    protected override void Ask(string pageToken, Action<List<ItemCollection>, Pagination?> onSuccess, Action onFail) =>
        CollectablesActions.GetPermanentCollectables(onSuccess, onFail, PageSize, pageToken, selectedRarity, selectedAppliesOn);

    FilterItemView Add(string term, Action chosen)
    {
        var chip = filters.AddFilterItem(CapitalizeFirst(I18n.T(term)), chosen);
        chip.SetUnselectedTitleColor(CollectablesHelper.ToTextColor("all"));
        chip.SetSelectedBackgroundGradient(CollectablesHelper.ToRarityBackgroundGradient("all"));
        return chip;
    }

    static string CapitalizeFirst(string text) => text == "" ? "" : char.ToUpperInvariant(text[0]) + text[1..].ToLowerInvariant();

    void OnFilterSelected(string? rarity, string? appliesOn)
    {
        if ((rarity, appliesOn) == (selectedRarity, selectedAppliesOn))
            return;
        (selectedRarity, selectedAppliesOn) = (rarity, appliesOn);
        Restart();
    }
}

/// <summary>All cues.</summary>
sealed class PoolCollectableItems : Component, ITemplate
{
    readonly ItemList<ItemCollection, PoolItemCollectionUI> cues = new();

    public static SceneObject Build()
    {
        var screen = new PoolCollectableItems();
        var list = new ListView("Cues", screen.cues)
        {
            Component = { IsLoading = true },
            Empty = new NothingHere("packs", "collectables.filter.none"),
        };
        var scene = new SceneObject("PoolCollectableItems")
        {
            Components =
            {
                screen,
                new CollectablesWatch { Ask = screen.FetchData },
            },
            Children = { new ScreenFrame("Panel") { Content = { CollectablesInfoBar.For(InfoPopupType.Pool), list } } },
        };
        scene.Transform.Fill();
        return scene;
    }

    void FetchData(Action answered) =>
        CollectablesActions.GetPoolCues(
            found =>
            {
                answered();
                if (this != null)
                    cues.Data.Update(found, static collection => collection.id);
            },
            answered
        );
}
