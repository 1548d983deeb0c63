/*
 * Chooses moves for a seat by weighing what its cards promise. Choose leaves ordinary turns to the
 * base class and handles the empty deck itself, while ChooseFromFire compares Promise for the hand
 * with and without the fire.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Biriba;

sealed partial class BiribaGame
{
    /// <summary>What a card from the deck brings on average, and what of a card that fits nowhere counts against the fire.</summary>
    const double Drawn = 4,
        Loose = 0.3;

    protected override int LongestSought => FullRun;

    /// <summary>Runs that may still become long are precious.</summary>
    protected override IEnumerable<Pile> MeldsFor(int seat) => base.MeldsFor(seat).OrderByDescending(meld => meld.Count);

    public override JObject Choose(int seat)
    {
        // While the fire is borrowed MayBurn allows no burning, so a choice to burn becomes giving
        // the fire back. That sets hasReturned, which stops ChooseFromFire from taking it again in
        // this turn.
        if (HasDrawn || Deck.Count > 0)
        {
            var choice = base.Choose(seat);
            return borrowed.Length > 0 && (string?)choice["to_name"] == Fire.Name ? new() { ["action"] = "return_fire_stack" } : choice;
        }
        return ChooseFromFire(seat) ?? ChooseToLay(seat) ?? new() { ["action"] = "pass" };
    }

    protected override JObject? ChooseFromFire(int seat)
    {
        var (hand, all) = (HandOf(seat), (Card[])[.. HandOf(seat), .. Fire.Cards]);
        if (Fire.Count == 0 || hasReturned || Promise(seat, all) < Promise(seat, hand) + Drawn)
            return null;
        // Taking the fire obliges the seat to lay something down, so a meld or a fitting card must
        // exist.
        return BestMelds(seat, all).Count > 0 || all.Any(card => Fits(seat, card)) ? new() { ["action"] = "take_fire" } : null;
    }

    /// <summary>
    /// A loose card worth 10 takes off 3, while one that fits a meld on the table adds its full 10.
    /// </summary>
    double Promise(int seat, IReadOnlyList<Card> cards)
    {
        Card[] inMelds = [.. BestMelds(seat, cards).SelectMany(meld => meld)];
        return inMelds.Sum(CostOf) + cards.Except(inMelds).Sum(card => Fits(seat, card) ? CostOf(card) : -Loose * CostOf(card));
    }

    bool Fits(int seat, Card card) =>
        !rules.IsWild(card) && MeldsFor(seat).Any(meld => rules.LayOff(meld.Cards, card, meld.Count) is not null);
}
