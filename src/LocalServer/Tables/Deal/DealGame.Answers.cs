/*
 * Takes the pending deed through its questions until it happens or is called off. ChoosePlayer and
 * ChooseProperty settle whom and what it is aimed at, then pass it to Charge or Confront. Accept
 * agrees to whatever is being asked, while Stop plays a card against it, which the other side may
 * answer with another. The state they share is deed, whose Asks names the open question, and Turn,
 * which AskAfterStop moves to the player who must reply.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Deal;

namespace Quorzel.LocalServer.Tables.Deal;

// Answers to what an action card asks.
sealed partial class DealGame
{
    /// <summary>
    /// The least strength a forced payment counts as having when a stop card is weighed against it.
    /// </summary>
    const int ForcedStrength = 2;

    Outcome ChoosePlayer(int seat)
    {
        if (deed is not { Asks: "choose_player" } || seat < 0 || seat >= Seats || seat == actor)
            return Outcome.Ignored;
        // An empty hand has nothing to take, so the question stays open for another choice.
        if (deed.Name == "take_random_card" && Hand(seat).Count == 0)
            return Outcome.Ignored;
        // A deed with an amount is a debt to be paid; any other is put to the chosen player
        // directly.
        if (deed.Amount > 0)
            Charge(deed, [seat]);
        else
            Confront(seat);
        return Outcome.Done;
    }

    Outcome ChooseProperty(int seat, JObject action)
    {
        if (deed is not { Asks: "choose_property" })
            return Outcome.Ignored;
        var (owner, color) = ((int?)action["chosen_player"] ?? -1, (string?)action["color"]);
        if (owner < 0 || owner >= Seats)
            return Outcome.Refused;
        if (deed.Name == "lock_assets_plus")
        {
            // The set is locked by the last condition, so only after the others hold. Add returns
            // false for a set locked before, which is refused and leaves the deed open.
            if (owner != seat || color is null || !CompleteSets(seat).Contains(color) || !lockedSets.Add((seat, color)))
                return Outcome.Refused;
            EndDeed();
            return Outcome.Done;
        }
        if (owner == seat)
            return Outcome.Refused;
        if (deed.Name == "deal_breaker")
        {
            if (color is null || !CompleteSets(owner).Contains(color) || IsSafe(owner, color))
                return Outcome.Refused;
            deed.Color = color;
            Confront(owner);
            return Outcome.Done;
        }

        // What may be taken depends on the deed, so the card is looked up only among those that
        // Takeable allows.
        if (Named(action["chosen_property"], Takeable(owner, deed.Name)) is not { } property)
            return Outcome.Refused;
        var given = Named(action["my_property"], Swappable(seat));
        if (deed.Name == "force_deal" && given is null)
            return Outcome.Refused;
        if (deed.Name == "buy_property")
        {
            // Cards not in the bank are dropped, and Distinct keeps a card named twice from
            // counting twice: a 3 sent two times pays 3, not 6.
            var money = (action["bank_cards"] as JArray ?? [])
                .Select(card => Named(card, Bank(seat).Dealt))
                .OfType<DealtCard>()
                .Distinct()
                .ToArray();
            if (money.Sum(coin => FaceOf(coin).Price) < FaceOf(property).Price)
                return Outcome.Refused;
            deed.Money = money;
        }
        (deed.Property, deed.Given) = (property, deed.Name == "force_deal" ? given : null);
        // A colour that does not apply is dropped, not refused: it is kept only for a wild card
        // that fits it, under rules that ask for it.
        deed.Color =
            rules.AsksColourOfTaken
            && FaceOf(property).IsWild
            && color is not null
            && rules.Colors.Contains(color)
            && FaceOf(property).Fits(color)
                ? color
                : null;
        Confront(owner);
        return Outcome.Done;
    }

    /// <summary>The card that a client names by its id and value, if it is one of these.</summary>
    DealtCard? Named(JToken? card, IEnumerable<DealtCard> among) =>
        card is JArray { Count: >= 2 } named
            ? among.FirstOrDefault(other => other.Id == (int?)named[0] && ValueOf(other) == (int?)named[1])
            : null;

    Outcome Accept(int seat, JObject action)
    {
        // The order matters, as the first match wins. The open questions to pay or give come
        // before the deed's name and amount, which by themselves do not tell what is being asked.
        switch (deed)
        {
            case null or { Asks: "choose_player" or "choose_property" }:
                return Outcome.Ignored;
            case { Asks: "pay" }:
                return Pay(seat, action);
            case { Asks: "take_property_from_all" }:
                // The giver picks the card, and an invalid pick leaves the question open.
                if (Named(action["chosen_property"], Givable(seat)) is not { } property)
                    return Outcome.Ignored;
                Lay(property, Properties(seat), deed.By, colors[property.Id]);
                AskNextGiver();
                return Outcome.Done;
            case { Shown.Length: > 0 }:
                EndDeed();
                return Outcome.Done;
            case { Name: "take_property_from_all" }:
                AskNextGiver();
                return Outcome.Done;
            case { Amount: > 0 }:
                LetOff(deed);
                return Outcome.Done;
            // Accepting a stop ends the deed without effect; accepting a deed that is not stopped
            // lets it happen.
            case { IsStopped: true }:
                EndDeed();
                return Outcome.Done;
            default:
                Happen(deed);
                return Outcome.Done;
        }
    }

    Outcome Stop(int seat, int value)
    {
        if (deed is null or { Asks: "choose_player" or "choose_property" } or { Shown.Length: > 0 })
            return Outcome.Ignored;
        if (Hand(seat).Dealt.Find(card => card.Card.Value == value) is not { } card || !MayStop(seat, card))
            return Outcome.Refused;
        Hand(seat).Move(card, discards);
        copied = null;
        deed.Stop = (value, seat);
        var name = FaceOf(card).Name;
        if (name == "reverse_action")
            TurnRound(deed);
        else
        {
            // Whoever refuses to give becomes the target. This must precede AskAfterStop, which
            // may send the question back to the target.
            if (deed.Name == "take_property_from_all" && deed.Asks == deed.Name)
                deed.Target = seat;
            deed.SparesProperties = name == "not_paying_properties";
            // Each stop card undoes the one before: after one the deed is stopped, after two it is
            // on again.
            deed.IsStopped = !deed.IsStopped;
            AskAfterStop(deed, seat);
        }
        return Outcome.Done;
    }

    bool MayStop(int seat, DealtCard card)
    {
        var name = FaceOf(card).Name;
        // The card to beat is the last stop played, or 0 if there is none; a forced payment raises
        // that to at least 2.
        var last = deed!.Stop is { } stop ? list.StrengthOf(stop.Card) : 0;
        if (deed.IsForced && deed.Asks == "pay")
            last = Math.Max(last, ForcedStrength);
        if (!DealRules.StopCards.Contains(name) || !rules.Answers(list.StrengthOf(card.Card.Value), last))
            return false;
        // These cards work against any deed that can be stopped; the ones below only while payment
        // is asked.
        if (rules.Stoppers.Contains(name))
            return true;
        // Sparing properties needs a bank that falls short and a property to spare: with 3 in the
        // bank against 5 it may be played, with 5 it may not.
        return deed.Asks == "pay"
            && name switch
            {
                "not_paying_rent" => deed.Name == "rent",
                "not_paying_properties" => Bank(seat).Dealt.Sum(coin => FaceOf(coin).Price) < deed.Amount && Properties(seat).Count > 0,
                "give_him_what_he_wants" or "reverse_action" => true,
                _ => false,
            };
    }

    /// <summary>Whoever the stop card hits may answer it. Who has to pay or to give after all is asked for that at once.</summary>
    void AskAfterStop(Deed asked, int seat)
    {
        // In the last case the question goes to the opponent of whoever played the card: to the
        // target if that was the deed's player, otherwise to the deed's player.
        if (!asked.IsStopped && asked.Amount > 0)
            AskToPay();
        else if (!asked.IsStopped && asked.Name == "take_property_from_all")
            (asked.Asks, Turn) = (asked.Name, asked.Target);
        else
            (asked.Asks, Turn) = ("stop_action", seat == asked.By ? asked.Target : asked.By);
    }
}
