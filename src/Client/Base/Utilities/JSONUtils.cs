using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel;

namespace Helpers;

public static class JSONUtils
{
    /// <summary>Whether the text is an object with that number among its member names, all of which are numbers.</summary>
    public static bool ContainsId(string jsonString, int id)
    {
        try
        {
            return ((JObject)Json.Parse(jsonString)).Properties().Select(NumberOf).ToList().Contains(id);
        }
        catch (JsonException exception)
        {
            Log.Error($"Error parsing JSON: {exception.Message}");
            return false;
        }
    }

    /// <summary>Reads the text, or one member of it, and hands the outcome over a frame later.</summary>
    public static IEnumerator<Wait> DeserializeJSONRoutine<T>(string json, string? property, Action<T?>? onFinished)
    {
        var output = string.IsNullOrEmpty(property) ? Json.Read<T>(json) : Json.Read<T>(((JObject)Json.Parse(json))[property]);
        yield return Wait.NextFrame;
        onFinished?.Invoke(output);
    }

    public static void DeserializeJSONAsync<T>(string json, string? property, Action<T?>? onFinished) =>
        Routines.Start(DeserializeJSONRoutine(json, property, onFinished), nameof(DeserializeJSONRoutine));

    static int NumberOf(JProperty member) =>
        int.TryParse(member.Name, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new JsonSerializationException($"The member '{member.Name}' is no number");
}
