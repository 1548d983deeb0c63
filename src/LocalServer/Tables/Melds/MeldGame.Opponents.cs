using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Melds;

// Opponents know what everybody can see: the melds, the fire, and what others have taken from it.
abstract partial class MeldGame
{
    /// <summary>What each seat has taken from the fire in this hand.</summary>
    protected Card[]?[] Taken { get; } = new Card[4][];

    protected void Remember(int seat, IEnumerable<Card> taken) => Taken[seat] = [.. Taken[seat] ?? [], .. taken];

    /// <summary>What a card in the hand costs at the end of the hand.</summary>
    protected abstract double CostOf(Card card);

    public override JObject Choose(int seat)
    {
        if (!HasDrawn)
            return ChooseFromFire(seat) ?? new() { ["action"] = "take_card", ["stack"] = Deck.Name };
        return ChooseToLay(seat)
            ?? new()
            {
                ["action"] = "move",
                ["from_name"] = Hand(seat).Name,
                ["to_name"] = Fire.Name,
                ["card"] = NameOfBurnt(seat, ChooseTaught(seat) ?? ChooseBurnt(seat)),
            };
    }

    /// <summary>Long melds are worth more than many.</summary>
    protected virtual bool AddsFirst => false;

    /// <summary>Melds to lay down, or a card to add to one; null for neither.</summary>
    protected JObject? ChooseToLay(int seat) =>
        AddsFirst && ChooseLayOff(seat) is { } added ? added
        : ChooseMelds(seat) is not { Count: > 0 } melds ? ChooseLayOff(seat)
        : new()
        {
            ["action"] = "go_down",
            ["groups"] = new JArray(melds.Select(meld => new JArray(meld.Select(card => NameOf(seat, card))))),
        };

    protected virtual JToken NameOf(int seat, Card card) => card.Value;

    protected virtual JToken NameOfBurnt(int seat, Card card) => NameOf(seat, card);

    /// <summary>The most cards of a meld that opponents look for.</summary>
    protected virtual int LongestSought => 5;

    /// <summary>The melds to lay down now; none to wait.</summary>
    protected virtual IReadOnlyList<Card[]> ChooseMelds(int seat)
    {
        var melds = BestMelds(seat, HandOf(seat));
        return
            melds.Count > 0
            && MayLayDown(seat, melds)
            && FreePlace(seat) is not null
            && (Owed is null || melds.Any(meld => meld.Contains(Owed.Value)))
            ? melds
            : [];
    }

    /// <summary>The melds that rid the hand of most, with a card left to burn.</summary>
    protected IReadOnlyList<Card[]> BestMelds(int seat, IReadOnlyList<Card> hand)
    {
        const double mustBeIn = 1000;
        var rules = RulesFor(seat);
        var found = new MeldSearch(rules, LongestSought)
            .FindBest(hand, meld => rules.WorthOf(meld) + (Owed is { } owed && meld.Contains(owed) ? mustBeIn : 0))
            .ToList();
        while (found.Count > 0 && found.Sum(meld => meld.Length) >= hand.Count)
        {
            // A longer meld can do without its last card.
            var spare = found.FindIndex(meld => meld.Length > rules.Fewest && meld[^1] != Owed && rules.IsMeld(meld[..^1]));
            if (spare >= 0)
                found[spare] = found[spare][..^1];
            else
                found.Remove(found.MinBy(meld => rules.WorthOf(meld))!);
        }
        return found;
    }

    /// <summary>What to take from the fire; null to draw from the deck.</summary>
    protected virtual JObject? ChooseFromFire(int seat) =>
        !WantsTop(seat)
            ? null
            : new()
            {
                ["action"] = "move",
                ["from_name"] = Fire.Name,
                ["to_name"] = Hand(seat).Name,
                ["card"] = Fire.Cards[^1].Value,
            };

    protected virtual bool WantsTop(int seat)
    {
        if (Fire.Dealt.LastOrDefault() is not { Card: var top } || !MayTake(top))
            return false;
        Card[] hand = [.. HandOf(seat), top];
        if (IsDown[seat] && Melds.Any(meld => RulesFor(seat).LayOff(meld.Cards, top, meld.Count) is not null))
            return true;
        var melds = BestMelds(seat, hand);
        return melds.Any(meld => meld.Contains(top)) && MayLayDown(seat, melds) && FreePlace(seat) is not null;
    }

    /// <summary>The melds that opponents add to.</summary>
    protected virtual IEnumerable<Pile> MeldsFor(int seat) => Melds;

    JObject? ChooseLayOff(int seat)
    {
        if (!MayLayOff(seat) || HandOf(seat).Count < 2)
            return null;
        var rules = RulesFor(seat);
        // Wild cards fit everywhere, and may still complete a meld.
        foreach (var card in HandOf(seat).OrderBy(card => card != Owed).ThenBy(rules.IsWild).ThenByDescending(CostOf))
        foreach (var meld in MeldsFor(seat))
            if ((!rules.IsWild(card) || HandOf(seat).Count <= rules.Fewest) && rules.LayOff(meld.Cards, card, meld.Count) is not null)
                return new()
                {
                    ["action"] = "add_to_ontable",
                    ["to_name"] = meld.Name,
                    ["card"] = NameOf(seat, card),
                    ["card_index"] = meld.Count,
                };
        return null;
    }

    /// <summary>The card that the hand misses least, and that does not help the next player.</summary>
    protected virtual Card ChooseBurnt(int seat)
    {
        if (Owed is { } owed)
            return owed;
        var rules = RulesFor(seat);
        var hand = HandOf(seat);
        Card[] inMelds = [.. new MeldSearch(rules, LongestSought).FindBest(hand).SelectMany(meld => meld)];
        Card[] loose = [.. hand.Except(inMelds)];
        var hopes = Hopes(rules, loose.Length > 0 ? loose : hand, Hidden(seat));
        var next = Next(seat);
        return hopes.MinBy(hope => hope.Value - CostOf(hope.Key) + (rules.IsWild(hope.Key) ? 1000 : 0) + Danger(rules, hope.Key, next)).Key;
    }

    /// <summary>What the next player could do with the card.</summary>
    double Danger(MeldRules rules, Card card, int next)
    {
        const double wanted = 4,
            fits = 12;
        var taken = Taken[next] ?? [];
        return taken.Count(other => other.Rank == card.Rank || (other.Suit == card.Suit && Math.Abs(other.Rank - card.Rank) < 3)) * wanted
            + (IsDown[next] && Melds.Any(meld => rules.LayOff(meld.Cards, card, meld.Count) is not null) ? fits : 0);
    }

    /// <summary>The cards that a player cannot see.</summary>
    List<Card> Hidden(int seat) => [.. CardsOfGame.Except(HandOf(seat)).Except(Fire.Cards).Except(Melds.SelectMany(meld => meld.Cards))];

    /// <summary>For each card, how likely and how precious the melds are that it may still come to.</summary>
    static Dictionary<Card, double> Hopes(MeldRules rules, IReadOnlyCollection<Card> loose, List<Card> hidden)
    {
        var hopes = loose.ToDictionary(card => card, _ => 0.0);
        var copies = hidden.CountBy(Packs.KindOf).ToDictionary();
        var mine = loose.ToLookup(Packs.KindOf);
        Card[] plain = [.. loose.Concat(hidden).Where(card => !rules.IsWild(card)).DistinctBy(Packs.KindOf)];
        foreach (var meld in new MeldSearch(rules, rules.Fewest).FindAll(plain))
        {
            Card[] missing = [.. meld.Where(card => !mine.Contains(Packs.KindOf(card)))];
            if (missing.Length != 1)
                continue;
            foreach (var card in meld.SelectMany(card => mine[Packs.KindOf(card)]))
                hopes[card] += rules.WorthOf(meld) * copies.GetValueOrDefault(Packs.KindOf(missing[0])) / 4;
        }
        return hopes;
    }
}
