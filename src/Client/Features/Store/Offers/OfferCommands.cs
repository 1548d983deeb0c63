using Newtonsoft.Json.Linq;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.Store.OfferCommands>]

namespace Quorzel.Store;

/// <summary>What the server pushes about offers.</summary>
abstract class OfferCommands : IAtLoad
{
    static readonly JsonMergeSettings merging = new()
    {
        MergeArrayHandling = MergeArrayHandling.Union,
        MergeNullValueHandling = MergeNullValueHandling.Merge,
    };

    public static void AtLoad()
    {
        MuxReceiver.Handle("updateOffer", frame => Update((JObject)frame[1]));
        // It is in the language of before.
        I18n.LanguageChanged.Add(static () => UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetStoreItems(null)));
        MuxReceiver.Handle("superOfferPopUp", frame => OffersPopUpRenderer.Enqueue(Json.Read<SuperOffer>(frame[1])!));
    }

    /// <summary>Takes over what has changed of an offer.</summary>
    static void Update(JObject change)
    {
        if (
            UniduxWrapper.State.GetState<StoreState>().storeItems?.GetAllOffers().Find(offer => offer.id == (int?)change["id"])
            is not { } known
        )
            return;
        // As the model writes them: otherwise what both hold would be in the offer twice.
        if (change["offer_items"] is JArray things)
            change["offer_items"] = Json.Parse(Json.Write(Json.Read<List<Offer.OfferItem>>(things)));
        var merged = JObject.Parse(Json.Write(known));
        merged.Merge(change, merging);
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.MergeOffer(Json.Read<Offer>(merged)!));
    }
}
