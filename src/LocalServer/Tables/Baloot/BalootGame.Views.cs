using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Baloot;

partial class BalootGame
{
    static readonly string[] Corners = ["#f3d593", "#7fddae"];

    bool AreHandsOpen => State is Claimed or Proving;

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        var isCounted = score is not null;
        if (AsksAll)
            hand["player_turn"] = new JArray(ToAct);
        hand["first_playing_round"] = State == TableState.Playing && plays.Count < Seats;
        hand["possible_bids"] = State == Buys && Turn >= 0 ? new JObject { [$"{Turn}"] = new JArray(buying.Bids) } : [];
        DescribeCards((JObject)hand["stacks"]!);

        state["stack_more_deck"] = turned.Describe(viewer, withValues: false);
        state["cards_per_player"] = 8;
        state["qoyod_game"] = isQoyod;
        state["buying_hash"] = DescribePurchase(before: 1);
        state["nashra_hash"] = isCounted ? DescribePurchase(before: 0) : null;
        state["play_sound"] = buying.Sound;
        state["last_bid"] = buying.LastBid;
        state["last_bidder"] = buying.LastBidder;
        state["is_ashkal"] = buying.IsAshkal;
        state["hokm_closed"] = buying.IsClosed;
        state["is_ikka"] = State == TableState.Playing && IsIkka;

        state["eats"] = new JArray(eats);
        state["ground"] = new JArray(Enumerable.Range(0, 2).Select(side => isCounted && lastTaker % 2 == side));
        state["projects"] = new JArray(counted.Select(projects => new JArray(isCounted ? projects.Select(project => project.Name) : [])));
        state["score_hash"] = score is null
            ? null
            : new JObject
            {
                ["abnat"] = new JArray(score.Counts),
                ["score"] = new JArray(score.Scores),
                ["successful_sheryeh"] = score.IsMade,
            };
        state["siwa_correct"] = State == Claimed && !isQoyod ? IsSiwaRight : null;
        state["siwa_resolution"] = claimant;
        state["before_qaid_max_timeout"] = Setup.PlayTimeout;
        state["qaid_type"] = qaidType;
        state["qaid_caller"] = qaidCaller;
        state["qaid_result"] = qaidResult;
        state["rounds_qoyod"] = new JArray(isQoyod && AreHandsOpen ? plays.Chunk(Seats).Select(DescribeTrick) : []);
        state["team_scores"] = new JArray(Scores.Take(2));
        state["track_scores"] = new JArray(results);
    }

    void DescribeCards(JObject stacks)
    {
        var trick = stacks["sane_table"]!["contains_new"]!.Last!["cards"]!;
        stacks["stack_table"] = new JObject
        {
            ["contains_new"] = new JArray(
                Enumerable.Range(Leader, Seats).Select(turn => trick[turn % Seats]!).Where(card => card.HasValues)
            ),
        };
        for (var seat = 0; seat < Seats; seat++)
        {
            // Clients part two projects by the colour of their corners.
            foreach (var card in stacks[OpenHand(seat).Name]!["contains_new"]!)
                card["corner"] = Corners[
                    Math.Max(0, declared[seat].FindIndex(project => project.Cards.Contains(new Card((int)card["val"]!))))
                ];
        }
    }

    /// <param name="before">How many seats after the dealer places are counted from.</param>
    JObject DescribePurchase(int before)
    {
        JToken PlaceOf(int seat) => seat < 0 ? JValue.CreateNull() : (seat - Dealer - before + 2 * Seats) % Seats;
        return new()
        {
            ["round"] = buying.Round,
            ["sheryeh"] = buying.KindOfPurchase,
            ["hokm_suit"] = buying.Purchase?.Trump is { } trump ? (int)trump : "",
            ["sheryeh_buyer"] = PlaceOf(buying.Buyer),
            ["multiplier_amount"] = buying.Stake,
            ["multiplier_initiator"] = PlaceOf(buying.Initiator),
        };
    }

    static JArray DescribeTrick(Played[] trick) =>
        new(Enumerable.Range(0, 4).Select(seat => Array.Find(trick, play => play.Seat == seat)?.Card.Value));
}
