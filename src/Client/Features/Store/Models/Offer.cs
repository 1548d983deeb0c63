namespace Quorzel.Models;

public class Offer
{
    public int id;
    public int super_offer_id;
    public int price;
    public int max_per_user;
    public int quantity;
    public int bought_quantity;
    public string? image;

    /// <summary>Stands in where a static template's offer has no <see cref="image"/>.</summary>
    public string? secondary_image;
    public int until_ends;
    public bool? disabled;
    public bool reached_limit;
    public string[]? engine_assets_names;
    public List<int>? item_emotes_ids;

    /// <summary>The offers that this one replaces once a promotion code reveals it.</summary>
    public List<int>? offers_ids_to_hide;
    public string? android_store_identifier;
    public string? ios_store_identifier;
    public string? huawei_store_identifier;

    /// <summary>The name of an <see cref="OfferSize"/>.</summary>
    public string? size;
    public int rank;

    /// <summary>"in_app_purchase", "ads_views", or anything else for tokens.</summary>
    public string? payment_method;
    public int discount_percentage;
    public string? scratched_price;
    public string? notes;
    public bool new_ribbon;
    public List<int>? items;
    public List<OfferItem>? offer_items;
    public int tokens;
    public int? silver_tokens;
    public int zorva_day;
    public ProgressiveAdsDetails? progressive_ads_details;
    public int user_bought_quantity;

    /// <summary>The product that the platform's store sells the offer as.</summary>
    public string? GetStoreIdentifier() =>
        DeviceHelper.IsIphone() ? ios_store_identifier
        : DeviceHelper.IsAndroidPlatform() ? android_store_identifier
        : DeviceHelper.IsHuaweiPlatform() ? huawei_store_identifier
        : null;

    public bool IsOneItemOffer() => size is nameof(OfferSize.small) or nameof(OfferSize.extra_small);

    public bool IsProgressiveAdOffer() => payment_method == "ads_views" && progressive_ads_details?.max_views != null;

    /// <summary>Copies the offer without its silver tokens and what this user has bought of it.</summary>
    public Offer Clone()
    {
        var copy = (Offer)MemberwiseClone();
        copy.silver_tokens = null;
        copy.user_bought_quantity = 0;
        return copy;
    }

    public class OfferItem
    {
        public int id;
        public int amount;
        public float duration_days;
        public MiniItem? mini_item;
    }

    /// <summary>How far the user is with an offer paid by watching advertisements.</summary>
    public class ProgressiveAdsDetails
    {
        public int? max_views;
        public int current_views;
    }
}

public enum OfferSize
{
    large,
    medium,
    small,
    extra_small,
    banner,
    nano,
}

/// <summary>An offer sent again after a change.</summary>
public class UpdatedOffer
{
    public Offer? offer;
}
