using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Reads numbers that may come as text, with a decimal point whatever the device's language.</summary>
public static class ParserHelper
{
    const NumberStyles Plain = NumberStyles.Float;
    static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    public static float? ToGlobalFloat(object? value, float? defaultValue = null) =>
        Plainly(value) switch
        {
            null => defaultValue,
            string text => float.Parse(text, Plain, culture),
            var number => Convert.ToSingle(number, culture),
        };

    public static double ToGlobalDouble(object? value, double defaultValue = 0) =>
        Plainly(value) switch
        {
            null => defaultValue,
            string text => double.Parse(text, Plain, culture),
            var number => Convert.ToDouble(number, culture),
        };

    static object? Plainly(object? value) => value is JValue json ? json.Value : value;
}
