/*
 * Lists the sounds of a Ludo board for Recipes.All. Thrice turns one recipe into several named
 * takes, and the lambdas use its turn number to shift them slightly so that repeated moves do not
 * sound identical.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<LudoSounds>]

namespace Quorzel.Sounds;

sealed class LudoSounds : IRecipes
{
    /// <summary>
    /// Part of the resource path, so a change here renames all the sounds below.
    /// </summary>
    const string Folder = "InGame/Ludo/";

    /// <summary>
    /// Each turn raises a step by 22, and in toss it also delays the second knock by .006. The
    /// sixes count themselves: one note, then two rising, then three that fall to D3.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            .. Thrice(Folder + "roll", turn => Dice(.3, turn)),
            .. Thrice(Folder + "toss", turn => new Take(.16, .6).Wood(0, 520 + 30 * turn, 1, .018).Wood(.055 + .006 * turn, 570, .6, .016)),
            .. Thrice(Folder + "step", turn => new Take(.09, .5).Wood(0, 330 + 22 * turn, 1, .017)),
            (Folder + "step_beside", new Take(.13, .5).Wood(0, 300, 1, .02).Wood(.03, 380, .6, .016)),
            (Folder + "pawn_select", new Take(.2, .35).Wood(0, 480, .6, .018).Note(.03, G4, .05, .5)),
            (Folder + "capture", new Take(.34, .65).Wood(0, 150, 1.3, .03).Wood(.06, 260, .8).Note(.1, D3, .09)),
            (Folder + "shield", new Take(.34, .5).Wood(0, 620, .5, .02).Note(.03, A4, .08)),
            (Folder + "tooltip", new Take(.12, .4).Paper(0, .03, 1800, .8).Wood(.04, 540, .5, .014)),
            (Folder + "home", Rise(G4, D5)),
            (Folder + "six_1", new Take(.34, .5).Note(0, G4, .09)),
            (Folder + "six_2", new Take(.36, .55).Note(0, G4, .06).Note(.1, B4, .09)),
            (Folder + "six_3", new Take(.39, .55).Note(0, B4, .05).Note(.1, G4, .06).Note(.2, D3, .09)),
        ];
}
