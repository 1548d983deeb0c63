namespace Quorzel.Models;

/// <summary>A product as the platform's store sells it.</summary>
public class JProduct
{
    const char RightToLeftMark = '\u200F';
    const int Micro = 1_000_000;

    public ProductType type;

    public string? id { get; set; }

    /// <summary>As the store writes it, with its currency.</summary>
    public string? price { get; set; }

    /// <summary>In whole units of that currency.</summary>
    public int priceAmount { get; set; }
    public bool availableToPurchase { get; set; }

    public static JProduct Of(string id, ProductType type, string? price, decimal amount, bool availableToPurchase) =>
        new()
        {
            id = id,
            type = type,
            price = price?.Replace($"{RightToLeftMark}", "") ?? "",
            priceAmount = Whole(amount),
            availableToPurchase = availableToPurchase,
        };

    /// <summary>This store does not say what kind a product is, nor whether it may be bought.</summary>
    /// <param name="microPrice">In millionths of the currency.</param>
    public static JProduct OfHuawei(string id, string? price, long microPrice) =>
        new()
        {
            id = id,
            price = price,
            priceAmount = Whole(microPrice / Micro),
        };

    static int Whole(decimal amount) => (int)Math.Clamp(amount, int.MinValue, int.MaxValue);
}

/// <summary>As purchasing libraries number them.</summary>
public enum ProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}
