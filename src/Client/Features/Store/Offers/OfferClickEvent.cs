using Quorzel.Models;

namespace Quorzel;

/// <summary>A player has pressed an offer.</summary>
public sealed class OfferClickEvent(Offer? offer, SuperOffer? superOffer) : AbstractEvent("offer_clicked")
{
    public OfferClickDetails offer_details = new(offer?.id ?? -1, superOffer?.id ?? -1, offer?.super_offer_id ?? -1);
}

public sealed record OfferClickDetails(int offer_id, int super_offer_id, int offer_internal_super_offer_id);
