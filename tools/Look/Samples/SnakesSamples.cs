/*
 * Opens the SnakesAndLadders table on one fixed board, with the players' positions and a few extra
 * properties changing from sample to sample. Open joins board, positions and extras into the
 * state. ShowFarApart is public, so that code outside the class can open a position of its own.
 */
using Quorzel.Look;

[assembly: Samples<SnakesSamples>]

namespace Quorzel.Look;

sealed class SnakesSamples : ISamples
{
    /// <summary>
    /// A property without outer braces, to be set at the head of the state. Samples depend on its
    /// numbers: the box at 47 is where "snakes_box" puts the first player.
    /// </summary>
    const string Board = """
        "board":{"blocks":[],"obstacles":[
        {"id":1,"type":"snake","from":59,"to":40},{"id":2,"type":"snake","from":51,"to":43},{"id":3,"type":"trap","from":38,"to":25},
        {"id":4,"type":"ladder","from":36,"to":42},{"id":5,"type":"ladder","from":45,"to":61},{"id":6,"type":"spike","from":53,"to":49},{"id":7,"type":"bouncer","from":33,"to":35},
        {"id":8,"type":"ladder","from":3,"to":12},{"id":9,"type":"snake","from":21,"to":9},{"id":10,"type":"bouncer","from":6,"to":8},{"id":11,"type":"snake","from":98,"to":93}],
        "lootboxes":[{"id":12,"position":47,"powerups":["shield"]},{"id":13,"position":57,"powerups":[]},{"id":14,"position":13,"powerups":["reverse"]}]}
        """;

    /// <summary>
    /// Positions are listed by player, starting with player 0, who also owns the active powerups
    /// and has the turn.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["snakes"] = () => Open("[35,46,55,50]"),
            ["snakes_start"] = () => Open("[0,0,0,0]"),
            ["snakes_summit"] = () =>
                Open("[96,84,91,80]", "\"active_powerups\":[{\"type\":\"shield\",\"affected_players\":[0],\"owner\":0}]"),
            ["snakes_progress"] = () =>
                Open("[35,46,55,50]", "\"active_powerups\":[{\"type\":\"progress\",\"affected_players\":[0],\"owner\":0}]"),
            ["snakes_box"] = () =>
                Open("[47,46,55,50]", "\"must_pick_powerup\":true,\"powerups_in_lootbox\":[\"shield\",\"reverse\",\"double_roll_value\"]"),
            ["snakes_who_starts"] = () =>
                Open(
                    "[0,0,0,0]",
                    "\"state\":\"choose_positions\",\"animation\":true,\"seating_dice\":[3,6,1,5],\"assigned_seats\":[1,3,0,2]"
                ),
        };

    /// <summary>Two players who are to move in turn.</summary>
    public static void ShowFarApart() => Open("[35,90,55,50]");

    /// <summary>
    /// Extras come without a leading comma, which is added only when there are any; a comma after
    /// nothing would spoil the JSON.
    /// </summary>
    static void Open(string positions, string more = "")
    {
        // With two dollar signs, a pair of braces marks an inserted value and a third is literal.
        // The third brace at the start and at the end therefore encloses the whole state.
        var state = $$"""
            {{{Board}},"players_positions":{{positions}},"move_animation":false,"max_powerups":2,"can_use_powerup":true,
            "player_powerups":[["progress","destroy_power_ups"],["shield"],[],["reverse","shield"]]{{(more == "" ? "" : "," + more)}}}
            """;
        new TableSample
        {
            Module = "SnakesAndLadders",
            State = state,
            Hand = """{"player_turn":0}""",
        }.Open();
    }
}
