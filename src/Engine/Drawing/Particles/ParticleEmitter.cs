using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>
/// Sends out many small copies of a sprite that fly and fade. They move with the object and are measured in its own
/// units; inside a canvas they are drawn with it, unless they are given a layer or order.
/// </summary>
public sealed partial class ParticleEmitter : WorldGraphic
{
    ParticleCloud? cloud;
    Random? random;
    bool isEmitting;
    float emitted,
        owed;

    public ParticleEmitter() => TakesRays = false;

    public Sprite? Sprite { get; set; }

    /// <summary>Beyond so many at a time, new ones are left out.</summary>
    public int Most { get; set; } = 100;

    public bool PlayWhenEnabled { get; set; } = true;

    /// <summary>Sent out at once by each <see cref="Play"/>.</summary>
    public int Burst { get; set; }

    /// <summary>Sent out in a second after that.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds for which it sends them out; 0 goes on until it is stopped.</summary>
    public float Duration { get; set; }

    /// <summary>Width and height of the rectangle around the object where they start.</summary>
    public Vector2 Area { get; set; }

    public FloatRange Lifetime { get; set; } = 1;

    public FloatRange Speed { get; set; } = 1;

    /// <summary>Degrees, counter-clockwise from the right.</summary>
    public FloatRange Direction { get; set; } = new(0, 360);

    /// <summary>Gained in a second, downwards.</summary>
    public float Gravity { get; set; }

    /// <summary>Width.</summary>
    public FloatRange Size { get; set; } = 0.2f;

    /// <summary>Factors of the size from a particle's first to its last moment, evenly spread.</summary>
    public float[] SizeOverLife { get; set; } = [1];

    /// <summary>From a particle's first to its last moment, evenly spread.</summary>
    public SKColor[] ColorOverLife { get; set; } = [SKColors.White, SKColors.White.WithAlpha(0)];

    /// <summary>Degrees at the start.</summary>
    public FloatRange Turn { get; set; }

    /// <summary>Degrees in a second.</summary>
    public FloatRange Spin { get; set; }

    /// <summary>Particles under way.</summary>
    public int Count => cloud?.Count ?? 0;

    public override Rect Frame
    {
        get
        {
            if (Count == 0)
                return default;
            var reach = new Vector2(Reach);
            return new(cloud!.Bounds.Min - reach, cloud.Bounds.Size + 2 * reach);
        }
    }

    internal override bool HasOwnOrder => (SortingLayer, SortingOrder) != (SortingLayer.Default, 0);

    /// <summary>Begins anew; what is under way flies on.</summary>
    public void Play(bool withChildren = true)
    {
        if (withChildren)
        {
            foreach (var emitter in Object.GetAllInChildren<ParticleEmitter>())
                emitter.Play(false);
            return;
        }
        if (!IsActiveAndEnabled)
            return;
        cloud ??= new ParticleCloud(Most);
        random ??= Randomness.Generator();
        (isEmitting, emitted, owed) = (Rate > 0, 0, 0);
        Emit(Burst);
        Repaint();
    }

    /// <summary>Sends out no more; what is under way flies on.</summary>
    public void Stop(bool withChildren = true)
    {
        isEmitting = false;
        if (!withChildren)
            return;
        foreach (var emitter in Object.GetAllInChildren<ParticleEmitter>())
            emitter.isEmitting = false;
    }

    protected override void WhenEnabled()
    {
        if (PlayWhenEnabled)
            Play(false);
    }

    protected override void WhenDisabled()
    {
        isEmitting = false;
        cloud?.Clear();
    }

    protected override void Step()
    {
        var seconds = Time.Delta;
        if (cloud is null || seconds == 0 || (Count == 0 && !isEmitting))
            return;
        cloud.Advance(seconds, new Vector2(0, -Gravity));
        if (isEmitting)
        {
            owed += Rate * seconds;
            emitted += seconds;
            isEmitting = Duration <= 0 || emitted < Duration;
            Emit((int)owed);
            owed -= (int)owed;
        }
        Repaint();
    }

    void Emit(int count)
    {
        for (; count > 0; count--)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Direction.Pick(random!)));
            cloud!.Add(
                new()
                {
                    Place = Area * new Vector2(random!.NextSingle() - 0.5f, random.NextSingle() - 0.5f),
                    Velocity = new Vector2(cos, sin) * Speed.Pick(random),
                    Lifetime = MathF.Max(0.001f, Lifetime.Pick(random)),
                    Size = Size.Pick(random),
                    Turn = Turn.Pick(random),
                    Spin = Spin.Pick(random),
                }
            );
        }
    }
}
