using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Rules.Boards;
using Quorzel.Rules.Chess;

[assembly: Samples<ChessSamples>]

namespace Quorzel.Look;

sealed class ChessSamples : ISamples
{
    const string Middle = "4kb1r/p2n1ppp/4q3/4p1B1/4P3/1Q6/PPP2PPP/2KR4 w k -",
        Ending = "2p5/1K3P2/P4NP1/7P/8/4p2p/1R3pp1/3r2k1 b - -";

    const string Running = """
        "chess_player_time":600,"players_timer":[432,297],"request_draw":-1,"draw_requests":[3,3],"draw_request_available":true,"show_resign_button":true,"can_resign":true,
        "state_tm_factor":0,"state_tm_constant":600,"timeouts":[432,false]
        """;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["chess"] = () => Open(Middle, "\"last_move\":[[2,5],[1,3]]"),
            ["chess_check"] = () => Open("4k3/8/8/8/1b6/8/4PPPP/4K2R w K -", "\"last_move\":[[1,1],[4,1]],\"check\":[[4,1],[7,4]]"),
            ["chess_promotion"] = () => Open(Ending, "\"last_move\":[[1,2],[0,2]],\"promotion\":true", isBlack: true),
            ["chess_draw"] = () => Open(Middle, "\"request_draw\":1"),
            ["chess_offer"] = () =>
            {
                Open(Middle, "");
                ChessGameUI.Instance!.OpenRequestDrawPopUp();
            },
            ["chess_resign"] = () =>
            {
                Open(Middle, "");
                ChessGameUI.Instance!.OpenConfirmResignPopUp();
            },
            ["chess_won"] = () =>
                Open(
                    "R5k1/5ppp/8/8/8/8/5PPP/6K1 b - -",
                    """
                    "state":"after_hands","last_move":[[4,0],[0,0]],"check":[[0,0],[0,6]],"game_end_reason":"checkmate","final_result":{"winners":[[0,1]],"losers":[[1,0]],"draw":false}
                    """
                ),
        };

    /// <param name="isBlack">The player has seat 1.</param>
    static void Open(string notation, string state, bool isBlack = false)
    {
        var position = Position.Read(notation);
        int[] ids = [16, 0];
        JArray Cell(Square square) =>
            position[square] is { IsNone: false } piece
                ? [(int)piece.Side, Piece.LetterOf(piece.Kind).ToString(), ids[(int)piece.Side]++]
                : [];
        var board = new JArray(
            Enumerable
                .Range(0, Square.Side)
                .Select(row => new JArray(Enumerable.Range(0, Square.Side).Select(column => Cell(new(row, column)))))
        );
        var moves = new JArray(
            position
                .LegalMoves()
                .GroupBy(move => move.From)
                .Select(move => new JArray(move.Key.ToJson(), new JArray(move.Select(target => target.To.ToJson()))))
        );
        var whole = (JObject)Json.Parse($$"""{ {{Running}}{{(state == "" ? "" : "," + state)}} }""");
        (whole["board"], whole["legal_moves"]) = (board, moves);
        whole["dead_pawns"] = Json.Parse(
            """[[[0,"n",80],[0,"n",81],[0,"p",82],[0,"r",83],[0,"b",84]],[[1,"p",40],[1,"b",41],[1,"n",42],[1,"r",43],[1,"p",44],[1,"p",45]]]"""
        );
        var turn = ((int)position.Turn).ToString(CultureInfo.InvariantCulture);
        new TableSample
        {
            Module = "Chess",
            Players = 2,
            Seat = isBlack ? 1 : 0,
            State = whole.ToString(),
            Hand = $$"""{"player_turn":{{turn}}}""",
        }.Open();
    }
}
