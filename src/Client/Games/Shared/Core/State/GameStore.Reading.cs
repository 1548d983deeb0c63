using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// Paths are names joined by dots; "[2]" takes an element of an array. What holds null counts as missing.
public static partial class GameStore
{
    public static long? GameID => (long?)gs["id"];

    public static long? GetGameID() => GameID;

    public static long? CompID => (long?)gs["competition_id"];

    /// <summary>The club or party that the table belongs to.</summary>
    public static long? GroupID => gs["game_options"] is JObject options && options["group"] is JObject group ? (long?)group["id"] : null;

    /// <summary>The value itself, not a copy.</summary>
    /// <exception cref="ArgumentException">The id, the competition and the group have properties of their own.</exception>
    [return: NotNullIfNotNull(nameof(def))]
    public static JToken? Read(string key, JToken? def = null)
    {
        if (key is "id" or "competition_id" || key.Contains("game_options.group", StringComparison.Ordinal))
            throw new ArgumentException("Read these attributes from GameStore.GameID, GameStore.CompID and GameStore.GroupID");
        return TrySelect(key, out var found) ? found ?? def : def;
    }

    /// <summary>The first of the paths that holds something.</summary>
    [return: NotNullIfNotNull(nameof(def))]
    public static JToken? Read(IEnumerable<string> keys, JToken? def)
    {
        foreach (var key in keys)
        {
            if (!TrySelect(key, out var found))
                return def;
            if (found is not null)
                return found;
        }
        return def;
    }

    /// <summary>Reads the state before the last batch.</summary>
    [return: NotNullIfNotNull(nameof(def))]
    public static JToken? ReadOld(string key, JToken? def = null) => Select(oldGs, key) ?? def;

    /// <summary>An element by a path that ends in its index, as in "timeouts.2".</summary>
    public static JToken? ReadFromArray(string key, JToken? def)
    {
        var dot = key.LastIndexOf('.');
        return
            dot >= 0
            && int.TryParse(key.AsSpan(dot + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var index)
            && TrySelect(key[..dot], out var found)
            && found is JArray array
            && index < array.Count
            && !IsMissing(array[index])
            ? array[index]
            : def;
    }

    public static bool Exists(string key) => Select(gs, key) is not null;

    /// <summary>All of them do.</summary>
    public static bool Exists(string[] keys) => Array.TrueForAll(keys, Exists);

    /// <summary>Whether the state itself has the member, even if it holds null.</summary>
    public static bool KeyExists(string key) => gs.ContainsKey(key);

    /// <summary>The last batch has changed what the path holds.</summary>
    public static bool HasChanged(string path) => Read(path).ToText() != ReadOld(path).ToText();

    public static List<JToken> Flatten(IEnumerable<IEnumerable<JToken>> lists) => [.. lists.SelectMany(list => list)];

    public static void LogGS(string msg) => Analytics.Log($"{msg} + {TableLog.Text(gs)}");

    static bool Flag(string key) => (bool)Read(key, false);

    static bool TrySelect(string key, out JToken? found)
    {
        try
        {
            found = Select(gs, key);
            return true;
        }
        catch (JsonException)
        {
            Analytics.Log("Error Reading Key: " + key);
            Analytics.Log(TableLog.Text(gs));
            Analytics.LogException(new InvalidOperationException("Error Reading GS Key"));
            found = null;
            return false;
        }
    }

    static JToken? Select(JObject tree, string key) => tree.SelectToken(key) is { } found && !IsMissing(found) ? found : null;

    static bool IsMissing(JToken? token) => token is null || token.Type == JTokenType.Null;
}
