namespace Quorzel.Rules.Deal;

/// <param name="Name">What it does; of a property, what it is called.</param>
/// <param name="Type">"property", "money" or "action".</param>
/// <param name="Color">That a property may have, or a rent is for; "all" stands for every one.</param>
/// <param name="Price">What it is worth as money.</param>
public sealed record DealCard(string Name, string Type, IReadOnlyList<string> Color, int Price)
{
    public const string All = "all",
        Joker = "wildcard_all";

    public bool IsProperty => Type == "property";

    public bool IsAction => Type == "action";

    public bool IsBuilding => Name is "house" or "hotel" or "masjid";

    /// <summary>A property of every colour.</summary>
    public bool IsJoker => IsProperty && Color[0] == All;

    /// <summary>A property whose colour its player chooses.</summary>
    public bool IsWild => IsProperty && (Color.Count > 1 || IsJoker);

    /// <summary>The last part of its pictures' paths. Cards that differ only in their colours have their names in it.</summary>
    public string Picture => Name is "wildcard" or "rent" ? $"{Name}_{string.Join('_', Color)}" : Name;

    /// <summary>Whether it may lie, or be charged, in that colour.</summary>
    public bool Fits(string color) => Color.Count > 0 && (Color[0] == All || Color.Contains(color));
}
