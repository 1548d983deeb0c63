/*
 * Builds the short sounds of a card table by laying strokes of paper, wood and string over each
 * other. Reading All makes the takes anew: each starts from its length in seconds and its final
 * peak, and the chained calls add their strokes to that same Take, each at its own second. Card,
 * Note, Glass and Rise come from Strokes, while the shuffle runs a loop of its own. The assembly
 * attribute names the class as a source of recipes.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<TableSounds>]

namespace Quorzel.Sounds;

sealed class TableSounds : IRecipes
{
    /// <summary>
    /// Gains only weigh the strokes of one take against each other, since Take.Finish scales their
    /// sum to the peak given to the constructor. What rings past the length is cut off: the knock
    /// in tick would last 8 * .007 = .056 s, but the take holds .05.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("InGame/card_played", new Take(.16, .6).Card(0)),
            ("InGame/handgame_tanzeel", new Take(.36, .65).Card(0).Card(.07).Card(.14).Wood(.15, 150, .6)),
            ("InGame/handgame_tarkeeb", new Take(.3, .6).Card(0).Card(.11)),
            ("InGame/trix_queen", new Take(.24, .7).Card(0).Wood(.002, 150, 1.1)),
            ("InGame/trix_king", new Take(.3, .75).Card(0).Wood(.002, 125, 1.3).Wood(.09, 150, .5)),
            ("InGame/shuffle", Shuffle()),
            ("Shared/CardDealing", new Take(.15, .45).Paper(0, .018, 3400, .8, .045).Paper(.06, .012, 1500, 1.1).Wood(.06, 170, .12, .02)),
            (
                "InGame/collect",
                new Take(.34, .45)
                    .Paper(0, .06, 1900, .9, .12)
                    .Paper(.07, .04, 3000, .6, .08)
                    .Paper(.235, .014, 1300, 1.5)
                    .Wood(.235, 160, .25, .025)
            ),
            ("InGame/pass", new Take(.3, .65).Wood(0, 205, 1).Wood(.125, 190, .8)),
            ("InGame/baloot_round_1", new Take(.3, .55).Wood(0, 215, 1)),
            ("InGame/baloot_round_2", new Take(.36, .55).Wood(0, 215, 1).Wood(.13, 215, .8)),
            ("InGame/tonj", new Take(.36, .8).Wood(0, 110, 1.6, .03).Card(.004).Wood(.1, 150, .5)),
            ("InGame/refuse", new Take(.16, .45).Wood(0, 140, 1, .024)),
            ("InGame/tick", new Take(.05, .3).Wood(0, 1150, 1, .007)),
            ("InGame/turn", new Take(.39, .6).Note(0, G3, .13).Note(.012, G4, .08, .35)),
            ("InGame/in_hand", new Take(.36, .5).Wood(0, 180, .35).Note(.06, D3, .11)),
            // In the festive month: the same moments, in the mode of its songs, and with lanterns.
            (
                "InGame/ramadan_in_hand",
                new Take(.6, .5).Wood(0, 180, .35).Note(.06, D4, .09).Note(.16, 311.13, .07).Note(.26, 369.99, .14).Glass(.3, 1480, .15)
            ),
            (
                "InGame/ramadan_app_intro",
                new Take(1.7, .5)
                    .Note(0, D4, .14)
                    .Note(.18, 311.13, .1)
                    .Note(.32, 369.99, .12)
                    .Note(.48, G4, .14)
                    .Note(.66, 369.99, .1)
                    .Note(.8, 311.13, .1)
                    .Note(.96, D4, .3)
                    .Glass(.48, 1568, .15)
                    .Glass(.96, 1175, .2)
                    .Glass(1.08, 1760, .15)
            ),
            ("InGame/win", Rise(D4, A4)),
            ("InGame/lose", new Take(.39, .5).Note(0, A3, .08).Note(.15, D3, .09)),
            ("InGame/zodada_deal_winner", Rise(G4, D5)),
            ("InGame/game_conclusion", new Take(.39, .6).Note(0, D4, .07).Note(.08, G4, .07).Note(.16, B4, .09)),
            ("InGame/new_player", new Take(.28, .4).Wood(0, 230, .3).Note(.03, A4, .07)),
            ("InGame/leave_game", new Take(.28, .4).Wood(0, 190, .3).Note(.03, D4, .07)),
            ("InGame/general_chat", new Take(.2, .4).Wood(0, 620, 1, .022).Wood(.075, 830, .9, .022)),
        ];

    /// <summary>Two halves that run into each other, ever faster, and are squared on the table.</summary>
    static Take Shuffle()
    {
        // The length has to hold the last knock: the riffle is over at .639, the halves are
        // squared at .729, and the wood rings there for .2 s, until .929.
        var take = new Take(.95, .5);
        var at = 0.0;
        for (var i = 0; i < 30; i++)
        {
            // Remainders vary the pitch from 2000 to 3280 and the gain from .55 to .85 without
            // chance; the pattern comes round after 15 strokes.
            take.Paper(at, .006, 2000 + i % 5 * 320, .55 + i % 3 * .15);
            // The step shrinks from .03 to .0126. With more than 50 strokes it would fall below
            // zero and time would run backwards.
            at += .03 - i * .0006;
        }
        // The long brush swells for .06 s and is already fading when slap and knock land together
        // at .09.
        return take.Paper(at, .03, 1500, .5, .06).Paper(at + .09, .014, 1200, 1.5).Wood(at + .09, 150, .4, .025);
    }
}
