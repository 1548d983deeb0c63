using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Banakil;

sealed partial class BanakilGame
{
    /// <summary>What a card from the deck is worth on average, and how many cards of the fire are looked at.</summary>
    const double Drawn = 0.75;

    const int Looked = 9;

    /// <summary>A card that fits nowhere yet may still do so, or be burnt in time.</summary>
    const double Loose = 0.4;

    protected override JObject? ChooseFromFire(int seat)
    {
        var hand = HandOf(seat);
        var (best, lowest) = (Promise(seat, hand) + Drawn, -1);
        for (var place = Fire.Count - 1; place >= Math.Max(0, Fire.Count - Looked); place--)
        {
            var promise = Promise(seat, [.. hand, .. Fire.Cards.Skip(place)]);
            if (promise > best)
                (best, lowest) = (promise, place);
        }
        return lowest < 0 ? null : new() { ["action"] = "take_from_tf", ["card"] = Fire.Dealt[lowest].Id };
    }

    /// <summary>What these cards would bring in melds, less what they would cost in the hand.</summary>
    double Promise(int seat, IReadOnlyList<Card> cards)
    {
        Card[] inMelds = [.. new MeldSearch(rules, longest: 5).FindBest(cards).SelectMany(meld => meld)];
        return inMelds.Sum(CostOf)
            + cards
                .Except(inMelds)
                .Sum(card =>
                    IsDown[seat]
                    && !rules.IsWild(card)
                    && MeldsFor(seat).Any(meld => rules.LayOff(meld.Cards, card, meld.Count) is not null)
                        ? CostOf(card)
                        : -Loose * CostOf(card)
                );
    }
}
