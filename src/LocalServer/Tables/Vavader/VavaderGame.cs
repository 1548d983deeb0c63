using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Vavader;

namespace Quorzel.LocalServer.Tables.Vavader;

/// <summary>The highest bidder names the trump.</summary>
class VavaderGame(GameSetup setup) : ContractGame(setup)
{
    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Vavader", setup => new VavaderGame(setup));

    bool IsBidding => FinishedBidding.Contains(false);

    public override Outcome Act(int seat, JObject action) => (string?)action["action"] switch
    {
        "bid" => (int?)action["bid"] is { } value ? Raise(seat, value) : Pass(seat),
        "tarneeb" => NameTrump(seat, (int)action["tarneeb"]!),
        "move" => Move(seat, action),
        _ => Outcome.Ignored,
    };

    public override JObject Choose(int seat)
    {
        if (State == TableState.Playing) return ChooseCard(seat, Aim.Take);

        var (suit, tricks) = Strength.Of(HandOf(seat));
        if (!IsBidding) return new JObject { ["action"] = "tarneeb", ["tarneeb"] = (int)suit };

        var next = Math.Max(Bidding.Lowest, Bid + 1);
        var mustBid = !Bidding.MayPass(Bid, FinishedBidding.Count(finished => finished), Seats);
        var bids = mustBid || (next <= tricks && Bidding.MayBid(next, Bid));
        return bids ? new JObject { ["action"] = "bid", ["bid"] = next } : new JObject { ["action"] = "bid" };
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        hand["scores"] = new JArray(0, 0, 0, 0);
        hand["bidder"] = Bidder < 0 ? null : Bidder;
        hand["tarneeb"] = Trump is { } suit ? (int)suit : null;
    }

    protected override void EndHand() =>
        Score(multiplier: 1, (result, scores) => new JArray(scores, result.Bidder, result.Bid, result.Made));

    Outcome Raise(int seat, int value)
    {
        if (!MaySpeak(seat)) return Outcome.Ignored;
        if (!Bidding.MayBid(value, Bid)) return Outcome.Refused;
        (Bid, Bidder) = (value, seat);
        if (value == Bidding.Highest) Array.Fill(FinishedBidding, true);
        AskNextBidder();
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (!MaySpeak(seat)) return Outcome.Ignored;
        if (!Bidding.MayPass(Bid, FinishedBidding.Count(finished => finished), Seats)) return Outcome.Refused;
        FinishedBidding[seat] = true;
        AskNextBidder();
        return Outcome.Done;
    }

    bool MaySpeak(int seat) => State == TableState.Dealing && IsBidding && seat == Turn;

    // Whoever has passed is not asked again; a bidder whom nobody goes over names the trump.
    void AskNextBidder()
    {
        if (Bidder >= 0 && FinishedBidding.Where((finished, seat) => !finished && seat != Bidder).Count() == 0)
            FinishedBidding[Bidder] = true;
        if (!IsBidding) Turn = Bidder;
        else do Turn = Next(Turn); while (FinishedBidding[Turn]);
    }

    Outcome NameTrump(int seat, int suit)
    {
        if (State != TableState.Dealing || IsBidding || seat != Bidder) return Outcome.Ignored;
        if (suit is < (int)Suit.Hearts or > (int)Suit.Clubs) return Outcome.Refused;
        Trump = (Suit)suit;
        Play(Bidder);
        return Outcome.Done;
    }
}
