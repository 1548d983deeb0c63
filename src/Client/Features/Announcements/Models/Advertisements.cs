namespace Quorzel.Models;

/// <summary>The store's banners that pay tokens for watching ads.</summary>
public class Advertisements
{
    public AdsBanner[]? advertisements;

    public Advertisements Clone() => (Advertisements)MemberwiseClone();
}

public class AdsBanner
{
    public int id;
    public int tokens;
    public string? placement_key;
    public string? banner_url;
}
