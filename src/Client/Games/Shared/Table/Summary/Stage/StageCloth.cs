/*
 * Paints a rounded cloth with a radial light and the outlines of two eight-pointed stars over it.
 * IsLit picks the colours of the light and how strongly the stars show, and Radius shapes both the
 * cloth and the clip that holds the stars inside it.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The cloth on which a game is closed: lit for winners, and with its lamp turned down for others.</summary>
sealed class StageCloth : Graphic
{
    static readonly SKColor[] lit = [new(0xFF23877A), new(0xFF125A52), Theme.ClothDeep],
        dark = [new(0xFF1A3D40), new(0xFF12292C), new(0xFF0B1D20)];
    /// <summary>
    /// Each colour list above needs as many entries as there are stops here, since the shader pairs
    /// them by index.
    /// </summary>
    static readonly float[] stops = [0, 0.5f, 1];

    [Copied]
    bool isLit;

    [Copied]
    Corners radius;

    public bool IsLit
    {
        get => isLit;
        set => Set(ref isLit, value);
    }

    public Corners Radius
    {
        get => radius;
        set => Set(ref radius, value);
    }

    protected override bool HasSoftEdges => true;

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        var (size, middle) = (context.Size, new SKPoint(context.Size.X / 2, context.Size.Y / 2));
        using var shape = new SKRoundRect();
        shape.SetRectRadii(
            context.Frame,
            [
                new(radius.TopLeft, radius.TopLeft),
                new(radius.TopRight, radius.TopRight),
                new(radius.BottomRight, radius.BottomRight),
                new(radius.BottomLeft, radius.BottomLeft),
            ]
        );
        // The light sits a little above the middle: on 1000 by 600 its centre is at 252 from the
        // top and its radius is 720.
        using var light = SKShader.CreateRadialGradient(
            new(middle.X, size.Y * 0.42f),
            MathF.Max(size.X, size.Y) * 0.72f,
            isLit ? lit : dark,
            stops,
            SKShaderTileMode.Clamp
        );
        // With a shader set, only the alpha of Color counts, so this is how the cloth fades along
        // with its context.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = light,
            Color = context.Fade(Color),
        };
        canvas.DrawRoundRect(shape, paint);

        // The stars reach 0.62 of the shorter side from the middle, which is more than the half
        // that lies inside, so they are clipped to the cloth. Restore lifts the clip again.
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        using var line = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 3,
            StrokeJoin = SKStrokeJoin.Round,
            Color = context.Fade(Theme.Ivory.WithAlpha((byte)(isLit ? 26 : 15))),
        };
        var reach = MathF.Min(size.X, size.Y) * 0.62f;
        foreach (var share in new[] { 1, 0.92f })
        {
            using var star = EightStar.Around(middle, reach * share);
            canvas.DrawPath(star, line);
        }
        canvas.Restore();
    }
}
