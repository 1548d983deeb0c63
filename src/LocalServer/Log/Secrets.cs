using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Log;

/// <summary>Hides what would let a reader of the log in.</summary>
static class Secrets
{
    const string Mask = "***";

    // Whoever knows a device's id is given its account.
    static readonly HashSet<string> Keys =
    [
        "session",
        "password",
        "device_id",
        "cur_device_id",
        "gcm_token",
        "device_token",
        "otp",
        "token",
        "id_token",
        "player_sSign",
        "player_id",
        "fb_auth_token",
        "email",
        "mobile_number",
        "phone_number",
        "mob_number",
        "receipt",
        "restore_token",
        "restoreToken",
    ];

    static readonly Dictionary<string, int> ArgumentsOfCalls = new() { ["authenticate"] = 0, ["join_game"] = 1 };

    public static JToken? Hide(JToken? content)
    {
        if (content is not JContainer)
            return content;
        var copy = (JContainer)content.DeepClone();
        foreach (var value in copy.Descendants().OfType<JValue>().ToList())
        {
            if (value.Value is not string { Length: > 0 } text)
                continue;
            if (value.Parent is JProperty property && Keys.Contains(property.Name))
                value.Value = Mask;
            else if (text[0] == '{' && Json.TryParse(text) is { } inner)
                value.Value = Hide(inner)!.Text();
        }
        return copy;
    }

    public static JToken HideInCall(string call, JArray arguments) => Hide(arguments, ArgumentsOfCalls.GetValueOrDefault(call, -1));

    /// <summary>Of what clients are sent, the messages hold the codes that a real server would send by mail.</summary>
    public static JToken HideInFrame(JArray frame) => Hide(frame, (string?)(frame.First as JValue) == "genericMessage" ? 1 : -1);

    static JArray Hide(JArray values, int secret)
    {
        var copy = (JArray)Hide((JToken)values)!;
        if (secret >= 0 && secret < copy.Count)
            copy[secret] = Mask;
        return copy;
    }
}
