using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>
/// Draws characters from left to right exactly as given: Arabic arrives joined and in order. Whatever is asked
/// of it holds for the text just set, in the same call.
/// </summary>
public abstract partial class TextLabel : Graphic, IText, ILayoutElement
{
    readonly List<TextCell> cells = [];
    readonly List<TextLine> lines = [];

    [Copied]
    string text = "";

    [Copied]
    Font font = Font.Default;

    [Copied]
    float size = 36;

    [Copied]
    float smallest;

    [Copied]
    float largest;

    [Copied]
    float lineHeight;

    [Copied]
    bool isBold;

    [Copied]
    bool wraps = true;

    [Copied]
    TextAlignment alignment = TextAlignment.MiddleCenter;

    [Copied]
    Gradient? gradient;

    [Copied]
    SKColor outlineColor;

    [Copied]
    float outlineWidth;
    bool cellsAreStale = true;
    Vector2 linesFor = new(float.NaN);

    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value)
                return;
            text = value;
            CellsChanged();
        }
    }

    public Font Font
    {
        get => font;
        set => Change(ref font, value);
    }

    /// <summary>Height of the type; with <see cref="AutoSize"/> what was found to fit.</summary>
    public float FontSize
    {
        get
        {
            if (AutoSize)
                Lay();
            return AutoSize ? fittedSize : size;
        }
        set => Change(ref size, value);
    }

    public bool IsBold
    {
        get => isBold;
        set => Change(ref isBold, value);
    }

    /// <summary>Distance of the lines as a share of the size; 0 takes what the script needs.</summary>
    public float LineHeight
    {
        get => lineHeight;
        set => Change(ref lineHeight, value);
    }

    public bool Wraps
    {
        get => wraps;
        set => Change(ref wraps, value);
    }

    public TextAlignment Alignment
    {
        get => alignment;
        set => Change(ref alignment, value);
    }

    /// <summary>Colours the letters that have no colour of their own; the plain colour only fades them.</summary>
    public Gradient? Gradient
    {
        get => gradient;
        set => Set(ref gradient, value);
    }

    public SKColor OutlineColor
    {
        get => outlineColor;
        set => Set(ref outlineColor, value);
    }

    /// <summary>Drawn around the letters.</summary>
    public float OutlineWidth
    {
        get => outlineWidth;
        set => Set(ref outlineWidth, value);
    }

    /// <summary>The smallest size that the text may shrink to, to fit its rectangle.</summary>
    public float SmallestSize
    {
        get => smallest;
        set => Change(ref smallest, value);
    }

    /// <summary>The largest size that the text may grow to; 0 leaves the size as it is set.</summary>
    public float LargestSize
    {
        get => largest;
        set => Change(ref largest, value);
    }

    public bool AutoSize => largest > 0;

    public IReadOnlyList<TextLine> Lines
    {
        get
        {
            Lay();
            return lines;
        }
    }

    public int LineCount => Lines.Count;

    /// <summary>The text is higher or wider than its rectangle.</summary>
    public bool IsTruncated
    {
        get
        {
            Lay();
            var room = Transform.Size;
            return lines.Count * DrawnLineHeight > room.Y + 0.5f || WidestLine() * DrawnSize > room.X + 0.5f;
        }
    }

    /// <summary>Width of the text if nothing wraps it.</summary>
    public float PreferredWidth
    {
        get
        {
            Cells();
            LineBreaker.Break(cells, float.PositiveInfinity, text.Length, OpensLastLine, lines);
            linesFor = new(float.NaN);
            // The next whole unit, so that nothing wraps by rounding.
            return MathF.Ceiling(WidestLine() * (AutoSize ? largest : size));
        }
    }

    /// <summary>Height of the text at the width that its rectangle has.</summary>
    public float PreferredHeight => HeightAt(AutoSize ? largest : size);

    float DrawnSize => AutoSize ? fittedSize : size;

    float DrawnLineHeight => DrawnSize * LineShare;

    /// <summary>Arabic letters reach higher and lower than Latin ones.</summary>
    float LineShare =>
        lineHeight > 0 ? lineHeight
        : hasArabic ? 1.5f
        : 1.3f;

    /// <summary>Whether a line break at the very end is followed by an empty line.</summary>
    private protected abstract bool OpensLastLine { get; }

    /// <summary>Cuts the text into cells.</summary>
    private protected abstract void Cut(string text, CellBuilder builder, List<TextCell> into);

    public LayoutSize SizeAlong(Axis axis) => new(0, axis == Axis.Horizontal ? PreferredWidth : PreferredHeight, -1);

    protected override void WhenEnabled() => Layouts.Mark(Transform);

    private protected void CellsChanged()
    {
        cellsAreStale = true;
        linesFor = runsFor = new(float.NaN);
        Repaint();
        if (HasOwner && IsActiveAndEnabled)
            Layouts.Mark(Transform);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        CellsChanged();
    }
}
