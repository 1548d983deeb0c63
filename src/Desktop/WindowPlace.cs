/*
 * Writes a window rectangle as four comma-separated integers and reads it back, both in the
 * invariant culture, so that the text does not depend on the user's locale.
 */
using System.Globalization;
using SkiaSharp;

namespace Quorzel.Desktop;

/// <summary>The window's place as it is kept: "left,top,width,height".</summary>
static class WindowPlace
{
    public static string Write(SKRectI place) =>
        string.Create(CultureInfo.InvariantCulture, $"{place.Left},{place.Top},{place.Width},{place.Height}");

    /// <summary>
    /// Null unless the text has exactly four parts and each is an int.
    /// </summary>
    public static SKRectI? Parse(string text)
    {
        var numbers = text.Split(',');
        if (numbers.Length != 4)
            return null;
        var parsed = new int[4];
        for (var i = 0; i < 4; i++)
        {
            if (!int.TryParse(numbers[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out parsed[i]))
                return null;
        }
        return SKRectI.Create(parsed[0], parsed[1], parsed[2], parsed[3]);
    }
}
