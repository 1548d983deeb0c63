using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Items;

/// <summary>What is given to a player, or taken from him, at once: a prize, a price, what an offer holds.</summary>
sealed record Bundle
{
    public static readonly Bundle Nothing = new();

    public int Tokens { get; init; }

    public int SilverTokens { get; init; }

    public int PremiumDays { get; init; }

    /// <summary>Of experience. They can be given, but pay for nothing.</summary>
    public int Points { get; init; }

    public IReadOnlyList<BundledItem> Items { get; init; } = [];

    public bool HasNegatives => Tokens < 0 || SilverTokens < 0 || PremiumDays < 0 || Points < 0 || Items.Any(item => item.Amount < 0);

    /// <summary>As "rewards" and "reward_bundle" tell it.</summary>
    public JObject Describe(Catalogue catalogue)
    {
        var items = Items.Select(item => (item, known: catalogue.Find(item.ItemId))).Where(entry => entry.known is not null).ToList();
        return new()
        {
            ["tokens"] = Tokens,
            ["zorva_days"] = PremiumDays,
            ["xps"] = Points,
            ["mini_items"] = new JArray(items.Select(entry => entry.known!.Reference())),
            ["items_details"] = new JArray(items.Select(entry => entry.item.Describe(entry.known!))),
        };
    }

    /// <summary>In the newer form, which knows silver tokens.</summary>
    public JObject DescribeNewer(Catalogue catalogue) =>
        new()
        {
            ["tokens"] = Tokens,
            ["silver_tokens"] = SilverTokens,
            ["zorva_days"] = PremiumDays,
            ["xps"] = Points,
            ["items"] = new JArray(
                Items.Select(item => catalogue.Find(item.ItemId) is { } known ? item.Describe(known) : null).OfType<JObject>()
            ),
        };

    /// <summary>As the goods of an offer, which a player may buy so often.</summary>
    public JObject DescribeOffer(Catalogue catalogue, int bought, int mostPerPlayer) =>
        new()
        {
            ["max_per_user"] = mostPerPlayer,
            ["user_bought_quantity"] = bought,
            ["reached_limit"] = bought >= mostPerPlayer,
            ["disabled"] = bought >= mostPerPlayer,
            ["items"] = new JArray(Items.Select(item => item.ItemId)),
            ["offer_items"] = new JArray(Items.Select(item => item.Describe(catalogue.Find(item.ItemId)!))),
        };
}

/// <param name="Days">How long each lasts once it is used; none for ever.</param>
sealed record BundledItem(int ItemId, int Amount = 1, double? Days = null)
{
    public JObject Describe(CatalogueItem item) =>
        new()
        {
            ["id"] = ItemId,
            ["item_version"] = item.Version,
            ["mini_item"] = item.Reference(),
            ["amount"] = Amount,
            ["duration_days"] = Days,
            ["applies_on"] = item.Kind,
        };
}
