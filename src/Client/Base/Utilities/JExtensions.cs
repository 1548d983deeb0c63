using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json.Linq;

namespace JExtensions;

public static class JExtensions
{
    /// <exception cref="Exception">The node is no such value.</exception>
    public static T? To<T>(this JToken token) => token.Value<T>();

    public static List<T?> ToList<T>(this JArray array) => array.Select(To<T>).ToList();

    /// <exception cref="Exception">The node is no array.</exception>
    public static List<T?> ToList<T>(this JToken array) => ((JArray)array).ToList<T>();

    public static bool IsNull([NotNullWhen(false)] this JToken? token) => token == null || token.Type == JTokenType.Null;
}
