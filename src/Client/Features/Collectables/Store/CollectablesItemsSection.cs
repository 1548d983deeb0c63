using Quorzel.Interface;
using InfoPopupType = Quorzel.Collectables.Helpers.CollectablesPopupsHelper.InfoPopupType;

namespace Quorzel.Collectables;

/// <summary>Some of the collections of one sort, and the way to all of them. Without any it is not there.</summary>
sealed class CollectablesItemsSection : KitObject
{
    readonly CollectablesSectionHeader sectionHeader = new("Header");
    readonly CollectionCards itemCollectionsHolder;
    readonly GenericButton viewMoreButton;
    readonly string title;
    readonly InfoPopupType type;

    /// <param name="title">A term.</param>
    /// <param name="route">The screen that shows all.</param>
    public CollectablesItemsSection(string title, InfoPopupType type, string route, Func<SceneObject> build)
        : base(type.ToString())
    {
        (this.title, this.type) = (title, type);
        itemCollectionsHolder = new("Cards", build);
        viewMoreButton = new("ViewMore")
        {
            Surface = Theme.Panel,
            Type = Theme.ButtonS,
            Term = "collectables.view_more",
            Height = Theme.ButtonHeight.Small,
            Clicked = { () => OurSceneManager.GoToScene(route) },
        };
        viewMoreButton.Object.ActiveSelf = Object.ActiveSelf = false;
        Components.Add(new VerticalGroup { ExpandsWidth = true, Spacing = Theme.Space.BetweenTargets });
        Children.Add(sectionHeader);
        Children.Add(itemCollectionsHolder);
        Children.Add(viewMoreButton);
    }

    /// <param name="viewMore">Once there are more than fit, the way to them stays.</param>
    public void Load(IReadOnlyList<ItemCollection>? collections, bool viewMore)
    {
        Object.SetActive(collections is { Count: > 0 });
        sectionHeader.Init(title, null, type, -1);
        itemCollectionsHolder.Load(collections ?? []);
        if (viewMore)
            viewMoreButton.Object.SetActive(true);
    }
}

/// <summary>What can be had in this season only.</summary>
sealed class SeasonalItemsSection : KitObject
{
    readonly CollectablesSectionHeader sectionHeader = new("Header");
    readonly CollectionCards featuredItemHolder = new("Featured", FeaturedItemCollection.Build, isFeatured: true),
        itemCollectionsHolder = new("Cards", ItemCollectionUI.Build);
    readonly SceneObject noActiveSeason;

    public SeasonalItemsSection()
        : base("Seasonal")
    {
        noActiveSeason = new Words("NoSeason", Theme.Body1, Theme.Mist, wraps: true)
        {
            Object = { ActiveSelf = false },
            Term = "collectables.no_active_season",
            Components = { new LayoutElement { MinHeight = 200 } },
        };
        Object.ActiveSelf = false;
        Components.Add(new VerticalGroup { ExpandsWidth = true, Spacing = Theme.Space.BetweenTargets });
        Children.Add(sectionHeader);
        Children.Add(noActiveSeason);
        Children.Add(featuredItemHolder);
        Children.Add(itemCollectionsHolder);
    }

    public SceneObject Header => sectionHeader;

    public void LoadSeasonalCollections(SeasonalItemCollections? seasonal)
    {
        var season = seasonal?.item_collection_season;
        Object.SetActive(true);
        noActiveSeason.SetActive(season is null);
        if (season is null)
            sectionHeader.Init("collectables.seasonal_section_title", null, InfoPopupType.Seasonal, -1);
        else
            sectionHeader.Init(season);
        featuredItemHolder.Load(season is null ? [] : seasonal!.featured_item_collections ?? []);
        itemCollectionsHolder.Load(season is null ? [] : seasonal!.normal_item_collections ?? []);
    }
}
