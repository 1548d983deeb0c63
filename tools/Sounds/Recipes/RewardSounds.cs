/*
 * Supplies the sounds of prizes and rising levels to Recipes.All, with the longer Fanfare computed
 * apart from the list. It shares the GameEvent/ and PowerEvent/ paths with EventSounds, so a new
 * name must be free in both.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<RewardSounds>]

namespace Quorzel.Sounds;

/// <summary>Prizes, and the levels that lead to them. The last of a road ends on the octave.</summary>
sealed class RewardSounds : IRecipes
{
    /// <summary>
    /// An ordinary open_claim stops at A4, but open_claim_last_level goes on from D4 to D5, a full
    /// octave; claim_last_level does the same from G4 to G4 * 2.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("GameEvent/play_level", new Take(.3, .5).Wood(0, 300, .7, .02).Note(.05, G4, .1)),
            ("GameEvent/prize_open_popup", new Take(.26, .4).Paper(0, .04, 1600, .5, .03).Note(.05, B4, .08, .7)),
            ("GameEvent/open_claim", new Take(.4, .6).Wood(0, 190, 1, .03).Note(.08, D4, .09).Note(.17, A4, .11)),
            (
                "GameEvent/open_claim_last_level",
                new Take(.6, .65).Wood(0, 160, 1, .04).Note(.08, D4, .1).Note(.18, G4, .1).Note(.28, B4, .1).Note(.38, D5, .14)
            ),
            ("GameEvent/claim_last_level", new Take(.55, .65).Note(0, G4, .1).Note(.1, B4, .1).Note(.2, D5, .12).Note(.32, G4 * 2, .14)),
            ("Rewards/card_appears", new Take(.36, .5).Paper(0, .09, 900, .6, .06).Wood(.15, 150, .6, .03).Note(.16, D4, .1, .5)),
            ("LevelUp/level_up_music", Fanfare()),
            (
                "LevelUp/level_up_sfx",
                new Take(.5, .6).Paper(0, .12, 1400, .5, .1).Wood(.12, 150, 1, .05).Note(.14, G4, .14).Note(.24, D5, .16)
            ),
            ("LevelUp/level_up_prize_appear", new Take(.3, .45).Wood(0, 320, .5, .015).Note(.03, B4, .1)),
            ("LevelUp/level_up_prize_obtain", new Take(.26, .45).Paper(0, .04, 2000, .5, .02).Note(.05, D5, .09)),
            (
                "PowerEvent/points_progress",
                new Take(.6, .4).Note(0, D4, .06, .5).Note(.12, G4, .06, .6).Note(.24, A4, .06, .8).Note(.36, D5, .1)
            ),
            ("Rewards/card_turns", new Take(.2, .5).Paper(0, .05, 1800, .7, .03).Card(.09)),
        ];

    /// <summary>Two strings that climb over a drum and rest on the octave, for as long as the numbers and the first rewards take.</summary>
    static Take Fanfare()
    {
        // The closing chord begins at 1.92, which leaves it 1.68 seconds to fade.
        var take = new Take(3.6, .5);
        double[] tune = [D4, G4, A4, B4, D5, B4, D5, G4 * 2];
        // Eight notes .24 apart, the last at 1.68, each doubled by a plucked string an octave
        // below.
        for (var i = 0; i < tune.Length; i++)
            take.Note(i * .24, tune[i], .3, .9).Pluck(i * .24, tune[i] / 2, .4, .35);
        // Drum times are multiples of .24, so they meet the notes. The gaps halve from .48 to .24
        // after .96, which drives towards the end, and the last paper stroke, at 1.68 + .24, meets
        // the chord.
        foreach (var at in new[] { 0, .48, .96, 1.2, 1.44, 1.68 })
            take.Wood(at, 84, .8, .06).Paper(at + .24, .02, 2400, .4);
        // The chord takes the place of a ninth note, 8 * .24 = 1.92, so a longer tune must move
        // it. G3 enters .04 late, like a strummed string.
        return take.Note(1.92, D5, .6, .7).Note(1.92, G4, .6, .6).Note(1.96, G3, .7, .8);
    }
}
