namespace Quorzel;

/// <summary>How a player went through the store.</summary>
public sealed class StoreLayoutEvent(string name, string? categoryName) : AbstractEvent(name)
{
    public string category_name = categoryName ?? "";
}
