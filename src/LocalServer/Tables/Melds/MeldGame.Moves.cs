using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Melds;

abstract partial class MeldGame
{
    /// <summary>How actions name a card: by its value, or by its id.</summary>
    protected virtual DealtCard? Find(int seat, JToken? name) => Hand(seat).Dealt.Find(card => card.Card.Value == (int?)name);

    /// <summary>The same for a card that is burnt.</summary>
    protected virtual DealtCard? FindBurnt(int seat, JToken? name) => Find(seat, name);

    /// <summary>Whether melds may be laid down and added to now.</summary>
    protected virtual bool MayLay => HasDrawn;

    protected virtual bool MayLayOff(int seat) => IsDown[seat];

    protected virtual bool MayBurn(Card card) => HasDrawn && (Owed is null || card == Owed);

    /// <summary>Whether the player may lay these melds down now. Each is one by the rules.</summary>
    protected abstract bool MayLayDown(int seat, IReadOnlyList<Card[]> melds);

    /// <summary>An empty place for a meld of that seat.</summary>
    protected abstract Pile? FreePlace(int seat);

    /// <summary>Whether the top of the fire may be taken.</summary>
    protected virtual bool MayTake(Card top) => true;

    /// <summary>Whether a card from the fire must be laid down in the same turn, or burnt again.</summary>
    protected virtual bool MustLayTaken(int seat) => true;

    /// <summary>How many cards must stay in the hand after one has been laid off: to be burnt, unless that ends the hand too.</summary>
    protected virtual int KeptToBurn(int seat) => 1;

    /// <summary>The player has laid down melds for the first time in this hand.</summary>
    protected virtual void WentDown(int seat, IReadOnlyList<Card[]> melds) { }

    Outcome Draw(int seat)
    {
        // A double click says it twice.
        if (HasDrawn || (Deck.Count == 0 && !Restock()))
            return Outcome.Ignored;
        // Nobody else may see which card it is.
        Deck.Move(Deck.Dealt[0], Hand(seat));
        Announce(["move", Deck.Name, Hand(seat).Name, Nobody]);
        HasDrawn = true;
        return Outcome.Done;
    }

    protected virtual Outcome TakeFromFire(int seat, JObject action)
    {
        if (HasDrawn || Fire.Dealt.LastOrDefault() is not { } top || !MayTake(top.Card) || top.Card.Value != (int?)action["card"])
            return Outcome.Refused;
        Move(Fire, top, Hand(seat));
        (HasDrawn, Owed) = (true, MustLayTaken(seat) ? top.Card : null);
        Remember(seat, [top.Card]);
        return Outcome.Done;
    }

    Outcome Burn(int seat, DealtCard card)
    {
        if (!MayBurn(card.Card))
            return Outcome.Refused;
        Move(Hand(seat), card, Fire, exceptSeat: seat);
        turns[seat]++;
        EndTurn(seat);
        if (State == TableState.Playing && ++idleTurns > MostIdleTurns * Seats)
            EndHand(Nobody);
        return Outcome.Done;
    }

    /// <summary>The player has burnt a card.</summary>
    protected virtual void EndTurn(int seat)
    {
        if (Hand(seat).Count == 0)
            EndHand(seat);
        else if (Deck.Count == 0 && !Restock())
            EndHand(Nobody);
        else
            BeginTurn(Next(seat));
    }

    /// <summary>The player has laid off the last card.</summary>
    protected virtual void Emptied(int seat) => EndHand(seat);

    Outcome LayDown(int seat, JArray groups)
    {
        DealtCard?[][] melds = [.. groups.Select(group => group.Select(name => Find(seat, name)).ToArray())];
        if (!MayLay || melds.Length == 0 || melds.Any(meld => meld.Contains(null)))
            return Outcome.Refused;
        Card[][] cards = [.. melds.Select(meld => meld.Select(card => card!.Card).ToArray())];
        var count = cards.Sum(meld => meld.Length);
        if (cards.SelectMany(meld => meld).Distinct().Count() < count || count >= Hand(seat).Count)
            return Outcome.Refused;
        if (!cards.All(RulesFor(seat).IsMeld) || !MayLayDown(seat, cards))
            return Outcome.Refused;

        foreach (var meld in melds)
        {
            if (FreePlace(seat) is not { } place)
                break;
            foreach (var card in meld)
                Hand(seat).Move(card!, place);
            Settle(meld.Select(card => card!.Card));
        }
        Announce(["playSound", "handgame", "handgame_tanzeel"]);
        if (!IsDown[seat])
        {
            IsDownAtOnce = true;
            WentDown(seat, cards);
        }
        IsDown[seat] = true;
        return Outcome.Done;
    }

    /// <summary>A card goes on a meld, whoever has laid that down. The wild card that it replaces comes to the hand.</summary>
    Outcome LayOff(int seat, JObject action)
    {
        if (!MayLay || !MayLayOff(seat) || Hand(seat).Count <= KeptToBurn(seat) || Find(seat, action["card"]) is not { } card)
            return Outcome.Refused;
        if (Melds.FirstOrDefault(meld => meld.Name == (string?)action["to_name"]) is not { } target)
            return Outcome.Refused;
        if (
            (int?)action["card_index"] is not { } place
            || place < 0
            || RulesFor(seat).LayOff(target.Cards, card.Card, place) is not { } laid
        )
            return Outcome.Refused;

        var known = target.Dealt.Append(card).ToDictionary(dealt => dealt.Card);
        Move(Hand(seat), card, target, exceptSeat: seat);
        if (laid.Freed is { } freed)
            target.Move(known[freed], Hand(seat));
        target.Dealt.Clear();
        target.Dealt.AddRange(laid.Meld.Select(other => known[other]));
        Settle([card.Card]);
        if (Hand(seat).Count == 0)
            Emptied(seat);
        return Outcome.Done;
    }

    /// <summary>The melds on the table.</summary>
    protected IEnumerable<Pile> Melds => Places.Where(place => place.Count > 0);

    /// <summary>All places for melds.</summary>
    protected abstract Pile[] Places { get; }

    /// <summary>These cards have been laid down.</summary>
    protected virtual void Settle(IEnumerable<Card> laid)
    {
        idleTurns = 0;
        if (Owed is { } owed && laid.Contains(owed))
            Owed = null;
    }

    void Move(Pile from, DealtCard card, Pile to, int exceptSeat = Nobody)
    {
        from.Move(card, to);
        Announce(["move", from.Name, to.Name, card.Card.Value], exceptSeat);
    }

    /// <summary>Makes a new deck of the fire, of which only the top card stays. False if there is nothing to make it of.</summary>
    protected virtual bool Restock()
    {
        if (!TakeUp(Fire, Deck))
            return false;
        Announce(["reShuffle"]);
        return true;
    }
}
