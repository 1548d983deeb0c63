/*
 * Builds a table with melds laid down and passes it to TableSample. Open turns the melds, the fire
 * pile and the deck into JSON stacks, with Stack numbering the cards from a counter that Open
 * resets.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.Look;

/// <summary>A table at which melds are laid down.</summary>
sealed class MeldSample
{
    /// <summary>
    /// Ids made by Stack wrap at this count, so they run from 0 to 105.
    /// </summary>
    const int Cards = 106;

    int ids;

    public string Module { get; init; } = "Handgame";
    public required int[] Mine { get; init; }

    /// <summary>The cards of each meld by its number.</summary>
    public required Dictionary<int, int[]> Melds { get; init; }
    public int[] Fire { get; init; } = [30, 0];
    public bool IsWide { get; init; }
    public bool IsOlder { get; init; }
    public int Players { get; init; } = 4;
    public int Closed { get; init; } = 11;
    public bool HasDrawn { get; init; } = true;
    public string State { get; init; } =
        """{"partnering":false,"round":"2","num_rounds":5,"game_options":{"play_timeout":20,"final_score":null},"overall_scores":[57,120,86,41],"team_scores":null}""";

    public void Open()
    {
        // Numbering starts beyond the cards in hand: 14 in Mine and 11 closed for each of three
        // others give 14 + 33 = 47. Resetting it here makes a second Open produce the same ids.
        ids = Mine.Length + Closed * (Players - 1);
        // Melds are numbered first, then the fire pile, then the Biriba pile; reordering these
        // shifts their ids. The 41 deck cards bypass the counter and share id 105.
        var stacks = new JObject(
            Melds.Select(meld => new JProperty("stack_ontable_" + meld.Key.ToString(CultureInfo.InvariantCulture), Stack(meld.Value)))
        )
        {
            ["stack_table_fire"] = Stack(Fire),
            ["stack_deck"] = new JObject
            {
                ["contains_new"] = new JArray(Enumerable.Repeat(0, 41).Select(_ => new JObject { ["id"] = Cards - 1, ["val"] = -1 })),
            },
            ["sane_table"] = null,
            ["biribaki_1"] = Module == "Biriba" ? Stack(Enumerable.Repeat(-1, 11)) : null,
        };
        new TableSample
        {
            Module = Module,
            Players = Players,
            IsWide = IsWide,
            IsOlder = IsOlder,
            Mine = Mine,
            Closed = Closed,
            Trick = [],
            State = State,
            Hand = new JObject
            {
                ["stacks"] = stacks,
                ["player_stabbed"] = new JObject { ["0"] = HasDrawn },
                ["player_went_down"] = new JObject(),
            }.ToString(),
        }.Open();
    }

    JObject Stack(IEnumerable<int> values) =>
        new() { ["contains_new"] = new JArray(values.Select(value => new JObject { ["id"] = ids++ % Cards, ["val"] = value })) };
}
