/*
 * Describes the sounds of a competition, from the search to the victory, as strokes laid into
 * Takes at set moments. The search is an even beat, while the other three build up to a high D5.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<CompetitionSounds>]

namespace Quorzel.Sounds;

/// <summary>The search for rivals, as long as its light takes round the ring, and what comes of it.</summary>
sealed class CompetitionSounds : IRecipes
{
    /// <summary>
    /// The search knocks every .6 s, and its 2.3 s leave half a second after the last knock. In
    /// "victory" the notes climb from G3 to D5, which a softer G4 joins 20 ms later to make a
    /// chord. Its last glass stroke starts at 1.05 s, so the rest of the 2.4 s is left for ringing
    /// out.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            (
                "Competitions/search",
                new Take(2.3, .22)
                    .Card(0)
                    .Wood(0, 420, .3, .03)
                    .Card(.6)
                    .Wood(.6, 470, .3, .03)
                    .Card(1.2)
                    .Wood(1.2, 420, .3, .03)
                    .Card(1.8)
                    .Wood(1.8, 530, .3, .03)
            ),
            ("Competitions/found", new Take(.9, .5).Card(0).Card(.07).Note(.12, G4, .1).Note(.24, D5, .16)),
            (
                "Competitions/unlock",
                new Take(1.6, .5)
                    .Wood(0, 230, .7, .05)
                    .Wood(.1, 900, .3, .02)
                    .Note(.2, D4, .1)
                    .Note(.32, G4, .1)
                    .Note(.44, B4, .12)
                    .Note(.58, D5, .2)
                    .Glass(.6, 2350, .2)
                    .Glass(.72, 3140, .12)
            ),
            (
                "Competitions/victory",
                new Take(2.4, .55)
                    .Note(0, G3, .12)
                    .Note(.14, D4, .12)
                    .Note(.28, G4, .12)
                    .Note(.42, B4, .14)
                    .Note(.6, D5, .2)
                    .Note(.62, G4, .2, .7)
                    .Glass(.7, 2350, .22)
                    .Glass(.86, 3140, .16)
                    .Glass(1.05, 2790, .1)
                    .Paper(.6, .5, 1800, .25, .2)
            ),
        ];
}
