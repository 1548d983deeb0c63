using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Accounts;

/// <summary>One player, as kept between runs.</summary>
sealed class Account
{
    /// <summary>Texts stay as written, and lists that a new record would begin with are not mixed in.</summary>
    public static readonly JsonSerializerSettings Reading = new()
    {
        DateParseHandling = DateParseHandling.None,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    };

    public long Id { get; set; }

    /// <summary>The device that may sign in to this account, as a digest.</summary>
    public string Device { get; set; } = "";

    /// <summary>The open sessions, as digests, oldest first.</summary>
    public List<string> Sessions { get; set; } = [];

    public string Login { get; set; } = "";

    public int ExperiencePoints { get; set; }

    public int Tokens { get; set; }

    public int SilverTokens { get; set; }

    public int PremiumDays { get; set; }

    public List<string> FavouriteGames { get; set; } = [];

    /// <summary>What features keep, each under its own name: JSON as read from the file until its feature asks for it.</summary>
    public Dictionary<string, object> Records { get; set; } = [];

    /// <summary>A new one if there is none, or none that can be read.</summary>
    public T Record<T>(string feature) where T : class, new()
    {
        if (Records.GetValueOrDefault(feature) is T known) return known;
        var record = Read<T>(Records.GetValueOrDefault(feature) as JObject) ?? new();
        Records[feature] = record;
        return record;
    }

    static T? Read<T>(JObject? kept) where T : class
    {
        try
        {
            return kept?.ToObject<T>(JsonSerializer.Create(Reading));
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
