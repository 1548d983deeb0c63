/*
 * Leads four seats through rounds of calling and trick taking. Deal clears the calls and decides
 * who is asked about a missing suit, BeginHand opens the questions, Act hands each message to the
 * method for its kind, and EndHand scores the tricks against the estimates. These steps share the
 * nullable arrays, where null means that a seat has yet to speak. The results and the multiplier
 * outlive a round, and DescribeGame shows them to clients with the calls.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Estimation;
using Quorzel.Rules.Vavader;

namespace Quorzel.LocalServer.Tables.Estimation;

/// <summary>
/// Whoever lacks a suit may have the cards dealt anew; then everybody may call a dash. The highest bidder names the trump,
/// and the others estimate their tricks. The last rounds have no bidding: their trumps are given.
/// </summary>
sealed partial class EstimationGame(GameSetup setup) : TrickGame(setup)
{
    const string Avoiding = "avoiding";
    const string Dashing = "blind_dashing";
    const string Bidding = "hand_more";
    const string Estimating = "estimation";
    const int LowestBid = 4;
    const int LowestSuperCall = 8;

    // No trump, spades, hearts, diamonds, clubs.
    static readonly int[] LastSuits = [SuitBidding.Sun, 1, 0, 2, 3];

    /// <summary>
    /// Held between 1 and 18. With five or fewer, GivenSuit stays null and no round has its suit
    /// given.
    /// </summary>
    readonly int rounds = setup.Number("num_rounds", 18, 1, 18);
    readonly List<JArray> results = [];
    readonly bool?[] avoids = new bool?[4];
    readonly bool?[] dashes = new bool?[4];
    readonly bool[] passed = new bool[4];
    readonly int?[] estimates = new int?[4];
    int bid;
    int? suit;
    int bidder = -1;
    int last = -1;
    /// <summary>
    /// Deal leaves it alone, because EndHand sets it for the round that follows.
    /// </summary>
    int multiplier = 1;
    bool isConfirming;

    /// <summary>
    /// The runtime calls this by itself before other code of the module runs, so it must stay
    /// static, without parameters or result.
    /// </summary>
    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Estimation", setup => new EstimationGame(setup));

    public override int PercentCompleted => 100 * Round / rounds;

    /// <summary>
    /// Several seats may answer at once in the first two states, in any order; each drops out once
    /// its entry is no longer null.
    /// </summary>
    public override IReadOnlyList<int> ToAct =>
        State switch
        {
            Avoiding => [.. Enumerable.Range(0, Seats).Where(seat => avoids[seat] is null)],
            Dashing => [.. Enumerable.Range(0, Seats).Where(seat => dashes[seat] is null)],
            _ => base.ToAct,
        };

    protected override Trick Order => new(suit is null or SuitBidding.Sun ? null : (Suit)suit);

    protected override bool IsPartnering => false;

    protected override bool IsDecided => Round >= rounds;

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    // Counted from the end, when the round has its suit given.
    int? GivenSuit => rounds - Round is var left and >= 1 and <= 5 && rounds > LastSuits.Length ? LastSuits[^left] : null;

    /// <summary>
    /// The base deals first, since the check of suits below reads the new hands.
    /// </summary>
    public override void Deal()
    {
        base.Deal();
        Array.Clear(dashes);
        Array.Clear(passed);
        Array.Clear(estimates);
        (bid, suit, bidder, last, isConfirming) = (0, null, -1, -1, false);
        // Null asks the seat and false spares it: a hand with three suits is asked, one with all
        // four is not.
        for (var seat = 0; seat < Seats; seat++)
            avoids[seat] = HandOf(seat).Select(card => card.Suit).Distinct().Count() < 4 ? null : false;
    }

    /// <summary>
    /// Missing numbers become values that no real call has, such as suit -2 or estimate -1, while a
    /// missing "blind_dash" counts as a no.
    /// </summary>
    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "avoid" or "redeal" => Avoid(seat, deals: (string?)action["action"] == "redeal"),
            "blind_dash" => Dash(seat, (bool?)action["blind_dash"] ?? false),
            "bid" => Bid(seat, (int?)action["bid"] ?? 0, (int?)action["suit"] ?? -2),
            "pass" => Pass(seat),
            "estimate" => Estimate(seat, (int?)action["estimate"] ?? -1, (int?)action["suit"]),
            "move" => Move(seat, action),
            _ => Outcome.Ignored,
        };

    protected override bool ArePartners(int seat, int other) => false;

    /// <summary>
    /// Without a null in avoids nobody has anything to answer, so the state must move on here or
    /// the table would wait for no one.
    /// </summary>
    protected override void BeginHand()
    {
        State = Avoiding;
        if (!avoids.Contains(null))
            BeginDashing();
    }

    /// <summary>
    /// Needs a suit by now, as suit!.Value throws on null. The risks come from all four estimates,
    /// but only the seat in last bears them.
    /// </summary>
    protected override void EndHand()
    {
        var risks = Estimates.Risks(estimates.Select(estimate => estimate ?? 0));
        var scores = Estimates.Score([
            .. Enumerable
                .Range(0, Seats)
                .Select(seat => new Estimates.Player(
                    estimates[seat] ?? 0,
                    Taken[seat],
                    seat == bidder,
                    IsWith(seat),
                    dashes[seat] == true,
                    seat == last ? risks : 0
                )),
        ]);
        int[] won = [.. scores.Select(score => score * multiplier)];
        // Clients get this row without names, so the order of its entries must stay. It records
        // the multiplier that was used, hence comes before the change below.
        results.Add([
            new JArray(won),
            bidder,
            new JArray(estimates),
            suit!.Value,
            new JArray(Enumerable.Range(0, Seats).Select(LettersOf)),
            new JArray(Taken),
            Difference,
            multiplier,
        ]);
        // After one round of nothing but zeros the next counts double, after two in a row triple;
        // any other score brings it back to 1.
        multiplier = won.All(score => score == 0) ? multiplier + 1 : 1;
        Score(won);
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["ask_for_avoid"] = new JArray(avoids.Select(avoids => State == Avoiding && avoids is null));
        hand["avoiding"] = new JArray(avoids.Select(avoids => avoids ?? false));
        hand["blind_dash"] = new JArray(dashes.Select(dashes => dashes ?? false));
        hand["next_bidder"] = State is Bidding or Estimating ? Turn : -1;
        hand["num_passes"] = passed.Count(hasPassed => hasPassed);
        hand["bid"] = bid;
        hand["bid_suit"] = hand["tarneeb"] = suit;
        hand["bidder"] = bidder;
        hand["risk_index"] = last;
        hand["estimations"] = new JArray(estimates);
        hand["states"] = new JArray(Enumerable.Range(0, Seats).Select(LettersOf));

        // Rounds are counted from 1 here.
        state["round"] = Round + 1;
        state["num_rounds"] = Setup.Quick ? 1 : rounds;
        // Tells who has answered, whereas "blind_dash" above shows false both for a no and for no
        // answer yet.
        state["made_dash_call"] = new JArray(dashes.Select(dashes => dashes is not null));
        state["confirmation"] = isConfirming;
        // With 18 rounds, Round 13 leaves 5 and gives LastSuits[^5], no trump; Round 17 leaves 1
        // and gives the final entry, 3.
        state["suit_to_follow"] = GivenSuit;
        state["min_super_call"] = LowestSuperCall;
        // Negative when the estimates add up to fewer than all tricks, and 0 until the last one is
        // known.
        state["total_risk"] = Difference;
        state["multiplier"] = multiplier;
        state["track_scores"] = new JArray(results);
    }

    /// <summary>Of all estimates from all tricks, once everybody has spoken.</summary>
    int Difference => estimates.Contains(null) ? 0 : estimates.Sum()!.Value - Estimates.Tricks;

    /// <summary>
    /// With a bid of 5, another seat that estimates 5 is "with" the bidder. The test for bid &gt; 0
    /// keeps an estimate of 0 from matching before anybody has bid.
    /// </summary>
    bool IsWith(int seat) => seat != bidder && bid > 0 && estimates[seat] == bid;

    /// <summary>What clients show beside a seat: caller, with, dash, and each risk.</summary>
    string LettersOf(int seat)
    {
        // Waits for all estimates, since a missing one would be counted as 0 and give false risks.
        var risks = seat == last && !estimates.Contains(null) ? Estimates.Risks(estimates.Select(estimate => estimate ?? 0)) : 0;
        // The first match counts, so a dash hides the other roles. The bidder gets his letter only
        // after bidding and confirmation are over.
        var role =
            dashes[seat] == true ? "d"
            : seat == bidder && !isConfirming && State != Bidding ? "b"
            : IsWith(seat) ? "w"
            : "";
        // Two risks for a seat that is with the bidder give "rrw".
        return new string('r', risks) + role;
    }
}
