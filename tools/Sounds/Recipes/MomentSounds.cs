/*
 * Builds the sounds of special cards by laying an effect over one common blow. Hit strokes the
 * take first, then Gust, Crackle or the chained notes add to that same take.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<MomentSounds>]

namespace Quorzel.Sounds;

/// <summary>A card that hits the table with an effect. All begin with the card itself.</summary>
sealed class MomentSounds : IRecipes
{
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("SpecialMoments/sparks", Hit(new(.9, .6)).Note(.06, D5, .22).Note(.14, G4 * 2, .3, .8).Glass(.2, 2350, .4)),
            ("SpecialMoments/sand", Gust(Hit(new(1.1, .6)))),
            ("SpecialMoments/roses", Hit(new(1.1, .55)).Pluck(.06, G4, .5, .7).Pluck(.18, B4, .5, .6).Pluck(.3, D5, .6, .6)),
            ("SpecialMoments/fireworks", Crackle(Hit(new(1.2, .6)).Wood(.1, 70, 1.2, .1))),
        ];

    /// <summary>
    /// The low knock comes .01 after the card and gives it weight.
    /// </summary>
    static Take Hit(Take take) => take.Card(0).Wood(.01, 110, 1.1, .05);

    static Take Gust(Take take)
    {
        // Half a sine wave shapes the gust: silent at i = 0, strongest at i = 15 with pitch 1400
        // and strength .5.
        for (var i = 0; i < 30; i++)
            take.Paper(.05 + i * .03, .05, 500 + 900 * Math.Sin(i / 30.0 * Math.PI), .5 * Math.Sin(i / 30.0 * Math.PI), .03);
        return take;
    }

    static Take Crackle(Take take)
    {
        // The remainders scatter times and pitches the same way at each build.
        for (var i = 0; i < 24; i++)
            take.Paper(.18 + i * .032 + i * 7 % 5 * .006, .012, 2200 + i * 11 % 7 * 500, .7 - .025 * i, .004);
        return take;
    }
}
