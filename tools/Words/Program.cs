/*
 * Replaces each text element that matches the pattern in Texts with a path, in the SVG files of a
 * folder and its subfolders. The pattern expects its attributes in exactly that order, and other
 * text stays as it is. Face shapes the words with one font, then shrinks, centres and rounds their
 * outline.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

// Turns the words in the SVG files of a folder into outlines, so that no font is needed to show them: words FOLDER
if (args is not [var folder])
{
    Console.Error.WriteLine("words FOLDER");
    return 2;
}
// Both fonts are looked up before a file is touched, so a missing one stops the run with nothing
// changed.
using var arabic = new Face("Noto Sans Arabic");
using var latin = new Face("Noto Sans");
foreach (var file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories))
{
    var before = File.ReadAllText(file);
    // One letter above U+0600 sends the whole text to the Arabic face.
    var after = Texts()
        .Replace(before, text => (text.Groups["words"].Value.Any(letter => letter > '\u0600') ? arabic : latin).Outline(text));
    if (after != before)
        File.WriteAllText(file, after);
}
return 0;

partial class Program
{
    /// <summary>A text stands in the middle of its place, on its base line, and is made smaller if it is longer than allowed.</summary>
    [GeneratedRegex(
        """<text x="(?<x>[^"]+)" y="(?<y>[^"]+)" font-size="(?<size>[^"]+)" textLength="(?<width>[^"]+)" fill="(?<fill>[^"]+)">(?<words>[^<]+)</text>"""
    )]
    private static partial Regex Texts();
}

sealed class Face(string family) : IDisposable
{
    /// <summary>
    /// The font manager may answer with another family, hence the comparison of names.
    /// </summary>
    readonly SKTypeface typeface =
        SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) is { } found && found.FamilyName == family
            ? found
            : throw new InvalidOperationException($"The font {family} is not installed");

    public void Dispose() => typeface.Dispose();

    public string Outline(Match text)
    {
        float Number(string name) => float.Parse(text.Groups[name].Value, CultureInfo.InvariantCulture);
        var size = Number("size");
        using var shaper = new SKShaper(typeface);
        using var font = new SKFont(typeface, size)
        {
            Hinting = SKFontHinting.None,
            Subpixel = true,
            LinearMetrics = true,
        };
        // Shaping joins Arabic letters and puts them in visual order; Codepoints then holds glyph
        // numbers, not characters.
        var shaped = shaper.Shape(text.Groups["words"].Value, font);
        using var outline = new SKPathBuilder();
        for (var i = 0; i < shaped.Codepoints.Length; i++)
        {
            using var glyph = font.GetGlyphPath((ushort)shaped.Codepoints[i]);
            if (glyph is not null)
                outline.AddPath(glyph, shaped.Points[i].X, shaped.Points[i].Y);
        }
        // Only ever shrinks: a width of 100 for words of 125 gives .8, and with x at 60 the path
        // starts at 60 - 125 * .8 / 2 = 10.
        var scale = Math.Min(1, Number("width") / shaped.Width);
        using var path = outline.Detach();
        path.Transform(
            SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateTranslation(Number("x") - shaped.Width * scale / 2, Number("y")))
        );
        // One decimal keeps the file small: 12.3456 becomes 12.3. Whole numbers do not match and
        // stay.
        var drawn = Numbers()
            .Replace(path.ToSvgPathData(), number =>
                Math.Round(double.Parse(number.Value, CultureInfo.InvariantCulture), 1).ToString(CultureInfo.InvariantCulture)
            );
        return $"""<path d="{drawn}" fill="{text.Groups["fill"].Value}"/>""";
    }

    static Regex Numbers() => new(@"-?\d+\.\d+");
}
