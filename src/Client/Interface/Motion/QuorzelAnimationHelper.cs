using System.Numerics;

namespace Quorzel;

/// <summary>Movements that go too far first and then snap into place.</summary>
public static class QuorzelAnimationHelper
{
    const float WayOut = 0.75f;

    public static void ScaleSnap(
        Transform transform,
        Vector3 scaleTo,
        Vector3 snapTo,
        float duration,
        float delay = 0,
        Action? onPlay = null,
        Action? onComplete = null
    ) => Snap(transform.ScaleTo, scaleTo, snapTo, duration, delay, onPlay, onComplete);

    public static void ScaleSnap(
        Transform transform,
        float scaleTo,
        float snapTo,
        float duration,
        float delay = 0,
        Action? onPlay = null,
        Action? onComplete = null
    ) => ScaleSnap(transform, new Vector3(scaleTo), new Vector3(snapTo), duration, delay, onPlay, onComplete);

    public static void MoveYSnap(
        Transform transform,
        float moveTo,
        float snapTo,
        float duration,
        float delay = 0,
        Action? onComplete = null
    ) => Snap(transform.LocalMoveYTo, moveTo, snapTo, duration, delay, null, onComplete);

    /// <param name="anchored">Whether the numbers are anchored positions.</param>
    public static void MoveXSnap(
        Transform transform,
        float moveTo,
        float snapTo,
        float duration,
        float delay = 0,
        Action? onComplete = null,
        Action? onPlay = null,
        bool anchored = false
    ) => Snap(anchored ? transform.AnchoredMoveXTo : transform.LocalMoveXTo, moveTo, snapTo, duration, delay, onPlay, onComplete);

    static void Snap<T>(Func<T, double, Tween> move, T to, T snapTo, float duration, float delay, Action? onPlay, Action? onComplete)
    {
        var sequence = Tweens.Sequence().Append(move(to, duration * WayOut)).Append(move(snapTo, duration * (1 - WayOut))).After(delay);
        if (onPlay is not null)
            sequence.OnPlay(onPlay);
        if (onComplete is not null)
            sequence.OnComplete(onComplete);
    }
}
