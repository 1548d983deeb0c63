/*
 * Lists pool cues in a popup under two tabs, those the player has and those for sale. Build puts
 * the popup together, with its list marked as loading until the first full refresh. WhenEnabled
 * asks for the cue catalogue and for the player's items, which may arrive in either order, and
 * RefreshUI draws nothing until both are there. Tab switches, new items and changes at the table
 * all end in RefreshUI, which makes every row anew from the catalogue, the store state and the
 * game state.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.PoolStoreUI>(Quorzel.Store.PoolStoreUI.Path)]

namespace Quorzel.Store;

/// <summary>The player's cues, and those for sale, beside a table at which cues are used.</summary>
sealed class PoolStoreUI : StateWidget, ITemplate
{
    /// <summary>
    /// The values double as tab indexes: they are cast to and from the index of Tabs, so their
    /// order must match the Terms given in Build.
    /// </summary>
    enum CuesCategory
    {
        Owned,
        Store,
    }

    internal const string Path = "Store/PoolStoreUI";

    const float BalanceWidth = 280;

    CuesCategory currentCategory;
    /// <summary>
    /// Cues sorted by rarity; empty until the catalogue has come, which RefreshUI takes as a sign
    /// to wait.
    /// </summary>
    List<Item> known = [];

    protected override string[] events { get; } = ["change:gs:chosen_cues", "change:gs:available_cues"];

    public required ItemList<CueModel, TableCueRow> cuesAdapter { get; init; }
    public required ListState List { get; init; }
    public required Segments Tabs { get; init; }

    public static SceneObject Build()
    {
        var cues = new ItemList<CueModel, TableCueRow>();
        var list = new ListView("Cues", cues)
        {
            Empty = new NothingHere("store", "store.store_items.none"),
            Component = { IsLoading = true },
        };
        var tabs = new Segments("Tabs") { Terms = ["cues.owned", "sidepanel.store"] };
        var store = new PoolStoreUI
        {
            cuesAdapter = cues,
            List = list.Component,
            Tabs = tabs,
        };
        var balance = new Column("BalancePlace")
        {
            ExpandsWidth = true,
            Components = { new LayoutElement { PreferredWidth = BalanceWidth } },
            Children = { new StoreBalance() },
        };
        var sheet = new PopupSheet("PoolStore", isWide: true) { Components = { store }, Frame = { Back = { store.CloseStore } } };
        sheet.Frame.Header.Add(
            new Words("Title", Theme.Headline1, Theme.Ivory, wraps: true) { Term = "store.store_items.pool_cue", Grows = true }
        );
        sheet.Frame.Header.Add(balance);
        sheet.Frame.Content.Add(tabs);
        sheet.Frame.Content.Add(list);
        return sheet;
    }

    /// <summary>The server has given a cue to a seat, or counted a shot.</summary>
    public override void Change() => RefreshUI();

    /// <summary>
    /// Moves the tab strip and the list together. TableCueRow calls it after a purchase, when the
    /// cue leaves the list of those for sale.
    /// </summary>
    public void ShowOwned()
    {
        Tabs.Component.currentIndex = (int)CuesCategory.Owned;
        SwitchCategory(CuesCategory.Owned);
    }

    public void CloseStore() => PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");

    protected override void WhenEnabled()
    {
        // Without settings, or with the setting off, the strip is hidden and the list stays on
        // Owned, the enum's first value.
        Tabs.Object.SetActive(SignedIn.Settings is { pool_game_store_cues_tab: true });
        ItemsProvider.GetItemsByType(PoolCueRenderer.Type, cues =>
        {
            known = [.. cues.OrderBy(static cue => cue.GetRarityOrder())];
            // The answer can come after the popup has gone, when there is nothing left to draw.
            if (this != null)
                RefreshUI();
        });
        StoreActions.GetMyItems(null);
        UniduxWrapper.Follow(this, static state => state.GetState<StoreState>().myItems, _ => RefreshUI());
        base.WhenEnabled();
    }

    protected override void WhenStarted() => Tabs.Component.OnValueChange(index => SwitchCategory((CuesCategory)index));

    void SwitchCategory(CuesCategory category)
    {
        currentCategory = category;
        RefreshUI();
    }

    /// <summary>First the cue that everybody has. What one owns is not for sale.</summary>
    void RefreshUI()
    {
        if (UniduxWrapper.State.GetState<StoreState>().myItems is not { } mine || known is [])
            return;
        var (seat, usual) = (GameStore.GetMyIndex(), SignedIn.Settings?.default_pool_cue?.id);
        var chosen = (int)GameStore.Read($"chosen_cues.{seat}", 0);
        // Joins four sources by cue id. For seat 1 and cue 7, the shots left are read from
        // "available_cues.1.7.remaining_uses".
        var cues = known.ConvertAll(cue => new CueModel(
            cue,
            mine.Find(owned => owned.item_id == cue.id),
            cue.id == usual,
            cue.id == chosen,
            (int?)GameStore.Read($"available_cues.{seat}.{cue.id}.remaining_uses")
        ));
        // False sorts before true, so the usual cue comes first; the sort is stable, so the others
        // keep their order by rarity.
        cuesAdapter.Data.Update(
            currentCategory == CuesCategory.Owned
                ? [.. cues.Where(static cue => cue.IsUsual || cue.Owned is not null).OrderBy(static cue => !cue.IsUsual)]
                : cues.FindAll(static cue => cue is { IsUsual: false, Owned: null, Item.purchasable: true }),
            static cue => cue.Item.id
        );
        List.IsLoading = false;
    }
}
