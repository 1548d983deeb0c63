using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Uno;

namespace Quorzel.LocalServer.Tables.Uno;

/// <summary>
/// The first hand out wins, and counts what the others are left with. The first card on the table is a number. Whoever is
/// skipped or has to draw keeps the turn until he has passed: that is how long it is seen.
/// </summary>
sealed partial class UnoGame : CardGame
{
    const int Nobody = -1;

    static readonly TimeSpan EffectShown = TimeSpan.FromSeconds(2);

    /// <summary>Penalties may be passed on, and grow with that.</summary>
    readonly bool stacksPenalties;

    readonly Pile deck,
        discards;

    /// <summary>Who has called uno.</summary>
    readonly bool[] called;

    Face? top;

    /// <summary>1 follows the seats, which is counter-clockwise.</summary>
    int direction = -1;

    /// <summary>What has befallen the seat whose turn it is.</summary>
    string? effect;

    /// <summary>The cards that this seat is to draw unless it passes them on.</summary>
    int penalty;

    /// <summary>The card that this seat has drawn, and may still play.</summary>
    DealtCard? drawn;

    /// <summary>Who has one card left and has not called uno.</summary>
    int unguarded = Nobody;

    /// <summary>Who was just caught, and by whom.</summary>
    (int By, int Seat)? caught;

    UnoGame(GameSetup setup, bool stacksPenalties)
        : base(setup, setup.Players(4, 3, 2))
    {
        this.stacksPenalties = stacksPenalties;
        (deck, discards, called) = (Pile("stack_deck"), Pile("stack_table_fire", isOpen: true), new bool[Seats]);
    }

    [ModuleInitializer]
    internal static void Enter()
    {
        TableGames.Add("Uno", setup => new UnoGame(setup, stacksPenalties: false), isOneRound: true);
        TableGames.Add("UnoPlus", setup => new UnoGame(setup, stacksPenalties: true), isOneRound: true);
    }

    protected override IEnumerable<Card> CardsOfGame => UnoRules.Pack;

    protected override int CardsEach => UnoRules.CardsEach;

    protected override bool IsPartnering => false;

    protected override bool IsDecided => true;

    protected override IReadOnlyCollection<int> Winners => SeatsOut is { Length: > 0 } seats ? seats : SeatsWith(Scores.Max());

    int[] SeatsOut => [.. Enumerable.Range(0, Seats).Where(seat => Hand(seat).Count == 0)];

    /// <summary>There is nothing to decide: the seat has only seen what has befallen it.</summary>
    bool IsEffectShown => effect is not null && penalty == 0;

    public override bool IsSentInPieces(string path) => path == "hs.stacks";

    public override TimeSpan WatchesFor(int seat) => IsEffectShown ? EffectShown : TimeSpan.Zero;

    public override void Deal()
    {
        base.Deal();
        var first = TurnUp(Pack, static card => UnoRules.Faces[card.Value] is { IsWild: false, Points: < 10 });
        discards.Dealt.Add(first);
        Pack.MoveAll(deck);
        top = FaceOf(first);
    }

    public override bool Lay(IReadOnlyDictionary<string, Card[]> wanted)
    {
        if (
            !Enumerable
                .Range(0, Seats)
                .Select(Hand)
                .Append(discards)
                .All(pile => wanted.TryGetValue(pile.Name, out var cards) && cards.Length > 0)
        )
            return false;
        base.Lay(wanted);
        Pack.MoveAll(deck);
        (top, drawn, unguarded) = (FaceOf(discards.Dealt[^1]), null, Nobody);
        return true;
    }

    public override Outcome Act(int seat, JObject action) =>
        State != TableState.Playing
            ? Outcome.Ignored
            : (string?)action["action"] switch
            {
                "move" => Move(seat, (int?)action["val"], (string?)action["color"]),
                "draw_card" => DrawOne(seat),
                "pass" => Pass(seat),
                "accept" => Accept(seat),
                "uno" => (bool?)action["catch_player"] == true ? Catch(seat) : Call(seat),
                _ => Outcome.Ignored,
            };

    protected override void BeginHand()
    {
        State = TableState.Playing;
        Turn = After(Dealer);
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        state["direction"] = direction;
        state["last_card"] = top is null ? [] : new JArray(top.Colour, top.Name);
        state["drawed_card"] = drawn is null ? [] : new JArray(drawn.Id, drawn.ValueFor(viewer.SeesCardsOf(Turn)));
        state["action_on"] = new JArray(called.Select((_, seat) => seat == Turn ? effect : null));
        state["stacked_cards_value"] = penalty;
        state["uno"] = new JArray(called);
        state["uno_available"] = unguarded != Nobody;
        state["last_uno_challenge"] = caught is { } told ? new JArray(told.By, told.Seat) : null;
    }

    static Face FaceOf(DealtCard card) => UnoRules.Faces[card.Card.Value];

    int After(int seat) => (seat + direction + Seats) % Seats;

    bool MayPlay(DealtCard card) => !IsEffectShown && (drawn is null || drawn == card) && UnoRules.MayPlay(FaceOf(card), top!, penalty);

    Outcome Move(int seat, int? value, string? colour)
    {
        if (Hand(seat).Dealt.Find(card => card.Card.Value == value) is not { } card)
            return Outcome.Ignored;
        var face = FaceOf(card);
        if (!face.IsWild)
            colour = face.Colour;
        if (seat != Turn || !MayPlay(card) || colour is null || !UnoRules.Colours.Contains(colour))
            return Outcome.Refused;

        Hand(seat).Move(card, discards);
        if (colour != top!.Colour && face.IsWild)
            Sound("uno_color");
        (top, drawn) = (face with { Colour = colour }, null);
        if (Hand(seat).Count == 0)
        {
            var left = Enumerable.Range(0, Seats).Sum(other => Hand(other).Dealt.Sum(card => FaceOf(card).Points));
            Score(Enumerable.Range(0, Seats).Select(other => other == seat ? left : 0));
            return Outcome.Done;
        }

        var isUnguarded = Hand(seat).Count == 1 && !called[seat];
        if (face.Name == "reverse")
        {
            direction = -direction;
            Sound("uno_reverse");
        }
        PassOn();
        unguarded = isUnguarded ? seat : Nobody;
        Befall(face);
        return Outcome.Done;
    }

    /// <summary>What the card does to the next player. With two players, turning back skips the other one.</summary>
    string? EffectOf(Face face) =>
        face.Name switch
        {
            "draw_two" or "draw_four" => $"draw_{face.Draws}",
            "skip" => "skip_turn",
            "reverse" when Seats == 2 => "skip_turn",
            _ => null,
        };

    void Befall(Face face)
    {
        effect = EffectOf(face);
        if (effect is null)
            return;
        if (stacksPenalties)
            penalty += face.Draws;
        else
            Give(Turn, face.Draws);
        Sound(penalty > 0 ? "uno_stacked" : "uno_hit");
    }

    Outcome DrawOne(int seat)
    {
        if (seat != Turn || effect is not null || drawn is not null)
            return Outcome.Ignored;
        (unguarded, caught) = (Nobody, null);
        var held = Hand(seat).Count;
        Give(seat, 1);
        // All others may lie in the hands.
        if (Hand(seat).Count > held)
            drawn = Hand(seat).Dealt[^1];
        else
            PassOn();
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (seat != Turn || !(IsEffectShown || drawn is not null))
            return Outcome.Ignored;
        PassOn();
        return Outcome.Done;
    }

    /// <summary>Takes the penalty instead of passing it on.</summary>
    Outcome Accept(int seat)
    {
        if (seat != Turn || penalty == 0)
            return Outcome.Ignored;
        Give(seat, penalty);
        (penalty, effect, unguarded, caught) = (0, "skip_turn", Nobody, null);
        return Outcome.Done;
    }

    /// <summary>Uno may be called with one card left, or before the last but one is played.</summary>
    Outcome Call(int seat)
    {
        if (called[seat] || !(Hand(seat).Count == 1 || (Hand(seat).Count == 2 && seat == Turn && Hand(seat).Dealt.Exists(MayPlay))))
            return Outcome.Ignored;
        (called[seat], caught) = (true, null);
        if (unguarded == seat)
            unguarded = Nobody;
        Sound("uno_call");
        return Outcome.Done;
    }

    Outcome Catch(int seat)
    {
        if (unguarded == Nobody || unguarded == seat)
            return Outcome.Ignored;
        Give(unguarded, UnoRules.CaughtDraws);
        (caught, unguarded) = ((seat, unguarded), Nobody);
        Sound("uno_hit");
        return Outcome.Done;
    }

    void PassOn()
    {
        // A call is for the last card only.
        called[Turn] &= Hand(Turn).Count == 1;
        (effect, drawn, caught) = (null, null, null);
        Turn = After(Turn);
    }

    /// <summary>Cards to a hand. What lies under the last card is shuffled when the deck is empty.</summary>
    void Give(int seat, int count)
    {
        if (count > 0)
            called[seat] = false;
        for (; count > 0; count--)
        {
            if (deck.Count == 0 && TakeUp(discards, deck))
                Announce(["reShuffle"]);
            if (deck.Count == 0)
                return;
            deck.Move(deck.Dealt[0], Hand(seat));
        }
    }

    void Sound(string name) => Announce(["playSound", "uno", name]);
}
