/*
 * Opens a Dama table from a board written as text, which Open turns into nested JSON cells.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

[assembly: Samples<DamaSamples>]

namespace Quorzel.Look;

sealed class DamaSamples : ISamples
{
    /// <summary>
    /// Eight rows of eight, top row first; a capital letter sets the second value of a cell to
    /// true.
    /// </summary>
    const string Middle = ".......B bb...... b.....bb ......w. w..b...w .w...w.. ...W..w. ....w...";

    public static Dictionary<string, Action> All =>
        new()
        {
            ["dama"] = () => Open(Middle, 20),
            ["dama_last_moves"] = () => Open(Middle, 47),
            ["dama_far"] = () => Open(Middle, 20, seat: 1),
        };

    static void Open(string board, int moves, int seat = 0)
    {
        var men = 0;
        // Numbers the men in reading order: the first B gives [1,true,0], the next b [1,false,1].
        // A dot gives an empty array and takes no number.
        JArray Cell(char man) => man == '.' ? [] : [char.ToLowerInvariant(man) == 'w' ? 0 : 1, char.IsUpper(man), men++];
        var state = new JObject
        {
            ["table"] = new JArray(board.Split(' ').Select(row => new JArray(row.Select(Cell)))),
            ["legal_moves"] = Json.Parse("[[[6,3],[[3,3],[2,3],[1,3],[0,3]]]]"),
            ["moves_cnt"] = moves,
        };
        new TableSample
        {
            Module = "Dama",
            Players = 2,
            Seat = seat,
            State = state.ToString(),
            Hand = """{"player_turn":0}""",
        }.Open();
    }
}
