using Quorzel.Models;

namespace Quorzel;

/// <summary>What the platform's store asks for a product, as it writes it.</summary>
public static class InAppProductsHelper
{
    /// <summary>Empty without a price.</summary>
    public static string GetProductPrice(JProduct? product) => product?.price ?? "";

    /// <summary>Empty for what the platform's store does not sell, and none until it has told its prices.</summary>
    public static string? GetProductPrice(InAppProduct? product) =>
        string.IsNullOrEmpty(product?.store_identifier)
            ? ""
            : UniduxWrapper.State.GetState<StoreState>().productsPrice?.GetValueOrDefault(product.store_identifier);

    public static string[] GetProductPrices(JProduct[] products) => Array.ConvertAll(products, GetProductPrice);

    public static string?[] GetProductPrices(InAppProduct[] products) => Array.ConvertAll(products, GetProductPrice);
}
