/*
 * Acts out one of two lessons on top of a puck, with a ring that shows aim and power and two hands
 * that fade in and out. InitiateControllerTutorial places the whole object on the puck and starts
 * AimType1 or AimType2; both begin with PullBack and finish with End. The steps are routines
 * awaited one after another, and most of them draw through Blend, which hands them an eased share
 * from 0 to 1. A finished lesson leaves the object in place; StopTutorial is what removes it.
 */
using System.Numerics;

namespace Quorzel.Games.ShootIt;

/// <summary>
/// Shows with a hand how a puck is aimed: first how it is pulled back, and another time how a second finger, or a key, corrects that.
/// </summary>
sealed class ShootItControllerTutorial : Component
{
    /// <summary>
    /// The lesson and its nested steps run under this one name, so a single Stop ends them
    /// together.
    /// </summary>
    const string Routine = "ShootItControllerTutorial";
    /// <summary>
    /// Pull is the distance at which real aiming reaches full power, so the hand at the end of its
    /// way shows exactly 1.
    /// </summary>
    const float Pull = RadialAimController.DragDistanceForMaxPower,
        SecondFingerAt = 4,
        Turned = 20,
        Weaker = 0.75f;
    const double FadeSeconds = 0.2,
        BeforeGone = 1;
    const float HandSize = 1.3f;

    /// <summary>From there to the middle of the hand.</summary>
    static readonly Vector2 toFingertip = new Vector2(0.09f, -0.36f) * HandSize;

    /// <summary>The finger that pulls, and the one that corrects.</summary>
    public required SpriteRenderer tutorialHandLeftSpriteRenderer { get; init; }
    public required SpriteRenderer tutorialHandRightSpriteRenderer { get; init; }
    public required RadialAimVisualizer visualizer { get; init; }

    /// <summary>Shows what the second finger turns.</summary>
    public required Transform rotatingVisualsParent { get; init; }

    public static SceneObject Build()
    {
        var aim = RadialAimVisualizer.Build("Ring", isShown: true);
        SpriteRenderer[] hands = [Hand(), Hand()];
        return new("TutorialRadialAimControllerVisualizer")
        {
            Components =
            {
                new ShootItControllerTutorial
                {
                    tutorialHandLeftSpriteRenderer = hands[0],
                    tutorialHandRightSpriteRenderer = hands[1],
                    visualizer = aim.Get<RadialAimVisualizer>()!,
                    rotatingVisualsParent = aim.Transform,
                },
            },
            Children =
            {
                aim,
                new SceneObject("HandLeft") { Components = { hands[0] } },
                new SceneObject("HandRight") { Components = { hands[1] } },
            },
        };
    }

    /// <param name="position">Of the puck, in units of the field.</param>
    /// <param name="tutorialId">1 for the pull, 2 for the correction.</param>
    /// <param name="invertTypeTwoDirection">The second finger moves down, and not up.</param>
    public void InitiateControllerTutorial(Vector2 position, int tutorialId, bool invertTypeTwoDirection)
    {
        // From here on the puck is the origin, and the positions of hands and ring are relative to
        // it.
        Transform.LocalPosition = new(position, 0);
        StartRoutine(tutorialId == 1 ? AimType1() : AimType2(invertTypeTwoDirection), Routine);
    }

    /// <summary>The player aims by himself.</summary>
    public void StopTutorial()
    {
        // Comes first, or the lesson would go on moving and showing what is being faded. The
        // object goes a second later, well after the fades of 0.2 seconds.
        Routines.Stop(Routine);
        visualizer.ToggleVisualizerVisibility(false);
        FadePointer(tutorialHandLeftSpriteRenderer, 0);
        FadePointer(tutorialHandRightSpriteRenderer, 0);
        CallLater(() => Object.Destroy(), BeforeGone);
    }

    IEnumerator<Wait> AimType1()
    {
        yield return StartRoutine(PullBack(1.5), Routine);
        // The hand is at (-Pull, 0), which is 1 half turn. It goes on by 1/16 turn to 202.5
        // degrees, which is 1.125 half turns, where the next arc starts. That one goes back by 1/8
        // turn to 157.5 degrees. A changed range needs a changed offset in the next arc, or the
        // hand jumps.
        yield return StartRoutine(MoveQuartCircle(1, 1, 0.0625f), Routine);
        yield return StartRoutine(MoveQuartCircle(1, 1.125f, -0.125f), Routine);
        yield return Wait.Seconds(1);
        yield return StartRoutine(End(), Routine);
    }

    IEnumerator<Wait> AimType2(bool invert)
    {
        yield return StartRoutine(PullBack(1), Routine);
        var hand = tutorialHandRightSpriteRenderer;
        if (!RadialAimController.HasFingers)
            hand.Sprite = Resources.Load<Sprite>("Sprites/ShootIt/key");
        // Puts the second hand in its place while it is still invisible.
        Correct(default);
        FadePointer(hand, 1);
        yield return Wait.Seconds(FadeSeconds);

        var side = invert ? -1 : 1;
        // There and back: the finger moves one unit up, or down if inverted, and the ring turns
        // with it by up to 20 degrees.
        foreach (var (from, to) in ((float, float)[])[(0, 1), (1, 0)])
        {
            yield return StartRoutine(Blend(1, share =>
                {
                    var moved = Motion.Blend(from, to, share);
                    Correct(new(0, side * moved));
                    rotatingVisualsParent.Angle = side * moved * Turned;
                }), Routine);
            yield return Wait.Seconds(0.25);
        }
        // The same pair for the power: the finger moves one unit to the left, and the power falls
        // from 1 to 0.75 and returns. The aim stays along x, as the first hand still pulls the
        // other way.
        foreach (var (from, to) in ((float, float)[])[(0, 1), (1, 0)])
        {
            yield return StartRoutine(Blend(1, share =>
                {
                    var moved = Motion.Blend(from, to, share);
                    Correct(new(-moved, 0));
                    visualizer.VisualizeAimAndPower(Vector2.UnitX, Motion.Blend(1, Weaker, moved));
                }), Routine);
            yield return Wait.Seconds(0.25);
        }
        FadePointer(hand, 0);
        yield return Wait.Seconds(0.75);
        yield return StartRoutine(End(), Routine);
    }

    /// <summary>Moves the second finger, or shows which key does the same.</summary>
    void Correct(Vector2 way)
    {
        var place = new Vector2(SecondFingerAt, 0);
        var hand = tutorialHandRightSpriteRenderer;
        // A key stays where it is and only turns, its picture pointing up at angle 0: a way up
        // gives 90 - 90 = 0, a way to the left 180 - 90 = 90. No way at all has no direction, so
        // the last angle is kept; otherwise the key would flip at both ends of a movement.
        if (RadialAimController.HasFingers)
            Put(hand, place + way);
        else
            (hand.Transform.LocalPosition, hand.Transform.Angle) = (
                new(place, 0),
                way == default ? hand.Transform.Angle : float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90
            );
    }

    IEnumerator<Wait> PullBack(double seconds)
    {
        visualizer.ToggleVisualizerVisibility(true);
        MoveHandAndUpdateVisualizer(default);
        FadePointer(tutorialHandLeftSpriteRenderer, 1);
        // Lets the hand fade in and rest on the puck before it pulls.
        yield return Wait.Seconds(FadeSeconds + 0.7);
        yield return StartRoutine(Blend(seconds, share => MoveHandAndUpdateVisualizer(new(-Pull * share, 0))), Routine);
    }

    /// <summary>Round the puck.</summary>
    /// <param name="offset">Where it begins, in half turns.</param>
    /// <param name="range">How far it goes, in whole turns.</param>
    IEnumerator<Wait> MoveQuartCircle(double seconds, float offset, float range) => Blend(seconds, share =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * offset + MathF.Tau * range * share);
            MoveHandAndUpdateVisualizer(Pull * new Vector2(cos, sin));
        });

    IEnumerator<Wait> End()
    {
        FadePointer(tutorialHandLeftSpriteRenderer, 0);
        yield return Wait.Seconds(FadeSeconds / 2);
        visualizer.ToggleVisualizerVisibility(false);
    }

    static IEnumerator<Wait> Blend(double seconds, Action<float> show)
    {
        // The loop stops short of the full time, so the last call shows the end exactly, however
        // long the frames were. The next step can rely on starting there.
        for (var passed = 0.0; passed < seconds; passed += Time.Delta)
        {
            show(ShootIt.BezierBlend((float)(passed / seconds)));
            yield return Wait.NextFrame;
        }
        show(1);
    }

    void MoveHandAndUpdateVisualizer(Vector2 position)
    {
        Put(tutorialHandLeftSpriteRenderer, position);
        // The shot goes opposite to the pull: a hand at (-Pull / 2, 0) aims along positive x with
        // power 0.5.
        var away = Motion.Unit(new(-position, 0));
        visualizer.VisualizeAimAndPower(new(away.X, away.Y), position.Length() / Pull);
    }

    void FadePointer(SpriteRenderer hand, float alpha)
    {
        // Ends an earlier fade of this hand, so that two don't pull at its alpha when the lesson
        // is stopped midway.
        Tweens.Kill(hand);
        hand.FadeTo(alpha, FadeSeconds);
        hand.Transform.ScaleTo(alpha > 0 ? 1 : 1.1f, FadeSeconds);
    }

    /// <summary>
    /// The place is where the fingertip touches, while the picture is positioned by its middle,
    /// 0.117 to the right and 0.468 below.
    /// </summary>
    static void Put(SpriteRenderer hand, Vector2 place) => hand.Transform.LocalPosition = new(place + toFingertip, 0);

    static SpriteRenderer Hand()
    {
        var hand = FieldOrder.Picture("finger", new(HandSize), FieldOrder.Lesson);
        // Begins invisible, since FadePointer is what brings a hand in.
        hand.Color = hand.Color.WithAlpha(0);
        return hand;
    }
}
