using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;

namespace Quorzel.LocalServer.Tables.Deal;

// What clients see.
sealed partial class DealGame
{
    protected override JObject DescribeHand(Viewer viewer)
    {
        var hand = base.DescribeHand(viewer);
        for (var seat = 0; seat < Seats; seat++)
        {
            foreach (var card in hand["stacks"]![Properties(seat).Name]!["contains_new"]!)
            {
                var id = (int)card["id"]!;
                if (copies.TryGetValue(id, out var building))
                    card["val"] = building;
                card["color"] = colors[id];
            }
        }
        hand["next_should_burn"] = isBurning;
        return hand;
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        // Its mere presence would give a summary for two sides.
        state.Remove("partnering");
        state["hand_state"] =
            State != TableState.Playing ? ""
            : isBurning ? "burn_hand"
            : "in_hand";
        state["num_turns"] = new JArray(moves);
        state["max_turns"] = new JArray(mostMoves);
        state["skip_turn"] = new JArray(inJail);
        state["skip_new_cards"] = new JArray(getsNoCards);
        state["locked_assets"] = new JArray(isShielded.Select(isOn => isOn ? 1 : 0));
        state["locked_property"] = new JArray(lockedSets.Select(set => new JObject { [$"{set.Seat}"] = set.Color }));
        state["abra_kadabra"] = copied;
        state["in_action"] = deed is null ? null : Describe(deed, viewer);
    }

    JObject Describe(Deed asked, Viewer viewer)
    {
        var action = new JObject
        {
            ["action"] = asked.Asks,
            ["original_action"] = asked.Name,
            ["original_card"] = asked.Card,
            ["original_turn"] = asked.By,
            ["last_stop_card"] = asked.Stop?.Card,
        };
        if (asked.IsCopy)
            action["abra_kadabra"] = true;
        if (asked.Stop is { } stop)
            action["last_turn"] = stop.By;
        // Several are asked for a gift, each about his own properties.
        if (asked.Target >= 0 && asked.Asks != "take_property_from_all")
            action["chosen_player"] = asked.Asks == "pay" ? asked.Payer : asked.Target;
        if (asked.Property is { } property)
            action["chosen_property"] = Triple(property);
        if (asked.Given is { } given)
            action["my_property"] = Triple(given);
        if (asked.Color is { } color)
            action["color"] = color;
        if (asked.Amount > 0)
            (action["payment_value"], action["force_to_pay"]) = (asked.Amount, asked.IsForced);
        if (asked.Shown.Length > 0)
        {
            action["show_cards_popup"] = true;
            action["player_stack"] = viewer.SeesCardsOf(asked.By) ? new JArray(asked.Shown) : [];
        }
        return action;
    }

    JArray Triple(DealtCard card) => [card.Id, ValueOf(card), colors[card.Id]];
}
