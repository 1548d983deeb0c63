/*
 * Keeps the tweens made through Tweens and moves on those that no sequence plays, each by its own
 * clock; finished and adopted ones leave the list at the next Advance.
 */
namespace Quorzel.Engine;

/// <summary>Moves every running tween on, in the order they were made.</summary>
sealed class TweenRunner
{
    readonly List<Tween> tweens = [];

    public Ease DefaultEase { get; set; } = Ease.OutQuad;

    public T Add<T>(T tween)
        where T : Tween
    {
        tweens.Add(tween);
        return tween;
    }

    public void Advance()
    {
        tweens.RemoveAll(static tween => !tween.IsRunning || tween.Parent is not null);
        // The count is fixed before the loop, so a tween added by a callback waits for the next
        // Advance.
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            var tween = tweens[i];
            if (tween.Parent is null)
                tween.AdvanceTo(tween.Now - tween.MadeAt);
        }
    }

    public void Kill(object idOrTarget, bool complete)
    {
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            if (tweens[i].Parent is null)
                tweens[i].KillAllOf(idOrTarget, complete);
        }
    }
}
