using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>Sells for real money, as the shops of phones do. What was paid and is not confirmed, it tells of again.</summary>
interface IPlatformShop
{
    /// <summary>Said where nothing is for sale.</summary>
    const string Unavailable = "PurchasingUnavailable";

    /// <param name="done">Takes what it knows of them, or the name of an error.</param>
    void Find(IReadOnlyCollection<InAppStoreIdentifier> products, Action<IReadOnlyList<ShopProduct>, string?> done);

    /// <param name="replaced">The subscription that ends with this one.</param>
    /// <param name="note">Comes back with the purchase, whenever that is.</param>
    /// <param name="done">Takes the purchase or the name of an error, and neither if the player has thought better of it.</param>
    void Buy(ShopProduct product, ShopProduct? replaced, string note, Action<ShopPurchase?, string?> done);

    void FindUnconfirmed(Action<IReadOnlyList<ShopPurchase>> done);

    /// <summary>The player has got what was paid for.</summary>
    void Confirm(ShopPurchase purchase);
}

/// <param name="PriceText">As the shop writes it, with its currency.</param>
sealed record ShopProduct(
    string Id,
    ProductType Type,
    string Title,
    string PriceText,
    decimal Price,
    string Currency,
    bool IsAvailable = true
);

/// <summary>A product that was paid for. No record: its receipt must not get into a log.</summary>
sealed class ShopPurchase
{
    public required string TransactionId { get; init; }
    public required string ProductId { get; init; }

    /// <summary>Known even before the product is.</summary>
    public required ProductType Type { get; init; }
    public required string Receipt { get; init; }
    public required string Note { get; init; }
}
