/*
 * Draws a filled arrow with an outline, from the object's origin to the right. Only the length
 * varies; the head keeps its size and the shaft takes up the rest.
 */
using SkiaSharp;

namespace Quorzel.Games.ShootIt;

/// <summary>An arrow to the right of its object, of any length.</summary>
sealed class AimArrow : WorldGraphic
{
    const float Height = 0.52f,
        Head = 0.46f,
        Shaft = 0.2f,
        Outline = 0.045f;

    static readonly SKPaint face = new() { IsAntialias = true },
        edge =
            new()
            {
                IsAntialias = true,
                IsStroke = true,
                StrokeJoin = SKStrokeJoin.Round,
                StrokeWidth = Outline,
            };

    [Copied]
    float length = 1;

    public float Length
    {
        get => length;
        set => Set(ref length, value);
    }

    /// <summary>
    /// Begins at the object and is centred on it in height, from -0.26 to 0.26. Paint counts from
    /// the corner of this frame, so there the middle is at 0.26.
    /// </summary>
    public override Rect Frame => new(new(0, -Height / 2), new(length, Height));

    /// <summary>
    /// Half of the stroke lies outside the shape and would be cut off without this.
    /// </summary>
    protected override float Overflow => Outline;

    protected override bool HasSoftEdges => true;

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        // At length 1 the head begins at 0.54.
        var (neck, middle) = (length - Head, Height / 2);
        using var corners = new SKPathBuilder();
        // The shaft is 0.128 high at the tail and widens to 0.2 at the head.
        corners.AddPoly([
            new(0, middle - Shaft * 0.32f),
            new(neck, middle - Shaft / 2),
            new(neck, 0),
            new(length, middle),
            new(neck, Height),
            new(neck, middle + Shaft / 2),
            new(0, middle + Shaft * 0.32f),
        ]);
        using var outline = corners.Detach();
        face.Color = context.Fade(Color);
        edge.Color = context.Fade(Interface.Theme.Ink);
        // Filled first, so that the inner half of the outline stays visible.
        canvas.DrawPath(outline, face);
        canvas.DrawPath(outline, edge);
    }
}
