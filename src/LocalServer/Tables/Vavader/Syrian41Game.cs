using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Vavader;

namespace Quorzel.LocalServer.Tables.Vavader;

/// <summary>
/// Everybody bids for himself and has a score of his own. The dealer's last card lies open and names the trump. Whoever
/// has enough wins, with a partner who is not below.
/// </summary>
class Syrian41Game(GameSetup setup, OwnBid rules) : TrickGame(setup)
{
    readonly int finalScore = setup.Number("final_score", 41, 1, 1000);
    readonly List<int[]> results = [];
    int[] bids = new int[4];

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("TarneebSyrian41", setup => new Syrian41Game(setup, new(DoubleFrom: 7, LeavesOut: 6)));

    public override int PercentCompleted => 100 * Math.Clamp(Scores.Max(), 0, finalScore) / finalScore;

    protected Suit? Trump { get; set; }

    protected override Trick Order => new(Trump);

    protected override bool IsDecided => HasWon(0) || HasWon(1);

    protected override IReadOnlyCollection<int> Winners =>
        HasWon(0) != HasWon(1) ? SeatsOf(HasWon(0) ? 0 : 1)
        : TeamTotal(0) == TeamTotal(1) ? []
        : SeatsOf(TeamTotal(0) > TeamTotal(1) ? 0 : 1);

    public override void Deal()
    {
        base.Deal();
        bids = new int[Seats];
        TurnUpTrump();
    }

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "bid" => Bid(seat, (int?)action["bid"] ?? 0),
            "move" => Move(seat, action),
            _ => Outcome.Ignored,
        };

    public override JObject Choose(int seat)
    {
        if (State == TableState.Playing)
            return ChooseCard(seat, Aim.Take);

        var tricks = (int)Math.Round(Strength.Alone(Trump, HandOf(seat)) + 0.5);

        // The last to speak stretches a little, or nobody plays.
        var missing = OwnBid.LeastInAll - bids.Sum();
        if (bids.Count(other => other == 0) == 1 && missing == tricks + 1)
            tricks = missing;
        var bid = Enumerable.Range(1, OwnBid.Highest).Where(bid => rules.MayBid(bid, Scores[seat])).MinBy(bid => Math.Abs(bid - tricks));
        return new JObject { ["action"] = "bid", ["bid"] = bid };
    }

    protected virtual void TurnUpTrump()
    {
        var last = Hand(Dealer).Dealt[^1];
        Hand(Dealer).Move(last, OpenHand(Dealer));
        Trump = last.Card.Suit;
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["next_bidder"] = State == TableState.Dealing ? Turn : -1;
        hand["finished_bidding"] = new JArray(bids.Select(bid => bid > 0));
        hand["bids"] = new JArray(bids);
        hand["tarneeb"] = Trump is { } suit ? (int)suit : null;

        // Nobody is the bidder, but without one clients show no tricks.
        hand["bidder"] = -1;

        state["non_partnering_scores"] = true;
        state["track_scores"] = new JArray(results.Select(result => new JArray(new JArray(result), Array.IndexOf(result, result.Max()))));
    }

    protected override void BeginHand() => Turn = Next(Dealer);

    // A partner who has what he bid needs no more.
    protected override bool ArePartners(int seat, int other) => base.ArePartners(seat, other) && Taken[other] < bids[other];

    protected override void EndHand()
    {
        int[] result = [.. bids.Select((bid, seat) => rules.Score(bid, Taken[seat]))];
        results.Add(result);
        Score(result);
    }

    Outcome Bid(int seat, int bid)
    {
        if (State != TableState.Dealing || seat != Turn)
            return Outcome.Ignored;
        if (!rules.MayBid(bid, Scores[seat]))
            return Outcome.Refused;
        bids[seat] = bid;
        if (bids.Contains(0))
            Turn = Next(seat);
        else if (bids.Sum() < OwnBid.LeastInAll)
            DealAnew();
        else
            Play(Next(Dealer));
        return Outcome.Done;
    }

    bool HasWon(int team) => SeatsOf(team).Any(seat => Scores[seat] >= finalScore && Scores[(seat + 2) % Seats] > 0);
}
