/*
 * Shows the player's boosters as tiles in three columns, or a line saying that there are none,
 * below a header with a way to the store. Build makes the objects and hands them to the component.
 * The first tiles are made in WhenStarted, and LoadCategoryItems makes them again after a fetch.
 * Both go through LoadItems, which reads the signed-in user's data and not the answer of the
 * fetch.
 */
using Quorzel.Interface;
using Quorzel.MyItems;

namespace Quorzel.Shared.UI.Popups;

/// <summary>The player's boosters. They are used, sent and put away as among his other items.</summary>
sealed class XpsBoostersContainer : TileHolder
{
    const int Columns = 3;

    /// <summary>
    /// The tiles now on display. ResetSelection and the next LoadItems reach them through this
    /// list, so it must match what the holder contains.
    /// </summary>
    readonly List<CategoryItem> categoryItems = [];

    public required SceneObject xpsBoosterHolder { get; init; }
    public required SceneObject noBoostersContainer { get; init; }
    public required QuorzelGenericButton storeButton { get; init; }

    public static SceneObject Build()
    {
        const float gap = Theme.Space.BetweenTargets;
        // Three tiles leave two gaps between them, so the width of a tile is the canvas less two
        // margins and two gaps, divided by three. The grid must get the same gap, or the row would
        // no longer fit.
        var tiles = new SceneObject("Tiles")
        {
            Components =
            {
                ReadingGrid.Of(
                    Columns,
                    new((Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin - (Columns - 1) * gap) / Columns, CategoryItem.Height),
                    gap
                ),
            },
        };
        var sheet = new Column("Sheet") { ExpandsWidth = true };
        var none = new SceneObject("NoBoosters")
        {
            Components =
            {
                Theme.Body1.Label(Theme.Mist),
                new LocalizedText { Term = "xps.no_boosters" },
            },
        };
        var store = new GenericButton("Store")
        {
            Surface = Theme.Buttons.Green,
            Icon = "store",
            Type = Theme.ButtonS,
            Height = Theme.ButtonHeight.Small,
            Term = "xps.to_the_store",
        };
        var header = new SectionHeader("Boosters") { Term = "xps.boosters" };
        header.End.Add(store);
        return new Column("Boosters", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new XpsBoostersContainer
                {
                    Sheet = sheet,
                    xpsBoosterHolder = tiles,
                    noBoostersContainer = none,
                    storeButton = store.Component,
                },
            },
            Children = { header, none, tiles, sheet },
        };
    }

    public override void ResetSelection(CategoryItem? excludeItem)
    {
        // Null spares no tile, so the whole selection is cleared.
        foreach (var tile in categoryItems.Where(tile => tile != excludeItem))
            tile.ResetSelection();
    }

    /// <summary>Whatever was done with a booster may have changed the limit, too.</summary>
    public override void LoadCategoryItems() =>
        XpsActions.FetchLimitAndBoosters(_ =>
        {
            // The popup may have been closed before the answer came, and its objects are then
            // gone.
            if (this != null)
                LoadItems();
        });

    protected override void WhenStarted()
    {
        storeButton.OnClick(() =>
        {
            // The popup is dismissed first, so that it does not stay over the store.
            Core.PopupsScheduler.Dismiss(XpsPopup.ID);
            MyItemsHelper.RedirectToStore(ItemsHelpers.AppliesOn.Xps);
        });
        LoadItems();
    }

    void LoadItems()
    {
        // The old tiles are destroyed while the list still knows them; cleared first, they would
        // stay in the grid beside the new ones.
        categoryItems.ForEach(tile => tile.Object.Destroy());
        categoryItems.Clear();
        // A missing user or missing data is treated as having no boosters, which brings up the
        // notice.
        var boosters = SignedIn.User?.xps_data?.user_boosters ?? [];
        noBoostersContainer.SetActive(boosters.Count == 0);
        xpsBoosterHolder.SetActive(boosters.Count > 0);
        foreach (var booster in boosters)
        {
            var tile = ItemDetails.Build(static details => new CategoryItem { Details = details });
            xpsBoosterHolder.Children.Add(tile);
            var item = tile.Get<CategoryItem>()!;
            // The tile gets this holder, whose overrides let it clear the other tiles and load
            // them all again.
            item.Init(booster, this);
            categoryItems.Add(item);
        }
    }
}
