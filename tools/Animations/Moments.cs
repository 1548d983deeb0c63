using System.Text.Json.Nodes;
using static Quorzel.Animations.Lottie;

namespace Quorzel.Animations;

/// <summary>Animations that stand alone.</summary>
static class Moments
{
    /// <summary>Three dots that swell one after the other.</summary>
    public static JsonObject Loading()
    {
        const int size = 96;
        var loop = new Marker("Loop", 0, 60);
        var dots = Enumerable
            .Range(0, 3)
            .Select(i =>
            {
                var start = i * 10;
                return Layer(
                    new(new(size / 2 + (i - 1) * 26, size / 2))
                    {
                        Scale = new Track(70, 70)
                            .Move(start, start + 14, Curve.InOut, 110, 110)
                            .Move(start + 14, start + 32, Curve.InOut, 70, 70),
                        Opacity = new Track(45).Move(start, start + 14, Curve.InOut, 100).Move(start + 14, start + 32, Curve.InOut, 45),
                    },
                    Group(Dot, Stroke(Colours.BrassLight, 16))
                );
            });
        return Animation(size, [loop], [.. dots]);
    }

    /// <summary>A turning star amid four seats that light up in turn.</summary>
    public static JsonObject Searching(Outline cards)
    {
        const int size = 240,
            middle = size / 2,
            reach = 102,
            step = 30;
        var loop = new Marker("Loop", 0, 4 * step);
        var seats = Enumerable
            .Range(0, 4)
            .Select(i =>
            {
                var angle = Math.PI / 2 * i;
                var start = i * step;
                return Layer(
                    new(new(middle + reach * Math.Sin(angle), middle - reach * Math.Cos(angle)))
                    {
                        Scale = new Track(70, 70)
                            .Move(start, start + 10, Curve.Back, 110, 110)
                            .Move(start + 10, start + step, Curve.InOut, 70, 70),
                        Opacity = new Track(35).Move(start, start + 8, Curve.Out, 100).Move(start + 8, start + step, Curve.InOut, 35),
                    },
                    Group(Dot, Stroke(Colours.BrassLight, 20))
                );
            });
        // An eighth of a turn brings the star back to itself.
        var star = Layer(
            new(new(middle, middle)) { Turn = new Track(0).Move(0, loop.End, Curve.Linear, 45) },
            Group(Outline.Star(76), Stroke(Colours.Brass, 4), Fill(Colours.Reef))
        );
        var icon = Layer(new(new(middle, middle)) { Scale = new(150, 150) }, Group(cards, Stroke(Colours.BrassLight, 3.2)));
        return Animation(size, [loop], [icon, star, .. seats]);
    }

    /// <summary>Beside the word: a star that unfolds, and then goes on turning.</summary>
    public static JsonObject New()
    {
        const int size = 88,
            middle = size / 2;
        var (reveal, loop) = (new Marker("NewReveal", 0, 30), new Marker("NewLoop", 31, 180));
        return Animation(
            size,
            [reveal, loop],
            Layer(
                new(new(middle, middle))
                {
                    Scale = new Track(0, 0).Move(0, reveal.End, Curve.Back, 100, 100),
                    Turn = new Track(-135).Move(0, reveal.End, Curve.Out, 0).Move(loop.Start, loop.End, Curve.InOut, 45),
                },
                Group(Outline.Star(32), Fill(Colours.Brass))
            )
        );
    }

    /// <summary>The star opens, the crown settles on it, and eight rays go out.</summary>
    public static JsonObject Win(Outline crown)
    {
        const int size = 320,
            middle = size / 2;
        var win = new Marker("Win", 0, 66);
        var rays = Outline.Parse(
            string.Concat(
                Enumerable
                    .Range(0, 8)
                    .Select(i =>
                    {
                        var (x, y) = (Math.Sin(Math.PI * (i + .5) / 4), Math.Cos(Math.PI * (i + .5) / 4));
                        return FormattableString.Invariant($"M{x * 112:0.#},{y * 112:0.#}L{x * 138:0.#},{y * 138:0.#}");
                    })
            )
        );
        return Animation(
            size,
            [win],
            Layer(
                new(new Track(middle, middle - 70).Move(14, 30, Curve.Back, middle, middle))
                {
                    Scale = new(210, 210),
                    Opacity = new Track(0).Move(14, 20, Curve.Out, 100),
                },
                Group(crown, Stroke(Colours.Ink, 3.6))
            ),
            Layer(
                new(new(middle, middle))
                {
                    Scale = new Track(20, 20)
                        .Move(0, 24, Curve.Back, 100, 100)
                        .Move(30, 36, Curve.Out, 106, 106)
                        .Move(36, 48, Curve.InOut, 100, 100),
                    Turn = new Track(-90).Move(0, 24, Curve.Out, 0),
                    Opacity = new Track(0).Move(0, 6, Curve.Out, 100),
                },
                Group(Outline.Star(84), Stroke(Colours.BrassLight, 5)),
                Group(Outline.Star(98), Fill(Colours.Brass))
            ),
            Layer(
                new(new(middle, middle))
                {
                    Scale = new Track(60, 60).Move(28, 60, Curve.Out, 112, 112),
                    Opacity = new Track(0).Move(28, 34, Curve.Out, 100).Move(42, 60, Curve.InOut, 0),
                },
                Group(rays, Stroke(Colours.BrassLight, 7))
            )
        );
    }

    /// <summary>Light that flashes up, and a smaller one beside it.</summary>
    public static JsonObject Glint()
    {
        const int size = 72,
            middle = size / 2;
        var rays = Outline.Parse("M0,-20C1,-5 5,-1 20,0C5,1 1,5 0,20C-1,5 -5,1 -20,0C-5,-1 -1,-5 0,-20Z");
        JsonObject Flash(int start, double x, double y, double share) =>
            Layer(
                new(new(middle + x, middle + y))
                {
                    Scale = new Track(0, 0)
                        .Move(start, start + 10, Curve.Back, share, share)
                        .Move(start + 14, start + 24, Curve.InOut, 0, 0),
                    Turn = new Track(0).Move(start, start + 24, Curve.Linear, 45),
                },
                Group(rays, Fill(Colours.BrassLight))
            );
        return Animation(size, [new Marker("Glint", 0, 34)], Flash(0, 0, 0, 100), Flash(8, 18, -14, 60));
    }

    /// <summary>Something is done: a disc springs up, and the mark on it.</summary>
    public static JsonObject Check(Outline mark)
    {
        const int size = 88,
            middle = size / 2;
        var (reveal, idle) = (new Marker("reveal", 0, 30), new Marker("Idle", 31, 2));
        return Animation(
            size,
            [reveal, idle],
            Layer(
                new(new(middle, middle)) { Scale = new Track(0, 0).Move(12, reveal.End, Curve.Back, 190, 190) },
                Group(mark, Stroke(Colours.Ink, 3))
            ),
            Layer(
                new(new(middle, middle)) { Scale = new Track(0, 0).Move(0, 18, Curve.Back, 100, 100) },
                Group(Dot, Stroke(Colours.Mint, 68))
            )
        );
    }

    static Outline Dot => Outline.Parse("M0,0H0.01");
}
