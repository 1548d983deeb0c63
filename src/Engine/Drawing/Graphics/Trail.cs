/*
 * Remembers where the target has been and draws that way as one tapering polygon. LateStep adds
 * the target's place in this object's own space, drops places older than Seconds and asks for a
 * repaint. Frame and Paint both work from that list and yield nothing below two places.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A tail that follows something quick and thins out. It lies beside what it follows, and not below it.</summary>
public sealed class Trail : WorldGraphic
{
    /// <summary>
    /// Oldest first; Paint relies on this order to thin the tail towards its old end.
    /// </summary>
    readonly List<(Vector2 Place, double At)> way = [];
    readonly SKPaint paint = new() { IsAntialias = true };

    public Trail() => TakesRays = false;

    public required Transform Target { get; set; }

    /// <summary>For which a place is remembered.</summary>
    public double Seconds { get; set; } = 0.25;

    /// <summary>Where it begins.</summary>
    public float Width { get; set; } = 0.5f;

    public override Rect Frame
    {
        get
        {
            if (way.Count < 2)
                return default;
            var (min, max) = (way[0].Place, way[0].Place);
            foreach (var (place, _) in way)
                (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
            // Padded by the full Width on each side: places from (0, 0) to (4, 2) with Width 0.5
            // give a corner at (-0.5, -0.5) and a size of (5, 3).
            return new(min - new Vector2(Width), max - min + new Vector2(2 * Width));
        }
    }

    protected internal override bool KeepsScale => true;

    protected internal override bool HasSoftEdges => true;

    /// <summary>Forgets the way, because the target jumps.</summary>
    public void Clear()
    {
        way.Clear();
        Repaint();
    }

    protected override void LateStep()
    {
        var now = Transform.ToLocal(Target.Position);
        var place = new Vector2(now.X, now.Y);
        var isStill = way.Count > 0 && way[^1].Place == place;
        // While the target rests, its only place is kept fresh. Otherwise it would be too old once
        // the target moves, and be dropped in the same step that adds the second place.
        if (isStill && way.Count == 1)
        {
            way[0] = (place, Time.Game);
            return;
        }
        if (!isStill)
            way.Add((place, Time.Game));
        // The last one stays, so that the next way begins there.
        way.RemoveAll(step => step.At < Time.Game - Seconds && step != way[^1]);
        Repaint();
    }

    protected override void WhenDisabled() => way.Clear();

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        if (way.Count < 2)
            return;
        // Taken once, because each read walks the whole list and At needs it for every point.
        var frame = Frame;
        SKPoint[] edge = new SKPoint[2 * way.Count];
        for (var i = 0; i < way.Count; i++)
        {
            // The direction runs from the previous place to the next, with the ends standing in
            // for missing neighbours. If both coincide there is no direction to normalize, and the
            // tail narrows to a point there.
            var along = way[Math.Min(i + 1, way.Count - 1)].Place - way[Math.Max(i - 1, 0)].Place;
            var across = along == Vector2.Zero ? default : Vector2.Normalize(new(-along.Y, along.X)) * (Width / 2 * i / (way.Count - 1));
            // One side fills the array from the front and the other from the back, so the points
            // run around the outline. With Width 0.5 and five places, the half width grows from 0
            // at the oldest through 0.125 in the middle to 0.25 at the newest.
            edge[i] = At(way[i].Place + across);
            edge[^(i + 1)] = At(way[i].Place - across);
        }
        using var builder = new SKPathBuilder();
        builder.AddPoly(edge);
        using var tail = builder.Detach();
        paint.Color = context.Fade(Color);
        canvas.DrawPath(tail, paint);

        SKPoint At(Vector2 place) => new(place.X - frame.Min.X, frame.Max.Y - place.Y);
    }
}
