/*
 * Turns the state of the grid into what clients see, and picks the moves of opponents. Choose asks
 * Build for a grid with as much laid as it finds, and sends it in the form that Act reads. Once
 * that is accepted hasLaid is set, so the next call ends the turn. If nothing can be laid, the
 * seat draws, or passes where drawing is not allowed.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.HandRussian;

// What clients are told, and what opponents do.
sealed partial class HandRussianGame
{
    static readonly MeldSearch search = new(MeldGrid.Rules);

    public override JObject Choose(int seat)
    {
        if (hasLaid)
            return new() { ["action"] = "finish_turn" };
        if (Build(seat) is not { } built)
            return new() { ["action"] = MayPass ? "pass" : "take_card", ["stack"] = deck.Name };
        // Rows left out are filled from the present grid by Read, so the changed ones are enough.
        var rows = Enumerable.Range(0, RowCount).Where(row => !built.RowAt(row).SequenceEqual(grid.RowAt(row)));
        return new()
        {
            ["action"] = "change_stacks",
            ["stacks"] = new JObject(rows.Select(row => new JProperty($"{row}", new JArray(built.RowAt(row).Select(card => card?.Value))))),
        };
    }

    /// <summary>Lays down all melds of the hand, and then every card that fits somewhere.</summary>
    /// <returns>None if there is nothing to lay.</returns>
    MeldGrid? Build(int seat)
    {
        // The hand is copied to a list because this only plans; the real cards move when Change
        // accepts the grid.
        var (built, hand) = (grid, Hand(seat).Cards.ToList());
        foreach (var meld in search.FindBest(hand, meld => meld.Length))
        {
            if (built.Lay(meld) is not { } next)
                continue;
            built = next;
            hand.RemoveAll(meld.Contains);
        }
        // Before a seat is down, Change refuses groups that mix its cards with those on the table,
        // so single cards must wait.
        if (!isDown[seat])
            return built == grid ? null : built;
        // One card may make room for another, hence the repeated passes. With 5-6-7 on the table
        // and 9, 8 in hand, the first pass lays only the 8, the second the 9, and the third finds
        // nothing and ends the loop.
        for (var isGrowing = true; isGrowing; )
        {
            isGrowing = false;
            foreach (var card in hand.ToArray())
            {
                if (
                    built
                        .Groups.Select(group => built.Join([card], group.Row, group.End - 1))
                        .FirstOrDefault(joined => joined is { IsValid: true })
                    is not { } next
                )
                    continue;
                built = next;
                isGrowing = hand.Remove(card);
            }
        }
        return built == grid ? null : built;
    }

    protected override JObject DescribeHand(Viewer viewer)
    {
        var hand = base.DescribeHand(viewer);
        // The lookup relies on Change, which enters each new card in laid before it takes the
        // grid. Empty cells are sent as null, so that cards keep their columns.
        for (var row = 0; row < RowCount; row++)
            hand["stacks"]![$"stack_ontable_{row}"] = new JObject
            {
                ["contains_new"] = new JArray(
                    grid.RowAt(row).Select(card => card is { } known ? laid[known].Describe(isSeen: true) : null)
                ),
            };
        return hand;
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["player_went_down"] = new JObject(
            Enumerable.Range(0, Seats).Where(seat => isDown[seat]).Select(seat => new JProperty($"{seat}", true))
        );
        (state["x_size"], state["y_size"]) = (Columns, RowCount);
        state["max_cards_per_player"] = FullHand;
        state["player_has_changes"] = hasLaid;
        // MayPass may look at the hand of Turn, so a negative Turn has to be ruled out first.
        state["can_pass"] = Turn >= 0 && MayPass;
        state["pass_count"] = passes;
        // With four seats this is 12. Laying cards sets the count back to zero, drawing does not.
        state["end_pass_count"] = RoundsOfPassing * Seats;
        DescribeDeal(state);
    }
}
