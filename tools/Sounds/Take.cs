namespace Quorzel.Sounds;

/// <summary>A short mono recording, made by laying strokes over each other.</summary>
sealed class Take(double seconds, double peak)
{
    public const int Rate = 44100;

    // Partials of a wooden board: pitch and loudness against the lowest.
    static readonly (double Pitch, double Gain)[] Board = [(1, 1), (1.58, .6), (2.24, .42), (2.92, .25), (4.1, .16), (5.7, .08)];

    readonly float[] samples = new float[(int)(seconds * Rate)];
    readonly Random noise = new(7);

    public double Seconds => seconds;

    /// <summary>Its end leads to its beginning, so it is not faded out.</summary>
    public bool Loops { get; init; }

    /// <summary>A knuckle or a knob on a table top.</summary>
    public Take Wood(double at, double pitch, double gain, double ring = .035)
    {
        foreach (var partial in Board)
        {
            var step = 2 * Math.PI * pitch * partial.Pitch / Rate;
            var fade = ring / partial.Pitch;
            Lay(at, fade * 8, (i, t) => gain * partial.Gain * Attack(t, .0006) * Math.Exp(-t / fade) * Math.Sin(step * i));
        }
        return Paper(at, .004, pitch * 9, gain * .35, .0003);
    }

    /// <summary>Paper that brushes or slaps: noise about a pitch, swelling for a moment and dying away.</summary>
    public Take Paper(double at, double fade, double pitch, double gain, double swell = .001)
    {
        var filter = new BandPass(pitch, Rate);
        return Lay(at, swell + fade * 8, (_, t) =>
            filter.Next(noise.NextDouble() * 2 - 1) * gain * Attack(t, swell) * Math.Exp(-Math.Max(0, t - swell) / fade)
        );
    }

    /// <summary>A plucked gut string, damped by the hand.</summary>
    public Take Pluck(double at, double pitch, double gain, double fade = .12)
    {
        // The loop's own averaging delays by half a sample.
        var period = Rate / pitch - .5;
        var whole = (int)period;
        var part = period - whole;
        // A string plucked at a fifth of its length presses on the bridge for a fifth of each turn; the finger rounds the edges.
        var loop = new double[whole + 2];
        var soft = 0.0;
        for (var i = -loop.Length; i < loop.Length; i++)
        {
            var push = (i + loop.Length) % loop.Length < loop.Length / 5 ? 1 : -.25;
            soft += (push - soft) * .16;
            if (i >= 0)
                loop[i] = soft + (noise.NextDouble() - .5) * .1;
        }

        var previous = 0.0;
        return Lay(at, fade * 6, (i, t) =>
        {
            var place = i % loop.Length;
            var early = loop[(place + loop.Length - whole) % loop.Length];
            var late = loop[(place + loop.Length - whole - 1) % loop.Length];
            var now = early + (late - early) * part;
            loop[place] = (now + previous) / 2;
            previous = now;
            return gain * loop[place] * Attack(t, .001) * Math.Exp(-t / fade);
        });
    }

    /// <summary>A referee's whistle: its pea makes it warble.</summary>
    public Take Whistle(double at, double length)
    {
        var (phase, air) = (0.0, new BandPass(2700, Rate));
        return Lay(at, length, (_, t) =>
        {
            var pea = Math.Sin(2 * Math.PI * 34 * t);
            phase += 2 * Math.PI * (2650 + 90 * pea) / Rate;
            var breath = Attack(t, .015) * Math.Min(1, (length - t) / .03);
            return breath * ((.75 + .25 * pea) * (Math.Sin(phase) + .2 * Math.Sin(2 * phase)) + .25 * air.Next(noise.NextDouble() * 2 - 1));
        });
    }

    /// <summary>A throat that laughs, hums or trills. Its pitch glides, and its mouth resounds at a pitch of its own.</summary>
    public Take Throat(double at, double length, double from, double to, double gain, double mouth = 700)
    {
        var (phase, chest, teeth) = (0.0, new BandPass(mouth, Rate), new BandPass(mouth * 2.4, Rate));
        return Lay(at, length, (_, t) =>
        {
            phase += from * Math.Pow(to / from, t / length) / Rate;
            phase -= Math.Floor(phase);
            var breath = 2 * phase - 1 + (noise.NextDouble() - .5) * .3;
            return gain * Attack(t, .015) * Math.Min(1, (length - t) / (length * .6)) * (chest.Next(breath) + .4 * teeth.Next(breath));
        });
    }

    /// <summary>What was recorded elsewhere.</summary>
    public Take Recording(float[] recorded) => Lay(0, (double)recorded.Length / Rate, (i, _) => recorded[i]);

    /// <summary>The recording without rumble, faded out at its end and at its peak level.</summary>
    public float[] Finish()
    {
        var rumble = 0.0;
        for (var i = 0; i < samples.Length; i++)
        {
            rumble += (samples[i] - rumble) * .006;
            samples[i] -= (float)rumble;
        }
        var fade = Loops ? 0 : Math.Min(samples.Length, Rate / 40);
        for (var i = 0; i < fade; i++)
            samples[^(i + 1)] *= (float)i / fade;
        var scale = (float)peak / samples.Max(Math.Abs);
        return [.. samples.Select(s => s * scale)];
    }

    Take Lay(double at, double length, Func<int, double, double> sample)
    {
        var first = (int)(at * Rate);
        var count = Math.Min((int)(length * Rate), samples.Length - first);
        for (var i = 0; i < count; i++)
            samples[first + i] += (float)sample(i, (double)i / Rate);
        return this;
    }

    static double Attack(double t, double length) => Math.Min(1, t / length);
}
