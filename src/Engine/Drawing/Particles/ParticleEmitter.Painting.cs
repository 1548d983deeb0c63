/*
 * Draws an emitter's living particles with a single DrawAtlas call: one shared picture of the
 * sprite, and a matrix and a tint for each particle. Paint takes sizes and colours from the life
 * curves through At and Between. Reach widens the Frame that Paint measures places from, so both
 * have to agree on the largest size.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

public sealed partial class ParticleEmitter
{
    static readonly SKSamplingOptions soft = new(SKFilterMode.Linear);
    static readonly SKPaint paint = new();

    // One call paints them all; those beyond the living have no size.
    SKRect[] parts = [];
    SKRotationScaleMatrix[] places = [];
    SKColor[] colors = [];

    /// <summary>At rest a particle still moves: stretching the frame to whole pixels would make it tremble.</summary>
    protected internal override bool KeepsScale => true;

    /// <summary>From a particle's place to its farthest corner.</summary>
    float Reach => Sprite is { } shown ? Largest * new Vector2(1, Height(shown)).Length() / 2 : 0;

    /// <summary>
    /// Blending two factors can't exceed the larger, so the entries alone decide. Sizes 0.2 to 0.5
    /// with factors 1 and 2 give 1.
    /// </summary>
    float Largest
    {
        get
        {
            var most = 0f;
            foreach (var factor in SizeOverLife)
                most = MathF.Max(most, factor);
            return most * MathF.Max(Size.Low, Size.High);
        }
    }

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        if (cloud is null || Count == 0 || Sprite.OrNull() is not { } shown)
            return;
        // The picture is made for the largest particle, so the others only shrink it.
        var width = Largest * context.Scale;
        var image = GameHost.Current.Renderer.Pictures.Soft(shown, width, width * Height(shown), isSteady: false).Image;
        if (places.Length != cloud.Capacity)
            (parts, places, colors) = (new SKRect[cloud.Capacity], new SKRotationScaleMatrix[cloud.Capacity], new SKColor[cloud.Capacity]);
        Array.Fill(parts, new SKRect(0, 0, image.Width, image.Height));
        // DrawAtlas wants arrays of equal length, so slots beyond the living stay in and get scale
        // 0. Without this, particles that have died would be drawn from their old entries.
        Array.Clear(places);

        // The canvas starts at the frame's upper left and counts downwards. With the corner at
        // (-1, 2), a particle at (0, 0.5) lands at (1, 1.5); its turn changes sign for the same
        // reason.
        var corner = new Vector2(Frame.Min.X, Frame.Max.Y);
        var tint = context.Fade(Color);
        var living = cloud.Living;
        for (var i = 0; i < living.Length; i++)
        {
            ref readonly var particle = ref living[i];
            // The margin on both sides of the picture is not part of the particle's width, so it
            // is taken off before dividing.
            var scale = particle.Size * At(SizeOverLife, particle.Share) / (image.Width - 2 * SeenPictures.Margin);
            places[i] = SKRotationScaleMatrix.CreateDegrees(
                scale,
                -particle.Turn,
                particle.Place.X - corner.X,
                corner.Y - particle.Place.Y,
                image.Width / 2f,
                image.Height / 2f
            );
            colors[i] = Multiply(At(ColorOverLife, particle.Share), tint);
        }
        canvas.DrawAtlas(image, parts, places, colors, SKBlendMode.Modulate, soft, paint);
    }

    /// <summary>Of a sprite that is 1 wide.</summary>
    static float Height(Sprite shown) => shown.Rect.Height / shown.Rect.Width;

    static float At(float[] values, float share)
    {
        var (first, second, way) = Between(values.Length, share);
        return values[first] + (values[second] - values[first]) * way;
    }

    static SKColor At(SKColor[] values, float share)
    {
        var (first, second, way) = Between(values.Length, share);
        var (from, to) = (values[first], values[second]);
        return new(Blend(from.Red, to.Red), Blend(from.Green, to.Green), Blend(from.Blue, to.Blue), Blend(from.Alpha, to.Alpha));

        // Adding a half rounds to the nearest: from 255 to 0 at 0.25 gives 191.75, stored as 192.
        byte Blend(byte a, byte b) => (byte)(a + (b - a) * way + 0.5f);
    }

    /// <summary>
    /// Finds the two neighbours and the way between them: 3 values at share 0.75 give place 1.5, so
    /// entries 1 and 2, halfway. A single value is its own neighbour; the array needs at least one.
    /// </summary>
    static (int First, int Second, float Way) Between(int count, float share)
    {
        var place = share * (count - 1);
        var first = Math.Min((int)place, count - 1);
        return (first, Math.Min(first + 1, count - 1), place - first);
    }

    static SKColor Multiply(SKColor a, SKColor b) =>
        new((byte)(a.Red * b.Red / 255), (byte)(a.Green * b.Green / 255), (byte)(a.Blue * b.Blue / 255), (byte)(a.Alpha * b.Alpha / 255));
}
