using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Vavader;

namespace Quorzel.LocalServer.Tables.Vavader;

/// <summary>Two pairs of partners; the highest bidder and his partner must take as many tricks as he has bid.</summary>
abstract class ContractGame(GameSetup setup, int seats = 4, int finalScore = 31) : TrickGame(setup, seats)
{
    const int Ace = 12;

    readonly int finalScore = setup.Number("final_score", finalScore, 1, 1000);
    readonly List<JArray> results = [];

    public override int PercentCompleted => 100 * Math.Clamp(Scores.Max(), 0, finalScore) / finalScore;

    protected bool[] FinishedBidding { get; private set; } = new bool[seats];

    protected int Bid { get; set; }

    protected int Bidder { get; set; } = -1;

    protected Suit? Trump { get; set; }

    protected override Trick Order => new(Trump);

    protected override bool IsDecided => Scores.Max() >= finalScore;

    protected override IReadOnlyCollection<int> Winners => SeatsOf(Scores[0] > Scores[1] ? 0 : 1);

    public override void Deal()
    {
        base.Deal();
        (FinishedBidding, Bid, Bidder, Trump) = (new bool[Seats], 0, -1, null);
    }

    /// <summary>What the hand that has been played brings.</summary>
    protected virtual HandResult Result => HandResult.Of(Bidder, Bid, Taken);

    protected override void BeginHand() => Turn = Next(Dealer);

    protected override string? MomentOf(Card card) =>
        card.Suit != Trump ? null
        : card.Rank == Ace ? Moment.AceOfTrumps
        : Led is { } led && led.Suit != Trump ? Moment.TrumpOnSuit
        : null;

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["next_bidder"] = State == TableState.Dealing ? Turn : -1;
        hand["finished_bidding"] = new JArray(FinishedBidding);
        hand["bid"] = Bid;
        state["team_scores"] = new JArray(Scores.Take(2));
        state["track_scores"] = new JArray(results);
        state["moment_triggers"] = DescribeMoments(viewer);
    }

    /// <summary>Counts the hand, and keeps its line for the score sheet.</summary>
    protected void Score(int multiplier, Func<HandResult, JArray, JArray> describe)
    {
        var result = Result;
        int[] scores = [.. result.Scores.Select(score => score * multiplier)];
        results.Add(describe(result, new JArray(scores)));
        Score(Enumerable.Range(0, Seats).Select(seat => scores[seat % 2]));
    }
}
