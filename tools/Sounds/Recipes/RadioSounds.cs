/*
 * Gives the radio its tuning noise and its call for attention, entered for Recipes.All.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<RadioSounds>]

namespace Quorzel.Sounds;

sealed class RadioSounds : IRecipes
{
    public static IEnumerable<(string Name, Take Take)> All =>
        [("Radio/tuning", Tuning()), ("Radio/attention", new Take(.39, .45).Note(0, G4, .07).Note(.1, D5, .07).Note(.2, B4, .09))];

    /// <summary>Noise that wanders between the stations.</summary>
    static Take Tuning()
    {
        var take = new Take(4, .25);
        // Thirty strokes, the last at 3.77 of 4 seconds; the sine moves their pitch between 600
        // and 2400.
        for (var at = 0.0; at < 3.8; at += .13)
            take.Paper(at, .08, 1500 + 900 * Math.Sin(at * 5), .6, .05);
        return take;
    }
}
