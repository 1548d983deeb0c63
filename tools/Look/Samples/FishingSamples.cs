/*
 * Opens two-player Basra and Ronda tables in chosen positions, some followed by a move or the
 * score popup. Basra and Ronda supply each game's deck size, state and hand, and Open turns the
 * rows of card values into numbered stacks and passes everything to a TableSample. Moves and
 * scores come after the opening, since they act on the table that is then in play.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

[assembly: Samples<FishingSamples>]

namespace Quorzel.Look;

sealed class FishingSamples : ISamples
{
    /// <summary>
    /// Only the members, without outer braces, because Basra sets them inside the braces of its
    /// state. The Ronda scores are written the same way.
    /// </summary>
    const string BasraScores = """
        "overall_scores":[67,44],"track_scores":[[[30,0],[6,7],[10,0],[31,21]],[[0,30],[9,4],[0,0],[22,30]],[[0,0],[2,3],[10,0],[26,26]]]
        """;

    const string RondaScores = """
        "track_scores":{"ronda":[1,2],"tringa":[0,0],"misa":[2,1],"darba":[4,3],"khamsa":[5,0],"ashra":[0,0],"cards":[11,11]}
        """;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["basra"] = () => Basra([5, 34, 18], [3, 20, 37, 24], [1, 46, 11]),
            ["basra_full"] = () => Basra([5, 34, 18, 50], [1, 3, 10, 17, 24, 37, 49], [0, 2, 4, 11, 16, 23, 29, 36, 42]),
            ["basra_taken"] = () =>
            {
                // The ids in the move below depend on this deal. Three own cards make the
                // numbering start at 6, so 37 gets id 8, 24 gets 9 and 11 gets 12. Changing the
                // length of a row or of the hand shifts them.
                Basra([5, 34, 18], [3, 20, 37, 24], [1, 46, 11]);
                // A second later the other player takes two kings with a third one.
                GameEventManager.instance!.CallLater(
                    static () =>
                        GameStore.gameModule!.FlushCertainCards(
                            1,
                            Json.Parse("""[{"id":3,"val":50},{"id":8,"val":37},{"id":9,"val":24},{"id":12,"val":11}]"""),
                            silent: false
                        ),
                    1
                );
            },
            ["basra_scores"] = () =>
            {
                Basra([5, 34, 18], [3, 20, 37, 24], [1, 46, 11]);
                ScoreTableButton.ShowScoresPopup();
            },
            ["ronda"] = () => Ronda([42, 21, 12], [28], [3, 17, 43, 36], []),
            ["ronda_full"] = () => Ronda([42, 21, 12], [0, 15, 28], [3, 17, 43, 36], [25, 22, 49]),
            ["ronda_darba"] = () =>
            {
                Ronda([42, 21, 12], [28], [3, 17, 43, 36], []);
                GameStore.UpdateKeys([new JArray("change", new JArray("darba"), new JArray(1, 3, 1))], silent: false, fromRecording: false);
            },
            ["ronda_scores"] = () =>
            {
                Ronda([42, 21, 12], [28], [3, 17, 43, 36], []);
                ScoreTableButton.ShowScoresPopup();
            },
        };

    static void Basra(int[] mine, params int[][] rows) =>
        Open("Basra", mine, 16, rows, $$"""{ {{BasraScores}} }""", """{"num_eaten":[14,7],"num_basras":[1,0]}""");

    static void Ronda(int[] mine, params int[][] rows) =>
        Open(
            "Ronda",
            mine,
            12,
            rows,
            $$"""{ {{RondaScores}},"dealer":1,"ronda":[false,true] }""",
            """{"scores":[23,17],"num_eaten":[12,10]}"""
        );

    /// <summary>
    /// State and hand must each be the text of a JSON object, since both are cast to JObject before
    /// members are added.
    /// </summary>
    static void Open(string module, int[] mine, int inDeck, int[][] rows, string state, string hand)
    {
        // Ids below this are left for the own hand and the three closed cards; the counter then
        // runs on through the stacks, so no two stack cards share an id.
        var ids = mine.Length + 3;
        JObject Stack(IEnumerable<int> values) =>
            new() { ["contains_new"] = new JArray(values.Select(value => new JObject { ["id"] = ids++, ["val"] = value })) };
        var stacks = new JObject(rows.Select((row, i) => new JProperty($"stack_t_{i}", Stack(row))))
        {
            // The initializer runs after the constructor has read the rows, so the deck takes the
            // last ids: 13 to 28 in the basra sample.
            ["stack_deck"] = Stack(Enumerable.Repeat(-1, inDeck)),
            ["sane_table"] = null,
        };
        var members = (JObject)Json.Parse(hand);
        members["stacks"] = stacks;
        var whole = (JObject)Json.Parse(state);
        whole["partnering"] = false;
        new TableSample
        {
            Module = module,
            Players = 2,
            Mine = mine,
            Closed = 3,
            Trick = [],
            State = whole.ToString(),
            Hand = members.ToString(),
        }.Open();
    }
}
