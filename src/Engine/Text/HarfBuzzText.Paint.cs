using SkiaSharp;

namespace Quorzel.Engine;

// What is seen of each line, from back to front: background, shadow, outline, letters with their glow, strokes.
public sealed partial class HarfBuzzText
{
    const float Slant = 0.2f,
        UnderlinePlace = 0.12f,
        StrikePlace = 0.3f;

    protected internal override float Overflow =>
        Math.Max(size, shadowColor.Alpha == 0 ? 0 : 2 * shadowWidth + Math.Max(Math.Abs(shadowOffset.X), Math.Abs(shadowOffset.Y)));

    float StrokeHeight => MathF.Max(1, size / 18);

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        var (room, face) = (context.Size, font.Main(isBold));
        // What a line is higher than usual lies above and below its letters.
        var ascent = face.Ascent * size + (RowHeight - (face.Ascent + face.Descent) * size) / 2;
        using var fill = new SKPaint { IsAntialias = true, Color = context.Fade(Color) };
        using var shader =
            gradient.Length < 2
                ? null
                : SKShader.CreateLinearGradient(
                    new(0, Top(room.Y)),
                    new(0, Top(room.Y) + PreferredHeight),
                    Array.ConvertAll(gradient, context.Fade),
                    SKShaderTileMode.Clamp
                );
        fill.Shader = shader;
        using var outline = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 2 * outlineWidth,
            StrokeJoin = SKStrokeJoin.Round,
            Color = context.Fade(outlineColor),
        };
        using var link = new SKPaint { IsAntialias = true, Color = context.Fade(linkColor) };
        if (backgroundColor.Alpha > 0)
            DrawBackground(canvas, context);
        for (var row = 0; row < Lines.Count; row++)
        {
            var (left, baseline) = (Left(room.X - Lines[row].Width), Top(room.Y) + row * RowHeight + ascent);
            canvas.Save();
            if (isItalic)
                canvas.Concat(new SKMatrix(1, -Slant, Slant * baseline, 0, 1, 0, 0, 0, 1));
            if (shadowColor.Alpha > 0)
                DrawShadow(canvas, Lines[row], left, baseline, context);
            if (outlineWidth > 0)
                Lines[row].Draw(canvas, left, baseline, outline);
            if (isStruckThrough)
                canvas.DrawRect(left, baseline - size * StrikePlace, Lines[row].Width, StrokeHeight, fill);
            foreach (var (_, from, to) in LinksIn(row))
            {
                var place = new SKRect(left + from, baseline - 2 * size, left + to, baseline + size);
                DrawLink(canvas, row, left, baseline, place, link);
                canvas.ClipRect(place, SKClipOperation.Difference);
            }
            if (innerGlowWidth > 0)
                DrawGlowing(canvas, Lines[row], left, baseline, fill, context);
            else
                Lines[row].Draw(canvas, left, baseline, fill);
            if (underline != UnderlineStyle.None)
                DrawUnderline(canvas, Lines[row], left, baseline, fill);
            canvas.Restore();
        }
    }

    void DrawBackground(SKCanvas canvas, in PaintContext context)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = context.Fade(backgroundColor) };
        for (var row = 0; row < Lines.Count; row++)
            canvas.DrawRect(
                Left(context.Size.X - Lines[row].Width),
                Top(context.Size.Y) + row * RowHeight,
                Lines[row].Width,
                RowHeight,
                paint
            );
    }

    void DrawShadow(SKCanvas canvas, ShapedLine line, float left, float baseline, in PaintContext context)
    {
        using var blur = shadowWidth > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadowWidth / 2) : null;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = context.Fade(shadowColor),
            MaskFilter = blur,
        };
        line.Draw(canvas, left + shadowOffset.X, baseline + shadowOffset.Y, paint);
    }

    /// <summary>On a layer of its own, so that the light falls on letters only.</summary>
    void DrawGlowing(SKCanvas canvas, ShapedLine line, float left, float baseline, SKPaint fill, in PaintContext context)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, innerGlowWidth / 3);
        using var glow = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = innerGlowWidth / 2,
            Color = context.Fade(innerGlowColor),
            MaskFilter = blur,
            BlendMode = SKBlendMode.SrcATop,
        };
        canvas.SaveLayer(new SKRect(left - size, baseline - 2 * size, left + line.Width + size, baseline + size), null);
        line.Draw(canvas, left, baseline, fill);
        line.Draw(canvas, left, baseline, glow);
        canvas.Restore();
    }

    void DrawUnderline(SKCanvas canvas, ShapedLine line, float left, float baseline, SKPaint fill)
    {
        var isThick = underline is UnderlineStyle.TargetConverted or UnderlineStyle.TargetTyped;
        var (top, height) = (baseline + size * UnderlinePlace, StrokeHeight * (isThick ? 2 : 1));
        // Dots are as long as high; words that are converted are told apart by dashes.
        var (dash, gap) = underline switch
        {
            UnderlineStyle.Typed or UnderlineStyle.TargetTyped => (height, height),
            UnderlineStyle.Converted => (4 * height, 2 * height),
            _ => (line.Width, 0),
        };
        canvas.Save();
        if (underline == UnderlineStyle.Gapped)
        {
            foreach (var (from, to) in line.Crossings(size * UnderlinePlace, size * UnderlinePlace + height))
                canvas.ClipRect(
                    new SKRect(left + from - height, top - 1, left + to + height, top + height + 1),
                    SKClipOperation.Difference
                );
        }
        for (var x = 0f; x < line.Width; x += dash + gap)
            canvas.DrawRect(left + x, top, Math.Min(dash, line.Width - x), height, fill);
        canvas.Restore();
    }

    /// <summary>The line in the colour of links, but only where the address stands.</summary>
    void DrawLink(SKCanvas canvas, int row, float left, float baseline, SKRect place, SKPaint paint)
    {
        canvas.Save();
        canvas.ClipRect(place);
        Lines[row].Draw(canvas, left, baseline, paint);
        canvas.DrawRect(place.Left, baseline + size * UnderlinePlace, place.Width, StrokeHeight, paint);
        canvas.Restore();
    }
}
