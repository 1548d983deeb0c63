/*
 * Resamples a picture in two passes and draws the result onto a canvas in strips. TryPaint has
 * Blends work out, for both directions, which four source pixels make up a target pixel and with
 * what weights. ScaleRow then scales source rows across into a cache of four float rows, and Mix
 * blends those down into a strip. The four taps don't widen when shrinking, which is why
 * PictureScaler halves large pictures beforehand.
 */
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Scales by Mitchell's filter as Skia does, first along the rows and then down the columns, which takes a tenth of the time.</summary>
static unsafe class FineScaling
{
    const int Taps = 4;

    /// <summary>The pixels that one of the result is made of, at the edge some more than once, and what each counts.</summary>
    struct Blend
    {
        public fixed int From[Taps];
        public fixed float Weights[Taps];
    }

    /// <summary>Rows that are laid down together.</summary>
    const int Strip = 32;

    /// <summary>False for pixels of another kind.</summary>
    public static bool TryPaint(SKCanvas canvas, SKImage image, SKSizeI size)
    {
        using var source = image.PeekPixels();
        // The code below reads four bytes a pixel and limits colours by their alpha, which only
        // fits premultiplied pixels of the platform's kind. On false, PictureScaler lets Skia
        // scale instead.
        if (source is null || source.ColorType != SKImageInfo.PlatformColorType || source.AlphaType == SKAlphaType.Unpremul)
            return false;
        var (across, down) = (Blends(source.Width, size.Width), Blends(source.Height, size.Height));
        // Each row is scaled once, and waits until the last that needs it is done.
        var rows = new Vector128<float>[Taps * size.Width];
        // Tells which source row lies in which cache slot; -1 means none yet.
        var held = stackalloc int[Taps] { -1, -1, -1, -1 };
        for (var top = 0; top < size.Height; top += Strip)
        {
            using var strip = new PixelSurface(size.Width, Math.Min(Strip, size.Height - top));
            for (var y = 0; y < strip.Height; y++)
            {
                ref var blend = ref down[top + y];
                for (var tap = 0; tap < Taps; tap++)
                {
                    // Row modulo 4 gives neighbouring rows different slots. After rows 5 to 8 in
                    // slots 1, 2, 3 and 0, a target row that needs 6 to 9 only replaces slot 1.
                    // Rows repeated at the edge share a slot.
                    var (row, place) = (blend.From[tap], blend.From[tap] % Taps);
                    if (held[place] == row)
                        continue;
                    held[place] = row;
                    // Rows may be padded, so the step is RowBytes and not the width; long keeps
                    // the product from overflowing.
                    var pixels = (byte*)source.GetPixels() + (long)row * source.RowBytes;
                    ScaleRow(pixels, across, rows.AsSpan(place * size.Width, size.Width));
                }
                Mix(rows, blend, strip.Pixels.Slice(y * size.Width, size.Width));
            }
            using var scaled = strip.ToImage();
            canvas.DrawImage(scaled, 0, top, SKSamplingOptions.Default);
        }
        return true;
    }

    /// <summary>
    /// Results stay as floats, neither rounded nor limited, until Mix has blended them down.
    /// </summary>
    static void ScaleRow(byte* row, Blend[] across, Span<Vector128<float>> scaled)
    {
        for (var x = 0; x < scaled.Length; x++)
        {
            ref var blend = ref across[x];
            scaled[x] =
                Read(row, blend.From[0]) * blend.Weights[0]
                + Read(row, blend.From[1]) * blend.Weights[1]
                + Read(row, blend.From[2]) * blend.Weights[2]
                + Read(row, blend.From[3]) * blend.Weights[3];
        }
    }

    static void Mix(Vector128<float>[] rows, in Blend blend, Span<uint> target)
    {
        var width = target.Length;
        // The slots must be found by the same modulo as in TryPaint.
        var first = rows.AsSpan(blend.From[0] % Taps * width, width);
        var second = rows.AsSpan(blend.From[1] % Taps * width, width);
        var third = rows.AsSpan(blend.From[2] % Taps * width, width);
        var fourth = rows.AsSpan(blend.From[3] % Taps * width, width);
        for (var x = 0; x < width; x++)
        {
            var mixed =
                first[x] * blend.Weights[0] + second[x] * blend.Weights[1] + third[x] * blend.Weights[2] + fourth[x] * blend.Weights[3];
            target[x] = Write(mixed);
        }
    }

    static Vector128<float> Read(byte* row, int x)
    {
        var bytes = Vector128.CreateScalar(((uint*)row)[x]).AsByte();
        return Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(bytes)).AsInt32());
    }

    /// <summary>The filter swings beyond its edges; no colour may be brighter than its alpha lets it.</summary>
    static uint Write(Vector128<float> color)
    {
        // Alpha itself has to be brought into 0 to 255 before it can limit the colours: with alpha
        // 180, a red of 200 becomes 180.
        color = Vector128.Min(Vector128.Max(color, Vector128<float>.Zero), Vector128.Create(255f));
        color = Vector128.Min(color, Vector128.Create(color.GetElement(3)));
        // Conversion cuts off the fraction, so adding a half rounds. Nothing exceeds 255 by now,
        // so narrowing loses nothing.
        var whole = Vector128.ConvertToInt32(color + Vector128.Create(0.5f)).AsUInt32();
        var narrow = Vector128.Narrow(whole, whole);
        return Vector128.Narrow(narrow, narrow).AsUInt32().ToScalar();
    }

    static Blend[] Blends(int from, int to)
    {
        var blends = new Blend[to];
        for (var i = 0; i < to; i++)
        {
            // Lines up pixel centres. From 2 pixels to 4, the first lands at -0.25: Floor gives -1
            // and t 0.75, where a plain cast would give 0 and a negative t. Its taps -2 to 1 are
            // clamped to 0, 0, 0 and 1.
            var place = (i + 0.5f) * from / to - 0.5f;
            var before = (int)MathF.Floor(place);
            var t = place - before;
            ref var blend = ref blends[i];
            for (var tap = 0; tap < Taps; tap++)
                blend.From[tap] = Math.Clamp(before - 1 + tap, 0, from - 1);
            // The four weights add up to 1 for any t, so an even area keeps its colour. At t = 0
            // they are 1/18, 16/18, 1/18 and 0; at 0.5 the outer two are about -0.035, which is
            // why Write has to limit the result.
            blend.Weights[0] = (1 + t * (-9 + t * (15 - 7 * t))) / 18;
            blend.Weights[1] = (16 + t * t * (-36 + 21 * t)) / 18;
            blend.Weights[2] = (1 + t * (9 + t * (27 - 21 * t))) / 18;
            blend.Weights[3] = t * t * (-6 + 7 * t) / 18;
        }
        return blends;
    }
}
