/*
 * Builds the sounds of gifts as layers of paper, wood, glass and notes, each layer placed by its
 * start time in seconds, and hands them to Recipes.All through the assembly attribute.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<GiftSounds>]

namespace Quorzel.Sounds;

/// <summary>Gifts that fly across the table, and those that move. These keep time with their figures.</summary>
sealed class GiftSounds : IRecipes
{
    /// <summary>
    /// Start times follow the moving figures, so shift a stroke only together with its picture. In
    /// InGameGifting the first note falls at .25, with the burst, and two more follow .09 apart
    /// before the glass at .52. The crackles of incense at .5, .72 and 1.1 are unevenly spaced,
    /// which keeps them from sounding like a beat.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            // The stars burst after a quarter of a second.
            (
                "SocialGifting/InGameGifting",
                new Take(1.5, .5)
                    .Paper(.02, .12, 1100, .5, .1)
                    .Note(.25, D4, .12)
                    .Note(.34, G4, .12)
                    .Note(.43, B4, .14)
                    .Glass(.52, 2350, .25)
                    .Glass(.6, 3140, .15)
            ),
            ("Gifts/coffee", new Take(1.1, .4).Wood(.05, 1250, .5, .05).Glass(.18, 1980, .35).Wood(.4, 900, .4, .03)),
            (
                "Gifts/incense",
                new Take(1.6, .3).Paper(0, .3, 2600, .4, .2).Paper(.5, .012, 4200, .9).Paper(.72, .01, 3600, .7).Paper(1.1, .012, 4600, .8)
            ),
            ("Gifts/lantern", new Take(1.5, .4).Glass(.05, 1320, .4).Glass(.3, 1760, .35).Glass(.62, 1480, .25).Wood(.02, 420, .4, .03)),
            (
                "Gifts/dhow",
                new Take(2, .4).Paper(0, .5, 700, .5, .4).Wood(.35, 210, .6, .08).Wood(1, 180, .5, .08).Paper(1, .4, 620, .5, .3)
            ),
        ];
}
