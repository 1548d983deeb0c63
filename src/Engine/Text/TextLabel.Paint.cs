using SkiaSharp;

namespace Quorzel.Engine;

public abstract partial class TextLabel
{
    /// <summary>Glyphs of a line that are drawn in one go.</summary>
    readonly record struct Run(SKTextBlob? Glyphs, TextStyle Style, float X, float Y);

    readonly List<Run> runs = [];
    System.Numerics.Vector2 runsFor = new(float.NaN);
    bool areLettersJoined;

    /// <summary>Letters reach beyond their lines, and lines beyond a rectangle that is too small for them.</summary>
    protected internal override float Overflow
    {
        get
        {
            Lay();
            var room = Transform.Size;
            return DrawnSize + MathF.Max(0, MathF.Max(WidestLine() * DrawnSize - room.X, lines.Count * DrawnLineHeight - room.Y));
        }
    }

    protected internal override bool KeepsScale => true;

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        Lay();
        if (runsFor != context.Size)
        {
            BuildRuns(context.Size);
            runsFor = context.Size;
        }
        using var shader = gradient?.Over(context.Size, context.Scale);
        foreach (var run in runs)
        {
            if (run.Style.Sprite is { } sprite)
            {
                PaintSprite(canvas, sprite, run, context);
                continue;
            }
            var ink = run.Style.Color is { } own ? own.WithAlpha((byte)(own.Alpha * Color.Alpha / 255)) : Color;
            if (outlineWidth > 0)
                PaintOutline(canvas, run, context);
            PaintGlyphs(canvas, run, context.Fade(ink), run.Style.Color is null ? shader : null);
        }
    }

    protected override void WhenDestroyed() => ForgetRuns();

    void ForgetRuns()
    {
        foreach (var run in runs)
            run.Glyphs?.Dispose();
        runs.Clear();
    }

    void PaintGlyphs(SKCanvas canvas, in Run run, SKColor ink, SKShader? shader)
    {
        // Joined letters overlap, and would be brighter there.
        var isLayer = areLettersJoined && ink.Alpha < byte.MaxValue;
        if (isLayer)
        {
            var bounds = run.Glyphs!.Bounds;
            bounds.Offset(run.X, run.Y);
            canvas.SaveLayer(bounds, Tint.Plain(ink));
            ink = ink.WithAlpha(byte.MaxValue);
        }
        var paint = Tint.Plain(ink);
        paint.Shader = shader;
        canvas.DrawText(run.Glyphs, run.X, run.Y, paint);
        paint.Shader = null;
        if (isLayer)
            canvas.Restore();
    }

    void PaintOutline(SKCanvas canvas, in Run run, in PaintContext context)
    {
        using var pen = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 2 * outlineWidth,
            StrokeJoin = SKStrokeJoin.Round,
            Color = context.Fade(outlineColor.WithAlpha((byte)(outlineColor.Alpha * Color.Alpha / 255))),
        };
        canvas.DrawText(run.Glyphs, run.X, run.Y, pen);
    }

    void PaintSprite(SKCanvas canvas, string name, in Run run, in PaintContext context)
    {
        if (Resources.Load<Sprite>("TextSprites/" + name) is not { } sprite)
            return;
        var side = DrawnSize * 1.2f;
        var place = SKRect.Create(run.X, run.Y - DrawnSize * 0.95f, side, side);
        SpritePainter.Paint(canvas, sprite, place, SKColors.White.WithAlpha(Color.Alpha), context);
    }

    void BuildRuns(System.Numerics.Vector2 room)
    {
        ForgetRuns();
        areLettersJoined = text.AsSpan().ContainsAnyInRange('\u0600', '\u08FF') || text.AsSpan().ContainsAnyInRange('\uFB50', '\uFEFC');
        var face = font.Main(isBold);
        var row = DrawnLineHeight;
        var baseline = Top(room.Y, face) + (row - (face.Ascent + face.Descent) * DrawnSize) / 2 + face.Ascent * DrawnSize;
        foreach (var line in lines)
        {
            var x = Left(room.X - line.Width * DrawnSize);
            for (var start = line.FirstCell; start < line.EndCell; )
            {
                var end = start + 1;
                while (end < line.EndCell && SameRun(cells[start], cells[end]))
                    end++;
                x = AddRun(start, end, x, baseline);
                start = end;
            }
            baseline += row;
        }
    }

    /// <summary>The cell drawn at a place counted from the upper left of the rectangle.</summary>
    private protected TextCell? CellAt(System.Numerics.Vector2 place)
    {
        Lay();
        var room = Transform.Size;
        var row = (int)MathF.Floor((place.Y - Top(room.Y, font.Main(isBold))) / DrawnLineHeight);
        if (row < 0 || row >= lines.Count)
            return null;
        var line = lines[row];
        var x = Left(room.X - line.Width * DrawnSize);
        for (var i = line.FirstCell; i < line.EndCell && x <= place.X; i++)
        {
            x += cells[i].Advance * DrawnSize;
            if (place.X < x)
                return cells[i];
        }
        return null;
    }

    static bool SameRun(in TextCell a, in TextCell b) =>
        a.Kind != CellKind.Sprite && b.Kind != CellKind.Sprite && ReferenceEquals(a.Face, b.Face) && a.Style.Equals(b.Style);

    float AddRun(int start, int end, float x, float baseline)
    {
        var style = cells[start].Style;
        var left = x;
        if (cells[start].Kind == CellKind.Sprite)
        {
            runs.Add(new(null, style, x, baseline));
            return x + cells[start].Advance * DrawnSize;
        }
        var glyphs = new ushort[end - start];
        var positions = new SKPoint[end - start];
        for (var i = start; i < end; i++)
        {
            glyphs[i - start] = cells[i].Glyph;
            positions[i - start] = new(x - left + cells[i].Shift.X * DrawnSize, cells[i].Shift.Y * DrawnSize);
            x += cells[i].Advance * DrawnSize;
        }
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(glyphs, cells[start].Face.At(DrawnSize), positions);
        if (builder.Build() is { } blob)
            runs.Add(new(blob, style, left, baseline));
        return x;
    }

    float Left(float free) =>
        ((int)alignment % 3) switch
        {
            0 => 0,
            1 => free / 2,
            _ => free,
        };

    float Top(float room, FontFace face)
    {
        var height = lines.Count * DrawnLineHeight;
        return ((int)alignment / 3) switch
        {
            0 => 0,
            1 => (room - height) / 2,
            2 => room - height,
            _ => (room - height) / 2 + (face.CapHeight - (face.Ascent - face.Descent)) / 2 * DrawnSize,
        };
    }
}
