using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Estimation;
using Quorzel.Rules.Vavader;

namespace Quorzel.LocalServer.Tables.Estimation;

/// <summary>All that is said before the first card.</summary>
sealed partial class EstimationGame
{
    public override JObject Choose(int seat)
    {
        var hand = HandOf(seat);
        var (best, tricks) = SuitBidding.Suits.Select(suit => (suit, TricksWith(suit, hand))).MaxBy(choice => choice.Item2);
        switch (State)
        {
            case TableState.Playing:
                return ChooseCard(seat, Aim.Exactly(estimates[seat]!.Value - Taken[seat]));
            case Avoiding:
                return new() { ["action"] = "avoid" };
            case Dashing:
                return tricks < 0.6 ? new() { ["action"] = "blind_dash", ["blind_dash"] = true } : new() { ["action"] = "blind_dash" };
            case Estimating:
                var (highest, wanted) = (GivenSuit is null ? bid : Estimates.Tricks, TricksWith(suit!.Value, hand) + 0.8);
                var estimate = Enumerable
                    .Range(0, highest + 1)
                    .Where(number => Estimates.MaySay(number, estimates, highest))
                    .MinBy(number => Math.Abs(number - wanted));
                return new()
                {
                    ["action"] = "estimate",
                    ["estimate"] = $"{estimate}",
                    ["suit"] = $"{suit}",
                };
        }
        if (isConfirming)
            return new()
            {
                ["action"] = "bid",
                ["bid"] = $"{bid}",
                ["suit"] = $"{suit}",
            };
        var lowest = SuitBidding.Lowest(bid, suit ?? 0, LowestBid)[SuitBidding.PlaceOf(best)];
        return lowest <= Math.Min(tricks + 0.3, Estimates.Tricks)
            ? new()
            {
                ["action"] = "bid",
                ["bid"] = $"{lowest}",
                ["suit"] = $"{best}",
            }
            : new() { ["action"] = "pass" };
    }

    static double TricksWith(int suit, IReadOnlyList<Card> hand) => Strength.Alone(suit == SuitBidding.Sun ? null : (Suit)suit, hand);

    Outcome Avoid(int seat, bool deals)
    {
        if (State != Avoiding || avoids[seat] is not null)
            return Outcome.Ignored;
        avoids[seat] = !deals;
        if (deals)
            DealAnew();
        else if (!avoids.Contains(null))
            BeginDashing();
        return Outcome.Done;
    }

    void BeginDashing()
    {
        State = Dashing;
        if (GivenSuit is not { } given)
            return;

        // Without a bidding there is nothing to call before it.
        Array.Fill(dashes, false);
        suit = given;
        BeginEstimates(Next(Dealer));
    }

    Outcome Dash(int seat, bool takesNone)
    {
        if (State != Dashing || dashes[seat] is not null)
            return Outcome.Ignored;

        // There are never more than two who say 0; the third is too late.
        dashes[seat] = takesNone && dashes.Count(dash => dash == true) < Estimates.MostZeros;
        if (dashes[seat] == true)
            estimates[seat] = 0;
        if (dashes.Contains(null))
            return Outcome.Done;
        State = Bidding;
        Turn = Dealer;
        AskNextBidder();
        return Outcome.Done;
    }

    Outcome Bid(int seat, int tricks, int wanted)
    {
        if (State != Bidding || seat != Turn)
            return Outcome.Ignored;
        var isSame = isConfirming && (tricks, wanted) == (bid, suit);
        if (!isSame && !SuitBidding.MayBid(tricks, wanted, bid, suit ?? 0, LowestBid))
            return Outcome.Refused;
        (bid, suit, bidder) = (tricks, wanted, seat);
        if (!isConfirming)
        {
            AskNextBidder();
            return Outcome.Done;
        }
        isConfirming = false;
        estimates[seat] = bid;
        BeginEstimates(Next(seat));
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (State != Bidding || seat != Turn || isConfirming)
            return Outcome.Ignored;
        passed[seat] = true;
        AskNextBidder();
        return Outcome.Done;
    }

    void AskNextBidder()
    {
        var others = Enumerable
            .Range(1, Seats)
            .Select(step => (Turn + step) % Seats)
            .Where(seat => !passed[seat] && dashes[seat] != true)
            .ToArray();
        if (others.Length == 0)
        {
            DealAnew();
            return;
        }
        Turn = others[0];
        isConfirming = Turn == bidder;
    }

    void BeginEstimates(int first)
    {
        State = Estimating;
        var toSpeak = Enumerable.Range(0, Seats).Select(step => (first + step) % Seats).Where(seat => estimates[seat] is null).ToArray();
        (Turn, last) = (toSpeak[0], toSpeak[^1]);
    }

    Outcome Estimate(int seat, int tricks, int? wanted)
    {
        if (State != Estimating || seat != Turn)
            return Outcome.Ignored;
        var isCall = GivenSuit is not null && tricks > bid;
        if (!Estimates.MaySay(tricks, estimates, GivenSuit is null ? bid : Estimates.Tricks))
            return Outcome.Refused;
        if (GivenSuit is not null && wanted is { } named && named != suit && !(tricks >= LowestSuperCall && tricks < bid))
        {
            // A great call may change the trump that was given, if it beats the one before.
            if (tricks < LowestSuperCall || !SuitBidding.MayBid(tricks, named, bid, suit!.Value, LowestBid))
                return Outcome.Refused;
            (suit, isCall) = (named, true);
        }
        if (isCall)
            (bid, bidder) = (tricks, seat);
        estimates[seat] = tricks;
        if (!estimates.Contains(null))
            Play(bidder);
        else
            do Turn = Next(Turn);
            while (estimates[Turn] is not null);
        return Outcome.Done;
    }
}
