using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <param name="Code">Two capital letters.</param>
/// <param name="Name">In the player's language, as typed.</param>
sealed record Country(string Code, string Name)
{
    public string Flag => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.GetCountryFlag(Code.ToLowerInvariant()) ?? "";
}

static class Countries
{
    public static List<Country> All() => [.. Read().Properties().Select(entry => new Country(entry.Name, NameIn(entry.Value)))];

    /// <summary>Empty for a country that is not in the list.</summary>
    public static string NameOf(string code) => NameIn(Read()[code.ToUpper(CultureInfo.InvariantCulture)]);

    static string NameIn(JToken? entry) => entry?[I18n.CurrentFamilyLanguage().ToUpperInvariant()].ToText() ?? "";

    static JObject Read() =>
        Json.TryParse(Resources.Load<TextFile>("countries")?.Text ?? "", out var tree) && tree is JObject countries ? countries : [];
}
