using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Biriba;

// Long melds decide the game, so opponents keep what may grow, and burn what helps the next player least. Tried in thousands of games.
sealed partial class BrazilianGame
{
    /// <summary>What a card from the deck brings on average, and what of a loose card counts against the fire.</summary>
    const double Drawn = 15,
        Loose = 0.35;

    protected override bool AddsFirst => true;

    protected override IEnumerable<Pile> MeldsFor(int seat) => base.MeldsFor(seat).OrderByDescending(meld => meld.Count);

    protected override JObject? ChooseFromFire(int seat) =>
        Fire.Count > 0 && Promise(seat, [.. HandOf(seat), .. Fire.Cards]) > Promise(seat, HandOf(seat)) + Drawn
            ? new() { ["action"] = "take_fire" }
            : null;

    protected override Card ChooseBurnt(int seat) => HandOf(seat).MinBy(card => Worth(seat, card) + Danger(seat, card));

    double Promise(int seat, IReadOnlyList<Card> cards)
    {
        Card[] inMelds = [.. BestMelds(seat, cards).SelectMany(meld => meld)];
        return inMelds.Sum(CostOf)
            + cards.Except(inMelds).Sum(card => !rules.IsWild(card) && Fits(card, seat % 2) ? CostOf(card) : -Loose * CostOf(card));
    }

    double Worth(int seat, Card card)
    {
        const double wild = 100,
            fits = 10,
            perPoint = 0.3;
        return rules.IsWild(card) ? wild : Neighbours(card, HandOf(seat)) + (Fits(card, seat % 2) ? fits : 0) + perPoint * CostOf(card);
    }

    /// <summary>What the next player could do with it: he may take the whole fire.</summary>
    double Danger(int seat, Card card)
    {
        const double fits = 20,
            perNeighbour = 4;
        var next = Next(seat);
        return (Fits(card, next % 2) ? fits : 0)
            + perNeighbour * Neighbours(card, [.. Fire.Cards, .. (Taken[next] ?? []).Intersect(HandOf(next))]);
    }

    bool Fits(Card card, int side) => MeldsOf(side).Any(meld => rules.LayOff(meld.Cards, card, meld.Count) is not null);

    /// <summary>The cards with which it may still come to a meld.</summary>
    static int Neighbours(Card card, IEnumerable<Card> others) =>
        others.Count(other =>
            other != card
            && !rules.IsWild(other)
            && (other.Rank == card.Rank || (other.Suit == card.Suit && Math.Abs(other.Rank - card.Rank) < 3))
        );
}
