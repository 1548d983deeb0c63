using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Vavader;

namespace Quorzel.LocalServer.Tables.Vavader;

/// <summary>Two pairs of partners; the highest bidder names the trump and must take as many tricks as bid.</summary>
sealed class VavaderGame(GameSetup setup) : TrickGame(setup)
{
    readonly int finalScore = setup.Number("final_score", 31, 1, 1000);
    readonly List<HandResult> results = [];
    bool[] finishedBidding = new bool[4];
    int bid;
    int bidder = -1;
    Suit? trump;

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Vavader", setup => new VavaderGame(setup));

    public override int PercentCompleted => 100 * Math.Clamp(Scores.Max(), 0, finalScore) / finalScore;

    protected override Trick Order => new(trump);

    protected override bool IsDecided => Scores.Max() >= finalScore;

    protected override IReadOnlyCollection<int> Winners => SeatsOf(Scores[0] > Scores[1] ? 0 : 1);

    bool IsBidding => finishedBidding.Contains(false);

    public override void Deal()
    {
        base.Deal();
        (finishedBidding, bid, bidder, trump) = (new bool[4], 0, -1, null);
    }

    public override Outcome Act(int seat, JObject action) => (string?)action["action"] switch
    {
        "bid" => (int?)action["bid"] is { } value ? Bid(seat, value) : Pass(seat),
        "tarneeb" => NameTrump(seat, (int)action["tarneeb"]!),
        "move" => Move(seat, action),
        _ => Outcome.Ignored,
    };

    public override JObject Choose(int seat)
    {
        if (State == TableState.Playing) return ChooseCard(seat, Aim.Take);

        var (suit, tricks) = Strength.Of(HandOf(seat));
        if (!IsBidding) return new JObject { ["action"] = "tarneeb", ["tarneeb"] = (int)suit };

        var next = Math.Max(Bidding.Lowest, bid + 1);
        var mustBid = !Bidding.MayPass(bid, finishedBidding.Count(finished => finished), Seats);
        var bids = mustBid || (next <= tricks && Bidding.MayBid(next, bid));
        return bids ? new JObject { ["action"] = "bid", ["bid"] = next } : new JObject { ["action"] = "bid" };
    }

    protected override void DescribeGame(JObject state, JObject hand)
    {
        hand["scores"] = new JArray(0, 0, 0, 0);
        hand["next_bidder"] = State == TableState.Dealing ? Turn : -1;
        hand["finished_bidding"] = new JArray(finishedBidding);
        hand["bid"] = bid;
        hand["bidder"] = bidder < 0 ? null : bidder;
        hand["tarneeb"] = trump is { } suit ? (int)suit : null;

        state["team_scores"] = new JArray(Scores.Take(2));
        state["track_scores"] = new JArray(results.Select(result =>
            new JArray(new JArray(result.Scores), result.Bidder, result.Bid, result.Made)));
    }

    protected override void BeginHand() => Turn = Next(Dealer);

    protected override void EndHand()
    {
        var result = HandResult.Of(bidder, bid, Taken);
        results.Add(result);
        Score(Enumerable.Range(0, Seats).Select(seat => result.Scores[seat % 2]));
    }

    Outcome Bid(int seat, int value)
    {
        if (!MaySpeak(seat)) return Outcome.Ignored;
        if (!Bidding.MayBid(value, bid)) return Outcome.Refused;
        (bid, bidder) = (value, seat);
        if (value == Bidding.Highest) Array.Fill(finishedBidding, true);
        AskNextBidder();
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (!MaySpeak(seat)) return Outcome.Ignored;
        if (!Bidding.MayPass(bid, finishedBidding.Count(finished => finished), Seats)) return Outcome.Refused;
        finishedBidding[seat] = true;
        AskNextBidder();
        return Outcome.Done;
    }

    bool MaySpeak(int seat) => State == TableState.Dealing && IsBidding && seat == Turn;

    // Whoever has passed is not asked again; a bidder whom nobody goes over names the trump.
    void AskNextBidder()
    {
        if (bidder >= 0 && finishedBidding.Where((finished, seat) => !finished && seat != bidder).Count() == 0)
            finishedBidding[bidder] = true;
        if (!IsBidding) Turn = bidder;
        else do Turn = Next(Turn); while (finishedBidding[Turn]);
    }

    Outcome NameTrump(int seat, int suit)
    {
        if (State != TableState.Dealing || IsBidding || seat != bidder) return Outcome.Ignored;
        if (suit is < (int)Suit.Hearts or > (int)Suit.Clubs) return Outcome.Refused;
        trump = (Suit)suit;
        Play(bidder);
        return Outcome.Done;
    }
}
