using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

[assembly: Feature<Store>]

namespace Quorzel.LocalServer.Features;

/// <summary>Sells items, offers and premium days for tokens.</summary>
sealed class Store : Feature
{
    const int SuperOffer = 1, ZorvaDayPrice = 400;

    // Their price counts for any time; that of all others for a day.
    static readonly string[] pricedWhole = ["xps", "game_table", "pool_cue", "zadezuza_table"];
    static readonly int[] premiumDays = [7, 30, 90];

    static readonly CatalogueItem[] items =
    [
        Colour(1101, "seat_color_emerald", "seat_color", "#2F9E6E", "مقعد زمردي", "Emerald seat"),
        Colour(1102, "seat_color_ruby", "seat_color", "#C2334D", "مقعد ياقوتي", "Ruby seat"),
        Colour(1111, "font_color_gold", "font_color", "#E0B040", "كتابة ذهبية", "Golden writing"),
        new(5101, "xps_half_more", "xps") { Arabic = "معزّز", English = "Booster", Value = "1.5", Price = 900, Days = [3] },
    ];

    static readonly Offer[] offers =
    [
        new(11, 500, "medium", MostPerPlayer: 3, new() { Items = [new(1101, Days: 30), new(1111, Days: 7)] }),
        new(12, 1200, "small", MostPerPlayer: 1, new() { PremiumDays = 7 }),
        new(13, 0, "small", MostPerPlayer: 1, new() { Tokens = 250 }),
    ];

    public override IEnumerable<CatalogueItem> Items => items;

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("GET", "items/store_items.json", request => ApiAnswer.Ok(new JObject { ["store_items"] = Describe(request) }));
        requests.Add("POST", "items/purchase_item", SellItem);
        requests.Add("POST", "offers/check_offer", request => FindOffer(request) is { } offer
            ? ApiAnswer.Ok(new JObject { ["offer"] = Describe(offer, request.Player!) })
            : ApiAnswer.Refused(422, "This offer is over"));
        requests.Add("POST", "offers/buy_offer", SellOffer);
        requests.Add("POST", "zorva_for_tokens", SellPremium);
        requests.Add("GET", "instant_purchases", _ => ApiAnswer.Ok(new JObject { ["title"] = "", ["tokens_bundles"] = new JArray(), ["super_offers"] = new JArray() }));
    }

    static CatalogueItem Colour(int id, string name, string kind, string colour, string arabic, string english) =>
        new(id, name, kind) { Arabic = arabic, English = english, Value = colour, Price = 40, Days = [7, 30, 90] };

    /// <summary>None for a time that it is not sold for.</summary>
    static int? PriceOf(CatalogueItem item, double? days) =>
        !item.Days.Contains(days) ? null : pricedWhole.Contains(item.Kind) || days is not { } time ? item.Price : (int)Math.Min(item.Price * time, int.MaxValue);

    ApiAnswer SellItem(ApiRequest request)
    {
        double? days = request.Body["duration"] is { Type: JTokenType.Float or JTokenType.Integer } duration ? (double)duration : null;
        if (State.Catalogue.Find(request.Body["item_id"]) is not { Price: > 0 } item || PriceOf(item, days) is not { } price) return ApiAnswer.Refused(422, "This is not for sale");
        return State.Belongings.Trade(request.Player!, new() { Tokens = price }, new() { Items = [new(item.Id, Days: days)] }, "item")
            ? ApiAnswer.Ok(new JObject { ["store_items"] = Describe(request) })
            : TooDear;
    }

    ApiAnswer SellOffer(ApiRequest request)
    {
        if (FindOffer(request) is not { } offer) return ApiAnswer.Refused(422, "This offer is over");
        var bought = RecordOf<Bought>(request.Player!).Offers;
        if (bought.GetValueOrDefault(offer.Id) >= offer.MostPerPlayer) return ApiAnswer.Refused(422, "You have had this offer already");
        if (!State.Belongings.Trade(request.Player!, new() { Tokens = offer.Price }, offer.Goods, "offer")) return TooDear;
        bought[offer.Id] = bought.GetValueOrDefault(offer.Id) + 1;
        Save();
        return ApiAnswer.Ok(new JObject { ["offer"] = Describe(offer, request.Player!) });
    }

    ApiAnswer SellPremium(ApiRequest request)
    {
        if (!int.TryParse(request.Body["duration"]?.ToString(), CultureInfo.InvariantCulture, out var days) || !premiumDays.Contains(days)) return ApiAnswer.Refused(422, "This is not for sale");
        return State.Belongings.Trade(request.Player!, new() { Tokens = days * ZorvaDayPrice }, new() { PremiumDays = days }, "zorva") ? ApiAnswer.Ok(new JObject()) : TooDear;
    }

    static ApiAnswer TooDear => ApiAnswer.Refused(422, "Not enough tokens");

    static Offer? FindOffer(ApiRequest request) =>
        (int?)request.Body["super_offer_id"] == SuperOffer ? Array.Find(offers, offer => offer.Id == (int?)request.Body["offer_id"]) : null;

    JObject Describe(ApiRequest request) => new()
    {
        ["items"] = new JArray(State.Catalogue.All.Where(item => item.Price > 0).Select(item => item.Describe(request))),
        ["super_offers"] = new JArray(new JObject
        {
            ["id"] = SuperOffer,
            ["name"] = request.Locale == "ar" ? "عروض اليوم" : "Today's offers",
            ["add_to_store"] = true,
            ["until_ends"] = (int)(State.Time.GetUtcNow().Date.AddDays(1) - State.Time.GetUtcNow().UtcDateTime).TotalSeconds,
            ["template"] = new JObject(),
            ["offers"] = new JArray(offers.Select(offer => Describe(offer, request.Player!))),
        }),
        ["tokens"] = new JArray(),
        ["zorva"] = new JArray(premiumDays.Select(days => new JObject { ["id"] = days, ["category"] = "zorva", ["amount"] = days, ["duration"] = days, ["tokens"] = days * ZorvaDayPrice })),
        ["days_played_for_zorva"] = 0,
        ["should_rewarded"] = false,
    };

    JObject Describe(Offer offer, Account player)
    {
        var bought = RecordOf<Bought>(player).Offers.GetValueOrDefault(offer.Id);
        return new()
        {
            ["id"] = offer.Id,
            ["super_offer_id"] = SuperOffer,
            ["price"] = offer.Price,
            ["payment_method"] = "tokens",
            ["size"] = offer.Size,
            ["max_per_user"] = offer.MostPerPlayer,
            ["user_bought_quantity"] = bought,
            ["reached_limit"] = bought >= offer.MostPerPlayer,
            ["disabled"] = bought >= offer.MostPerPlayer,
            ["items"] = new JArray(offer.Goods.Items.Select(item => item.ItemId)),
            ["offer_items"] = new JArray(offer.Goods.Items.Select(item => item.Describe(State.Catalogue.Find(item.ItemId)!))),
            ["tokens"] = offer.Goods.Tokens,
            ["zorva_day"] = offer.Goods.PremiumDays,
        };
    }

    sealed record Offer(int Id, int Price, string Size, int MostPerPlayer, Bundle Goods);

    sealed class Bought
    {
        public Dictionary<int, int> Offers { get; set; } = [];
    }
}
