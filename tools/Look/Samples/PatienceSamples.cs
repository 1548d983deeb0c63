/*
 * Deals card-sorting tables and a large minefield in a late state. Each sample lists its stacks by
 * name as card numbers; Show turns them into the hand's JSON, adds a common match state and opens
 * a TableSample. Run writes descending sequences briefly, and ShowMines builds its grid by formula
 * without going through Show. Run and Show are internal, so other samples can deal with them too.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

[assembly: Samples<PatienceSamples>]

namespace Quorzel.Look;

/// <summary>Cards to be sorted, far into the game.</summary>
sealed class PatienceSamples : ISamples
{
    /// <summary>
    /// Cards count thirteen to a suit from 0, with the ace at 12, so a foundation starts 12, 0, 1.
    /// A closed card is negative, which keeps it clear of the colour change in Show.
    /// </summary>
    const int Closed = -1,
        Ace = 12;

    /// <summary>
    /// One list is picked by reading direction; each has two names, matching the default number of
    /// players.
    /// </summary>
    static readonly string[] longNames = ["عبد الرحمن القحطاني", "فيصل بن عبد العزيز"],
        longLatinNames = ["Maximilian_the_Great", "Bartholomew_Montgomery"];

    /// <summary>
    /// Run(11, 12) gives 11 down to 0, and with Ace after it a full suit of thirteen. The minefield
    /// has 24 * 12 = 288 cells.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["solitaire_late"] = () =>
                Show(
                    "Solitaire",
                    [
                        ("foundation_0", [12, 0, 1]),
                        ("tableau_2", [Closed, Closed, Closed, Closed, Closed, Closed, .. Run(11, 12)]),
                        ("tableau_5", [Closed, 30]),
                        ("waste", [5, 18, 33, 48]),
                    ]
                ),
            ["minesweeper_large"] = () => ShowMines(24, 12),
            ["spider_long"] = () =>
                Show(
                    "SpiderSolitaire",
                    [
                        ("foundation_0", [.. Run(11, 12), Ace]),
                        ("tableau_0", [Closed, Closed, Closed, Closed, Closed, .. Run(8, 9), .. Run(11, 12)]),
                        ("tableau_1", [Closed, 4]),
                        ("tableau_4", [.. Run(11, 12), Ace, .. Run(6, 7), .. Run(9, 10)]),
                        ("tableau_9", [Closed, Closed, .. Run(3, 4), Ace]),
                    ]
                ),
        };

    /// <summary>A field as other servers may deal it, larger than its frame.</summary>
    static void ShowMines(int lines, int inLine) =>
        new TableSample
        {
            Module = "Minesweeper",
            Players = 2,
            State = new JObject
            {
                ["player_grid"] = new JArray(
                    Enumerable
                        .Range(0, lines)
                        .Select(x => new JArray(
                            Enumerable.Range(0, inLine).Select(y => (x * 7 + y * 5) % 11 is < 4 and var code ? code : -2)
                        ))
                ),
                ["bombs"] = 40,
                ["lives"] = new JArray(3, 2),
                ["initial_lives"] = 3,
                ["score"] = new JArray("12", "30"),
                ["match_length"] = 240,
                ["remaining_match_time"] = 95,
                ["players_finished"] = new JArray(false, false),
            }.ToString(),
        }.Open();

    /// <summary>Downwards; in Klondike every other card is red.</summary>
    internal static int[] Run(int from, int count) => [.. Enumerable.Range(0, count).Select(i => from - i)];

    /// <param name="more">Members of the state besides.</param>
    internal static void Show(string module, (string Name, int[] Cards)[] stacks, int players = 2, JObject? more = null)
    {
        // Runs on across all stacks, so no two cards in a deal share an id.
        var id = 0;
        // The id is raised before the value is worked out, so it is the even count after raising
        // that moves a card one suit on. In "solitaire_late" the run begins at id 9: the count
        // becomes 10 and 11 turns into 24, the next card keeps 10, then 9 turns into 22. Zero and
        // closed cards stay as they are, as do the cards of other games. Names gain a prefix:
        // "waste" becomes "p_0_waste".
        var all = new JObject(
            stacks.Select(stack => new JProperty(
                "p_0_" + stack.Name,
                new JObject
                {
                    ["contains_new"] = new JArray(
                        stack.Cards.Select(value => new JObject
                        {
                            ["id"] = id++,
                            ["val"] = module == "Solitaire" && value > 0 && id % 2 == 0 ? (value + 13) % 52 : value,
                        })
                    ),
                }
            ))
        );
        var state = (JObject)
            Json.Parse(
                """{"score":["1240","985"],"time_score":[0,0],"match_length":480,"remaining_match_time":95,"stockpile_draws_left":[2,3],"empty_talon":[true,false],"free_talon_flips":[2,3],"finished_game":[false,false],"players_finished":[false,false]}"""
            );
        // Plain values in more replace those above, but arrays are appended to them, as Json.NET
        // merges by default.
        state.Merge(more ?? []);
        new TableSample
        {
            // The same text also decides the colouring above, which applies to "Solitaire" alone.
            Module = module,
            Players = players,
            Names = I18n.IsCurrentLangRTL() ? longNames : longLatinNames,
            State = state.ToString(),
            Hand = new JObject { ["player_turn"] = new JArray(0, 1), ["stacks"] = all }.ToString(),
        }.Open();
    }
}
