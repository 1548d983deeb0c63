using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Vavader;

namespace Quorzel.LocalServer.Tables.Vavader;

/// <summary>The highest bidder names the trump.</summary>
class VavaderGame(GameSetup setup, int seats = 4, int finalScore = 31) : ContractGame(setup, seats, finalScore)
{
    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Vavader", setup => new VavaderGame(setup));

    protected virtual int LowestBid => Bidding.Lowest;

    protected virtual int HighestBid => Bidding.Highest;

    /// <summary>Nobody else wanted to, so the last to speak must.</summary>
    protected bool IsForced { get; private set; }

    bool IsBidding => FinishedBidding.Contains(false);

    public override void Deal()
    {
        base.Deal();
        IsForced = false;
    }

    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] switch
        {
            "bid" => (int?)action["bid"] is { } value ? Raise(seat, value) : Pass(seat),
            "tarneeb" => NameTrump(seat, (int)action["tarneeb"]!),
            "move" => Move(seat, action),
            _ => Outcome.Ignored,
        };

    public override JObject Choose(int seat)
    {
        if (State == TableState.Playing)
            return ChooseCard(seat, Aim.Take);

        var (suit, tricks) = Value(HandOf(seat));
        if (!IsBidding)
            return new JObject { ["action"] = "tarneeb", ["tarneeb"] = (int)suit };

        var next = Math.Max(LowestBid, Bid + 1);
        var bids = IsForced || (next <= tricks + BoldnessOf(seat) && MayBid(next));
        return bids ? new JObject { ["action"] = "bid", ["bid"] = next } : new JObject { ["action"] = "bid" };
    }

    protected virtual bool MayBid(int bid) => Bidding.MayBid(bid, Bid);

    /// <summary>The best trump of a hand, and the tricks that its side should take with it.</summary>
    protected virtual (Suit Trump, double Tricks) Value(IReadOnlyList<Card> hand) => Strength.Of(hand);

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
        if (!MaySpeak(seat))
            return Outcome.Ignored;
        if (!MayBid(value))
            return Outcome.Refused;
        (Bid, Bidder) = (value, seat);
        if (value == HighestBid)
            Array.Fill(FinishedBidding, true);
        AskNextBidder();
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (!MaySpeak(seat))
            return Outcome.Ignored;
        if (IsForced)
            return Outcome.Refused;
        FinishedBidding[seat] = true;
        IsForced = !Bidding.MayPass(Bid, FinishedBidding.Count(finished => finished), Seats);
        AskNextBidder();
        return Outcome.Done;
    }

    bool MaySpeak(int seat) => State == TableState.Dealing && IsBidding && seat == Turn;

    // Whoever has passed is not asked again; a bidder whom nobody goes over names the trump.
    void AskNextBidder()
    {
        if (Bidder >= 0 && FinishedBidding.Where((finished, seat) => !finished && seat != Bidder).Count() == 0)
            FinishedBidding[Bidder] = true;
        if (!IsBidding)
            Turn = Bidder;
        else
            do Turn = Next(Turn);
            while (FinishedBidding[Turn]);
    }

    Outcome NameTrump(int seat, int suit)
    {
        if (State != TableState.Dealing || IsBidding || seat != Bidder)
            return Outcome.Ignored;
        if (suit is < (int)Suit.Hearts or > (int)Suit.Clubs)
            return Outcome.Refused;
        Trump = (Suit)suit;
        Play(Bidder);
        return Outcome.Done;
    }
}
