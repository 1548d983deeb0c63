/*
 * Opens Ludo boards before a roll, with dice to choose from, in another player's turn and with two
 * players. Open turns the state and hand JSON into a TableSample without cards, since Ludo has
 * none.
 */
using Quorzel.Look;

[assembly: Samples<LudoSamples>]

namespace Quorzel.Look;

sealed class LudoSamples : ISamples
{
    /// <summary>
    /// A bare property without braces, so that a hand can use it alone or after another field, as
    /// ludo_other does with player_turn. It lists sixteen pawns, also at the table of two.
    /// </summary>
    const string Pawns = "\"pawns\":[0,73,19,30,4,5,44,58,73,9,10,63,12,13,46,63]";

    public static Dictionary<string, Action> All =>
        new()
        {
            ["ludo_roll"] = () => Open(4, """{"valid_roll":true}""", "{" + Pawns + "}"),
            ["ludo_choose"] = () =>
            {
                Open(
                    4,
                    """{"dices":[6,3],"last_dice":3,"valid_moves":[{"pawn_id":0,"pawn_valid_dices":[6],"pawn_invalid_dices":[3]},{"pawn_id":3,"pawn_valid_dices":[6,3],"pawn_invalid_dices":[]}]}""",
                    "{" + Pawns + "}"
                );
                // The board must be open first, because the call goes through its Instance. Pawn 3
                // can use both dice, 6 and 3, whereas pawn 0 can use just the 6.
                LudoBoardController.Instance.ValidatePawnMovement(3);
            },
            ["ludo_offered"] = () =>
                Open(
                    4,
                    """{"dices":[6,6,2],"last_dice":2,"valid_moves":[{"pawn_id":0,"pawn_valid_dices":[6],"pawn_invalid_dices":[2]},{"pawn_id":2,"pawn_valid_dices":[6,2],"pawn_invalid_dices":[]}]}""",
                    "{" + Pawns + "}"
                ),
            ["ludo_other"] = () => Open(4, """{"dices":[6,4],"last_dice":4,"valid_roll":true}""", "{\"player_turn\":1," + Pawns + "}"),
            ["ludo_two"] = () => Open(2, """{"valid_roll":true}""", "{" + Pawns + "}"),
        };

    static void Open(int players, string state, string hand) =>
        new TableSample
        {
            Module = "Ludo",
            Players = players,
            State = state,
            Hand = hand,
            Mine = [],
            Closed = 0,
            Trick = [],
        }.Open();
}
