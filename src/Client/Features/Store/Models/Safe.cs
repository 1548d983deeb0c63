using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>Tokens that gather while the user plays, until the user buys them out.</summary>
public class Safe
{
    public int id;
    public int tokens;
    public DateTime? next_allowed_purchase;
    public int minimum_amount_to_purchase;
    public int maximum_amount;
    public string? store_identifier;

    /// <summary>A percentage, as text.</summary>
    public string? value;

    /// <summary>How games fill the safe; each has an "amount".</summary>
    public JObject[]? criterias;

    public Safe Clone() => (Safe)MemberwiseClone();
}
