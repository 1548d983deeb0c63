using System.Numerics;

namespace Quorzel;

/// <summary>Shakes its object about the place where it stands.</summary>
public sealed class ShakeAnimation : Component
{
    public enum Directions
    {
        Sphere,
        Horizontal,
    }

    static readonly PerRun<Random> random = new(Randomness.Generator);

    public Directions directions;
    public float duration = 1,
        radiusPoints = 1,
        startDelay;

    /// <summary>Within its parent, which may move meanwhile.</summary>
    Vector3? rest;

    public void Shake() => StartRoutine(Move());

    /// <summary>A shake that is cut short leaves nothing askew.</summary>
    protected override void WhenDisabled() => Settle();

    IEnumerator<Wait> Move()
    {
        rest ??= Transform.LocalPosition;
        yield return Wait.Seconds(startDelay);
        for (var elapsed = 0f; elapsed < duration && rest is { } place; elapsed += Time.Delta)
        {
            var jitter = directions == Directions.Sphere ? random.Value.InBall() : new(random.Value.Between(-1, 1), 0, 0);
            Transform.LocalPosition = place;
            Transform.Position += jitter * radiusPoints;
            yield return Wait.NextFrame;
        }
        Settle();
    }

    void Settle()
    {
        if (rest is { } place)
            Transform.LocalPosition = place;
        rest = null;
    }
}
