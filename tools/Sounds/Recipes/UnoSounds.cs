/*
 * Builds the sounds of a colour card game from the shared strokes, one Take for each name, anew
 * whenever All is read.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<UnoSounds>]

namespace Quorzel.Sounds;

sealed class UnoSounds : IRecipes
{
    /// <summary>
    /// Swells set the timing: in uno_reverse the paper grows until .1 s and the wood answers at
    /// .12.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("InGame/deal_card_played", new Take(.16, .6).Card(0)),
            ("InGame/quorzel_deal_dealing", new Take(.16, .45).Paper(0, .1, 2100, .8, .1)),
            ("InGame/uno_color", new Take(.34, .45).Note(0, D4, .05).Note(.07, G4, .05).Note(.14, B4, .06)),
            ("InGame/uno_reverse", new Take(.3, .5).Paper(0, .12, 1500, .8, .1).Wood(.12, 260, .6)),
            ("InGame/uno_hit", new Take(.24, .6).Wood(0, 170, 1.1).Wood(.09, 140, .8)),
            ("InGame/uno_stacked", new Take(.24, .55).Card(0).Wood(.01, 210, .9)),
            ("InGame/uno_call", new Take(.36, .6).Wood(0, 300, .5).Note(.03, G4, .08).Note(.12, D5, .09)),
        ];
}
