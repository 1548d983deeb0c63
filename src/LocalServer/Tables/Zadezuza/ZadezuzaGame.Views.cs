using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Zadezuza;

namespace Quorzel.LocalServer.Tables.Zadezuza;

// What clients are told, and what opponents do.
sealed partial class ZadezuzaGame
{
    const double WorthOfBurning = 8;

    public override JObject Choose(int seat)
    {
        if (!hasThrown)
        {
            var cards = Hand(seat).Dealt;
            var useful = mustBurn
                ? []
                : cards.Select(card => (Card: card, Worth: WorthOf(seat, card.Card))).Where(one => one.Worth is not null).ToArray();
            // What is burnt is the card that would be missed least.
            var best =
                useful.Length > 0
                    ? useful.MaxBy(one => one.Worth).Card
                    : cards.MinBy(card => WorthOf(seat, card.Card) ?? -ZadezuzaRules.Face(card.Card))!;
            return new()
            {
                ["action"] = "move",
                ["card"] = best.Id,
                ["from_name"] = Hand(seat).Name,
                ["to_name"] = fire.Name,
            };
        }
        var card = thrown!.Value.Card;
        if (MayBurnNext(card) && !(opponent.Worth(position, seat, card) > WorthOfBurning))
            return new() { ["action"] = "burn_next" };
        var move = opponent.Best(position, seat, card);
        return move.Deed switch
        {
            Deed.ComeDown => new()
            {
                ["action"] = "down",
                ["pawn"] = move.Marble,
                ["steps"] = null,
            },
            Deed.Change => new()
            {
                ["action"] = "switch",
                ["pawn"] = move.Marble,
                ["steps"] = move.Other,
            },
            _ => new()
            {
                ["action"] = "move_pawn",
                ["pawn"] = move.Marble,
                ["steps"] = move.Other is { } other ? new JObject { ["steps"] = move.Rest, ["id"] = other } : move.Steps,
            },
        };
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["pawns"] = new JArray(position.Cells.Select((cell, marble) => new JObject { ["id"] = marble, ["pos"] = cell }));
        hand["threw"] = hasThrown;
        hand["next_should_burn"] = mustBurn;
        state["last_thrown"] = thrown is { } last ? new JObject { ["card"] = last.Card.Value, ["burned"] = last.IsBurnt } : null;
        state["valid_actions"] = viewer.Seat == Turn && Turn >= 0 && !(hasThrown && !IsToMove) ? DescribeActions(Turn) : [];
        state["player_valid_actions"] = viewer.Seat >= 0 ? DescribeActions(viewer.Seat) : [];
        DescribeDeal(
            state,
            new()
            {
                ["section-move"] = 0.3,
                ["section-pause"] = 0.05,
                ["light-sweep"] = 0.4,
                ["switch"] = 0.8,
                ["kill"] = 0.7,
                ["down"] = 0.6,
            }
        );
    }

    double? WorthOf(int seat, Card card) =>
        opponent.Worth(position, seat, card) is var worth && MayBurnNext(card) ? Math.Max(worth ?? 0, WorthOfBurning) : worth;

    /// <summary>What each card of a hand allows, and the card that is being played.</summary>
    JArray DescribeActions(int seat)
    {
        var cards = Hand(seat).Cards.ToList();
        if (seat == Turn && IsToMove)
            cards.Add(thrown!.Value.Card);
        return new(cards.Select(card => new JObject { ["val"] = card.Value, ["actions"] = DescribeActions(seat, card) }));
    }

    JArray DescribeActions(int seat, Card card)
    {
        var actions = new JArray(
            rules
                .MovesOf(position, seat, card)
                .GroupBy(move => move.Marble)
                .Select(moves => new JObject
                {
                    ["id"] = moves.Key,
                    ["action"] = moves.First().Deed switch
                    {
                        Deed.ComeDown => "down",
                        Deed.Change => "switch",
                        _ => "move_pawn",
                    },
                    ["options"] = new JArray(moves.Where(move => move.Deed != Deed.ComeDown).Select(DescribeOption)),
                })
        );
        if (MayBurnNext(card))
            actions.Add(
                new JObject
                {
                    ["id"] = null,
                    ["action"] = "burn_next",
                    ["options"] = new JArray(),
                }
            );
        return actions;
    }

    static JObject DescribeOption(MarbleMove move) =>
        move switch
        {
            { Deed: Deed.Change } => new() { ["id"] = move.Other },
            { Other: { } other } => new() { ["id"] = other, ["steps"] = move.Rest },
            _ => new() { ["id"] = move.Marble, ["steps"] = move.Steps },
        };
}
