using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Quorzel.Models;

/// <summary>Tokens or premium membership, sold through the platform's store.</summary>
public class InAppProduct
{
    public int id;
    public string? category;
    public string? store_identifier;

    /// <summary>Tokens, or days of membership.</summary>
    public int amount;
    public string? image;
    public ItemData? data;
    public string? itemId;

    /// <summary>The price of a membership that is bought with tokens.</summary>
    public int tokens;
    public int duration;

    public InAppProduct Clone()
    {
        var copy = (InAppProduct)MemberwiseClone();
        copy.data = data?.Clone();
        return copy;
    }
}

/// <summary>Names a product of the platform's store.</summary>
public class InAppStoreIdentifier(string? identifier, InAppStoreIdentifier.Type type)
{
    public string? identifier = identifier;

    [JsonConverter(typeof(StringEnumConverter))]
    public Type type = type;

    /// <summary>The purchasing library's number for the kind of product.</summary>
    public int ToProductType() => type == Type.Subscription ? 2 : 0;

    public enum Type
    {
        Consumable,
        Subscription,
    }
}
