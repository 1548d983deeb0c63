using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Text as it was typed: joins letters, puts them in reading order and breaks lines itself.</summary>
public sealed partial class HarfBuzzText : Graphic, IText, ILayoutElement
{
    [Copied] string text = "";
    [Copied] Font font = Font.Default;
    [Copied] float size = 36, maxWidth, outlineWidth;
    [Copied] int maxLines;
    [Copied] bool isBold, rendersLinks;
    [Copied] TextAlignment alignment = TextAlignment.MiddleCenter;
    [Copied] SKColor linkColor = SKColors.Blue, outlineColor = SKColors.Transparent;
    [Copied] SKColor[] gradient = [];

    public string Text { get => text; set => Change(ref text, value ?? ""); }
    public Font Font { get => font; set => Change(ref font, value); }
    public float FontSize { get => size; set => Change(ref size, value); }
    public bool IsBold { get => isBold; set => Change(ref isBold, value); }
    public TextAlignment Alignment { get => alignment; set => Change(ref alignment, value); }

    /// <summary>Breaks the text into lines no wider than that; 0 keeps it on one.</summary>
    public float MaxWidth { get => maxWidth; set => Change(ref maxWidth, value); }

    /// <summary>What goes beyond ends in "…"; 0 sets no limit.</summary>
    public int MaxLines { get => maxLines; set => Change(ref maxLines, value); }

    /// <summary>Web addresses are coloured and underlined, and <see cref="LinkAt"/> finds them.</summary>
    public bool RendersLinks { get => rendersLinks; set => Change(ref rendersLinks, value); }
    public SKColor LinkColor { get => linkColor; set => Change(ref linkColor, value); }

    public SKColor OutlineColor { get => outlineColor; set => Change(ref outlineColor, value); }
    public float OutlineWidth { get => outlineWidth; set => Change(ref outlineWidth, value); }

    /// <summary>From top to bottom, in place of the colour.</summary>
    public SKColor[] Gradient { get => gradient; set => Change(ref gradient, value); }

    /// <summary>Whether it is read from the right, by its first letter that tells.</summary>
    public bool IsRightToLeft => Bidi.IsRightToLeft(text);

    public float PreferredWidth => MathF.Ceiling(Lines.Max(line => line.Width));

    public float PreferredHeight => MathF.Ceiling(Lines.Count * LineHeight);

    protected internal override float Overflow => size;

    float LineHeight
    {
        get
        {
            var face = font.Main(isBold);
            return (face.Ascent + face.Descent) * size;
        }
    }

    public LayoutSize SizeAlong(Axis axis) => new(0, axis == Axis.Horizontal ? PreferredWidth : PreferredHeight, -1);

    /// <summary>The web address below a point of the world; none beside all of them.</summary>
    public string? LinkAt(Vector3 world)
    {
        var local = Transform.ToLocal(world);
        var frame = Transform.Rect;
        var row = (int)MathF.Floor((frame.Max.Y - local.Y - Top(frame.Size.Y)) / LineHeight);
        if (row < 0 || row >= Lines.Count)
            return null;
        var x = local.X - frame.Min.X - Left(frame.Size.X - Lines[row].Width);
        return LinksIn(row).Where(link => x >= link.From && x <= link.To).Select(link => link.Address).FirstOrDefault();
    }

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        var (room, ascent) = (context.Size, font.Main(isBold).Ascent * size);
        using var fill = new SKPaint { IsAntialias = true, Color = context.Fade(Color) };
        using var shader = gradient.Length < 2 ? null
            : SKShader.CreateLinearGradient(new(0, Top(room.Y)), new(0, Top(room.Y) + PreferredHeight), Array.ConvertAll(gradient, context.Fade), SKShaderTileMode.Clamp);
        fill.Shader = shader;
        using var outline = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 2 * outlineWidth, StrokeJoin = SKStrokeJoin.Round, Color = context.Fade(outlineColor) };
        using var link = new SKPaint { IsAntialias = true, Color = context.Fade(linkColor) };
        for (var row = 0; row < Lines.Count; row++)
        {
            var (left, baseline) = (Left(room.X - Lines[row].Width), Top(room.Y) + row * LineHeight + ascent);
            if (outlineWidth > 0)
                Lines[row].Draw(canvas, left, baseline, outline);
            canvas.Save();
            foreach (var (_, from, to) in LinksIn(row))
            {
                var place = new SKRect(left + from, baseline - 2 * size, left + to, baseline + size);
                DrawLink(canvas, row, left, baseline, place, link);
                canvas.ClipRect(place, SKClipOperation.Difference);
            }
            Lines[row].Draw(canvas, left, baseline, fill);
            canvas.Restore();
        }
    }

    protected override void WhenEnabled() => Layouts.Mark(Transform);

    protected override void WhenDestroyed() => Forget();

    /// <summary>The line in the colour of links, but only where the address stands.</summary>
    void DrawLink(SKCanvas canvas, int row, float left, float baseline, SKRect place, SKPaint paint)
    {
        canvas.Save();
        canvas.ClipRect(place);
        Lines[row].Draw(canvas, left, baseline, paint);
        canvas.DrawRect(place.Left, baseline + size * 0.12f, place.Width, MathF.Max(1, size / 18), paint);
        canvas.Restore();
    }

    float Left(float free) => ((int)alignment % 3) switch { 0 => 0, 1 => free / 2, _ => free };

    float Top(float room) => ((int)alignment / 3) switch { 0 => 0, 2 => room - Lines.Count * LineHeight, _ => (room - Lines.Count * LineHeight) / 2 };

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
