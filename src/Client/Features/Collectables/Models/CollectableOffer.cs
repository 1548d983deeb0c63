/*
 * Describes offers paid with collectables and makes copies of them that have their own lists and
 * payment details.
 */
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>An offer that is paid with collectables.</summary>
public class CollectableOffer : Offer
{
    public CollectablePaymentDetails? collectable_payment_details;

    /// <summary>
    /// Hides the base method instead of overriding it, so only calls through this type copy the
    /// payment details. The cast needs the base to return an object of the same runtime type.
    /// </summary>
    public new CollectableOffer Clone()
    {
        var copy = (CollectableOffer)base.Clone();
        copy.collectable_payment_details = collectable_payment_details?.Clone();
        return copy;
    }
}

public class CollectableSuperOffer
{
    public int id;
    public string? name;
    public List<CollectableOffer>? offers;

    /// <summary>In seconds.</summary>
    public int until_ends;

    public CollectableSuperOffer Clone()
    {
        var copy = (CollectableSuperOffer)MemberwiseClone();
        copy.offers = offers?.ConvertAll(offer => offer.Clone());
        return copy;
    }
}
