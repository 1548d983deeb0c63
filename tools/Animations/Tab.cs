using System.Text.Json.Nodes;
using static Quorzel.Animations.Lottie;

namespace Quorzel.Animations;

/// <summary>A tab's icon: chosen, it turns to brass before the star. The bar itself lifts it.</summary>
static class Tab
{
    const int Size = 144,
        Middle = Size / 2;
    const double Idle = 117,
        Chosen = 125;

    // Each part ends in the look that the next press starts from.
    static readonly Marker On = new("Transition_On", 0, 24),
        Off = new("Transition_Off", 30, 18),
        OnLocked = new("Transition_On_Locked", 54, 24),
        OffLocked = new("Transition_Off_Locked", 84, 18);

    public static JsonObject Draw(Outline icon, Outline padlock)
    {
        var iconPlace = new Track(Middle, Middle);
        var iconScale = new Track(Idle, Idle);
        var colour = new Track(Colours.Ivory);
        var strength = new Track(60);
        var starScale = new Track(40, 40);
        var starTurn = new Track(-45);
        var starOpacity = new Track(0);
        foreach (var (on, off) in new[] { (On, Off), (OnLocked, OffLocked) })
        {
            var start = on.Start;
            iconPlace
                .Jump(start, Middle, Middle)
                .Move(start, start + 9, Curve.Out, Middle, Middle - 7)
                .Move(start + 9, on.End, Curve.Back, Middle, Middle);
            iconScale.Jump(start, Idle, Idle).Move(start, on.End, Curve.Back, Chosen, Chosen);
            colour.Jump(start, Colours.Ivory).Move(start, start + 12, Curve.Out, Colours.BrassLight);
            strength.Jump(start, 60).Move(start, start + 8, Curve.Out, 100);
            starScale.Jump(start, 40, 40).Move(start, on.End, Curve.Back, 100, 100);
            starTurn.Jump(start, -45).Move(start, on.End, Curve.Out, 0);
            starOpacity.Jump(start, 0).Move(start, start + 8, Curve.Out, 100);

            iconScale.Move(off.Start, off.End, Curve.Out, Idle, Idle);
            colour.Move(off.Start, off.End, Curve.Out, Colours.Ivory);
            strength.Move(off.Start, off.End, Curve.Out, 60);
            starScale.Move(off.Start, off.End, Curve.InOut, 55, 55);
            starOpacity.Move(off.Start, off.End - 4, Curve.Out, 0);
        }

        return Animation(
            Size,
            [On, Off, OnLocked, OffLocked],
            Layer(Badge(7.5 / 24), Group(padlock, Stroke(Colours.BrassLight, 5))),
            Layer(Badge(1), Group(Disc(16), Stroke(Colours.Line, 2), Fill(Colours.Night))),
            Layer(new(iconPlace) { Scale = iconScale }, Group(icon, Stroke(colour, strength, 3.4))),
            Layer(
                new(new(Middle, Middle))
                {
                    Scale = starScale,
                    Turn = starTurn,
                    Opacity = starOpacity,
                },
                Group(Outline.Star(62), Stroke(Colours.Brass, 3), Fill(Colours.Reef))
            )
        );
    }

    /// <summary>The lock rattles when a locked tab is pressed.</summary>
    static Pose Badge(double scale)
    {
        var turn = new Track(0);
        for (var (i, at) = (0, OnLocked.Start + 4); i < 4; i++, at += 4)
            turn.Move(
                at,
                at + 4,
                Curve.InOut,
                i == 3 ? 0
                    : i % 2 == 0 ? 16
                    : -16
            );
        return new(new(Middle + 28, Middle + 26))
        {
            Scale = new(scale * 100, scale * 100),
            Turn = turn,
            Opacity = new Track(0).Jump(OnLocked.Start, 100),
        };
    }

    static Outline Disc(int r) => Outline.Parse($"M{-r},0A{r},{r} 0 1 1 {r},0A{r},{r} 0 1 1 {-r},0Z");
}
