using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer;

static class Json
{
    /// <summary>Clients nest less. What is kept or sent on of it lies deeper there, and has to be read again.</summary>
    const int Deepest = 32;

    /// <summary>Null for what is no JSON. Texts stay as they are: nothing that looks like a date becomes one.</summary>
    public static JToken? TryParse(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None, MaxDepth = Deepest };
        try
        {
            return JToken.ReadFrom(reader);
        }
        catch (JsonReaderException)
        {
            return null;
        }
    }

    public static string Text(this JToken content) => content.ToString(Formatting.None);

    public static JArray List(params IEnumerable<JToken?> values) => new(values.Select(value => value ?? JValue.CreateNull()));

    public static JArray ToJson(this IEnumerable<string> texts) => new(texts.Select(text => new JValue(text)));
}
