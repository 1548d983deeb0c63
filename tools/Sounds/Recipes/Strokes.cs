namespace Quorzel.Sounds;

/// <summary>What several sounds are made of.</summary>
static class Strokes
{
    public const double D3 = 146.83,
        G3 = 196,
        A3 = 220,
        D4 = 293.66,
        G4 = 392,
        A4 = 440,
        B4 = 493.88,
        D5 = 587.33;

    /// <summary>The card's flat slap, its edge, and the table below the cloth.</summary>
    public static Take Card(this Take take, double at) =>
        take.Paper(at, .011, 2300, 1.6).Paper(at, .028, 850, 1.1).Wood(at + .001, 135, .3, .02);

    /// <summary>A string with the tap of the plectrum.</summary>
    public static Take Note(this Take take, double at, double pitch, double fade, double gain = 1) =>
        take.Pluck(at, pitch, gain, fade).Wood(at, pitch * 1.5, gain * .06, .01);

    /// <summary>A thin glass that is touched.</summary>
    public static Take Glass(this Take take, double at, double pitch, double gain) => take.Wood(at, pitch, gain, .2);

    public static Take Rise(double first, double second) => new Take(.39, .6).Note(0, first, .08).Note(.13, second, .1);

    /// <summary>For what is heard often: three of a kind that differ a little.</summary>
    public static IEnumerable<(string, Take)> Thrice(string name, Func<int, Take> take) =>
        Enumerable.Range(0, 3).Select(turn => ($"{name}_{turn + 1}", take(turn)));

    /// <summary>Two small cubes that jump over a wooden board, ever lower.</summary>
    public static Take Dice(double length, int turn)
    {
        var take = new Take(length, .6);
        var (at, gap) = (0.0, .085 - .01 * turn);
        for (var i = 0; at < length - .08; i++)
        {
            take.Wood(at, 560 + (i * 3 + turn) % 5 * 55, 1 - at / length, .016).Wood(at + .013, 180, .4 - .4 * at / length, .02);
            at += gap;
            gap *= .8 + .02 * ((i + turn) % 3);
            if (gap < .012)
                break;
        }
        return take;
    }
}
