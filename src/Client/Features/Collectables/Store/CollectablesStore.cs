using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;
using InfoPopupType = Quorzel.Collectables.Helpers.CollectablesPopupsHelper.InfoPopupType;

[assembly: Template<Quorzel.Collectables.CollectablesStore>("Scenes/CollectableItems")]

namespace Quorzel.Collectables;

/// <summary>The screen of collections: the player's boxes, what he collects, and what he may pay for with cards.</summary>
sealed class CollectablesStore : Component, ITemplate
{
    const double UntilGuided = 0.65;

    static readonly PerRun<CollectablesStore?> instance = new(() => null);

    readonly TimedLootBoxes timedLootbox = new();
    readonly CollectablesInfoBar infoBar = new();
    readonly SeasonalItemsSection seasonalItems = new();
    readonly CollectablesItemsSection upgradableItems =
            new("collectables.upgradable_section_title", InfoPopupType.Upgradable, "UpgradableCollectableItems", ItemCollectionUI.Build),
        permanentItems =
            new(
                "collectables.permanent_items_section_title",
                InfoPopupType.PermanentItems,
                "PermanentCollectableItems",
                ItemCollectionUI.Build
            ),
        poolItems = new("collectables.pool_section_title", InfoPopupType.Pool, "PoolCollectableItems", PoolItemCollectionUI.Build);

    readonly CollectablesOffersSection offerItems = new();
    readonly CraftingBanner exchangeBanner = new();
    readonly OfferBanners sleeveBanners = new();
    readonly LoadingStar loadingIndicator = new();

    CollectableStore? shown;
    bool lootboxQueueTriggered;

    /// <summary>None until the screen was seen.</summary>
    public static UserItemExchange? Exchange => instance.Value.OrNull()?.shown?.ExchangeBanner;

    public static SceneObject Build()
    {
        var store = new CollectablesStore();
        store.loadingIndicator.Object.ActiveSelf = false;
        var page = new ScrollingColumn("Page")
        {
            Blocks =
            {
                store.timedLootbox,
                new Column("Busy", alignment: Alignment.MiddleCenter) { Children = { store.loadingIndicator } },
                store.seasonalItems,
                store.upgradableItems,
                store.exchangeBanner,
                store.offerItems,
                store.sleeveBanners,
                store.permanentItems,
                store.poolItems,
            },
        };
        var frame = new ScreenFrame("Panel") { Content = { store.infoBar } };
        foreach (var part in AuctionTabController.Around(page))
            frame.Content.Add(part);
        var scene = new SceneObject("CollectableItems")
        {
            Components =
            {
                store,
                new CollectablesWatch { Ask = store.LoadCollectables },
            },
            Children = { frame },
        };
        scene.Transform.Fill();
        return scene;
    }

    protected override void WhenEnabled()
    {
        instance.Value = this;
        timedLootbox.LoadLootBoxes();
    }

    void LoadCollectables(Action answered)
    {
        loadingIndicator.Object.SetActive(shown is null && SignedIn.Settings is { enable_loading_indicator_collectables_scene: true });
        CollectablesActions.GetCollectionStore(store =>
        {
            answered();
            if (this == null)
                return;
            loadingIndicator.Object.SetActive(false);
            if (store is not null)
                Render(store);
        });
    }

    void Render(CollectableStore store)
    {
        if (shown is null && CollectablesHelper.OnBoardingState == OnBoardingState.ItemUpgraded)
            CallLater(RenderOnBoarding, UntilGuided);
        shown = store;
        if (store.seasonal_item_collections?.item_collection_season?.remaining_time_in_seconds is { } left)
            SeasonTime.Left = left;
        seasonalItems.LoadSeasonalCollections(store.seasonal_item_collections);
        upgradableItems.Load(store.upgradable_item_collections, store.upgradable_item_collections_view_more);
        permanentItems.Load(
            CollectablesHelper.IsPermanentStoreEnabled() ? store.permanent_store_collections : null,
            store.permanent_store_collections_view_more
        );
        poolItems.Load(SignedIn.Settings is { collectables_cue_scene: true } ? store.pool_cues_item_collections : null, viewMore: true);
        offerItems.LoadOffers(store.super_offers ?? []);
        exchangeBanner.Init(store.ExchangeBanner);
        sleeveBanners.Render(store.super_offers is { Count: > 0 } ? store.banners ?? [] : []);
        OpenLootBoxes(store.unopened_loot_boxes ?? []);
    }

    /// <summary>Those that wait in no slot.</summary>
    void OpenLootBoxes(List<LootBoxInfo> unopened)
    {
        if (lootboxQueueTriggered || unopened.Count == 0)
            return;
        lootboxQueueTriggered = true;
        for (var i = 0; i < unopened.Count; i++)
            CollectablesPopupsHelper.ShowLootBoxPopup(unopened[i], null, $"collectables_lootbox_popup_{i}");
    }

    /// <summary>The end of the first visit.</summary>
    void RenderOnBoarding()
    {
        // The player may have gone on to another screen already.
        if (!Object.IsActive)
            return;
        Guide.PointAt(
            seasonalItems.Header,
            "collectables.onboarding.new_season",
            "collectables.onboarding.new_season.title",
            isClosedAnywhere: true,
            dismissed: () =>
                Guide.PointAt(
                    timedLootbox,
                    "collectables.onboarding.timed_lootbox",
                    "collectables.onboarding.timed_lootbox.title",
                    isClosedAnywhere: true,
                    dismissed: static () => CollectablesHelper.OnBoardingState = OnBoardingState.Done
                )
        );
    }
}

/// <summary>Offers that have a picture of their own.</summary>
sealed class OfferBanners : KitObject
{
    const float Height = 202;

    static readonly SkiaSharp.SKColor hidden = SkiaSharp.SKColors.Transparent;

    List<string?> drawn = [];

    public OfferBanners()
        : base("OfferBanners")
    {
        Components.Add(new VerticalGroup { ExpandsWidth = true, Spacing = Theme.Space.BetweenTargets });
        Object.ActiveSelf = false;
    }

    public void Render(List<SuperOfferBanner> banners)
    {
        Object.SetActive(banners.Count > 0);
        var pictures = banners.ConvertAll(static banner => banner.image_url);
        if (pictures.SequenceEqual(drawn))
            return;
        drawn = pictures;
        foreach (var old in Children.ToArray())
            old.Destroy();
        foreach (var banner in banners)
            Add(banner);
    }

    void Add(SuperOfferBanner banner)
    {
        var image = new RoundedImage { Color = hidden, Radius = Theme.Radius.Panel };
        var place = new SceneObject("Banner")
        {
            ActiveSelf = false,
            Components =
            {
                image,
                new Upright(),
                new Button { Clicked = { () => Open(banner) } },
                new LayoutElement { Height = Height },
            },
        };
        Children.Add(place);
        ImageLoader.LoadSprite(banner.image_url, sprite =>
        {
            if (place == null || sprite == null)
                return;
            (image.Sprite, image.Color) = (sprite, SkiaSharp.SKColors.White);
            place.SetActive(true);
        });
    }

    static void Open(SuperOfferBanner banner) =>
        PopupsScheduler.Show(
            new BasePopup<OffersPopupParameters>("sleeve_offer_popup")
            {
                TemplatePath = OffersPopUpRenderer.TemplatePath,
                Parameters = { SuperOffer = banner.super_offer },
            }
        );
}
