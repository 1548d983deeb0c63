using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A graphic's place in the picture, as it was last drawn.</summary>
sealed class DrawItem(Graphic graphic) : SortUnit
{
    /// <summary>In pixels a frame.</summary>
    const float Swift = 1;

    /// <summary>Pixels of a shape that is worth keeping while it is on its way.</summary>
    const long LargestTravelling = 4 << 20;

    /// <summary>What is cut off at rest is kept too, if it is no more than this share: the shape may set out.</summary>
    const float LittleMore = 0.25f;

    TransparencyGroup? transparency;
    SortUnit? canvas;
    int transformVersion;
    long contentVersion;
    bool isKnown;
    PaintContext context;
    ShapePicture? kept;
    Way? way;
    bool isOnItsWay;
    (SKColor Color, int Picture) painted;

    public Graphic Graphic => graphic;

    public Mask? Mask { get; private set; }

    /// <summary>The canvas, group-free sprite or other component that gives this graphic its layer and order.</summary>
    public ISorted? Sorting => SortedBy ?? canvas?.SortedBy;

    public bool IsOutsideMasks => graphic is SpriteRenderer { IsOutsideMasks: true };

    bool HasPlainMasks
    {
        get
        {
            for (var mask = Mask; mask is not null; mask = mask.Outer)
            {
                if (!mask.IsPlain)
                    return false;
            }
            return true;
        }
    }

    /// <summary>Takes part in masks and hit tests without being seen.</summary>
    public bool IsHidden { get; set; }

    /// <summary>Gives a mask its shape.</summary>
    public bool IsStencil { get; init; }

    /// <summary>Covers all of <see cref="Bounds"/>, if its colour is opaque.</summary>
    public bool FillsBounds { get; private set; }

    /// <summary>The window's pixels that it may touch; empty when none of it is seen.</summary>
    public SKRectI Bounds { get; private set; }

    /// <summary>Its index in the list it was last drawn from; -1 before.</summary>
    public int Index { get; set; } = -1;

    /// <summary>The list it was last part of.</summary>
    public int List { get; set; }

    public override void Flatten(List<DrawItem> into) => into.Add(this);

    public void Enter(in DrawingPlace place)
    {
        isKnown &= ReferenceEquals(Mask, place.Mask) && ReferenceEquals(transparency, place.Transparency);
        (Mask, transparency, canvas) = (place.Mask, place.Transparency, place.Canvas);
        IsHidden = false;
    }

    /// <summary>Takes it out of the picture; what it covered is damaged.</summary>
    public void Leave(Damage damage)
    {
        Forget();
        ForgetWay();
        damage.Add(Bounds);
        (Index, Bounds, isKnown) = (-1, SKRectI.Empty, false);
        (Mask, transparency, canvas) = (null, null, null);
    }

    /// <summary>Notes what has changed since the last frame. False while the next frame has to look again.</summary>
    public bool Refresh(in View view, bool viewIsNew, Damage damage)
    {
        var transform = graphic.Transform;
        var alpha = IsHidden ? 0 : (transparency?.Total ?? 1) * graphic.StateTint.Alpha;
        var moved = isKnown && transform.Version != transformVersion;
        var changed =
            !isKnown || viewIsNew || contentVersion != graphic.ContentVersion || alpha != context.Alpha || Mask is { HasChanged: true };
        if (!changed && !moved && (context.IsResting || graphic.Drifts))
            return true;

        var (before, isSame) = (context, isKnown && contentVersion == graphic.ContentVersion);
        (isKnown, transformVersion, contentVersion) = (true, transform.Version, graphic.ContentVersion);
        moved |= graphic.Drifts;
        context = Place(view, alpha, moved);
        if (!changed && !moved && !graphic.HasSoftEdges && context.IsSquare && before with { IsResting = true } == context)
            return true;
        damage.Add(Bounds);
        var covered = Bounds;
        Bounds = Visible(view);
        damage.Add(Bounds);
        if (!isSame || covered != Bounds || before with { Alpha = alpha } != context)
        {
            if (isSame && before.IsResting && context.IsSwift && LooksAs(before))
                SetOut(before);
            Forget();
        }
        isOnItsWay = isSame && context.IsSwift;
        if (way is not null && !(isOnItsWay && LooksAs(way.Start)))
            ForgetWay();
        return !moved || graphic.Drifts;
    }

    /// <summary>Nothing that lies below it is seen in that part of the window.</summary>
    public bool Hides(SKRectI area)
    {
        if (!graphic.IsOpaque || !Bounds.Contains(area) || context.Alpha < 1 || !context.IsSquare || graphic.HasMaterial || IsOutsideMasks)
            return false;
        return HasPlainMasks && Pixels.Nearest(context.ToPixels, context.Frame).Contains(area);
    }

    /// <summary>Keeps what is drawn from now on inside its shape; false where only pixels could tell it.</summary>
    public bool TryClip(SKCanvas canvas) => graphic.TryClip(canvas, context);

    public void Paint(SKCanvas canvas)
    {
        if (isOnItsWay && graphic.HasSoftEdges)
        {
            Travel(canvas);
            return;
        }
        // Skia softens an edge differently when a part of the shape is clipped away, but never a picture's.
        if (!graphic.HasSoftEdges || FillsBounds || !context.IsResting)
        {
            var now = (graphic.Color.WithAlpha(byte.MaxValue), graphic.PictureVersion);
            Paint(canvas, graphic, context with { HasSteadyColor = now == painted }, Bounds);
            painted = now;
            return;
        }
        kept ??= Keep();
        canvas.ResetMatrix();
        kept.Lay(canvas, 0, 0, Tint.For(context.Fade(SKColors.White)));
    }

    static void Paint(SKCanvas canvas, Graphic graphic, in PaintContext context, SKRectI bounds)
    {
        if (context.IsStencil || graphic.StateTint is { Red: 1, Green: 1, Blue: 1 })
        {
            PaintPlain(canvas, graphic, context);
            return;
        }
        // A layer of the canvas would take fresh memory each time.
        using var surface = new PixelSurface(bounds.Width, bounds.Height);
        var moved = context with { ToPixels = context.ToPixels * Matrix3x2.CreateTranslation(-bounds.Left, -bounds.Top) };
        PaintPlain(surface.Canvas, graphic, moved);
        using var layer = surface.ToImage();
        canvas.ResetMatrix();
        canvas.DrawImage(layer, bounds.Left, bounds.Top, SKSamplingOptions.Default, Tint.Layer(graphic.StateTint));
    }

    static void PaintPlain(SKCanvas canvas, Graphic graphic, in PaintContext context)
    {
        canvas.SetMatrix(context.ToPixels.ToSkia());
        if (!graphic.HasMaterial || !Shine.TryPaint(canvas, graphic, context))
            graphic.Paint(canvas, context);
    }

    static long Area(SKRectI area) => (long)area.Width * area.Height;

    ShapePicture Keep()
    {
        var whole = Around();
        var isWhole = Area(whole) <= Area(Bounds) * (1 + LittleMore);
        return new(graphic, context, isWhole ? whole : Bounds, isWhole, Paint);
    }

    /// <summary>What lay there comes along.</summary>
    void SetOut(in PaintContext from)
    {
        ForgetWay();
        way = new Way(from);
        if (kept is { IsWhole: true })
            (way.Picture, kept) = (kept, null);
    }

    /// <summary>What slides or scrolls looks the same all the way, and only lies on other pixels.</summary>
    void Travel(SKCanvas canvas)
    {
        way ??= new Way(Settled());
        var (start, now) = (way.Start.ToPixels, context.ToPixels);
        var (x, y) = (Pixels.Round(now.M31 - start.M31), Pixels.Round(now.M32 - start.M32));
        // What fades does so as a whole.
        if (way.Picture is null && !graphic.FillsFrame && (way.IsPainted || context.Alpha < 1))
        {
            var whole = Around(way.Start);
            if (Area(whole) <= LargestTravelling)
                way.Picture = new(graphic, way.Start, whole, isWhole: true, Paint);
        }
        way.IsPainted = true;
        if (way.Picture is null)
        {
            var here = start * Matrix3x2.CreateTranslation(x, y);
            Paint(canvas, graphic, way.Start with { Alpha = context.Alpha, ToPixels = here }, Bounds);
            return;
        }
        canvas.ResetMatrix();
        way.Picture.Lay(canvas, x, y, Tint.For(context.Fade(SKColors.White)));
    }

    /// <summary>As it would look if it stayed here.</summary>
    PaintContext Settled() =>
        context.HasSteadyScale && Pixels.IsSquare(context.ToPixels, context.Size)
            ? context with
            {
                IsResting = true,
                ToPixels = Pixels.Snap(context.ToPixels, context.Size, graphic.KeepsScale),
            }
            : context;

    /// <summary>It only lies somewhere else.</summary>
    bool LooksAs(in PaintContext other)
    {
        // What rested was stretched to whole pixels.
        var slack = other.IsResting ? 1 / MathF.Max(context.Size.X, context.Size.Y) : 1e-4f * context.Scale;
        var (now, then) = (context.ToPixels, other.ToPixels);
        return context.Size == other.Size
            && MathF.Abs(now.M11 - then.M11) < slack
            && MathF.Abs(now.M12 - then.M12) < slack
            && MathF.Abs(now.M21 - then.M21) < slack
            && MathF.Abs(now.M22 - then.M22) < slack;
    }

    void ForgetWay()
    {
        way?.Picture?.Dispose();
        way = null;
    }

    void Forget()
    {
        kept?.Dispose();
        kept = null;
    }

    PaintContext Place(in View view, float alpha, bool moved)
    {
        var frame = graphic.Frame;
        var matrix = view.ToPixels(frame, graphic.Transform.World);
        var scale = new Vector2(matrix.M11, matrix.M12).Length();
        if (!moved && Pixels.IsSquare(matrix, frame.Size))
            matrix = Pixels.Snap(matrix, frame.Size, graphic.KeepsScale);
        return new PaintContext(frame.Size, alpha, scale)
        {
            IsResting = !moved,
            HasSteadyScale = !moved || graphic.Drifts || MathF.Abs(scale - context.Scale) < scale * 1e-5f,
            IsSwift =
                moved
                && Vector2.Distance(Vector2.Transform(frame.Size / 2, matrix), Vector2.Transform(context.Size / 2, context.ToPixels))
                    > Swift,
            IsStencil = IsStencil,
            ToPixels = matrix,
        };
    }

    SKRectI Visible(in View view)
    {
        if (context.Alpha <= 0)
            return SKRectI.Empty;
        FillsBounds = context.IsSquare && graphic.FillsFrame;
        return Pixels.Overlap(FillsBounds ? Pixels.Nearest(context.ToPixels, context.Frame) : Around(), Mask?.Bounds ?? view.Window);
    }

    /// <summary>All that it may touch, seen or not.</summary>
    SKRectI Around() => Around(context);

    SKRectI Around(in PaintContext context)
    {
        // What is measured in whole pixels may reach a little farther.
        var reach = new Vector2(graphic.Overflow > 0 ? graphic.Overflow + 2 / context.Scale : 0);
        return Pixels.Around(context.ToPixels, -reach, context.Size + reach);
    }

    /// <summary>Where it set out from, and what it looked like.</summary>
    sealed class Way(PaintContext start)
    {
        public readonly PaintContext Start = start;
        public ShapePicture? Picture;
        public bool IsPainted;
    }
}
