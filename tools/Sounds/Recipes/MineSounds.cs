/*
 * Supplies the effects and the background music of a mine-finding game to Recipes.All. Short
 * effects are written out in the list, while Music computes its take step by step.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<MineSounds>]

namespace Quorzel.Sounds;

sealed class MineSounds : IRecipes
{
    /// <summary>
    /// Gains rise and losses fall: LeadPlayer goes from D4 to A4, LeadOpponent from A3 to G3.
    /// HeartLossAll begins with the two notes of HeartLoss and sinks on to D3. FlagRemove turns the
    /// order of the flag sounds round, wood before paper.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("Minesweeper/RevealValueLow", new Take(.1, .4).Wood(0, 420, 1, .015)),
            ("Minesweeper/RevealValueHigh", new Take(.14, .45).Wood(0, 320, 1, .02).Wood(.04, 420, .5, .012)),
            (
                "Minesweeper/RevealArea",
                new Take(.3, .45).Wood(0, 380, 1, .015).Wood(.05, 430, .8, .015).Wood(.1, 480, .6, .015).Wood(.15, 530, .4, .015)
            ),
            ("Minesweeper/RevealAreaFlagged", new Take(.24, .45).Wood(0, 430, 1, .015).Wood(.06, 520, .8, .015)),
            ("Minesweeper/MineExplosion", new Take(.39, .75).Paper(0, .07, 420, 1.6).Wood(0, 70, 1.4, .09).Wood(.02, 110, .8, .05)),
            ("Minesweeper/FlagAddV01", new Take(.14, .4).Paper(0, .03, 1500, .7).Wood(.02, 300, .8, .02)),
            ("Minesweeper/FlagAddV02", new Take(.14, .4).Paper(0, .03, 1700, .7).Wood(.02, 330, .8, .02)),
            ("Minesweeper/FlagAddV03", new Take(.14, .4).Paper(0, .03, 1300, .7).Wood(.02, 280, .8, .02)),
            ("Minesweeper/FlagRemove", new Take(.14, .35).Wood(0, 280, .7, .02).Paper(.02, .04, 1300, .7)),
            ("Minesweeper/HeartLoss", new Take(.3, .5).Note(0, A3, .07).Note(.09, G3, .08)),
            ("Minesweeper/HeartLossAll", new Take(.39, .55).Note(0, A3, .07).Note(.09, G3, .07).Note(.18, D3, .1)),
            ("Minesweeper/SolvedPlayer", new Take(.39, .6).Note(0, D4, .06).Note(.08, G4, .06).Note(.16, D5, .1)),
            ("Minesweeper/SolvedOpponent", new Take(.36, .45).Note(0, G4, .07).Note(.1, D4, .09)),
            ("Minesweeper/CrownMoveV01", new Take(.12, .3).Paper(0, .05, 1900, .8, .02)),
            ("Minesweeper/CrownMoveV02", new Take(.12, .3).Paper(0, .05, 2100, .8, .02)),
            ("Minesweeper/CrownMoveV03", new Take(.12, .3).Paper(0, .05, 1700, .8, .02)),
            ("Minesweeper/LeadPlayer", new Take(.3, .5).Note(0, D4, .06).Note(.08, A4, .08)),
            ("Minesweeper/LeadOpponent", new Take(.3, .45).Note(0, A3, .07).Note(.09, G3, .08)),
            ("Minesweeper/ButtonSegmented", new Take(.08, .35).Wood(0, 520, 1, .01)),
            ("Minesweeper/music", Music()),
        ];

    /// <summary>A string that walks in circles over a soft beat; its end leads to its beginning.</summary>
    static Take Music()
    {
        // Seconds from one entry of the tune to the next.
        const double Step = .25;
        // Pitches by step, where 0 is a rest.
        double[] tune = [D4, 0, A3, D4, 0, G3, A3, 0, D4, 0, G4, 0, A4, G4, D4, 0, G3, 0, D4, G3, 0, A3, D4, 0, A4, 0, G4, 0, D4, 0, A3, 0];
        // The tune is played twice: 2 * 32 steps of .25 make 16 seconds.
        var take = new Take(2 * tune.Length * Step, .5);
        for (var i = 0; i < 2 * tune.Length; i++)
        {
            // A beat falls once a second, alternating between 85 and 110. The 64 steps divide by
            // 8, so a repeat starts on the low beat after a high one, without a stumble.
            if (i % 4 == 0)
                take.Wood(i * Step, i % 8 == 0 ? 85 : 110, .35, .05);
            // Rests are skipped. The second round halves the pitch and so sounds an octave lower.
            if (tune[i % tune.Length] > 0)
                take.Pluck(i * Step, tune[i % tune.Length] / (i < tune.Length ? 1 : 2), .6, .22);
        }
        return take;
    }
}
