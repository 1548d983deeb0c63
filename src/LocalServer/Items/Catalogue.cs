using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Items;

/// <summary>All that the features have for players to own.</summary>
sealed class Catalogue
{
    readonly Dictionary<int, CatalogueItem> byId;
    readonly Dictionary<string, CatalogueItem> byName;

    /// <exception cref="ArgumentException">Two items share an id or a name.</exception>
    public Catalogue(IEnumerable<CatalogueItem> items)
    {
        All = [.. items];
        byId = All.ToDictionary(item => item.Id);
        byName = All.ToDictionary(item => item.Name);
    }

    public IReadOnlyList<CatalogueItem> All { get; }

    public CatalogueItem? Find(long id) => id is > 0 and <= int.MaxValue ? byId.GetValueOrDefault((int)id) : null;

    public CatalogueItem? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>The item that a client names by its id, as a number or as text.</summary>
    public CatalogueItem? Find(JToken? id) =>
        long.TryParse(id?.ToString(), CultureInfo.InvariantCulture, out var number) ? Find(number) : null;
}
