/*
 * Resolves an action card once it has been played. Begin takes the fresh deed and either puts a
 * question to the actor, charges the others, starts a round of givers, or has DoAtOnce carry out
 * the effect straight away. When a target is known, Confront hands the turn to that seat for its
 * answer, and Happen applies the effect. The steps share the field deed and Turn: EndDeed clears
 * the one and gives the other back to the actor, so code that still needs the deed afterwards must
 * hold its own reference.
 */
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Deal;

namespace Quorzel.LocalServer.Tables.Deal;

// What action cards do: whom they ask what, and what comes of it. Where nobody or nothing can be chosen, the card is spent.
sealed partial class DealGame
{
    /// <summary>
    /// Sums owed by one payer, in the unit of card prices. WorthOfPlaying reads them too, so a
    /// change here also shifts how opponents rate these cards.
    /// </summary>
    const int FromEach = 2,
        FromOne = 3,
        Debt = 5;

    /// <summary>
    /// The field deed must already hold begun, because AskActor, AskNextPayer and AskNextGiver work
    /// on the field and not on the argument. For rent, Amount has been set by then as well.
    /// </summary>
    void Begin(Deed begun, int? chosenCard)
    {
        var others = Others(actor);
        switch (begun.Name)
        {
            // Must stand before the plain "rent" case: a card without the All colour charges
            // everyone, while one with it falls through to that case and asks for a single player.
            case "rent" when !list[begun.Card].Color.Contains(DealCard.All):
                Charge(begun, others);
                break;
            case "birthday":
                begun.Amount = FromEach;
                Charge(begun, others);
                break;
            case "saher" or "debt_collector":
                // Set before the question, since the amount has to wait in the deed until a player
                // is chosen: 3 for saher, 5 for debt_collector.
                begun.Amount = begun.Name == "saher" ? FromOne : Debt;
                AskActor("choose_player", others.Any(HasToPayWith));
                break;
            case "rent":
                AskActor("choose_player", others.Any(HasToPayWith));
                break;
            case "take_random_card":
                AskActor("choose_player", others.Any(seat => Hand(seat).Count > 0));
                break;
            case "show_cards" or "skip_turn" or "only_one_move" or "skip_new_cards":
                AskActor("choose_player", true);
                break;
            case "lock_assets_plus":
                AskActor("choose_property", CompleteSets(actor).Any(color => !lockedSets.Contains((actor, color))));
                break;
            case "deal_breaker":
                AskActor("choose_property", others.Any(seat => CompleteSets(seat).Any(color => !IsSafe(seat, color))));
                break;
            case "force_deal":
                // A swap needs both halves, so the card is spent if either nothing can be taken or
                // the actor has nothing to give.
                AskActor("choose_property", others.Any(seat => Takeable(seat, begun.Name).Any()) && Swappable(actor).Any());
                break;
            case "sly_deal" or "sly_deal_plus" or "steal_joker" or "burn_to_fire" or "buy_property":
                AskActor("choose_property", others.Any(seat => Takeable(seat, begun.Name).Any()));
                break;
            case "take_property_from_all":
                // Shielded seats and those with nothing to give never enter the queue. If it stays
                // empty, AskNextGiver ends the deed at once.
                foreach (var seat in others.Where(seat => !isShielded[seat] && Givable(seat).Any()))
                    begun.Others.Enqueue(seat);
                AskNextGiver();
                break;
            default:
                DoAtOnce(begun.Name, chosenCard);
                break;
        }
    }

    void AskActor(string step, bool canAnswer)
    {
        // Turn is left alone, so the actor stays on turn. If no answer is possible, the whole deed
        // goes, and with it the step just written.
        deed!.Asks = step;
        if (!canAnswer)
            EndDeed();
    }

    void EndDeed() => (deed, Turn) = (null, actor);

    void DoAtOnce(string name, int? chosenCard)
    {
        // Closed before the effect, so that Turn is back with the actor before jail can call
        // EndTurn.
        EndDeed();
        switch (name)
        {
            case "lock_assets":
                isShielded[actor] = true;
                break;
            case "jadedha":
                // Counted before the hand is emptied. The played card has already left it, so a
                // hand of five plus this card asks Give for five.
                var count = Hand(actor).Count;
                Hand(actor).MoveAll(discards);
                Give(actor, count);
                break;
            case "take_from_fire" or "shobeek_lobeek":
                // Play puts the played card last in discards, which is why the search leaves out
                // the last one there. A null or unknown choice matches nothing, and then no card
                // moves.
                var from = name == "take_from_fire" ? discards : Bank(actor);
                // Not the card that was just played for it.
                if (
                    from.Dealt.Find(card => card.Card.Value == chosenCard && FaceOf(card).IsAction && card != discards.Dealt[^1]) is
                    { } chosen
                )
                    from.Move(chosen, Hand(actor));
                break;
            case "give_the_poor":
                // On a tie the seat that Others yields first gets the card. With an empty bank
                // there is no smallest card and nothing moves.
                var poorest = Others(actor).MinBy(seat => Bank(seat).Dealt.Sum(card => FaceOf(card).Price));
                if (Bank(actor).Dealt.MinBy(card => FaceOf(card).Price) is { } smallest)
                    Bank(actor).Move(smallest, Bank(poorest));
                break;
            case "jail":
                // With too many cards in hand the turn cannot end yet: the moves are marked as
                // used up, so that only Burn is left, and Burn ends the turn.
                inJail[actor] = TurnsInJail;
                if (Hand(actor).Count > DealRules.MostInHand)
                    (isBurning, moves[actor]) = (true, mostMoves[actor]);
                else
                    EndTurn();
                break;
        }
    }

    /// <summary>The target may answer before it happens.</summary>
    void Confront(int seat)
    {
        // Asks takes the card's own name, not "pay" or a choose step, so in Choose an opponent in
        // this seat gets to weigh a stop card.
        deed!.Target = seat;
        deed.Asks = deed.Name;
        Turn = seat;
    }

    /// <summary>Nobody has stopped it, or not for good.</summary>
    void Happen(Deed done)
    {
        // EndDeed only clears the field; the object in done stays usable for the rest of the
        // method.
        var (by, target) = (done.By, done.Target);
        EndDeed();
        switch (done.Name)
        {
            case "skip_turn":
                mostMoves[target] = 0;
                break;
            case "only_one_move":
                // The smaller number wins, so a seat already put at 0 moves is not raised to 1.
                mostMoves[target] = Math.Min(1, mostMoves[target]);
                break;
            case "skip_new_cards":
                getsNoCards[target] = true;
                break;
            case "take_random_card":
                // Without this check an empty hand would fail, as Random.Next(0) gives 0 and there
                // is no card at that index.
                if (Hand(target).Count > 0)
                    Hand(target).Move(Hand(target).Dealt[Random.Next(Hand(target).Count)], Hand(by));
                break;
            case "show_cards":
                // The deed is put back after EndDeed so that the shown values stay until the actor
                // accepts them. They are a copy of the hand at this moment.
                done.Asks = done.Name;
                done.Shown = [.. Hand(target).Dealt.Select(card => card.Card.Value)];
                deed = done;
                break;
            case "deal_breaker":
                // Copied first, because Lay takes cards out of the set while the loop runs.
                foreach (var card in SetOf(target, done.Color!).ToArray())
                    Lay(card, Properties(target), by, done.Color!);
                break;
            case "burn_to_fire":
                // Discards end as played, burnt after this. Moving the last but one to the end
                // makes that burnt, played.
                Leave(done.Property!, Properties(target), discards);
                // It does not hide what was played.
                discards.Move(discards.Dealt[^2], discards);
                break;
            default:
                // Thefts, swaps and purchases all end here, and differ only in whether Money and
                // Given hold anything. The taken card lies down in the chosen colour, or else in
                // the one it had; the given card keeps its colour.
                foreach (var coin in done.Money)
                    Bank(by).Move(coin, Bank(target));
                Lay(done.Property!, Properties(target), by, done.Color ?? colors[done.Property!.Id]);
                if (done.Given is { } given)
                    Lay(given, Properties(by), target, colors[given.Id]);
                break;
        }
    }

    /// <summary>The properties of another seat that a card may take.</summary>
    IEnumerable<DealtCard> Takeable(int seat, string name) =>
        Properties(seat)
            .Dealt.Where(card =>
            {
                var (face, color) = (FaceOf(card), colors[card.Id]);
                if (!face.IsProperty || IsSafe(seat, color))
                    return false;
                // Only sly_deal_plus and steal_joker may break up a complete set. For buy_property
                // the price must be at least 1 and within the actor's bank: with 2 in the bank, a
                // card of price 3 is left out.
                return name switch
                {
                    "sly_deal_plus" => true,
                    "steal_joker" => face.IsJoker,
                    "sly_deal" => !IsComplete(seat, color),
                    "buy_property" => !IsComplete(seat, color)
                        && face.Price >= 1
                        && face.Price <= Bank(actor).Dealt.Sum(coin => FaceOf(coin).Price),
                    _ => !IsComplete(seat, color) && (!face.IsJoker || !rules.ForcesPayments),
                };
            });

    /// <summary>What the actor may give in a swap.</summary>
    IEnumerable<DealtCard> Swappable(int seat) =>
        Properties(seat)
            .Dealt.Where(card =>
                FaceOf(card).IsProperty
                && !(FaceOf(card).IsJoker && rules.ForcesPayments)
                && !IsComplete(seat, colors[card.Id])
                && !lockedSets.Contains((seat, colors[card.Id]))
            );

    /// <summary>
    /// Wider than Swappable: jokers and cards of complete sets count too, and only locked sets are
    /// held back.
    /// </summary>
    IEnumerable<DealtCard> Givable(int seat) =>
        Properties(seat).Dealt.Where(card => FaceOf(card).IsProperty && !lockedSets.Contains((seat, colors[card.Id])));

    /// <summary>
    /// Called once for each giver. The stop state is cleared every time, so that one seat's stop
    /// card does not cover the next, and an empty queue ends the deed.
    /// </summary>
    void AskNextGiver()
    {
        if (!deed!.Others.TryDequeue(out var seat))
        {
            EndDeed();
            return;
        }
        (deed.Asks, deed.Stop, deed.IsStopped, Turn) = (deed.Name, null, false, seat);
    }
}
