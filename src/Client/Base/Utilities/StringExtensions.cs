using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel;

public static class StringExtensions
{
    const NumberStyles numberStyle = NumberStyles.Number;
    static readonly CultureInfo cultureInfo = CultureInfo.InvariantCulture;

    /// <summary>Reads "1,234.5" alike on every device.</summary>
    public static float GlobalParse(this string toFloat) => float.Parse(toFloat, numberStyle, cultureInfo);

    public static bool EqualsWithChanges(this string? currObj, string? obj, string objectName, List<string> changes) =>
        Changes.Compare(currObj == obj, objectName, changes);
}

public static class JsonTreeExtensions
{
    public static float GlobalParse(this JToken toFloat) => Convert.ToString(toFloat, CultureInfo.InvariantCulture)!.GlobalParse();

    /// <summary>A text as it is, a number in digits, "True" or "False", JSON for the rest, and nothing for null.</summary>
    public static string ToText(this JToken? token) =>
        token switch
        {
            null => "",
            JValue value => Convert.ToString(value.Value, CultureInfo.InvariantCulture) ?? "",
            _ => token.ToString(Formatting.None),
        };
}

public static class IntegerExtensions
{
    public static bool EqualsWithChanges(this int currObj, int obj, string objectName, List<string> changes) =>
        Changes.Compare(currObj == obj, objectName, changes);
}

public static class BoolExtensions
{
    public static bool EqualsWithChanges(this bool currObj, bool obj, string objectName, List<string> changes) =>
        Changes.Compare(currObj == obj, objectName, changes);
}

static class Changes
{
    /// <summary>Notes the name of what differs.</summary>
    public static bool Compare(bool equal, string name, List<string> changes)
    {
        if (!equal)
            changes.Add(name);
        return equal;
    }
}
