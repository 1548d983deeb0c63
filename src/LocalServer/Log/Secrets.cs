using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Log;

/// <summary>Hides what would let a reader of the log in.</summary>
static class Secrets
{
    const string Mask = "***";

    // Whoever knows a device's id is given its account.
    static readonly HashSet<string> Keys = ["session", "password", "device_id", "gcm_token"];

    static readonly Dictionary<string, int> ArgumentsOfCalls = new()
    {
        ["authenticate"] = 0,
        ["join_game"] = 1,
    };

    public static JToken? Hide(JToken? content)
    {
        if (content is not JContainer) return content;
        var copy = (JContainer)content.DeepClone();
        foreach (var value in copy.Descendants().OfType<JValue>().ToList())
        {
            if (value.Value is not string { Length: > 0 } text) continue;
            if (value.Parent is JProperty property && Keys.Contains(property.Name)) value.Value = Mask;
            else if (text[0] == '{' && Json.TryParse(text) is { } inner) value.Value = Hide(inner)!.Text();
        }
        return copy;
    }

    public static JToken HideInCall(string call, JArray arguments)
    {
        var copy = (JArray)Hide(arguments)!;
        if (ArgumentsOfCalls.TryGetValue(call, out var secret) && secret < copy.Count) copy[secret] = Mask;
        return copy;
    }
}
