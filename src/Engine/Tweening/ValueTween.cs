/*
 * Plays one value of a target: Begin reads the start once, and each Show blends between that start
 * and the end and writes the result.
 */
namespace Quorzel.Engine;

/// <summary>Takes one value of a target from where it stands to an end.</summary>
sealed class ValueTween<TTarget, T> : Tween
    where TTarget : class
{
    readonly TTarget target;
    readonly Func<TTarget, T> read;
    readonly Action<TTarget, T> write;
    readonly Func<T, T, float, T> blend;
    readonly T end;
    T start = default!;

    public ValueTween(TTarget target, Func<TTarget, T> read, Action<TTarget, T> write, T end, double duration, Func<T, T, float, T> blend)
    {
        (this.target, this.read, this.write, this.end, this.blend) = (target, read, write, end, blend);
        Duration = duration;
    }

    internal override bool HasLostTarget =>
        target switch
        {
            EngineObject item => item.IsDestroyed,
            Transform transform => transform.Object.IsDestroyed,
            _ => false,
        };

    internal override void KillAllOf(object idOrTarget, bool complete)
    {
        // The target is matched by identity, not equality; a string may also match the id.
        if (ReferenceEquals(idOrTarget, target) || (idOrTarget is string id && id == Id))
            Kill(complete);
    }

    private protected override void Begin() => start = read(target);

    private protected override void Show(double moment, bool back)
    {
        // At the end the share is exactly 1, whatever the curve gives, and a duration of 0 is
        // never divided by. At 0.5 of 2 seconds the curve gets 0.25.
        var share = Duration <= 0 || moment >= Duration ? 1 : Curve.At((float)(moment / Duration));
        write(target, blend(start, end, share));
    }
}
