using Quorzel.Models;

namespace Quorzel.Store.Subscriptions;

/// <summary>A tier that users can subscribe to. Gradients are HTML colours.</summary>
public class Subscription
{
    public int id;
    public string? tier;
    public string? translated_tier;
    public int tier_order;
    public bool purchasable;
    public int daily_tokens;
    public InAppProduct? in_app_product;
    public string? image;
    public string[]? login_gradient;
    public string[]? name_icon_gradient;
    public string[]? profile_gradient;
    public string[]? details_bg_gradient;
    public string[]? price_bg_gradient;
    public string[]? banner_gradient;
    public string? name_icon_image;

    /// <summary>The benefits, a line each.</summary>
    public string[]? prize_info;
    public Item? profileCover;
}
