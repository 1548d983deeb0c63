/*
 * Makes the sounds of marbles on a wooden board, together with a few card sounds for other tables,
 * and offers them to Recipes.All through the assembly attribute. A marble is a short high knock,
 * often followed within hundredths of a second by a low one for the wood beneath.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<MarbleSounds>]

namespace Quorzel.Sounds;

/// <summary>Glass on wood, for Zadezuza, and the cards of newer tables.</summary>
sealed class MarbleSounds : IRecipes
{
    /// <summary>
    /// Prefixes the marble sounds; the Shared/ and RussianHand/ entries spell out their own paths.
    /// </summary>
    const string Folder = "Zadezuza/";

    /// <summary>
    /// SafeZone names count from 1 while the notes are indexed from 0: home 0 gives SafeZone_1 on
    /// G4, home 3 gives SafeZone_4 on D5. The range and the array must stay equally long, as a
    /// fifth home would index past the end and throw while the list is being built.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("Shared/CardThrow_1", new Take(.16, .6).Card(0)),
            ("Shared/BurnCard", new Take(.34, .5).Card(0).Paper(.05, .16, 2600, .9, .08).Paper(.12, .1, 1500, .6, .06)),
            (
                Folder + "AllMarblesShow",
                new Take(.39, .5).Wood(0, 880, .7, .012).Wood(.07, 940, .7, .012).Wood(.14, 1000, .7, .012).Wood(.21, 1060, .7, .012)
            ),
            (Folder + "MarbleMove1", new Take(.14, .5).Wood(0, 820, .8, .012).Wood(.012, 300, .6, .02)),
            (Folder + "MarbleMove2", new Take(.14, .5).Wood(0, 900, .8, .012).Wood(.012, 330, .6, .02)),
            .. Enumerable
                .Range(0, 4)
                .Select(home =>
                    (
                        Folder + $"SafeZone_{home + 1}",
                        new Take(.36, .5).Wood(0, 900, .5, .012).Note(.03, new[] { G4, A4, B4, D5 }[home], .09)
                    )
                ),
            (Folder + "SummonMarble", new Take(.22, .6).Wood(0, 760, 1, .014).Wood(.014, 240, .9, .03).Wood(.09, 820, .4, .01)),
            (
                Folder + "KnockMarble",
                new Take(.34, .7).Wood(0, 1150, 1.2, .012).Wood(.01, 200, 1.2, .03).Wood(.1, 700, .5, .012).Wood(.17, 740, .3, .012)
            ),
            (Folder + "MarblesSwitch", new Take(.3, .5).Wood(0, 860, .8, .012).Wood(.12, 980, .8, .012).Paper(.02, .1, 1800, .5, .04)),
            (Folder + "MarbleSelectionEnable", new Take(.16, .4).Wood(0, 980, .8, .012).Note(.02, D5, .04, .5)),
            (Folder + "FeedbackTick", new Take(.08, .3).Wood(0, 680, .8, .01)),
            (Folder + "PopupShow", new Take(.16, .35).Paper(0, .05, 1500, .8, .03).Wood(.05, 480, .5, .014)),
            (Folder + "TableRotation", new Take(.39, .45).Paper(0, .2, 700, 1, .12).Wood(.28, 180, .8, .03)),
            ("RussianHand/tanzeel", new Take(.36, .65).Card(0).Card(.07).Card(.14).Wood(.15, 150, .6)),
        ];
}
