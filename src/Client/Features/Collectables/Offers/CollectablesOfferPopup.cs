/*
 * Shows one offer in which cards, plus silver tokens if asked, are given for an item, or cards are
 * given for silver tokens when the offer lists no item. OnPopupLoaded keeps the offer and draws
 * the reward once; RenderAgain then draws the cards, the state, the price and the buttons.
 * ReRender goes along with both the confirmation popup and the purchase, swaps in the offer it is
 * handed and runs RenderAgain, so the reward is not drawn a second time.
 */
using Quorzel.Collectables.Helpers;

[assembly: Template<Quorzel.Collectables.CollectablesOfferPopup>("Prefabs/Popups/Collectables/CollectablesOfferPopup")]

namespace Quorzel.Collectables;

/// <summary>An item, or silver tokens, for cards.</summary>
sealed class CollectablesOfferPopup : ItemCollectionPopup, ITemplate
{
    CollectableOffer? offer;

    public static new SceneObject Build() => Build(new CollectablesOfferPopup());

    public static bool IsClaimed(CollectableOffer offer) => offer.user_bought_quantity == offer.max_per_user;

    public override void OnPopupLoaded(ItemCollectionPopupParameters parameters)
    {
        offer = parameters.Offer;
        if (offer is null)
            return;
        levelView.Object.SetActive(false);
        stage.ShowArrows(0, 1);
        RenderReward(offer);
        RenderAgain();
    }

    protected override void RenderAgain()
    {
        if (offer is null)
            return;
        var (isClaimed, cards, silver) = (
            IsClaimed(offer),
            offer.collectable_payment_details?.required_collectable_items ?? [],
            offer.collectable_payment_details?.silver_tokens_amount ?? 0
        );
        // A null list and an empty one both mean that silver is the reward.
        var givesSilver = offer.offer_items is not { Count: > 0 };
        RenderCollectables(cards, isClaimed);
        stage.RenderState(isClaimed || givesSilver ? "" : "locked");
        actions.ShowState(isClaimed ? "completed" : null);
        if (isClaimed)
            return;
        // Cards are counted by copies, not kinds: two of one and one of another make 3. The last
        // argument needs both the cards and the silver; without a signed-in user the silver counts
        // as 0, which still covers a price of 0.
        actions.ShowPrice(
            givesSilver ? "store" : "lock",
            givesSilver ? "collectables.silver_tokens_offer_purchase_label" : "collectables.unlock_label",
            silver,
            cards.Values.Sum(),
            CollectablesHelper.HasUserCollectedAllRequiredItems(SignedIn.User?.collectables, cards)
                && (SignedIn.User?.silver_tokens ?? 0) >= silver
        );
        actions.Listen(
            () =>
                CollectablesPopupsHelper.ShowCollectablesOfferConfirmationPopup(
                    offer,
                    givesSilver ? 0 : silver,
                    cards.Values.Sum(),
                    ReRender
                ),
            () => CollectablesActions.PurchaseCollectableOffer(offer, ReRender),
            actions.SayWhatIsMissing
        );
    }

    void ReRender(CollectableOffer bought)
    {
        offer = bought;
        // The answer can come after the popup is gone, when there is nothing left to draw on.
        if (this != null)
            RenderAgain();
    }

    void RenderReward(CollectableOffer shown)
    {
        if (shown.offer_items is not [var given, ..])
        {
            itemName.Text = (shown.silver_tokens ?? 0).Grouped();
            itemLevel.Text = I18n.T("collectables.onboarding.instruction_silver_tokens");
            stage.Item.Render(CollectableOfferUI.SilverTokensPicture);
            RenderSkeleton(loaded: true);
            return;
        }
        // Name, duration and picture wait for the item; if none comes, the skeleton stays as it
        // is.
        ItemsHelpers.GetItem(given.mini_item, item =>
        {
            if (this == null || item is null)
                return;
            itemName.Text = item.GetName() ?? "";
            itemLevel.Text = ItemsHelpers.GetFormattedItemDuration(given.duration_days) ?? I18n.T("collectables.offers.item_duration.zero");
            RenderSkeleton(loaded: true);
            stage.Render(item);
        });
    }
}
