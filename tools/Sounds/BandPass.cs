/*
 * Filters a stream sample by sample from the last two inputs and outputs, so each stream needs an
 * instance of its own.
 */
namespace Quorzel.Sounds;

/// <summary>A gentle second-order band-pass filter.</summary>
sealed class BandPass
{
    const double Width = .8;
    readonly double gain,
        a1,
        a2;
    double in1,
        in2,
        out1,
        out2;

    public BandPass(double pitch, double rate)
    {
        // Capped at .4 of the rate, as at half of it the sine, and with it the gain, would fall to
        // zero.
        var w = 2 * Math.PI * Math.Min(pitch, rate * .4) / rate;
        var alpha = Math.Sin(w) / (2 * Width);
        gain = alpha / (1 + alpha);
        a1 = -2 * Math.Cos(w) / (1 + alpha);
        a2 = (1 - alpha) / (1 + alpha);
    }

    public double Next(double sample)
    {
        var next = gain * (sample - in2) - a1 * out1 - a2 * out2;
        (in2, in1, out2, out1) = (in1, sample, out1, next);
        return next;
    }
}
