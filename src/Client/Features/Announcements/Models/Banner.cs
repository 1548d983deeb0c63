namespace Quorzel.Models;

/// <summary>A picture that opens a link: `url` within the client, `external_url` in the browser.</summary>
public class Banner
{
    public long id;
    public string? name;
    public string? image_url;
    public string? url;
    public string? external_url;

    public virtual Banner Clone() => (Banner)MemberwiseClone();
}

public class SuperOfferBanner : Banner
{
    public SuperOffer? super_offer;
    public bool is_static_banner;

    public override SuperOfferBanner Clone() => (SuperOfferBanner)MemberwiseClone();
}

/// <summary>A game's banner in the games list.</summary>
public class GameBanner
{
    public int id;
    public string? game_module;
    public string? banner_image;

    public GameBanner Clone() => (GameBanner)MemberwiseClone();
}
