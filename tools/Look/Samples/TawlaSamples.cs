/*
 * Maps names to actions that each open a two-player backgammon table in a fixed position. An
 * action joins a JSON prefix for its moment (dealer choice, roll, valid moves) to a board fragment
 * from Beginning, Middle or Ending, then Open passes the finished state to a TableSample. The
 * dictionary is built anew on each read of All, and nothing opens until an action is invoked.
 */
using Quorzel.Look;

[assembly: Samples<TawlaSamples>]

namespace Quorzel.Look;

sealed class TawlaSamples : ISamples
{
    /// <summary>
    /// Keys without outer braces, so the caller adds them and a comma before. The board has 26
    /// cells counted from 0, and the last move agrees with it: pawn 7 went from 3 to 8, which uses
    /// up the 5, and lies in cell 8.
    /// </summary>
    const string Middle = """
        "board":[[],[15,16],[],[],[],[],[0,1,2,3,4],[],[5,6,7],[],[],[],[17,18,19,20,21],[8,9,10,11,12],[],[],[],[22,23,24],[],[25,26,27,28],[],[],[],[],[13],[]],
        "killed_pawns":[[14],[29]],"dices":[[5,true],[3,false]],"last_move":{"pawn_id":7,"path":[3,8]},"show_removed_pawns_container":[false,false]
        """;

    /// <summary>
    /// A double gives four dice entries, one already used: pawn 14 went from 21 to 25 by a 4 and
    /// lies in cell 25.
    /// </summary>
    const string Ending = """
        "board":[[15,16,17],[18,19,20,21,22,23,24,25],[],[26],[27,28,29],[],[],[],[],[],[],[],[],[],[],[],[],[],[],[0,1,2,3,4,5],[6],[7,8],[9],[10],[],[11,12,13,14]],
        "dices":[[4,true],[4,false],[4,false],[4,false]],"last_move":{"pawn_id":14,"path":[21,25]},"show_removed_pawns_container":[true,true]
        """;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["tawla_start"] = () =>
                Open("Tawla31", """{"state":"choosing_dealer","starting_dice":[5,2],"second_animation":true,""" + Beginning(false) + "}"),
            ["tawla_roll"] = () => Open("TawlaMahboseh", """{"valid_roll":true,""" + Beginning(false) + "}"),
            ["tawla_first_move"] = () =>
                Open(
                    "TawlaMahboseh",
                    """{"dices":[[2,false],[5,false]],"valid_moves":[{"cell_index":1,"cell_valid_moves":[{"destination":3,"dices_values":[2]}]}],"""
                        + Beginning(false)
                        + "}"
                ),
            ["tawla_middle"] = () =>
                Open(
                    "Sheeshbeesh",
                    """{"valid_moves":[{"cell_index":"killed_pawns_0","cell_valid_moves":[{"destination":3,"dices_values":[3]}]}],"""
                        + Middle
                        + "}"
                ),
            ["tawla_selected"] = () =>
            {
                Open(
                    "Sheeshbeesh",
                    """{"valid_moves":[{"cell_index":13,"cell_valid_moves":[{"destination":16,"dices_values":[3]},{"destination":19,"dices_values":[3]}]},{"cell_index":8,"cell_valid_moves":[{"destination":11,"dices_values":[3]}]}],"""
                        + Middle
                        + "}"
                );
                // Must follow Open, as the controller is looked up in the scene; 13 is one of the
                // sources in valid_moves above.
                Scenes.FindFirst<TawlaRaycastInputController>()!.SelectSourceCell(13);
            },
            ["tawla_ending"] = () =>
                Open(
                    "Tawla31",
                    """{"valid_moves":[{"cell_index":21,"cell_valid_moves":[{"destination":25,"dices_values":[4]}]}],""" + Ending + "}"
                ),
        };

    /// <summary>
    /// The 22 repeated empty cells put the two stacks of fifteen pawns in cells 1 and 24 of 26.
    /// </summary>
    static string Beginning(bool isQuick) =>
        "\"quick\":"
        + (isQuick ? "true" : "false")
        + ",\"board\":[[],[0,1,2,3,4,5,6,7,8,9,10,11,12,13,14],"
        + string.Concat(Enumerable.Repeat("[],", 22))
        + "[15,16,17,18,19,20,21,22,23,24,25,26,27,28,29],[]],\"killed_pawns\":[[],[]]";

    static void Open(string module, string state) =>
        new TableSample
        {
            Module = module,
            Players = 2,
            State = state,
            Mine = [],
            Closed = 0,
            Trick = [],
        }.Open();
}
