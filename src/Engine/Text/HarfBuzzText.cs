using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Text as it was typed: joins letters, puts them in reading order and breaks lines itself.</summary>
public sealed partial class HarfBuzzText : Graphic, IText, ILayoutElement
{
    [Copied]
    string text = "";

    [Copied]
    Font font = Font.Default;

    [Copied]
    float size = 36,
        maxWidth,
        maxHeight,
        letterSpacing,
        lineHeight = 1,
        outlineWidth,
        shadowWidth,
        innerGlowWidth;

    [Copied]
    int maxLines;

    [Copied]
    bool isBold,
        isItalic,
        rendersLinks;

    [Copied]
    TextAlignment alignment = TextAlignment.MiddleCenter;

    [Copied]
    UnderlineStyle underline;

    [Copied]
    bool isStruckThrough;

    [Copied]
    bool? beginsAtRight;

    [Copied]
    SKColor linkColor = SKColors.Blue,
        outlineColor,
        shadowColor,
        innerGlowColor = SKColors.White,
        backgroundColor;

    [Copied]
    SKPoint shadowOffset = new(0, 1);

    [Copied]
    SKColor[] gradient = [];

    public string Text
    {
        get => text;
        set => Change(ref text, LetterMarks.Thin(value ?? ""));
    }
    public Font Font
    {
        get => font;
        set => Change(ref font, value);
    }
    public float FontSize
    {
        get => size;
        set => Change(ref size, value);
    }
    public bool IsBold
    {
        get => isBold;
        set => Change(ref isBold, value);
    }
    public bool IsItalic
    {
        get => isItalic;
        set => Change(ref isItalic, value);
    }
    public TextAlignment Alignment
    {
        get => alignment;
        set => Change(ref alignment, value);
    }

    /// <summary>Breaks the text into lines no wider than that; 0 keeps it on one.</summary>
    public float MaxWidth
    {
        get => maxWidth;
        set => Change(ref maxWidth, value);
    }

    /// <summary>What goes beyond ends in "…"; 0 sets no limit.</summary>
    public int MaxLines
    {
        get => maxLines;
        set => Change(ref maxLines, value);
    }

    /// <summary>Lines that don't fit into it are left out, but never the first; 0 sets no limit.</summary>
    public float MaxHeight
    {
        get => maxHeight;
        set => Change(ref maxHeight, value);
    }

    /// <summary>Room between letters, except where they are joined.</summary>
    public float LetterSpacing
    {
        get => letterSpacing;
        set => Change(ref letterSpacing, value);
    }

    /// <summary>How high a line is, counted in its usual height.</summary>
    public float LineHeight
    {
        get => lineHeight;
        set => Change(ref lineHeight, value);
    }

    /// <summary>Web addresses are coloured and underlined, and <see cref="LinkAt"/> finds them.</summary>
    public bool RendersLinks
    {
        get => rendersLinks;
        set => Change(ref rendersLinks, value);
    }
    public SKColor LinkColor
    {
        get => linkColor;
        set => Change(ref linkColor, value);
    }

    public SKColor OutlineColor
    {
        get => outlineColor;
        set => Change(ref outlineColor, value);
    }
    public float OutlineWidth
    {
        get => outlineWidth;
        set => Change(ref outlineWidth, value);
    }

    /// <summary>Seen once it has a colour.</summary>
    public SKColor ShadowColor
    {
        get => shadowColor;
        set => Change(ref shadowColor, value);
    }

    /// <summary>How far it blurs; 0 gives it sharp edges.</summary>
    public float ShadowWidth
    {
        get => shadowWidth;
        set => Change(ref shadowWidth, value);
    }

    /// <summary>To the right and down.</summary>
    public SKPoint ShadowOffset
    {
        get => shadowOffset;
        set => Change(ref shadowOffset, value);
    }

    /// <summary>Light that falls from the letters' edges into them.</summary>
    public float InnerGlowWidth
    {
        get => innerGlowWidth;
        set => Change(ref innerGlowWidth, value);
    }
    public SKColor InnerGlowColor
    {
        get => innerGlowColor;
        set => Change(ref innerGlowColor, value);
    }

    /// <summary>Lies behind each line, as wide as that.</summary>
    public SKColor BackgroundColor
    {
        get => backgroundColor;
        set => Change(ref backgroundColor, value);
    }
    public UnderlineStyle Underline
    {
        get => underline;
        set => Change(ref underline, value);
    }
    public bool IsStruckThrough
    {
        get => isStruckThrough;
        set => Change(ref isStruckThrough, value);
    }

    /// <summary>From top to bottom, in place of the colour.</summary>
    public SKColor[] Gradient
    {
        get => gradient;
        set => Change(ref gradient, value);
    }

    /// <summary>For a sentence in a known language, which may begin with a name in another. Otherwise its first letter that tells decides.</summary>
    public bool? BeginsAtRight
    {
        get => beginsAtRight;
        set => Change(ref beginsAtRight, value);
    }

    /// <summary>Whether it is read from the right.</summary>
    public bool IsRightToLeft => beginsAtRight ?? Bidi.IsRightToLeft(text);

    public float PreferredWidth => MathF.Ceiling(Lines.Max(line => line.Width));

    public float PreferredHeight => MathF.Ceiling(Lines.Count * RowHeight);

    float RowHeight
    {
        get
        {
            var face = font.Main(isBold);
            return (face.Ascent + face.Descent) * size * lineHeight;
        }
    }

    public LayoutSize SizeAlong(Axis axis) => new(0, axis == Axis.Horizontal ? PreferredWidth : PreferredHeight, -1);

    /// <summary>The web address below a point of the world; none beside all of them.</summary>
    public string? LinkAt(Vector3 world)
    {
        var local = Transform.ToLocal(world);
        var frame = Transform.Rect;
        var row = (int)MathF.Floor((frame.Max.Y - local.Y - Top(frame.Size.Y)) / RowHeight);
        if (row < 0 || row >= Lines.Count)
            return null;
        var x = local.X - frame.Min.X - Left(frame.Size.X - Lines[row].Width);
        return LinksIn(row).Where(link => x >= link.From && x <= link.To).Select(link => link.Address).FirstOrDefault();
    }

    protected override void WhenEnabled() => Layouts.Mark(Transform);

    protected override void WhenDestroyed() => Forget();

    float Left(float free) =>
        ((int)alignment % 3) switch
        {
            0 => 0,
            1 => free / 2,
            _ => free,
        };

    float Top(float room) =>
        ((int)alignment / 3) switch
        {
            0 => 0,
            2 => room - Lines.Count * RowHeight,
            _ => (room - Lines.Count * RowHeight) / 2,
        };

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Forget();
        Repaint();
        if (HasOwner && IsActiveAndEnabled)
            Layouts.Mark(Transform);
    }
}
