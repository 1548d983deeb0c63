/*
 * Fills a typed object from the named values by reflection. TryRead looks up each public property
 * by its exact name and lets TryConvert fit the value; the first that fails ends it with null, so
 * no caller gets a half-filled object.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Quorzel.Shared.UI.Popups.Core;

public sealed partial class PopupParams
{
    /// <summary>Puts the values into the properties of their names. All must be there and fit; numbers and the like may be texts.</summary>
    internal bool TryRead<T>([NotNullWhen(true)] out T? parameters)
        where T : class, new()
    {
        parameters = null;
        var filled = new T();
        foreach (var property in typeof(T).GetProperties())
        {
            if (!data.TryGetValue(property.Name, out var value) || !TryConvert(value, property.PropertyType, out value))
                return false;
            if (!property.CanWrite)
                return false;
            property.SetValue(filled, value);
        }
        parameters = filled;
        return true;
    }

    static bool TryConvert(object? value, Type type, out object? converted)
    {
        converted = value;
        // Nothing fits a class or an int?, but not an int.
        if (value is null)
            return !type.IsValueType || Nullable.GetUnderlyingType(type) is not null;
        if (type == typeof(object) || value.GetType() == type)
            return true;
        try
        {
            // The text "12" becomes 12 for an int. The current culture decides how decimals and
            // dates are read.
            converted = Convert.ChangeType(value, type, CultureInfo.CurrentCulture);
            return true;
        }
        catch (Exception exception) when (exception is InvalidCastException or FormatException or OverflowException)
        {
            // The text "300" for a byte overflows and ends here, like one that is no number.
            return false;
        }
    }
}
