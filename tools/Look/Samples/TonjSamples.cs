/*
 * Opens a two-player Tonj table as player, watcher or replay, and once with a stamp on it. Open
 * writes the stacks as JSON text, numbering the cards as it goes, and hands them to a TableSample.
 * The stamp sample needs the table first, because it looks up TonjStamps in the scene.
 */
using Quorzel.Look;

[assembly: Samples<TonjSamples>]

namespace Quorzel.Look;

sealed class TonjSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["tonj"] = () => Open("false"),
            ["tonj_watched"] = () => Open("false", isWatching: true),
            ["tonj_replay"] = () => Open("false", isRecorded: true),
            ["tonj_stamp"] = () =>
            {
                Open("true");
                Scenes.FindFirst<TonjStamps>()!.CheckForStamp(["playSound", "tonj", 1]);
            },
        };

    /// <summary>
    /// The text of playsDeck goes into the JSON unquoted, so it has to be a literal such as true or
    /// false.
    /// </summary>
    static void Open(string playsDeck, bool isWatching = false, bool isRecorded = false)
    {
        // Shared by all calls of Stack, so no two cards get the same id. The order of the stacks
        // below decides the numbers: the 21 cards of p_0_deck take 0 to 20, and p_0_fire takes 21
        // and 22.
        var id = 0;
        string Stack(string name, params int[] cards) =>
            $$""" "stack_{{name}}":{"contains_new":[{{string.Join(',', cards.Select(card => $$"""{"id":{{id++}},"val":{{card}}}"""))}}]} """;
        // Puts the closed cards first and the open ones last: Closed(20, 33) gives twenty times -1
        // and then 33.
        static int[] Closed(int count, params int[] top) => [.. Enumerable.Repeat(-1, count), .. top];
        string[] stacks =
        [
            Stack("p_0_deck", Closed(20, 33)),
            Stack("p_0_fire", 3, 17),
            Stack("p_0_starter", Closed(8, 44)),
            Stack("p_1_deck", Closed(22)),
            Stack("p_1_fire", 9, 30),
            Stack("p_1_starter", Closed(5, 72)),
            Stack("t_0", 12, 0, 1, 2),
            Stack("t_1"),
            Stack("t_2", 38, 26),
            Stack("t_3", 51),
            Stack("t_4", 66),
            Stack("t_5"),
            Stack("t_6"),
            Stack("t_7"),
            Stack("h_0", 24, 10, 48, 34, 46, 6, 18, 4, 42, 28),
            Stack("h_1", 36, 22),
            Stack("h_2", 65),
            Stack("h_3"),
            Stack("h_4", 37, 49, 8),
            Stack("h_5", 102),
            Stack("h_6", 60),
            Stack("h_7", 23, 35, 47, 7, 19),
        ];
        new TableSample
        {
            Module = "Tonj",
            Players = 2,
            IsWatching = isWatching,
            IsRecorded = isRecorded,
            State = $$"""{ "partnering":false,"deck_play":{{playsDeck}},"game_options":{"play_timeout":30,"final_score":null} }""",
            Hand = $$"""{ "stacks":{ {{string.Join(',', stacks)}} } }""",
            Mine = [],
            Closed = 0,
            Trick = [],
        }.Open();
    }
}
