using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class StoreModelTests
{
    [Fact]
    public void Every_change_of_a_super_offer_reaches_the_list_of_all_offers()
    {
        var catalogue = Json.Read<StoreItems>(
            """
            {"super_offers": [{"id": 1, "offers": [{"id": 10}, {"id": 11}]}, {"id": 2}]}
            """
        )!;

        catalogue.AddOffer(2, new Offer { id = 20 });
        catalogue.UpdateOffer(1, new Offer { id = 11, price = 5 });
        catalogue.UpdateOffer(99, new Offer { id = 10, price = 5 });
        catalogue.AddSuperOffer(new SuperOffer { id = 3, offers = [new Offer { id = 30 }] });

        Assert.Equal([(10, 0), (11, 5), (20, 0), (30, 0)], catalogue.allOffers!.Select(offer => (offer.id, offer.price)));
    }

    [Theory]
    [InlineData("emote", false)]
    [InlineData("game_table", true)]
    public void A_copied_catalogue_differs_by_its_game_tables(string kind, bool changed)
    {
        var catalogue = new StoreItems { items = [new Item { applies_on = kind }], tokens = [new InAppProduct()] };

        Assert.Equal(changed, catalogue.Changed(catalogue.Clone()));
        Assert.False(catalogue.Changed(catalogue));
        Assert.True(catalogue.Changed(null));
    }

    [Theory]
    [InlineData("""{"size": "extra_small", "payment_method": "ads_views", "progressive_ads_details": {"max_views": 3}}""", true, true)]
    [InlineData("""{"size": "nano", "payment_method": "ads_views", "progressive_ads_details": {"max_views": null}}""", false, false)]
    [InlineData("""{"payment_method": "ads_views"}""", false, false)]
    public void Tells_the_kinds_of_offers_apart(string json, bool oneItem, bool progressiveAd)
    {
        var offer = Json.Read<Offer>(json)!;

        Assert.Equal((oneItem, progressiveAd), (offer.IsOneItemOffer(), offer.IsProgressiveAdOffer()));
    }

    [Theory]
    [InlineData("\"Subscription\"")]
    [InlineData("1")]
    public void The_kind_of_a_product_travels_by_name(string kind)
    {
        var product = Json.Read<InAppStoreIdentifier>($$"""{"identifier": "gold", "type": {{kind}}}""");

        Assert.Equal("""{"identifier":"gold","type":"Subscription"}""", Json.Write(product));
        Assert.Equal(2, product!.ToProductType());
    }
}
