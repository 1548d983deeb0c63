using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Quorzel.Engine;

/// <summary>One font file with its measures, all counted in the size of the type.</summary>
sealed class FontFace
{
    static readonly Dictionary<(string, bool), FontFace?> byFamily = [];
    static readonly Dictionary<string, FontFace> byTypeface = [];

    readonly SKTypeface typeface;
    readonly SKFont ruler;
    readonly Dictionary<int, ushort> glyphs = [];
    readonly Dictionary<ushort, float> advances = [];
    readonly Dictionary<float, SKFont> sizes = [];
    SKShaper? shaper;

    FontFace(SKTypeface typeface)
    {
        this.typeface = typeface;
        ruler = Make(1000);
        var metrics = ruler.Metrics;
        Ascent = -metrics.Ascent / 1000;
        Descent = metrics.Descent / 1000;
        CapHeight = metrics.CapHeight > 0 ? metrics.CapHeight / 1000 : 0.7f;
        HasColor = typeface.FamilyName.Contains("Emoji", StringComparison.OrdinalIgnoreCase);
    }

    public float Ascent { get; }
    public float Descent { get; }
    public float CapHeight { get; }

    /// <summary>Its glyphs are pictures with colours of their own.</summary>
    public bool HasColor { get; }

    public SKShaper Shaper => shaper ??= new SKShaper(typeface);

    /// <summary>The program's own before the system's. None when there is no such family.</summary>
    public static FontFace? Of(string family, bool isBold)
    {
        if (!byFamily.TryGetValue((family, isBold), out var face))
        {
            var match = Own(family, isBold) ?? SKFontManager.Default.MatchFamily(family, isBold ? SKFontStyle.Bold : SKFontStyle.Normal);
            byFamily[(family, isBold)] = face = match?.FamilyName == family ? Of(match) : null;
        }
        return face;
    }

    public static FontFace? Of(SKTypeface? typeface)
    {
        if (typeface is null)
            return null;
        var name = $"{typeface.FamilyName}/{typeface.FontWeight}/{typeface.FontSlant}";
        if (!byTypeface.TryGetValue(name, out var face))
            byTypeface[name] = face = new FontFace(typeface);
        return face;
    }

    /// <summary>The first family of the list that exists, or whatever the system has.</summary>
    public static FontFace Of(string[] families, bool isBold)
    {
        foreach (var family in families)
        {
            if (Of(family, isBold) is { } face)
                return face;
        }
        Log.WarnOnce($"None of the fonts {string.Join(", ", families)} is installed");
        return Of(SKTypeface.Default)!;
    }

    public bool Has(int codepoint) => Glyph(codepoint) != 0;

    public ushort Glyph(int codepoint)
    {
        if (!glyphs.TryGetValue(codepoint, out var glyph))
            glyphs[codepoint] = glyph = ruler.GetGlyph(codepoint);
        return glyph;
    }

    public float Advance(ushort glyph)
    {
        if (!advances.TryGetValue(glyph, out var advance))
            advances[glyph] = advance = ruler.GetGlyphWidths([glyph])[0] / 1000;
        return advance;
    }

    public SKFont At(float size)
    {
        if (!sizes.TryGetValue(size, out var font))
        {
            // Sizes that grow or shrink with a tween must not pile up.
            if (sizes.Count > 64)
                sizes.Clear();
            sizes[size] = font = Make(size);
        }
        return font;
    }

    static SKTypeface? Own(string family, bool isBold)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "assets", "Fonts", family.Replace(" ", "", StringComparison.Ordinal));
        // Some come in one weight only.
        return new[] { isBold ? "-Bold.ttf" : "-Regular.ttf", ".ttf" }.Select(end => file + end).FirstOrDefault(File.Exists) is { } found
            ? SKTypeface.FromFile(found)
            : null;
    }

    SKFont Make(float size) =>
        new(typeface, size)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
        };
}
