/*
 * Lists the sounds of solitaire games for Recipes.All, built mainly from paper and card strokes,
 * with notes kept for success and for the crown.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<PatienceSounds>]

namespace Quorzel.Sounds;

sealed class PatienceSounds : IRecipes
{
    /// <summary>
    /// These paths share InGame/ with FishingSounds, so a new name must be free in both. The number
    /// of strokes mirrors the cards: spider_solitaire_draw lays five, .06 apart, the last at .24 of
    /// .36 seconds. The crown rises when won and falls when lost.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("InGame/card_dragged", new Take(.1, .3).Paper(0, .05, 2100, .8, .02)),
            ("InGame/invalid_card_move", new Take(.2, .5).Wood(0, 170, 1).Wood(.08, 150, .7)),
            ("InGame/solitaire_talon_draw", new Take(.2, .5).Paper(0, .05, 1900, .7).Card(.05).Card(.1)),
            ("InGame/solitaire_foundation_card_played", new Take(.28, .55).Card(0).Note(.03, A4, .07)),
            ("InGame/solitaire_undo", new Take(.2, .4).Paper(0, .09, 1500, .8, .05)),
            ("InGame/solitaire_crown_winning_moment", new Take(.36, .55).Note(0, D4, .07).Note(.08, A4, .09)),
            ("InGame/solitaire_crown_losing_moment", new Take(.36, .5).Note(0, A3, .08).Note(.1, G3, .09)),
            ("InGame/spider_solitaire_draw", new Take(.36, .55).Card(0).Card(.06).Card(.12).Card(.18).Card(.24)),
            (
                "InGame/spider_solitaire_full_set",
                new Take(.39, .6).Paper(0, .1, 1700, .6, .05).Note(.06, D4, .06).Note(.13, G4, .06).Note(.2, B4, .08)
            ),
        ];
}
