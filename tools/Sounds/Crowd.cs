namespace Quorzel.Sounds;

/// <summary>Many people at once: voices that hum, each at its own pitch, shaped by open or rounded mouths.</summary>
static class Crowd
{
    static readonly double[] open = [720, 1150, 2500],
        rounded = [420, 760, 2300];

    /// <summary>Talk that has no beginning and no end.</summary>
    public static float[] Murmur(double seconds)
    {
        const double Blend = 1;
        // Everybody has a rhythm of his own.
        var talk = Sing(seconds + Blend, 36, rounded, 130, (voice, t) =>
            Math.Max(0, Math.Sin(t * (9 + voice * .37) + voice * 2.1)) * (.6 + .4 * Math.Sin(t * (.8 + voice * .05) + voice))
        );
        var count = (int)(seconds * Take.Rate);
        var over = (int)(Blend * Take.Rate);
        for (var i = 0; i < over; i++)
            talk[i] = talk[i] * i / over + talk[count + i] * (over - i) / over;
        return talk[..count];
    }

    /// <summary>Cheers that swell and ebb away.</summary>
    public static float[] Cheer(double seconds, double swell) =>
        Sing(seconds, 44, open, 210, (voice, t) =>
            Math.Min(1, t / (swell * (.6 + voice % 7 * .15)))
            * Math.Pow(Math.Max(0, 1 - t / seconds), 1.2)
            * (.8 + .2 * Math.Sin(t * (5 + voice % 5) + voice))
        );

    /// <summary>A sigh that sinks.</summary>
    public static float[] Sigh(double seconds) =>
        Sing(
            seconds,
            36,
            rounded,
            190,
            static (voice, t) => Math.Min(1, t / .25) * Math.Exp(-t / (.7 + voice % 5 * .12)),
            static t => 1 - .3 * Math.Min(1, t / 1.5)
        );

    /// <param name="mouth">The pitches at which a mouth of that form resounds.</param>
    /// <param name="loudness">Of a voice at a moment.</param>
    /// <param name="bend">Of all pitches at a moment.</param>
    static float[] Sing(
        double seconds,
        int voices,
        double[] mouth,
        double pitch,
        Func<int, double, double> loudness,
        Func<double, double>? bend = null
    )
    {
        var chance = new Random(11);
        var samples = new float[(int)(seconds * Take.Rate)];
        for (var voice = 0; voice < voices; voice++)
        {
            var filters = Array.ConvertAll(mouth, formant => new BandPass(formant * (.9 + .2 * chance.NextDouble()), Take.Rate));
            var own = pitch * Math.Pow(2, chance.NextDouble() * 1.3 - .5);
            var (phase, wobble) = (chance.NextDouble(), 4 + 3 * chance.NextDouble());
            for (var i = 0; i < samples.Length; i++)
            {
                var t = (double)i / Take.Rate;
                phase += own * (1 + .03 * Math.Sin(t * wobble * 2 * Math.PI + voice)) * (bend?.Invoke(t) ?? 1) / Take.Rate;
                phase -= Math.Floor(phase);
                var breath = 2 * phase - 1 + (chance.NextDouble() - .5) * .8;
                var sound = 0.0;
                for (var part = 0; part < filters.Length; part++)
                    sound += filters[part].Next(breath) / (1 + part);
                samples[i] += (float)(sound * loudness(voice, t));
            }
        }
        return samples;
    }
}
