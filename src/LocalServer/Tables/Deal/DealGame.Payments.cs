/*
 * Collects what is owed, one seat at a time. Charge fills the deed's queue, AskNextPayer takes the
 * next seat that has anything, and AskToPay puts the question. Pay, LetOff or TurnRound settle it
 * and lead on to the next payer, until the empty queue ends the deed. The field deed must be set
 * before Charge runs.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;

namespace Quorzel.LocalServer.Tables.Deal;

// Several who owe pay one after the other. Who has nothing is passed over, and nobody pays more than he has.
sealed partial class DealGame
{
    /// <summary>Jokers and one stop card are never taken as payment, nor is what is locked for good.</summary>
    IEnumerable<DealtCard> Payable(int seat, bool withProperties = true) =>
        Bank(seat)
            .Dealt.Where(card => FaceOf(card).Name != "give_him_what_he_wants")
            .Concat(
                withProperties
                    ? Properties(seat).Dealt.Where(card => !FaceOf(card).IsJoker && !lockedSets.Contains((seat, colors[card.Id])))
                    : []
            );

    bool HasToPayWith(int seat) => Payable(seat).Any();

    void Charge(Deed payment, IEnumerable<int> seats)
    {
        foreach (var seat in seats)
            payment.Others.Enqueue(seat);
        AskNextPayer();
    }

    void AskNextPayer()
    {
        while (deed!.Others.TryDequeue(out var seat))
        {
            if (!HasToPayWith(seat))
                continue;
            (deed.Target, deed.Stop, deed.IsStopped, deed.IsReversed, deed.SparesProperties) = (seat, null, false, false, false);
            AskToPay();
            return;
        }
        EndDeed();
    }

    /// <summary>
    /// Asks the Payer, not the Target, because the two differ once a payment is turned round.
    /// </summary>
    void AskToPay() => (deed!.Asks, Turn) = ("pay", deed.Payer);

    /// <summary>The other side pays instead, unless it has nothing.</summary>
    void TurnRound(Deed payment)
    {
        // Flipped first, so that Payer below already means the other side.
        payment.IsReversed = !payment.IsReversed;
        if (HasToPayWith(payment.Payer))
            AskToPay();
        else
            AskNextPayer();
    }

    /// <summary>The stop card holds.</summary>
    void LetOff(Deed payment)
    {
        // With SparesProperties the bank is still emptied to the payee, whatever the amount. The
        // copy is needed because the loop changes the bank.
        if (payment.SparesProperties)
            foreach (var coin in Payable(payment.Payer, withProperties: false).ToArray())
                Bank(payment.Payer).Move(coin, Bank(payment.Payee));
        AskNextPayer();
    }

    Outcome Pay(int seat, JObject action)
    {
        // Only cards in this list can be named, so locked cards and jokers drop out of the
        // payment.
        var payable = Payable(seat).ToArray();
        var given = new[] { action["bank_cards"], action["prop_cards"] }
            .OfType<JArray>()
            .SelectMany(cards => cards)
            .Select(card => Named(card, payable))
            .OfType<DealtCard>()
            .Distinct()
            .ToArray();
        // Paying too little is accepted only if it is everything payable. Paying too much gives no
        // change.
        if (given.Length < payable.Length && given.Sum(card => FaceOf(card).Price) < deed!.Amount)
            return Outcome.Refused;
        var payee = deed!.Payee;
        // Properties keep their colour with the payee. Other cards with a colour, such as
        // buildings, lose their place and go to the bank as money.
        foreach (var card in given)
        {
            if (FaceOf(card).IsProperty)
                Lay(card, Properties(seat), payee, colors[card.Id]);
            else if (colors.ContainsKey(card.Id))
                Leave(card, Properties(seat), Bank(payee));
            else
                Bank(seat).Move(card, Bank(payee));
        }
        AskNextPayer();
        return Outcome.Done;
    }
}
