using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Games.ShootIt;

/// <summary>A way for the pucks of a side to line up. All but the usual one are items that players buy.</summary>
sealed record Formation(int id, string name, Vector2[] positions)
{
    public const int Usual = -1;

    public const string ItemType = "Items::ShootItFormation";

    /// <summary>None for the usual one.</summary>
    public Item? itemReference { get; init; }

    public int price => itemReference?.price ?? 0;

    public bool owned { get; init; }

    public bool selected { get; init; }

    public static Formation Default =>
        new(Usual, I18n.T("game.shootit.default_formation", applyRTL: false), Read(GameStore.Read("default_formation"))) { owned = true };

    /// <summary>None for an item that describes no places.</summary>
    public static Formation? Of(Item item) =>
        Json.TryParse(item.custom_value, out var value)
        && value is JObject described
        && Read(described["formation"]) is { Length: > 0 } places
            ? new(item.id, described["title"].ToText(), places) { itemReference = item }
            : null;

    static Vector2[] Read(JToken? places) =>
        [
            .. (places as JArray ?? [])
                .OfType<JArray>()
                .Where(place => place.Count >= 2)
                .Select(place => new Vector2((float)place[0], (float)place[1])),
        ];
}
