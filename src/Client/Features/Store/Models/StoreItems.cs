/*
 * Holds the store's catalogue of items, super offers, tokens and memberships, and answers queries
 * about it. Offers live inside super offers, while allOffers is a flat list of the same records.
 * The methods that change offers go through Update or AddSuperOffer, which rebuild that flat list
 * afterwards. Changed compares a new catalogue with this one, mostly by counts.
 */
namespace Quorzel.Models;

/// <summary>The store's whole catalogue.</summary>
public class StoreItems
{
    public Item[]? items;
    /// <summary>
    /// Code that edits this list directly must call UpdateAllOffers itself, or allOffers falls
    /// behind.
    /// </summary>
    public List<SuperOffer>? super_offers = [];

    /// <summary>The offers as they first came.</summary>
    public List<Offer>? originalOffers;
    public InAppProduct[]? tokens;
    public InAppProduct[]? zorva;
    public int days_played_for_zorva;
    public bool should_rewarded;

    /// <summary>The offers of every super offer; kept up by the updates below.</summary>
    public List<Offer>? allOffers = [];

    /// <summary>
    /// Copies the records as well as the lists, so changing a copied offer leaves this catalogue
    /// alone. A null list stays null. The flat allOffers is not carried over; it starts empty in
    /// the copy until UpdateAllOffers fills it.
    /// </summary>
    public StoreItems Clone() =>
        new()
        {
            items = items?.Select(item => item.Clone()).ToArray(),
            super_offers = super_offers?.Select(superOffer => superOffer.Clone()).ToList(),
            originalOffers = originalOffers?.Select(offer => offer.Clone()).ToList(),
            tokens = tokens?.Select(product => product.Clone()).ToArray(),
            zorva = zorva?.Select(product => product.Clone()).ToArray(),
            days_played_for_zorva = days_played_for_zorva,
            should_rewarded = should_rewarded,
        };

    /// <summary>
    /// Keeps the catalogue's order, and passes over items that have no kind.
    /// </summary>
    public List<Item> GetItemsByAppliesOn(IEnumerable<string> kinds) =>
        (items ?? []).Where(item => item.applies_on != null && kinds.Contains(item.applies_on)).ToList();

    public List<Item> GetItemsByAppliesOn(string kind) => (items ?? []).Where(item => item.applies_on == kind).ToList();

    public List<Item> GetEmotesItem() => GetItemsByAppliesOn("emote");

    /// <summary>
    /// Makes a new list on each call, in the order of the super offers: groups of two and three
    /// offers give five. A super offer without offers adds nothing.
    /// </summary>
    public List<Offer> GetAllOffers() => (super_offers ?? []).SelectMany(superOffer => superOffer.offers ?? []).ToList();

    public List<SuperOffer>? GetAllSuperOffers() => super_offers;

    public bool IsSuperOffersEmpty() => super_offers is not { Count: > 0 };

    public void UpdateOffers(int superOfferId, List<Offer>? offers) => Update(superOfferId, superOffer => superOffer.UpdateOffers(offers));

    public void UpdateOffer(int superOfferId, Offer offer) => Update(superOfferId, superOffer => superOffer.UpdateOffer(offer));

    public void AddOffer(int superOfferId, Offer offer) => Update(superOfferId, superOffer => superOffer.AddOffer(offer));

    public void AddSuperOffer(SuperOffer superOffer)
    {
        (super_offers ??= []).Add(superOffer);
        UpdateAllOffers();
    }

    /// <summary>
    /// Refills the same list instead of replacing it, so whoever holds a reference to it sees the
    /// new offers.
    /// </summary>
    public void UpdateAllOffers()
    {
        allOffers ??= [];
        allOffers.Clear();
        allOffers.AddRange(GetAllOffers());
    }

    /// <summary>Whether a catalogue that just came differs from this one, as far as the screens must know.</summary>
    public bool Changed(StoreItems? other) =>
        other == null
        || items?.Length != other.items?.Length
        // The tables are drawn from the very records, so new records count as a change.
        || !GetItemsByAppliesOn("game_table").SequenceEqual(other.GetItemsByAppliesOn("game_table"))
        || super_offers?.Count != other.super_offers?.Count
        || tokens?.Length != other.tokens?.Length
        || zorva?.Length != other.zorva?.Length
        || days_played_for_zorva != other.days_played_for_zorva
        || should_rewarded != other.should_rewarded;

    /// <summary>
    /// Applies the change to the first super offer with this id, then rebuilds allOffers. With an
    /// unknown id, nothing changes and nothing is rebuilt.
    /// </summary>
    void Update(int superOfferId, Action<SuperOffer> change)
    {
        if (super_offers?.Find(superOffer => superOffer.id == superOfferId) is not { } found)
            return;
        change(found);
        UpdateAllOffers();
    }
}

/// <summary>What the instant-purchase popup offers.</summary>
public class StoreInstantItems
{
    public InAppProduct[]? tokens_bundles;
    public SuperOffer[]? super_offers;
    /// <summary>
    /// Takes the place of the popup's general heading unless it is null or empty.
    /// </summary>
    public string? title;
}
