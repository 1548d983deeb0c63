/*
 * Measures how evenly sprites move, to fractions of a pixel. Each test shifts a white card by a
 * fixed step, runs frames and compares how far the centre of brightness has come since the last
 * step. The camera makes one unit one pixel, so steps and measurements can be compared directly.
 */
using System.Numerics;

namespace Quorzel.Engine.Tests;

public class MovementTests : IDisposable
{
    const int Length = 120;

    readonly TestHost host = new(Length, Length);

    public MovementTests() => Camera.HalfHeight = Length / 2f;

    public void Dispose() => host.Dispose();

    /// <summary>Measured at the middle of all that is bright: slow cards glide, and fast ones are never more than a pixel off.</summary>
    [Theory]
    [InlineData(0, 0.3f, 0.06f)]
    [InlineData(20, 0.3f, 0.06f)]
    [InlineData(0, 3.3f, 1)]
    [InlineData(20, 3.3f, 1)]
    public void A_card_moves_evenly_however_it_is_turned(float angle, float speed, float deviation)
    {
        var card = Scenes
            .Place(
                new SceneObject
                {
                    Components =
                    {
                        new SpriteRenderer { Sprite = Sprite.White, Size = new(20, 30) },
                    },
                    Transform = { LocalPosition = new(-30, 0, 0), Angle = angle },
                }
            )
            .Transform;
        host.Frames(2);
        var before = float.NaN;
        for (var frame = 0; frame < 16; frame++)
        {
            card.LocalPosition += new Vector3(speed, 0, 0);
            host.Frames();
            var now = Middle();
            // The first round has no earlier value to compare with. A slow card put on whole
            // pixels would move by 0 or 1 and miss 0.3 ± 0.06.
            if (frame > 0)
                Assert.InRange(now - before, speed - deviation, speed + deviation);
            before = now;
        }
    }

    /// <summary>Between two steps it is neither painted nor put on whole pixels.</summary>
    [Fact]
    public void What_drifts_goes_on_from_where_it_is()
    {
        const float step = 0.3f;
        var cloud = Scenes
            .Place(
                new SceneObject
                {
                    Components =
                    {
                        new SpriteRenderer
                        {
                            Sprite = Sprite.White,
                            Size = new(20, 30),
                            Drifts = true,
                        },
                    },
                    Transform = { LocalPosition = new(-30, 0, 0) },
                }
            )
            .Transform;
        host.Frames(2);
        for (var (i, before) = (0, float.NaN); i < 6; i++)
        {
            cloud.LocalPosition += new Vector3(step, 0, 0);
            var pictures = host.Window.Presented;
            host.Frames(3);
            // Three frames pass but only one picture is presented: the step is painted once, and
            // the frames after it cost nothing.
            Assert.Equal(pictures + 1, host.Window.Presented);
            var now = Middle();
            if (i > 0)
                Assert.InRange(now - before, step - 0.06f, step + 0.06f);
            before = now;
        }
    }

    /// <summary>
    /// Averages the columns, weighted by brightness, so that half-covered edge pixels show movement
    /// below one pixel. One channel is enough for white on black. A window that is all black would
    /// give NaN, which fails the range checks.
    /// </summary>
    float Middle()
    {
        var pixels = host.Window.CopyPixels();
        double sum = 0,
            weighted = 0;
        // There are four bytes to a pixel, so i / 4 is its index and the remainder by the width is
        // its column.
        for (var i = 0; i < pixels.Length; i += 4)
        {
            sum += pixels[i];
            weighted += pixels[i] * (i / 4 % Length);
        }
        return (float)(weighted / sum);
    }
}
