using Quorzel.Rules.Baloot;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Baloot;

/// <remarks>
/// Siwa claims the tricks to come: if it is wrong, the other side gets them. At tables with qoyod any card may be played,
/// and the other side may say qaid, prove the breach by two cards, and win the hand with it, or else lose it.
/// </remarks>
partial class BalootGame
{
    const string Claimed = "siwa",
        LastChance = "before_qaid",
        Proving = "qaid",
        WrongSiwa = "wrong_siwa";

    readonly bool isQoyod;
    readonly bool[] answered = new bool[4];
    int claimant = -1;
    string qaidType = "";
    int qaidCaller = -1;
    bool? qaidResult;

    protected virtual bool KnowsQaid => true;

    protected override bool MayPlay(int seat, Card card) => isQoyod || base.MayPlay(seat, card);

    bool AsksAll => State is Claimed or LastChance;

    bool IsSiwaRight => Siwa.IsRight(Bought, buying.IsClosed, [.. Enumerable.Range(0, Seats).Select(HandOf)], claimant);

    void Ask(string question)
    {
        Array.Clear(answered);
        State = question;
        Turn = -1;
    }

    Outcome Answer(int seat, string question)
    {
        if (State != question || answered[seat])
            return Outcome.Ignored;
        answered[seat] = true;
        if (answered.Contains(false))
            return Outcome.Done;
        if (State == Claimed)
            TakeRest(isQoyod || IsSiwaRight ? claimant : Next(claimant));
        Count();
        return Outcome.Done;
    }

    Outcome Claim(int seat)
    {
        if (State != TableState.Playing || seat != Turn || Led is not null || HandOf(seat).Count is < Siwa.Fewest or > Siwa.Most)
            return Outcome.Ignored;
        claimant = seat;
        Ask(Claimed);
        return Outcome.Done;
    }

    void TakeRest(int taker)
    {
        var rest = Enumerable.Range(0, Seats).SelectMany(HandOf).ToArray();
        Taken[taker] += rest.Length / Seats;
        Collect(taker, rest);
    }

    Outcome Accuse(int seat, string type)
    {
        if (!isQoyod || State is not (TableState.Playing or Claimed or LastChance) || plays.Count < Seats)
            return Outcome.Ignored;
        if (type == WrongSiwa ? State != Claimed || seat % 2 == claimant % 2 : BreachOf(type) is null)
            return Outcome.Refused;
        Pause = null;
        (qaidType, qaidCaller) = (type, seat);
        if (type == WrongSiwa)
        {
            Judge(!IsSiwaRight);
            return Outcome.Done;
        }
        State = Proving;
        Turn = seat;
        return Outcome.Done;
    }

    Outcome Prove(int seat, Card[] cards)
    {
        if (State != Proving || seat != Turn)
            return Outcome.Ignored;
        if (cards.Distinct().Count() != 2)
            return Outcome.Refused;
        Judge(Proofs(seat).Any(proof => NameOf(proof.Breach) == qaidType && cards.Contains(proof.Played) && cards.Contains(proof.Held)));
        return Outcome.Done;
    }

    void Judge(bool isRight)
    {
        qaidResult = isRight;
        var winner = isRight ? qaidCaller % 2 : 1 - qaidCaller % 2;
        End(new(eats, HandScore.WonBy(Bought, winner, buying.Multiplier, counted, Bought.Whole), isRight), qaidCaller);
    }

    /// <summary>All that the other side can be accused of, with the cards that prove it.</summary>
    IEnumerable<(Breach Breach, Card Played, Card Held)> Proofs(int accuser) =>
        from play in plays
        where play.Seat % 2 != accuser % 2
        from held in play.Rest
        let breach = play.Duty.BreachBy(play.Card, held)
        where breach is not null
        select (breach.Value, play.Card, held);

    Breach? BreachOf(string type) =>
        Enum.GetValues<Breach>().Where(breach => NameOf(breach) == type).Select(breach => (Breach?)breach).FirstOrDefault();

    string NameOf(Breach breach) =>
        (breach, Bought.Kind) switch
        {
            (Breach.DidNotFollow, Sheryeh.Sun) => "qa6e3_sun",
            (Breach.DidNotFollow, _) => "qa6e3_hokm",
            (Breach.DidNotTrump, _) => "ma_dag_hokm",
            (Breach.DidNotGoOver, _) => "ma_kbr_hokm",
            _ => "rob3_double",
        };
}
