using System.Numerics;

namespace Quorzel.Engine;

/// <summary>The particles of one emitter that are under way, in places that are used again.</summary>
sealed class ParticleCloud(int capacity)
{
    public struct Particle
    {
        public Vector2 Place,
            Velocity;
        public float Age,
            Lifetime,
            Size,
            Turn,
            Spin;

        public readonly float Share => Age / Lifetime;
    }

    readonly Particle[] particles = new Particle[capacity];

    public int Capacity => particles.Length;

    public int Count { get; private set; }

    /// <summary>Holds all places since the cloud was last empty: a frame that hardly changes keeps the rest still.</summary>
    public Rect Bounds { get; private set; }

    public ReadOnlySpan<Particle> Living => particles.AsSpan(0, Count);

    /// <summary>Does nothing when all places are taken.</summary>
    public void Add(in Particle particle)
    {
        if (Count == particles.Length)
            return;
        Bounds = Count == 0 ? new(particle.Place, Vector2.Zero) : Around(particle.Place);
        particles[Count++] = particle;
    }

    public void Advance(float seconds, Vector2 pull)
    {
        for (var i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
            {
                particle = particles[--Count];
                continue;
            }
            particle.Velocity += pull * seconds;
            particle.Place += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            Bounds = Around(particle.Place);
        }
    }

    public void Clear() => Count = 0;

    Rect Around(Vector2 place) => Rect.Between(Vector2.Min(Bounds.Min, place), Vector2.Max(Bounds.Max, place));
}
