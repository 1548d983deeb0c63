/*
 * Buys a collectable offer and fetches the offers that can supply missing silver tokens. A
 * purchase runs from the server's answer through Unpack to the claiming popup, and the caller's
 * onSuccess is invoked only from that popup's callback, not when the answer arrives.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel.Collectables;

public static partial class CollectablesActions
{
    /// <param name="onSuccess">Takes the offer as it stands now, once the player has seen what it has brought.</param>
    public static void PurchaseCollectableOffer(CollectableOffer offer, Action<CollectableOffer>? onSuccess, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            "offers/buy_offer",
            new() { ["offer_id"] = offer.id, ["super_offer_id"] = offer.super_offer_id },
            answer =>
            {
                // If the answer carries no offer, the one passed in stands for it, so the popup
                // and onSuccess still have something to work with.
                var bought = Json.Read<CollectableOffer>(answer["offer"]) ?? offer;
                QuorzelBundleClaimingPopup.Show(Unpack(bought), I18n.T("collectables.claim_moment"), withoutFading: false, () =>
                    onSuccess?.Invoke(bought)
                );
            },
            onFailure,
            onNoAnswer: CommonPopupsHelper.ShowMayBePaidPopup
        );

    /// <summary>What helps out a player who lacks silver tokens.</summary>
    public static void GetSilverTokensOffers(Action<SuperOffer> onSuccess, string tokensNeeded, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "get",
            "special_items_store/silver_tokens_offers",
            new() { ["tokens_needed"] = tokensNeeded },
            answer => onSuccess(Json.Read<SuperOffer>(answer)!),
            onFailure
        );

    static QuorzelBundle Unpack(CollectableOffer bought)
    {
        var bundle = new QuorzelBundle();
        // Takes only the first id: items [7, 9] give one entry with id 7. A null or empty list
        // leaves bundle.items as it was created.
        if (bought.items is [var id, ..])
            bundle.items = [new() { id = id, mini_item = bought.offer_items?.FirstOrDefault()?.mini_item }];
        if (bought.silver_tokens > 0)
            bundle.silver_tokens = bought.silver_tokens;
        return bundle;
    }
}
