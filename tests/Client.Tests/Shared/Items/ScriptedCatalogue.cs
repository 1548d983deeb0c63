using System.Text;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Models;

/// <summary>A server that has these items and no others, and a client that asks it.</summary>
sealed class ScriptedCatalogue
{
    readonly JArray items;
    readonly ScriptedWeb web = new();

    /// <param name="items">Each needs an id, an item_version and a name.</param>
    public ScriptedCatalogue(params object[] items)
    {
        this.items = new(items.Select(JObject.FromObject));
        web.Answer = request => IsDown ? null : ScriptedWeb.Text(Answer(BodyOf(request)).ToString());
    }

    public bool IsDown { get; set; }

    /// <summary>What was asked for, request by request.</summary>
    public List<string> Asked => web.Asked.ConvertAll(request => BodyOf(request).ToString(Newtonsoft.Json.Formatting.None));

    /// <summary>In English.</summary>
    public ClientHost Start()
    {
        var host = new ClientHost(Platform.InMemory() with { Web = web, Window = new MemoryWindow(100, 100) });
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        return host;
    }

    static JObject BodyOf(WebRequest request) => JObject.Parse(Encoding.UTF8.GetString(request.Body!));

    JObject Answer(JObject body)
    {
        var found = items.Where(item => body["type"] != null || Has(body["id"], item["id"]) || Has(body["name"], item["name"]));
        // In an order of its own, and each only once.
        return new() { ["items"] = new JArray(found.Reverse()) };
    }

    static bool Has(JToken? wanted, JToken? value) => wanted is JArray list && list.Any(entry => JToken.DeepEquals(entry, value));
}
