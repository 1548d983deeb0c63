using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.StoreState>]

namespace Quorzel;

/// <summary>What is sold, and what the player owns.</summary>
public sealed class StoreState : Slice<StoreState>
{
    public StoreItems? storeItems;
    public List<UserItem>? myItems;
    public Item? previewItem;

    /// <summary>The owned items that were active when they came, in ascending order.</summary>
    public long[]? originalActiveItems;
    public string? storeWindowName;

    /// <summary>The category that the store's screen is asked to open, or empty.</summary>
    public string? popupName;

    /// <summary>By product id.</summary>
    public Dictionary<string, string?>? productsPrice;
    public Advertisements? storeAdsBanner;
}
