/*
 * Builds the sounds of dice and pawns on a wooden board from Wood, Paper and Note strokes, and
 * takes the tumbling dice and the sets of three variants from Strokes.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<TawlaSounds>]

namespace Quorzel.Sounds;

sealed class TawlaSounds : IRecipes
{
    /// <summary>
    /// Names are joined to it directly, so the closing slash has to stay.
    /// </summary>
    const string Folder = "InGame/Tawla/";

    /// <summary>
    /// Thrice adds _1 to _3 to a name and passes turns 0 to 2, so pawn_selection sounds at 410, 435
    /// and 460. In rolling_dice the turn also shortens the first gap, from .085 to .075 and .065.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            (Folder + "starting_dice", Dice(.5, 0)),
            (
                Folder + "draw_rolling",
                new Take(.34, .5).Wood(0, 520, .7, .02).Wood(.07, 470, .7, .02).Wood(.14, 520, .6, .02).Wood(.21, 470, .5, .02)
            ),
            (Folder + "roll_button", new Take(.26, .5).Wood(0, 640, .5, .016).Wood(.05, 720, .5, .016).Wood(.11, 600, .6, .016)),
            .. Thrice(Folder + "rolling_dice", turn => Dice(.42, turn)),
            (Folder + "dice_won", new Take(.39, .6).Wood(0, 520, .5, .02).Note(.04, G4, .07).Note(.13, D5, .09)),
            (Folder + "double_dice", new Take(.3, .6).Wood(0, 560, .9, .02).Wood(.09, 610, .9, .02).Note(.1, D5, .08, .4)),
            (Folder + "container_cell", new Take(.2, .4).Paper(0, .07, 700, .7, .05).Wood(.09, 170, .7, .03)),
            .. Thrice(Folder + "pawn_selection", turn => new Take(.1, .45).Wood(0, 410 + 25 * turn, .8, .018)),
            (Folder + "invalid_pawn", new Take(.2, .5).Wood(0, 150, 1, .03).Wood(.08, 140, .7, .03)),
            .. Thrice(Folder + "move_pawn", turn =>
                new Take(.14, .6).Wood(0, 235 + 18 * turn, 1.1, .026).Wood(.004, 900 + 60 * turn, .25, .006)
            ),
            (Folder + "move_pawn_out", new Take(.24, .6).Wood(0, 290, .9, .024).Wood(.07, 330, .6, .02)),
        ];
}
