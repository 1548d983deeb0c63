using System.Globalization;
using Newtonsoft.Json;

namespace Quorzel.NewEdge.GameState;

public abstract partial class EngineStateBehaviour
{
    /// <summary>The state's value at a dotted path; an empty text counts as none.</summary>
    public static T? GetTypedKeyValue<T>(string key, T? defaultValue = default) =>
        GetTypedKeyValue(key, typeof(T)) is T value ? value : defaultValue;

    /// <summary>None for what is missing, empty, or no such value.</summary>
    static object? GetTypedKeyValue(string key, Type type)
    {
        var text = GameStore.Read(key).ToText();
        if (text == "")
            return null;
        try
        {
            return type == typeof(string) ? text
                : type == typeof(bool) ? bool.Parse(text)
                : type.IsPrimitive || type == typeof(decimal) || type == typeof(DateTime)
                    ? Convert.ChangeType(text, type, CultureInfo.InvariantCulture)
                : Json.Read(Json.Parse(text), type);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException or JsonException or ArgumentException)
        {
            Log.Error(exception.Message);
            return null;
        }
    }
}
