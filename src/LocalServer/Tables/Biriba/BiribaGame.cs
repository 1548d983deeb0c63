using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.LocalServer.Tables.Melds;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Biriba;

/// <summary>
/// Two sides lay down long runs: from seven cards on they bring a premium, twice that in the suit that was turned up. Whoever
/// takes the fire takes all of it, and must lay something down. An empty hand is filled from one of two packets.
/// </summary>
sealed partial class BiribaGame : SidedMeldGame
{
    const int UsualScore = 3000,
        Enders = 100,
        FullRun = 13;

    static readonly BiribaRules rules = new();

    readonly Pile[] packets;
    readonly int finalScore;

    /// <summary>The packet that each seat has taken.</summary>
    readonly string[] owners = ["", "", "", ""];

    Suit trump;

    /// <summary>The fire as it was taken, until something is laid down.</summary>
    DealtCard[] borrowed = [];

    /// <summary>What whoever is to move has just taken.</summary>
    DealtCard[] lastTaken = [];

    /// <summary>Whoever is to move has taken the fire and given it back.</summary>
    bool hasReturned;

    /// <summary>How many players have passed one after the other.</summary>
    int passes;

    BiribaGame(GameSetup setup)
        : base(setup, seats: 4, rounds: 1)
    {
        finalScore = setup.Number("final_score", UsualScore, 1, 100_000);
        packets = [Pile("biribaki_0"), Pile("biribaki_1")];
    }

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Biriba", setup => new BiribaGame(setup));

    public override int PercentCompleted => Math.Clamp(100 * Scores.Max() / finalScore, 0, 100);

    protected override bool IsDecided => Scores.Max() >= finalScore && Scores[0] != Scores[1];

    protected override IEnumerable<Card> CardsOfGame => Packs.WithFourJokers;

    protected override int CardsEach => 11;

    protected override MeldRules RulesFor(int seat) => rules;

    protected override bool MayLayDown(int seat, IReadOnlyList<Card[]> melds) => true;

    protected override bool MayLayOff(int seat) => true;

    protected override int KeptToBurn(int seat) => 0;

    /// <summary>Once there is nothing to draw, melds may be laid down all the same.</summary>
    protected override bool MayLay => HasDrawn || Deck.Count == 0;

    protected override double CostOf(Card card) =>
        card switch
        {
            { Suit: Suit.Jokers } => 20,
            { Rank: 12 } => 15,
            { Rank: 0 or > 5 } => 10,
            _ => 5,
        };

    protected override void DealRest()
    {
        foreach (var packet in packets)
            for (var card = 0; card < CardsEach; card++)
                Deck.Move(Deck.Dealt[0], packet);
        Array.Fill(owners, "");
        (borrowed, lastTaken, hasReturned, passes) = ([], [], false, 0);
        var turnedUp = TurnUp(Deck, static card => card.Suit != Suit.Jokers);
        trump = turnedUp.Card.Suit;
        Fire.Dealt.Add(turnedUp);
    }

    public override Outcome Act(int seat, JObject action)
    {
        if (State != TableState.Playing || seat != Turn)
            return Outcome.Refused;
        var outcome = (string?)action["action"] switch
        {
            "take_fire" => TakeFire(seat),
            "return_fire_stack" => ReturnFire(seat),
            "pass" => Pass(seat),
            _ => base.Act(seat, action),
        };
        if (outcome == Outcome.Done && (string?)action["action"] == "take_card")
            lastTaken = [Hand(seat).Dealt[^1]];
        return outcome;
    }

    /// <summary>Burnt cards are named by their value, all others by their id.</summary>
    protected override DealtCard? FindBurnt(int seat, JToken? name) => Hand(seat).Dealt.Find(card => card.Card.Value == (int?)name);

    protected override JToken NameOfBurnt(int seat, Card card) => card.Value;

    protected override bool MayBurn(Card card) => base.MayBurn(card) && borrowed.Length == 0;

    /// <summary>The fire is taken as a whole, by an action of its own.</summary>
    protected override Outcome TakeFromFire(int seat, JObject action) => Outcome.Refused;

    /// <summary>The fire stays what it is.</summary>
    protected override bool Restock() => false;

    protected override void Settle(IEnumerable<Card> laid)
    {
        base.Settle(laid);
        (borrowed, passes) = ([], 0);
    }

    protected override void EndTurn(int seat)
    {
        if (Hand(seat).Count == 0)
            FillOrEnd(seat);
        if (State == TableState.Playing)
            GoOnAfter(seat);
    }

    /// <summary>The last card has been laid off, and none is left to burn.</summary>
    protected override void Emptied(int seat)
    {
        FillOrEnd(seat);
        if (State == TableState.Playing && Hand(seat).Count == 0)
            GoOnAfter(seat);
    }

    protected override void EndHand(int winner) => Pay(winner, PointsOf(0, winner), PointsOf(1, winner));

    /// <summary>Without a long run on the table the hand stays empty, and the player goes on with what he draws.</summary>
    void FillOrEnd(int seat)
    {
        if (!MeldsOf(seat % 2).Any(meld => meld.Count >= BiribaRules.LongRun))
            return;
        if (SeatsOf(seat % 2).Any(partner => owners[partner].Length > 0))
        {
            EndHand(seat);
            return;
        }
        var packet = packets.First(packet => packet.Count > 0);
        owners[seat] = packet.Name;
        packet.MoveAll(Hand(seat));
    }

    Outcome TakeFire(int seat)
    {
        if (HasDrawn || Fire.Count == 0)
            return Outcome.Refused;
        Announce(["move", Fire.Name, Hand(seat).Name, Fire.Cards[^1].Value]);
        borrowed = lastTaken = [.. Fire.Dealt];
        Fire.MoveAll(Hand(seat));
        Remember(seat, borrowed.Select(card => card.Card));
        HasDrawn = true;
        return Outcome.Done;
    }

    Outcome ReturnFire(int seat)
    {
        if (borrowed.Length == 0)
            return Outcome.Refused;
        foreach (var card in borrowed)
            Hand(seat).Move(card, Fire);
        (borrowed, lastTaken, HasDrawn, hasReturned) = ([], [], false, true);
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (HasDrawn || Deck.Count > 0)
            return Outcome.Refused;
        if (++passes == Seats)
            EndHand(Nobody);
        else
            GoOnAfter(seat);
        return Outcome.Done;
    }

    void GoOnAfter(int seat)
    {
        (lastTaken, hasReturned) = ([], false);
        BeginTurn(Next(seat));
    }

    int PointsOf(int side, int winner) =>
        (int)(MeldsOf(side).Sum(meld => meld.Cards.Sum(CostOf) + PremiumOf(meld)) - SeatsOf(side).SelectMany(HandOf).Sum(CostOf))
        + (winner != Nobody && winner % 2 == side ? Enders : 0);

    int PremiumOf(Pile meld)
    {
        const int clean = 200,
            dirty = 100,
            full = 500;
        if (meld.Count < BiribaRules.LongRun)
            return 0;
        var premium =
            meld.Count >= FullRun ? full
            : rules.IsClean(meld.Cards) ? clean
            : dirty;
        return premium * (meld.Cards.First(card => !rules.IsWild(card)).Suit == trump ? 2 : 1);
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        state["num_rounds"] = Setup.Quick ? 1 : 0;
        state["trump"] = (int)trump;
        state["biribaki_owner"] = new JArray(owners);
        state["player_took_from_fire"] = borrowed.Length > 0 ? Turn : Nobody;
        state["took_last_card"] = State == TableState.Playing && Deck.Count == 0;
        state["last_taken_cards_ids"] = new JArray(lastTaken.Select(card => card.Id));
        state["ontable_scores"] = new JObject(
            Melds.Select(meld => new JProperty(
                meld.Name["stack_".Length..],
                new JArray(
                    PremiumOf(meld),
                    new JObject
                    {
                        ["full"] = meld.Count >= FullRun,
                        ["biriba"] = meld.Count >= BiribaRules.LongRun,
                        ["clean"] = rules.IsClean(meld.Cards),
                    }
                )
            ))
        );
    }
}
