/*
 * Drives the button on a card that is paid with watched adverts. SetAttachedOffer hands in the
 * offer; a press goes through OnButtonClick to the next advert or, at full count, to
 * OfferUI.OfferClick. OnProgressiveAdsViewsProgress writes the new count into the offer, redraws
 * the button and merges the offer into the store state. In between a popup may show the progress,
 * and it gets OnButtonClick as its callback too. Both counts are read from the attached offer's
 * progressive_ads_details.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

namespace Quorzel.Ads.ProgressiveAds;

/// <summary>Lies on the card of an offer that is paid by watching adverts: it shows the next one, and sells once all were watched.</summary>
sealed class ProgressiveAdsOffer : ProgressiveAdsPlacement
{
    /// <summary>
    /// The one popup id under which the progress is shown, turned into a claim and dismissed; these
    /// calls must keep using the same one.
    /// </summary>
    const string Progress = "progressive_ads_watched_progress_popup";

    /// <summary>
    /// Starts as an empty offer, so the counts can be read before SetAttachedOffer was called.
    /// </summary>
    Offer attachedOffer = new();
    bool isForSale,
        isInPopup;

    public required AdvertButton button { get; init; }
    public required OfferUI offerUI { get; init; }

    /// <summary>Shows what the offer has given: each of its things in turn.</summary>
    public static void ShowClaimMoment(Offer offer)
    {
        PopupsScheduler.Dismiss(Progress);
        ProgressiveAdsShowClaimedItemsPopup.Show(GoodsOf(offer));
    }

    /// <param name="isForSale">Not yet bought as often as players may.</param>
    public void SetAttachedOffer(Offer offer, bool isForSale)
    {
        // Compared before the fields are overwritten in the next step; the other way round it
        // would hold each time and the button would not be redrawn.
        var isAsShown = offer == attachedOffer && isForSale == this.isForSale;
        (attachedOffer, this.isForSale) = (offer, isForSale);
        // A disabled card is not redrawn here, since WhenEnabled does it when the card comes back.
        if (!isAsShown && IsActiveAndEnabled)
            UpdateViewsCounter();
    }

    public void OnButtonClick()
    {
        // An offer without progressive_ads_details has 0 of 0 views, so it passes this test and
        // goes to OfferClick without any advert.
        if (CurrentViewsCounts() >= RewardRequiredViewsCount())
        {
            offerUI.OfferClick(attachedOffer);
            return;
        }
        CountFor("Offer", attachedOffer.id);
        RequestAndShow();
    }

    public override int RewardRequiredViewsCount() => attachedOffer.progressive_ads_details?.max_views ?? 0;

    public override int CurrentViewsCounts() => attachedOffer.progressive_ads_details?.current_views ?? 0;

    public override void OnProgressiveAdsViewsProgress(int updatedViewsCount)
    {
        attachedOffer.progressive_ads_details!.current_views = updatedViewsCount;
        UpdateViewsCounter();
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.MergeOffer(attachedOffer));
        // No progress popup after the last advert or without the setting: with 5 views required,
        // counts 1 to 4 can open it and 5 does not.
        if (updatedViewsCount >= RewardRequiredViewsCount() || SignedIn.Settings is not { progressive_ads_middle_screen: true })
            return;
        isInPopup = true;
        ProgressiveAdsRewardProgressPopup.Show(
            Progress,
            new(attachedOffer.progressive_ads_details),
            GoodsOf(attachedOffer),
            CooldownTimerPlacement.Offers,
            OnButtonClick
        );
    }

    public override void OnProgressiveAdsReceivedReward() => ProgressiveAdsRewardProgressPopup.ShowClaimButton(Progress);

    /// <summary>Adverts seen elsewhere make all places pause.</summary>
    protected override void WhenEnabled() => UpdateViewsCounter();

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (isInPopup)
            PopupsScheduler.Dismiss(Progress);
    }

    void UpdateViewsCounter()
    {
        // At 2 of 5 the button shows the views, at 5 of 5 the claim. An offer that is not for sale
        // shows the bought word whatever its count.
        var hasViewsLeft = CurrentViewsCounts() < RewardRequiredViewsCount();
        if (!isForSale)
            button.ShowWord("offers.bought");
        else if (hasViewsLeft)
            button.ShowViews(CurrentViewsCounts(), RewardRequiredViewsCount());
        else
            button.ShowClaim();
        button.Rest(CooldownTimerPlacement.Offers, hasViewsLeft && isForSale);
        if (!isForSale)
            (button.Component.interactable, button.Button.IsResting) = (false, true);
    }

    /// <summary>
    /// mini_items leaves out entries without a MiniItem, whereas items_details keeps one for each
    /// entry, so the two lists can differ in length.
    /// </summary>
    static RewardBundle GoodsOf(Offer offer) =>
        new()
        {
            tokens = offer.tokens,
            zorva_days = offer.zorva_day,
            mini_items = [.. (offer.offer_items ?? []).Select(static entry => entry.mini_item).OfType<MiniItem>()],
            items_details = (offer.offer_items ?? []).ConvertAll(static entry => new ItemDetails
            {
                id = entry.id,
                mini_item = entry.mini_item,
                amount = entry.amount,
                duration_days = entry.duration_days,
            }),
        };
}
