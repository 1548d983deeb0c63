/*
 * Shows offers paid with cards as a section of rows. LoadOffers keeps the open offers, hides the
 * section if there are none, fits the number of rows to them and calls Init on each. Init works
 * out the progress from the cards owned, fills the row with either silver tokens or an item, and
 * has its button open the offer's popup.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.MyItems;

namespace Quorzel.Collectables;

/// <summary>Something that can be had for cards.</summary>
sealed class CollectableOfferUI : Component
{
    public CollectionCard Card { get; init; } = null!;

    public static string? SilverTokensPicture =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.offers_silver_tokens_image_url;

    public static SceneObject Build() => CollectionCard.Row(card => new CollectableOfferUI { Card = card });

    /// <summary>Of several offers only the first is shown.</summary>
    public void Init(CollectableSuperOffer superOffer)
    {
        // An empty or missing list leaves the row as it was.
        if (superOffer.offers is not [var offer, ..])
            return;
        var required = offer.collectable_payment_details?.required_collectable_items ?? [];
        // An offer without items, be the list null or empty, is taken to give silver tokens. This
        // also keeps the [0] below within range.
        var givesSilver = offer.offer_items is not { Count: > 0 };
        // The goal is the sum of all cards asked for: two of one and one of another make 3.
        Card.RenderProgress(
            CollectablesHelper.GetNumberOfOwnedCollectablesFromRequired(SignedIn.User?.collectables, required),
            required.Values.Sum(),
            isStarted: givesSilver,
            isComplete: false,
            givesSilver ? "collectables.silver_tokens_offer_purchase_label" : "collectables.unlock_label",
            givesSilver ? "store" : null
        );
        if (givesSilver)
            RenderSilverTokens(offer);
        else
            RenderItem(offer.offer_items![0]);
        // A new list replaces the old handlers, so a row that is used again opens only its present
        // offer.
        Card.Button.Clicked = new() { () => CollectablesPopupsHelper.ShowCollectablesOfferPopup(superOffer.until_ends, offer) };
    }

    void RenderItem(Offer.OfferItem given) => ItemsHelpers.GetItem(given.mini_item, item =>
        {
            // The answer may come after the row is gone. Without an item the row keeps what it
            // shows.
            if (this == null || item is null)
                return;
            Card.Title.Text = MyItemsHelper.GetShortendTitle(item.GetName(), 18)!;
            // With no formatted duration, the term for zero is shown instead.
            Card.Level.Text = ItemsHelpers.GetFormattedItemDuration(given.duration_days)
                ?? I18n.T("collectables.offers.item_duration.zero");
            Card.Render(item);
        });

    void RenderSilverTokens(CollectableOffer offer)
    {
        // A missing amount is shown as 0.
        Card.Title.Text = (offer.silver_tokens ?? 0).Grouped();
        Card.Level.Text = I18n.T("collectables.onboarding.instruction_silver_tokens");
        Card.Render(SilverTokensPicture);
    }
}

/// <summary>All that can be had for cards today.</summary>
sealed class CollectablesOffersSection : KitObject
{
    readonly CollectablesSectionHeader sectionHeader = new("Header");
    readonly SceneObject contentHolder = new Column("Offers", Theme.Space.BetweenTargets) { ExpandsWidth = true };

    public CollectablesOffersSection()
        : base("Offers")
    {
        // Hidden until LoadOffers finds something to show.
        Object.ActiveSelf = false;
        Components.Add(new VerticalGroup { ExpandsWidth = true, Spacing = Theme.Space.BetweenTargets });
        Children.Add(sectionHeader);
        Children.Add(contentHolder);
    }

    /// <summary>What the player has bought as often as he may is left out.</summary>
    public void LoadOffers(IEnumerable<CollectableSuperOffer> superOffers)
    {
        // Only the first offer of each group is judged, as it is the one that a row shows. The
        // list is made once because it is counted, indexed and walked below.
        var open = superOffers.Where(static one => one.offers is [var offer, ..] && !CollectablesOfferPopup.IsClaimed(offer)).ToList();
        Object.SetActive(open.Count > 0);
        if (open.Count > 0)
            sectionHeader.Init(
                "collectables.offers_section_title",
                "collectables.offers_section_subtitle",
                CollectablesPopupsHelper.InfoPopupType.Rewards,
                open[0].until_ends
            );
        // Rows are reused: with five rows and three open offers two are destroyed, with two rows
        // one is added. The array keeps the walk apart from the children that Destroy may change.
        foreach (var surplus in contentHolder.Children.Skip(open.Count).ToArray())
            surplus.Destroy();
        while (contentHolder.Children.Count < open.Count)
            contentHolder.Children.Add(CollectableOfferUI.Build());
        // Pairs rows and offers by position, so each row is filled anew, whatever it showed
        // before.
        foreach (var (card, offer) in contentHolder.Children.Zip(open))
            card.Get<CollectableOfferUI>()!.Init(offer);
    }
}
