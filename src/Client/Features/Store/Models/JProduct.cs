namespace Quorzel.Models;

/// <summary>A product as the platform's store sells it.</summary>
public class JProduct
{
    public string? id { get; set; }
    /// <summary>As the store writes it, with its currency.</summary>
    public string? price { get; set; }
    public int priceAmount { get; set; }
    public bool availableToPurchase { get; set; }
}
