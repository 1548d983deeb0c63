/*
 * Opens a Zadezuza table in mid-game, with a card just thrown and one valid move, which takes pawn
 * 0 on by 13 steps.
 */
using Quorzel.Look;

[assembly: Samples<ZadezuzaSamples>]

namespace Quorzel.Look;

sealed class ZadezuzaSamples : ISamples
{
    /// <summary>
    /// Of every four pawns the first two get a positive place and the others a negative one of
    /// their own: ids 0 to 3 give 3, 8, -3 and -4, and id 4 gives 23.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["zadezuza"] = static () =>
                new TableSample
                {
                    Module = "Zadezuza",
                    State =
                        """{"last_thrown":{"card":5,"burned":false},"valid_actions":[{"val":11,"actions":[{"id":0,"action":"move_pawn","options":[{"id":0,"steps":13}]}]}]}""",
                    Hand = $$"""
                        {"pawns":[{{string.Join(
                            ',',
                            Enumerable.Range(0, 16).Select(static id => $$"""{"id":{{id}},"pos":{{(id % 4 < 2 ? id * 5 + 3 : -id - 1)}}}""")
                        )}}],
                         "stacks":{"stack_fire":{"contains_new":[{"id":40,"val":17},{"id":41,"val":30},{"id":42,"val":5}]} } }
                        """,
                    Mine = [11, 20, 35, 47],
                    Closed = 4,
                    Trick = [],
                }.Open(),
        };
}
