using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The countries that players choose from, by their codes.</summary>
static class Countries
{
    static readonly Lazy<JObject> names = new(() =>
    {
        using var file = typeof(Countries).Assembly.GetManifestResourceStream("countries.json")!;
        return (JObject)Json.TryParse(new StreamReader(file).ReadToEnd())!;
    });

    public static bool Exists(string code) => names.Value.ContainsKey(code);

    public static string Name(string code, bool isArabic) => (string?)names.Value[code]?[isArabic ? "AR" : "EN"] ?? "";
}
