/*
 * Describes board game sounds as knocks, with a few plucked notes, each laid into a Take at its
 * own start in seconds.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<BoardSounds>]

namespace Quorzel.Sounds;

/// <summary>Men of wood on a board of wood.</summary>
sealed class BoardSounds : IRecipes
{
    /// <summary>
    /// Order and loudness tell the move: in "move_pawn" a light tap at .25 comes 45 ms before the
    /// full, deeper knock. A refused chess piece gives two low knocks, 150 then 140 Hz, where a
    /// legal one gives a single high one.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("InGame/move_pawn", new Take(.2, .6).Wood(0, 420, .25, .02).Wood(.045, 240, 1)),
            ("InGame/zadezuza_kill_pawn", new Take(.26, .6).Wood(0, 310, 1, .03).Wood(.07, 190, .7, .03)),
            ("InGame/zadezuza_safe_pawn", new Take(.39, .55).Wood(0, 420, .3, .02).Note(.03, D4, .08).Note(.15, A4, .1)),
            ("InGame/chess_select_legal", new Take(.1, .35).Wood(0, 520, 1, .016)),
            ("InGame/chess_select_illegal", new Take(.22, .45).Wood(0, 150, 1, .024).Wood(.09, 140, .8, .024)),
            ("InGame/chess_timer", new Take(.5, .5).Wood(0, 900, .8, .01).Wood(.16, 900, .8, .01).Note(.3, A4, .1)),
            ("InGame/chess_conclusion", new Take(.39, .6).Wood(0, 180, .5).Note(.04, D4, .07).Note(.14, A4, .09)),
        ];
}
