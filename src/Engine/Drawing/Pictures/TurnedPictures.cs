using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Sprites as pixels that are turned and scaled already: to lay them down costs a small part of doing it each time.</summary>
sealed class TurnedPictures(SeenPictures upright) : IDisposable
{
    const long MostBytes = 48 << 20;

    /// <summary>What moves is seen at so many angles that larger pictures are not worth their memory.</summary>
    const int LongestMoving = 640,
        LongestResting = 2048;

    const int Rest = 300;

    readonly record struct Key(int Picture, SKRectI Part, int Width, int Height, int Turn, SKColor? Tint);

    readonly ImageStore<Key> images = new(MostBytes, Rest);

    /// <summary>
    /// The sprite as it lies in a frame, to be laid with its middle on that of the rectangle. None for what is
    /// stretched, mirrored, too large, or another in each frame.
    /// </summary>
    public ReadyPicture? For(Sprite sprite, SKRect into, in PaintContext context, SKColor? tint)
    {
        var place = context.ToPixels;
        var slack = 1e-3f * context.Scale;
        if (!context.HasSteadyScale || MathF.Abs(place.M11 - place.M22) > slack || MathF.Abs(place.M12 + place.M21) > slack)
            return null;
        var (width, height) = (SeenPictures.Side(into.Width * context.Scale), SeenPictures.Side(into.Height * context.Scale));
        if (Math.Max(width, height) > (context.IsResting ? LongestResting : LongestMoving) || sprite.Picture is Texture { IsLive: true })
            return null;
        // From one turn to the next its corners move by less than a pixel.
        var turns = (int)BitOperations.RoundUpToPowerOf2((uint)(MathF.PI * new Vector2(width, height).Length()) + 1);
        var turn = (int)MathF.Round(MathF.Atan2(place.M12, place.M11) / MathF.Tau * turns) & (turns - 1);
        var key = new Key(sprite.Picture.Id, sprite.Part, width, height, turn, tint);
        return images.TryGet(key, sprite.Picture, out var known)
            ? known
            : images.Keep(key, sprite.Picture, Make(sprite, width, height, MathF.Tau * turn / turns, tint));
    }

    /// <summary>To be called for each picture of the window: lets go of turns that are over.</summary>
    public void Age() => images.Age();

    public void ForgetOrphans() => images.ForgetOrphans();

    public void Dispose() => images.Dispose();

    ReadyPicture Make(Sprite sprite, int width, int height, float angle, SKColor? tint)
    {
        var (sin, cos) = MathF.SinCos(angle);
        // An odd margin would put an upright picture between pixels.
        var across = (int)MathF.Ceiling(MathF.Abs(width * cos) + MathF.Abs(height * sin) - 0.01f) + 2;
        var down = (int)MathF.Ceiling(MathF.Abs(width * sin) + MathF.Abs(height * cos) - 0.01f) + 2;
        using var surface = new PixelSurface(across, down);
        var canvas = surface.Canvas;
        canvas.Translate(across / 2f, down / 2f);
        canvas.RotateRadians(angle);
        var soft = upright.Soft(sprite, width, height, isSteady: true);
        soft.Lay(canvas, -soft.Width / 2f, -soft.Height / 2f, new SKSamplingOptions(SKFilterMode.Linear), Tint.For(tint ?? SKColors.White));
        return ReadyPicture.Of(surface);
    }
}
