/*
 * Sets the drawing of many moving cards against a plain Skia loop. Run lays the cards, hands them
 * to BareLoop, and has the stage use Move for the positions and Draw for the comparison. BareLoop
 * reads the same transforms that Move writes, so both paint one arrangement, and the drawing
 * figure can be a ratio instead of a time.
 */
using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Bench;

/// <summary>All cards move and turn in every frame, beside a bare loop that draws the same pictures at the same places.</summary>
static class MovingCards
{
    const int Frames = 600;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage();
        var cards = CardTable.Lay();
        // The constructor looks up the object named Cloth and measures the first card, so the
        // table must be laid before this.
        using var bare = new BareLoop(stage.Window.Size, cards);
        var costs = stage.Measure(Frames, frame => Move(cards, frame), bare.Draw);
        yield return Costs.Line("108 moving cards, update and layout", costs.UpdateAndLayout, "ms", 1);
        yield return Costs.Line("108 moving cards, drawing by a bare loop", costs.Drawing / bare.Median, "times", 1.3);
        yield return Costs.Line("108 moving cards, allocated", costs.Bytes / 1024, "KB", 10);
    }

    static void Move(List<SceneObject> cards, int frame)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            // Each card circles its own place at a distance of one unit, one radian ahead of the
            // card before it. A circle takes 2π / 0.02, about 314 frames, so 600 frames give
            // nearly two.
            var turn = frame * 0.02f + i;
            cards[i].Transform.LocalPosition = CardTable.Place(i) + new Vector3(MathF.Sin(turn), MathF.Cos(turn), 0);
            cards[i].Transform.Angle = 20 * MathF.Sin(turn);
        }
    }

    sealed class BareLoop : IDisposable
    {
        static readonly SKSamplingOptions soft = new(SKFilterMode.Linear);

        readonly SKSurface surface;
        readonly List<(Transform Place, SKImage Picture)> cards = [];
        readonly List<double> times = [];
        readonly SKImage cloth;
        readonly float unit = Camera.PixelsPerUnit;

        public BareLoop(SKSizeI size, List<SceneObject> objects)
        {
            surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
            cloth = Shrink(Scenes.Find("Cloth")!, size.Width, size.Height);
            var card = objects[0].Get<SpriteRenderer>()!.WorldBounds.Size * unit;
            foreach (var item in objects)
                cards.Add((item.Transform, Shrink(item, (int)MathF.Round(card.X), (int)MathF.Round(card.Y))));
        }

        /// <summary>
        /// With an even count this is the upper of the two middle values, such as index 300 of 600.
        /// It throws if Draw has not run yet.
        /// </summary>
        public double Median => times.Order().ElementAt(times.Count / 2);

        public void Draw()
        {
            var start = Stopwatch.GetTimestamp();
            var canvas = surface.Canvas;
            canvas.ResetMatrix();
            canvas.DrawImage(cloth, 0, 0, SKSamplingOptions.Default);
            foreach (var (place, picture) in cards)
            {
                var world = place.World;
                // The angle is read back from the first row of the matrix. The canvas has its y
                // axis pointing down, so the angle is negated and M42 subtracted below. Rotation
                // comes before translation, which turns each picture about its own centre.
                var turn = MathF.Atan2(world.M12, world.M11);
                canvas.SetMatrix(
                    SKMatrix
                        .CreateRotation(-turn)
                        .PostConcat(SKMatrix.CreateTranslation(world.M41 * unit + cloth.Width / 2f, cloth.Height / 2f - world.M42 * unit))
                );
                canvas.DrawImage(picture, -picture.Width / 2f, -picture.Height / 2f, soft);
            }
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        public void Dispose() => surface.Dispose();

        static SKImage Shrink(SceneObject item, int width, int height)
        {
            // Scaling happens once, ahead of the timing, so Draw paints pictures that already have
            // their final size. The snapshot outlives the surface it was taken from.
            using var small = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
            small.Canvas.DrawImage(
                item.Get<SpriteRenderer>()!.Sprite!.Texture!.Image,
                new SKRect(0, 0, width, height),
                new SKSamplingOptions(SKCubicResampler.Mitchell)
            );
            return small.Snapshot();
        }
    }
}
