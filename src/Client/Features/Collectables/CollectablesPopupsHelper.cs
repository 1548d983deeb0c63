/*
 * Builds the popups for collections, offers, upgrades, wild cards and silver tokens and passes
 * them to PopupsScheduler.Show. Each method chooses an id, a template and the parameters that the
 * popup's view will read. Ids often end in the id of the thing shown, which keeps popups for
 * different things apart and lets code dismiss one by rebuilding its id. Rising and
 * ShowConfirmation hold what several popups have in common.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Collectables.Helpers;

/// <summary>Opens every popup of the collectables.</summary>
public static partial class CollectablesPopupsHelper
{
    /// <summary>
    /// Folder is also used by the class's loot box and mascot popups. WildCards is only the start
    /// of an id, completed with the id of the card.
    /// </summary>
    const string Folder = "Prefabs/Popups/Collectables/",
        WildCards = "wild_cards_convert_popup";

    /// <summary>
    /// The names are part of popup ids: PermanentItems gives info_button_permanentitems. Renaming a
    /// value therefore changes the id of its popup.
    /// </summary>
    public enum InfoPopupType
    {
        Seasonal,
        Rewards,
        ItemCollection,
        Upgradable,
        Pool,
        PermanentItems,
    }

    /// <summary>
    /// Passes on only the id of the collection, not the object, so the other fields serve at most
    /// to choose the look here. That is why the overload for the player's own items can make do
    /// with a partly filled collection.
    /// </summary>
    public static void ShowItemCollectionPopup(ItemCollection itemCollection)
    {
        // Decides the template and both animations together: a single shard scales up and down,
        // while a full collection rises from the bottom and leaves the same way.
        var isSingle = itemCollection.single_shard;
        PopupsScheduler.Show(
            new BasePopup<ItemCollectionPopupParameters>($"item_collection_popup{itemCollection.id}")
            {
                TemplatePath = Folder + (isSingle ? "ItemDetailsPopup" : "ItemCollectionPopup"),
                BlurBackground = true,
                CloseBackground = false,
                OpenAnimation = new(isSingle ? ScaleUpSmoothed : BottomUpChildContainer),
                DismissAnimation = new(isSingle ? ScaleDownSmoothed : TopDownChildContainer),
                Parameters = { CollectionId = itemCollection.id },
            }
        );
    }

    /// <summary>For one of the player's own items.</summary>
    public static void ShowItemCollectionPopup(MyItems.MyItemsModels.ItemCollection collection) =>
        ShowItemCollectionPopup(
            new ItemCollection
            {
                id = collection.item_collection_id,
                single_shard = collection.single_shard,
                current_level = collection.item_collection_level,
            }
        );

    /// <summary>
    /// Uses the same id as the ordinary popup of that collection, so dismissing by id does not tell
    /// the two apart. Unlike that one, it hands over the whole collection, with no id set in the
    /// parameters.
    /// </summary>
    public static void ShowItemCollectionOnBoardingPopup(ItemCollection itemCollection) =>
        PopupsScheduler.Show(
            Rising(
                new BasePopup<ItemCollectionPopupParameters>($"item_collection_popup{itemCollection.id}")
                {
                    TemplatePath = Folder + "ItemCollectionPopupOnBoarding",
                    BlurBackground = true,
                    Parameters = { Collection = itemCollection },
                }
            )
        );

    public static void ShowCollectableCardsPopup() =>
        PopupsScheduler.Show(Rising(new BasePopup("collectables") { TemplatePath = Folder + "CollectablesPopup", BlurBackground = true }));

    /// <summary>
    /// The backdrop is black at alpha 200 of 255, about 78 percent opaque, in place of the blur
    /// used by the other rising popups.
    /// </summary>
    public static void ShowCollectablesOfferPopup(int until_ends, CollectableOffer collectableOffer) =>
        PopupsScheduler.Show(
            Rising(
                new BasePopup<ItemCollectionPopupParameters>($"collectables_offer_popup_{collectableOffer.id}")
                {
                    TemplatePath = Folder + "CollectablesOfferPopup",
                    BackgroundColor = SKColors.Black.WithAlpha(200),
                    Parameters = { Offer = collectableOffer },
                }
            )
        );

    /// <summary>
    /// Fills in Offer and Callback and leaves CollectionId unset, whereas
    /// ShowAdvanceConfirmationPopup does the reverse. Both end in the same popup, so its view has
    /// to tell from these parameters what is being confirmed.
    /// </summary>
    public static void ShowCollectablesOfferConfirmationPopup(
        CollectableOffer offer,
        int silver,
        int collectablesCount,
        Action<CollectableOffer>? callback
    ) =>
        ShowConfirmation(
            "unlock",
            new()
            {
                SilverTokens = silver,
                CollectablesCount = collectablesCount,
                Offer = offer,
                Callback = callback,
            }
        );

    /// <param name="itemCollectionID">Of the level to be reached.</param>
    public static void ShowAdvanceConfirmationPopup(int itemCollectionID, int silver, int collectablesCount, bool upgrade) =>
        ShowConfirmation(
            upgrade ? "upgrade" : "unlock",
            new()
            {
                SilverTokens = silver,
                CollectablesCount = collectablesCount,
                CollectionId = itemCollectionID,
            }
        );

    /// <param name="collectionName">A term.</param>
    public static void ShowClaimMomentPopup(MiniItem item, string? collectionName, string? rarity, Action? callback) =>
        PopupsScheduler.Show(
            new BasePopup<ItemCollectionClaimingPopupParameters>($"item_collection_claiming_popup_{item.id}")
            {
                TemplatePath = "Prefabs/Popups/QuorzelItemClaimingPopup",
                BackgroundColor = SKColors.Transparent,
                CloseBackground = false,
                OpenAnimation = new(None),
                DismissAnimation = new(None),
                Parameters =
                {
                    Item = item,
                    CollectionName = collectionName,
                    Rarity = rarity,
                    DismissAction = callback,
                },
            }
        );

    /// <param name="secondsLeft">Of what is explained.</param>
    public static void ShowInfoPopup(float secondsLeft, InfoPopupType infoPopupEnum) =>
        PopupsScheduler.Show(
            new BasePopup<CollectablesInfoPopupParameters>($"info_button_{infoPopupEnum.ToString().ToLowerInvariant()}")
            {
                TemplatePath = Folder + "CollectablesInfoPopup",
                Parameters = { TimeLeft = secondsLeft, Type = infoPopupEnum },
            }
        );

    /// <summary>
    /// The id of the collectable is part of the popup's id, so details of two different
    /// collectables count as two popups.
    /// </summary>
    public static void ShowCollectableDetailsPopup(Collectable collectable) =>
        PopupsScheduler.Show(
            new BasePopup<CollectablesDetailPopupParameters>($"collectable_details_popup_{collectable.id}")
            {
                TemplatePath = Folder + "CollectablesDetailPopup",
                Parameters = { Collectable = collectable },
            }
        );

    /// <summary>Offers wild cards in place of shards that are missing.</summary>
    public static void ShowWildCardConsumePopup(
        int neededShardId,
        Collectable wildCard,
        int wildCardCount,
        int wildCardCap,
        int missingShards
    ) =>
        PopupsScheduler.Show(
            new BasePopup<WildCardsConvertPopupParameters>(WildCards + wildCard.id)
            {
                TemplatePath = Folder + "WildCardsConvertPopup",
                Parameters =
                {
                    NeededShardId = neededShardId,
                    WildCard = wildCard,
                    WildCardCount = wildCardCount,
                    WildCardCap = wildCardCap,
                    MissingShards = missingShards,
                },
            }
        );

    /// <summary>
    /// Lets a conversion close its popup without knowing which card it was opened for.
    /// </summary>
    internal static void DismissWildCardConsumePopup()
    {
        // Tries the id of every wild card among the known collectables: cards 5 and 8 give
        // wild_cards_convert_popup5 and wild_cards_convert_popup8. The id must be put together
        // just as in ShowWildCardConsumePopup. A card that GetAllCollectables does not return
        // would keep its popup open.
        foreach (var card in CollectablesHelper.GetAllCollectables().Where(card => card.collectable_details is { IsWildCard: true }))
            PopupsScheduler.Dismiss(WildCards + card.id);
    }

    public static void ShowSilverTokensInfoPopup() =>
        PopupsScheduler.Show(new BasePopup("silver_tokens_info_popup") { TemplatePath = Folder + "SilverTokensInfoPopup" });

    /// <param name="missingTokens">As they are shown.</param>
    public static void ShowSilverTokensOffersPopup(string missingTokens, SuperOffer superOffer, Action? dismissAction) =>
        PopupsScheduler.Show(
            new BasePopup<InstantSilverTokensBuyPopupParameters>("silver_tokens_offers_popup")
            {
                TemplatePath = Folder + "SilverTokensInstantBuyPopUp",
                Parameters =
                {
                    MissingTokens = missingTokens,
                    SuperOffer = superOffer,
                    DismissAction = dismissAction,
                },
            }
        );

    /// <summary>
    /// The action completes a translation term: "unlock" gives collectables.advance_popup_unlock,
    /// so a new action needs a term of its own. It affects the header only; the id is the same for
    /// offers, unlocks and upgrades.
    /// </summary>
    static void ShowConfirmation(string action, AdvanceConfirmationPopupParameters parameters) =>
        PopupsScheduler.Show(
            new BasePopup<AdvanceConfirmationPopupParameters>("advance_confirmation_popup")
            {
                TemplatePath = Folder + "AdvanceConfirmationPopup",
                Header = I18n.T("collectables.advance_popup_" + action),
                Parameters = parameters,
            }
        );

    /// <summary>
    /// Changes the popup it is given and returns that same object, so the call can be wrapped
    /// around a new popup inside Show. The type parameter keeps the caller's exact popup type.
    /// </summary>
    static T Rising<T>(T popup)
        where T : BasePopup
    {
        // Runs after the popup's initializer, so animations set there would be overwritten.
        popup.OpenAnimation = new(BottomUpChildContainer);
        popup.DismissAnimation = new(TopDownChildContainer);
        return popup;
    }
}
