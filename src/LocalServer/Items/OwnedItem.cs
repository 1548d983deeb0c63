using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Items;

/// <summary>One piece that a player owns of an item in the catalogue.</summary>
sealed class OwnedItem
{
    public long Id { get; set; }

    public int ItemId { get; set; }

    /// <summary>How long it lasts once it is used; none for ever.</summary>
    public double? Days { get; set; }

    public DateTimeOffset? UsedAt { get; set; }

    /// <summary>The player wears or uses it.</summary>
    public bool IsActive { get; set; }

    public bool IsTransferable { get; set; }

    /// <summary>None for what does not wear out.</summary>
    public int? UsesLeft { get; set; }

    /// <summary>What it is good for, such as the event of a ticket, as JSON text.</summary>
    public string? Note { get; set; }

    [JsonIgnore]
    public DateTimeOffset? Ends => UsedAt is { } used && Days is { } days ? used.AddDays(days) : null;

    /// <summary>Only what nobody has used yet can be given away.</summary>
    [JsonIgnore]
    public bool CanBeGiven => this is { IsTransferable: true, IsActive: false, UsedAt: null };

    public JObject Describe(CatalogueItem item, long owner, DateTimeOffset now) =>
        new()
        {
            ["id"] = Id,
            ["item_id"] = ItemId,
            ["item_version"] = item.Version,
            ["mini_item"] = item.Reference(),
            ["user_id"] = owner,
            ["used_at"] = UsedAt,
            ["duration"] = (Ends - now)?.TotalSeconds,
            ["duration_days"] = Days,
            ["expiry"] = Ends,
            ["active"] = IsActive,
            ["transferable"] = CanBeGiven,
            ["extra_info"] = Note,
            ["applies_on"] = item.Kind,
            ["remaining_uses"] = UsesLeft,
        };
}
