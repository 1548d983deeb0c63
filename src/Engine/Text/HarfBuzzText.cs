using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A line of text as it was typed: joins letters and puts them in reading order itself.</summary>
public sealed class HarfBuzzText : Graphic, IText
{
    [Copied] string text = "";
    [Copied] Font font = Font.Default;
    [Copied] float size = 36;
    [Copied] bool isBold;
    [Copied] TextAlignment alignment = TextAlignment.MiddleCenter;
    ShapedLine? line;

    public string Text { get => text; set => Change(ref text, value ?? ""); }
    public Font Font { get => font; set => Change(ref font, value); }
    public float FontSize { get => size; set => Change(ref size, value); }
    public bool IsBold { get => isBold; set => Change(ref isBold, value); }
    public TextAlignment Alignment { get => alignment; set => Change(ref alignment, value); }

    public float PreferredWidth => MathF.Ceiling(Line.Width);

    internal ShapedLine Line => line ??= new ShapedLine(text, font, isBold, size);

    protected internal override float Overflow => size;

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        var face = font.Main(isBold);
        var free = context.Size.X - Line.Width;
        var height = (face.Ascent + face.Descent) * size;
        var top = ((int)alignment / 3) switch { 0 => 0, 2 => context.Size.Y - height, _ => (context.Size.Y - height) / 2 };
        var left = ((int)alignment % 3) switch { 0 => 0, 1 => free / 2, _ => free };
        using var paint = new SKPaint { IsAntialias = true, Color = context.Fade(Color) };
        Line.Draw(canvas, left, top + face.Ascent * size, paint);
    }

    protected override void WhenDestroyed() => Forget();

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Forget();
        Repaint();
    }

    void Forget()
    {
        line?.Dispose();
        line = null;
    }
}
