/*
 * Fits the shared meld game with this game's pack, hand size and card costs, and adds the taking
 * of part of the fire. Act catches take_from_tf and hands it to TakeFromFire when the seat is in
 * turn; other actions go to the base class. HasDrawn limits this, since a seat that has already
 * drawn may not take from the fire as well. When a hand ends, both sides are paid by what PointsOf
 * finds in their melds and hands.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Melds;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Banakil;

/// <summary>Whoever takes a card from the fire takes all above it too. Melds bring points, cards left in the hand cost them.</summary>
sealed partial class BanakilGame : SidedMeldGame
{
    const int Rounds = 5;

    static readonly BanakilRules rules = new();

    BanakilGame(GameSetup setup)
        : base(setup, setup.Players(4, 2), Rounds) { }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Banakil", setup => new BanakilGame(setup));

    protected override IEnumerable<Card> CardsOfGame => Packs.WithTwoJokers;

    protected override int CardsEach => 18;

    protected override MeldRules RulesFor(int seat) => rules;

    protected override void DealRest() => Deck.Move(Deck.Dealt[0], Fire);

    protected override bool MayLayDown(int seat, IReadOnlyList<Card[]> melds) => true;

    protected override int KeptToBurn(int seat) => 0;

    protected override double CostOf(Card card) => BanakilRules.PointsOf(card);

    /// <summary>
    /// State and turn are checked here because TakeFromFire checks neither.
    /// </summary>
    public override Outcome Act(int seat, JObject action) =>
        (string?)action["action"] != "take_from_tf" ? base.Act(seat, action)
        : State == TableState.Playing && seat == Turn ? TakeFromFire(seat, action)
        : Outcome.Refused;

    protected override Outcome TakeFromFire(int seat, JObject action)
    {
        var lowest = Fire.Dealt.FindIndex(card => card.Id == (int?)action["card"]);
        if (HasDrawn || lowest < 0)
            return Outcome.Refused;
        // The range is a list of its own, so the loop can move cards out of the fire while walking
        // it.
        var taken = Fire.Dealt[lowest..];
        Announce(["move", Fire.Name, Hand(seat).Name, taken[0].Card.Value]);
        foreach (var card in taken)
            Fire.Move(card, Hand(seat));
        Remember(seat, taken.Select(card => card.Card));
        HasDrawn = true;
        return Outcome.Done;
    }

    /// <summary>Half a point that is left over does not count.</summary>
    protected override void EndHand(int winner) => Pay(winner, PointsOf(0), PointsOf(1));

    /// <summary>
    /// The cast cuts toward zero after the subtraction: 12.5 becomes 12, and -12.5 becomes -12.
    /// </summary>
    int PointsOf(int side) =>
        (int)(MeldsOf(side).SelectMany(meld => meld.Cards).Sum(CostOf) - SeatsOf(side).SelectMany(HandOf).Sum(CostOf));
}
