/*
 * Reads colours from text, sending what begins with "#" to the digit reader and the rest to the
 * names that System.Drawing knows; failure is told by the result, not by an exception.
 */
using System.Drawing;
using System.Globalization;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Colours written as text: "#" with 3, 4, 6 or 8 hexadecimal digits, alpha last, or a name such as "red".</summary>
public static class Colors
{
    /// <summary>Transparent black for anything that is no colour.</summary>
    public static SKColor Parse(string? text) => TryParse(text, out var color) ? color : SKColor.Empty;

    public static bool TryParse(string? text, out SKColor color)
    {
        color = SKColor.Empty;
        if (string.IsNullOrEmpty(text))
            return false;
        return text[0] == '#' ? TryParseDigits(text.AsSpan(1), out color) : TryParseName(text, out color);
    }

    static bool TryParseDigits(ReadOnlySpan<char> digits, out SKColor color)
    {
        color = SKColor.Empty;
        if (
            digits.Length is not (3 or 4 or 6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)
        )
            return false;
        // Adds full alpha where none is given, so the steps below meet only 4 or 8 digits.
        if (digits.Length is 3 or 6)
            value = digits.Length == 3 ? value << 4 | 0xF : value << 8 | 0xFF;
        // Spreads four digits over four bytes and doubles each: "#f80" is F80F by now, becomes
        // 0F08000F, and times 0x11 gives FF8800FF.
        if (digits.Length <= 4)
            value = ((value & 0xF000) << 12 | (value & 0xF00) << 8 | (value & 0xF0) << 4 | (value & 0xF)) * 0x11;
        color = new SKColor((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    static bool TryParseName(string name, out SKColor color)
    {
        // The known names are spelt with "gray", so the other spelling is changed first, also
        // inside names such as "LightGrey".
        var known = Color.FromName(name.Replace("grey", "gray", StringComparison.OrdinalIgnoreCase));
        color = new SKColor(known.R, known.G, known.B, known.A);
        // An unknown name still yields a Color, so it must be checked; system colours are refused,
        // as they follow the machine's settings.
        return known is { IsKnownColor: true, IsSystemColor: false };
    }
}
