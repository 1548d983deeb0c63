/*
 * Runs a marble race steered by cards on the server, as a state machine fed by Act and Continue.
 * Act accepts input only from the seat whose turn it is, and only while Pause is null: first a
 * card is thrown, then it moves marbles, or a ten in the complex game condemns the next player to
 * burn. Each finished action sets Pause, and Continue clears it and then scores, deals the next
 * packet or passes the turn. The rules object decides which moves exist, and position holds the
 * board between calls.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Zadezuza;

namespace Quorzel.LocalServer.Tables.Zadezuza;

/// <summary>
/// Cards move marbles round a board. Who can do nothing with any card burns one. The pack is dealt by four, four and five cards,
/// and then shuffled again.
/// </summary>
sealed partial class ZadezuzaGame : CardGame
{
    /// <summary>
    /// Adds up to 13 cards a seat, which for four seats is 52.
    /// </summary>
    static readonly int[] packets = [4, 4, 5];

    // What clients show meanwhile.
    static readonly TimeSpan BurnShown = TimeSpan.FromSeconds(1.2),
        HopShown = TimeSpan.FromSeconds(1.3),
        StepShown = TimeSpan.FromSeconds(0.17),
        CaptureShown = TimeSpan.FromSeconds(1.2);

    readonly bool isComplex;
    readonly ZadezuzaRules rules;
    readonly ZadezuzaOpponent opponent;
    readonly Pile fire;
    MarblePosition position;
    /// <summary>
    /// Index of the packet to be dealt next, not of the one in the players' hands.
    /// </summary>
    int packet;
    /// <summary>
    /// The first two describe the running turn; nextBurns is kept for the turn after it.
    /// </summary>
    bool hasThrown,
        mustBurn,
        nextBurns;

    /// <summary>The card thrown last, and whether it was burnt.</summary>
    (Card Card, bool IsBurnt)? thrown;

    ZadezuzaGame(GameSetup setup, bool isComplex)
        : base(setup, setup.Players(4, 2))
    {
        this.isComplex = isComplex;
        rules = new(isComplex);
        opponent = new(rules);
        position = MarblePosition.Begin(Seats);
        fire = Pile("stack_fire", isOpen: true);
    }

    /// <summary>
    /// The runtime calls this when the module is loaded, so both names are registered without a
    /// call from elsewhere.
    /// </summary>
    [ModuleInitializer]
    internal static void Enter()
    {
        TableGames.Add("Zadezuza", setup => new ZadezuzaGame(setup, isComplex: false));
        TableGames.Add("ZadezuzaComplex", setup => new ZadezuzaGame(setup, isComplex: true));
    }

    /// <summary>
    /// Goes by the side that is furthest on and rounds down: 3 marbles home with a goal of 8 give
    /// 300 / 8 = 37.
    /// </summary>
    public override int PercentCompleted => 100 * Enumerable.Range(0, Seats).Max(HomeOfSide) / Goal;

    protected override int CardsEach => packets[packet];

    protected override bool IsPartnering => Seats == 4;

    protected override bool IsDecided => true;

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    /// <summary>The marbles that a side has to bring home.</summary>
    int Goal => Setup.Quick ? 1 : MarbleBoard.MarblesEach * Seats / 2;

    /// <summary>The thrown card is still to be played.</summary>
    bool IsToMove => hasThrown && Pause is null && thrown is { IsBurnt: false };

    public override void Deal()
    {
        var each = CardsEach;
        // Only the first packet goes through the base deal; later ones are drawn on top of it
        // without starting the pack anew.
        if (packet == 0)
            base.Deal();
        else
            for (var seat = 0; seat < Seats; seat++)
                Draw(Hand(seat), each);
        // Advances only after the cards are out, since CardsEach reads it; after the third packet
        // it is 0 again.
        packet = (packet + 1) % packets.Length;
        hasThrown = false;
        ShowDeal();
    }

    public override void Continue()
    {
        if (IsDealing)
        {
            base.Continue();
            return;
        }
        Pause = null;
        // Tested before the empty hands, so that a side coming home with the last card ends the
        // game instead of getting new cards.
        if (Enumerable.Range(0, Seats).Any(seat => HomeOfSide(seat) >= Goal))
        {
            // Partners are given the same sum, so both of them reach the highest score that
            // Winners looks for.
            Score(Enumerable.Range(0, Seats).Select(HomeOfSide));
        }
        else if (Enumerable.Range(0, Seats).All(seat => Hand(seat).Count == 0))
        {
            Deal();
        }
        else
        {
            BeginTurn(Next(Turn));
        }
    }

    public override Outcome Act(int seat, JObject action)
    {
        if (seat != Turn || Pause is not null)
            return Outcome.Refused;
        return (string?)action["action"] switch
        {
            "move" when Hand(seat).Dealt.Find(card => card.Id == (int?)action["card"]) is { } card => Throw(seat, card),
            "burn_next" => BurnNext(),
            "move_pawn" or "down" or "switch" => Move(seat, action),
            _ => Outcome.Refused,
        };
    }

    protected override void BeginHand() => BeginTurn(Next(Dealer));

    /// <summary>
    /// The right side is read before anything is assigned, so mustBurn takes the old nextBurns
    /// before that is cleared. A burn ordered with the last card of a packet therefore survives the
    /// deal.
    /// </summary>
    void BeginTurn(int seat) => (Turn, hasThrown, mustBurn, nextBurns) = (seat, false, nextBurns, false);

    int[] SideOf(int seat) => Seats == 4 ? SeatsOf(seat % 2) : [seat];

    int HomeOfSide(int seat) => SideOf(seat).Sum(position.HomeOf);

    bool MayBurnNext(Card card) => isComplex && ZadezuzaRules.Face(card) == ZadezuzaRules.Ten;

    /// <summary>
    /// In the complex game a ten counts even when no marble can move, so whoever holds one is not
    /// free to burn another card.
    /// </summary>
    bool IsUseful(int seat, Card card) => MayBurnNext(card) || rules.MovesOf(position, seat, card).Any();

    Outcome Throw(int seat, DealtCard card)
    {
        if (hasThrown)
            return Outcome.Refused;
        // Judged over the whole hand while the card is still in it. When burning is due, any card
        // may go, even a useful one.
        var isBurnt = mustBurn || !Hand(seat).Cards.Any(held => IsUseful(seat, held));
        if (!isBurnt && !IsUseful(seat, card.Card))
            return Outcome.Refused;
        Hand(seat).Move(card, fire);
        Announce(["move", Hand(seat).Name, fire.Name, card.Card.Value], exceptSeat: seat);
        (hasThrown, thrown) = (true, (card.Card, isBurnt));
        // A burnt card ends the turn through the pause; otherwise Pause stays null and the same
        // seat still has to act.
        if (isBurnt)
            Pause = BurnShown;
        return Outcome.Done;
    }

    Outcome BurnNext()
    {
        if (!IsToMove || !MayBurnNext(thrown!.Value.Card))
            return Outcome.Refused;
        (nextBurns, Pause) = (true, BurnShown);
        return Outcome.Done;
    }

    Outcome Move(int seat, JObject action)
    {
        // The request is only played if it equals a move that the rules list for this card, so
        // numbers from the client are not checked separately.
        if (!IsToMove || Read(action) is not { } wanted || !rules.MovesOf(position, seat, thrown!.Value.Card).Contains(wanted))
            return Outcome.Refused;
        var before = position;
        position = rules.Play(before, seat, thrown.Value.Card, wanted);
        // Steps may be negative, hence the absolute value. Four steps with no rest take 1.3 + 4 ·
        // 0.17 = 1.98 seconds.
        Pause = wanted.Deed == Deed.Move ? HopShown + (Math.Abs(wanted.Steps) + wanted.Rest) * StepShown : HopShown;
        // A marble that was on the board and now has a negative cell was taken. The time is added
        // once, however many were.
        if (before.Cells.Where((cell, marble) => cell >= 0 && position[marble] < 0).Any())
            Pause += CaptureShown;
        return Outcome.Done;
    }

    /// <summary>The other marble of a split seven takes the steps that are told, and the first one the rest.</summary>
    static MarbleMove? Read(JObject action) =>
        ((string?)action["action"], (int?)action["pawn"], action["steps"]) switch
        {
            ("down", { } marble, _) => new(marble, Deed.ComeDown),
            ("switch", { } marble, JValue { Type: JTokenType.Integer } other) => new(marble, Deed.Change, Other: (int)other),
            ("move_pawn", { } marble, JValue { Type: JTokenType.Integer } steps) => new(marble, Deed.Move, (int)steps),
            ("move_pawn", { } marble, JObject rest) => new(
                marble,
                Deed.Move,
                ZadezuzaRules.Seven - ((int?)rest["steps"] ?? 0),
                (int?)rest["id"]
            ),
            _ => null,
        };
}
