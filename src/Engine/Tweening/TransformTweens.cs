/*
 * Makes tweens for the values of a transform: each method hands Tweens.To a way to read the value,
 * a way to write it, an end and a length in seconds, and returns the tween for chained calls such
 * as After. The start is read only when the tween begins, after any delay, so it sets out from
 * wherever the transform stands then. The reading and writing lambdas capture nothing and get the
 * transform as an argument. The shakes take the same path with a blend of their own, which ignores
 * the end and adds an offset to the start.
 */
using System.Numerics;

namespace Quorzel.Engine;

public static class TransformTweens
{
    /// <summary>Moves in the world.</summary>
    public static Tween MoveTo(this Transform transform, Vector3 position, double seconds) =>
        Tweens.To(transform, static item => item.Position, static (item, value) => item.Position = value, position, seconds);

    /// <summary>
    /// The write takes the whole position anew at every step and replaces X alone, so a MoveYTo can
    /// run beside it and both show. A MoveTo on the same transform writes X as well; of the two,
    /// the one made later shows. The same holds for the other methods of a single axis.
    /// </summary>
    public static Tween MoveXTo(this Transform transform, float x, double seconds) =>
        Tweens.To(
            transform,
            static item => item.Position.X,
            static (item, value) => item.Position = item.Position with { X = value },
            x,
            seconds
        );

    /// <summary>
    /// Only Y is blended, as a float; X and Z are written back as they stand at that step, not as
    /// they stood at the start.
    /// </summary>
    public static Tween MoveYTo(this Transform transform, float y, double seconds) =>
        Tweens.To(
            transform,
            static item => item.Position.Y,
            static (item, value) => item.Position = item.Position with { Y = value },
            y,
            seconds
        );

    public static Tween LocalMoveTo(this Transform transform, Vector3 position, double seconds) =>
        Tweens.To(transform, static item => item.LocalPosition, static (item, value) => item.LocalPosition = value, position, seconds);

    /// <summary>
    /// Reads and writes LocalPosition, so it shares a value with LocalMoveTo and ShakePosition and
    /// should not overlap with them if both are to show.
    /// </summary>
    public static Tween LocalMoveXTo(this Transform transform, float x, double seconds) =>
        Tweens.To(
            transform,
            static item => item.LocalPosition.X,
            static (item, value) => item.LocalPosition = item.LocalPosition with { X = value },
            x,
            seconds
        );

    public static Tween LocalMoveYTo(this Transform transform, float y, double seconds) =>
        Tweens.To(
            transform,
            static item => item.LocalPosition.Y,
            static (item, value) => item.LocalPosition = item.LocalPosition with { Y = value },
            y,
            seconds
        );

    /// <summary>
    /// The end has two parts, so this goes through the Vector2 overload of Tweens.To.
    /// </summary>
    public static Tween AnchoredMoveTo(this Transform transform, Vector2 position, double seconds) =>
        Tweens.To(
            transform,
            static item => item.AnchoredPosition,
            static (item, value) => item.AnchoredPosition = value,
            position,
            seconds
        );

    /// <summary>
    /// Blends one float and puts it into the present AnchoredPosition, which leaves Y free for
    /// AnchoredMoveYTo at the same time.
    /// </summary>
    public static Tween AnchoredMoveXTo(this Transform transform, float x, double seconds) =>
        Tweens.To(
            transform,
            static item => item.AnchoredPosition.X,
            static (item, value) => item.AnchoredPosition = item.AnchoredPosition with { X = value },
            x,
            seconds
        );

    public static Tween AnchoredMoveYTo(this Transform transform, float y, double seconds) =>
        Tweens.To(
            transform,
            static item => item.AnchoredPosition.Y,
            static (item, value) => item.AnchoredPosition = item.AnchoredPosition with { Y = value },
            y,
            seconds
        );

    /// <summary>Changes the size relative to the anchors.</summary>
    public static Tween SizeDeltaTo(this Transform transform, Vector2 size, double seconds) =>
        Tweens.To(transform, static item => item.SizeDelta, static (item, value) => item.SizeDelta = value, size, seconds);

    /// <summary>
    /// All three axes are written at every step, so a ScaleXTo made earlier is covered while this
    /// one plays.
    /// </summary>
    public static Tween ScaleTo(this Transform transform, Vector3 scale, double seconds) =>
        Tweens.To(transform, static item => item.LocalScale, static (item, value) => item.LocalScale = value, scale, seconds);

    /// <summary>
    /// The one number goes to all three axes, Z too: 2 becomes (2, 2, 2). ScaleXTo and ScaleYTo
    /// leave Z as it is.
    /// </summary>
    public static Tween ScaleTo(this Transform transform, float scale, double seconds) => transform.ScaleTo(new Vector3(scale), seconds);

    /// <summary>
    /// Y and Z come from the scale at that step, so stretching one axis can go along with ScaleYTo.
    /// </summary>
    public static Tween ScaleXTo(this Transform transform, float x, double seconds) =>
        Tweens.To(
            transform,
            static item => item.LocalScale.X,
            static (item, value) => item.LocalScale = item.LocalScale with { X = value },
            x,
            seconds
        );

    public static Tween ScaleYTo(this Transform transform, float y, double seconds) =>
        Tweens.To(
            transform,
            static item => item.LocalScale.Y,
            static (item, value) => item.LocalScale = item.LocalScale with { Y = value },
            y,
            seconds
        );

    /// <summary>Turns below the parent, the shortest way.</summary>
    public static Tween LocalTurnTo(this Transform transform, Quaternion rotation, double seconds) =>
        Tweens.To(transform, static item => item.LocalRotation, static (item, value) => item.LocalRotation = value, rotation, seconds);

    /// <summary>Turns in the plane of the screen to an angle in degrees, the shortest way.</summary>
    public static Tween LocalTurnTo(this Transform transform, float angle, double seconds) =>
        transform.LocalTurnTo(Rotations.FromEuler(new(0, 0, angle)), seconds);

    /// <summary>Turns in the plane of the screen through all degrees up to the angle, full turns included.</summary>
    public static Tween SpinTo(this Transform transform, float angle, double seconds) =>
        Tweens.To(transform, static item => item.Angle, static (item, value) => item.Angle = value, angle, seconds);

    /// <summary>Shakes width and height about the present scale.</summary>
    /// <param name="vibrato">Swings in a second.</param>
    /// <param name="randomness">How far a swing may turn from the way back, in degrees.</param>
    public static Tween ShakeScale(
        this Transform transform,
        double seconds,
        float strength,
        int vibrato = 10,
        float randomness = 90,
        bool fades = true
    )
    {
        // The swings for the whole length, with the fraction dropped: 10 a second over 0.25
        // seconds is 2.5 and gives 2. The shake is made once, here, and every step and every round
        // of a loop asks the same one.
        var shake = new Shake((int)(vibrato * seconds), strength, randomness, fades);
        // Vector3.One only fills the place of the end; the blend discards it and adds the offset
        // to the scale read at the beginning, so offsets do not pile up from step to step. The
        // ease is set to linear because the default would bend time: with OutQuad the shake would
        // be three quarters through at half time. A later call of Ease on the result replaces it.
        // Killed without completion, the transform keeps its last offset.
        return Tweens
            .To(
                transform,
                static item => item.LocalScale,
                static (item, value) => item.LocalScale = value,
                Vector3.One,
                seconds,
                (start, _, share) => start + shake.At(share)
            )
            .Ease(Ease.Linear);
    }

    /// <summary>Shakes about the present place. See <see cref="ShakeScale"/>.</summary>
    public static Tween ShakePosition(
        this Transform transform,
        double seconds,
        float strength,
        int vibrato = 10,
        float randomness = 90,
        bool fades = true
    )
    {
        // Counted as in ShakeScale: 10 a second over 1.5 seconds gives 15 swings.
        var shake = new Shake((int)(vibrato * seconds), strength, randomness, fades);
        // The offset is added to the LocalPosition read at the beginning, so whatever else moves
        // the transform meanwhile is overwritten at the next step. The zero end is not used.
        return Tweens
            .To(
                transform,
                static item => item.LocalPosition,
                static (item, value) => item.LocalPosition = value,
                Vector3.Zero,
                seconds,
                (start, _, share) => start + shake.At(share)
            )
            .Ease(Ease.Linear);
    }

    /// <summary>Turns to and fro about the present angle, up to so many degrees. See <see cref="ShakeScale"/>.</summary>
    public static Tween ShakeTurn(
        this Transform transform,
        double seconds,
        float strength,
        int vibrato = 10,
        float randomness = 90,
        bool fades = true
    )
    {
        var shake = new Shake((int)(vibrato * seconds), strength, randomness, fades);
        // An angle is a single number, so only X of the offset is taken and added to the starting
        // angle; the end of 0 is not a target.
        return Tweens
            .To(
                transform,
                static item => item.Angle,
                static (item, value) => item.Angle = value,
                0,
                seconds,
                (start, _, share) => start + shake.At(share).X
            )
            .Ease(Ease.Linear);
    }
}
