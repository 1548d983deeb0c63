using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Deal;

namespace Quorzel.LocalServer.Tables.Deal;

/// <summary>Properties are traded until somebody has three complete sets. A turn is two new cards and up to three moves.</summary>
sealed partial class DealGame : CardGame
{
    /// <summary>As in "skip_turn" of whoever has gone to jail.</summary>
    const int TurnsInJail = 2;

    static readonly DealRules[] games = [DealRules.ZevizOvev, DealRules.VororeroVizo, DealRules.ZodadaDeal];

    readonly DealRules rules;
    readonly DealCards list;
    readonly Pile discards;
    readonly int[] moves,
        mostMoves,
        inJail;
    readonly bool[] isShielded,
        getsNoCards;

    /// <summary>Sets that nobody can touch any more.</summary>
    readonly HashSet<(int Seat, string Color)> lockedSets = [];

    /// <summary>The colours in which properties and buildings lie, by the ids of the cards.</summary>
    readonly Dictionary<int, string> colors = [];

    /// <summary>The buildings that copying cards stand for, by their ids.</summary>
    readonly Dictionary<int, int> copies = [];

    /// <summary>Whose turn it is, whoever has to answer.</summary>
    int actor;

    Deed? deed;

    /// <summary>The turn ends as soon as the hand is small enough.</summary>
    bool isBurning;

    /// <summary>The face that a copying card shows on the pile.</summary>
    int? copied;

    /// <summary>Turns in a row in which nobody drew or played.</summary>
    int idleTurns;

    DealGame(GameSetup setup, DealRules rules)
        : base(setup, setup.Players(4, 3, 2))
    {
        this.rules = rules;
        list = DealCards.Read(
            File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "CardLists", rules.Module.ToLowerInvariant() + "_cards.json"))
        );
        discards = Pile("stack_table_fire", isOpen: true);
        for (var seat = 0; seat < Seats; seat++)
            (_, _) = (Bank(seat), Properties(seat));
        (moves, mostMoves, inJail) = (new int[Seats], new int[Seats], new int[Seats]);
        (isShielded, getsNoCards) = (new bool[Seats], new bool[Seats]);
        Array.Fill(mostMoves, DealRules.Moves);
    }

    public override bool NeedsTime => true;

    [ModuleInitializer]
    internal static void Enter()
    {
        foreach (var game in games)
            TableGames.Add(game.Module, setup => new DealGame(setup, game), isOneRound: true);
    }

    protected override IEnumerable<Card> CardsOfGame => list.All.Select((_, value) => new Card(value));

    protected override int CardsEach => DealRules.CardsEach;

    protected override bool IsPartnering => false;

    protected override bool IsDecided => true;

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    public override bool IsSentInPieces(string path) => path == "hs.stacks";

    /// <summary>Clients let nobody play a card before the hand has begun, so it begins at once.</summary>
    public override void Deal()
    {
        base.Deal();
        Continue();
    }

    /// <summary>Properties lie in the first colour that they may have, and jokers in that of the card before them.</summary>
    public override bool Lay(IReadOnlyDictionary<string, Card[]> wanted)
    {
        if (State != TableState.Playing || !base.Lay(wanted))
            return false;
        colors.Clear();
        copies.Clear();
        for (var seat = 0; seat < Seats; seat++)
        {
            var color = rules.Colors[0];
            foreach (var card in Properties(seat).Dealt)
                colors[card.Id] = color = rules.Colors.FirstOrDefault(other => FaceOf(card).Color.Contains(other), color);
        }
        (deed, isBurning, Turn) = (null, false, actor);
        return true;
    }

    protected override void BeginHand()
    {
        State = TableState.Playing;
        BeginTurn(Next(Dealer));
    }

    public override Outcome Act(int seat, JObject action)
    {
        if (State != TableState.Playing || seat != Turn)
            return Outcome.Ignored;
        var outcome = (string?)action["action"] switch
        {
            "move" => deed is null && !isBurning ? Move(seat, action) : Outcome.Refused,
            "change_color" or "switch_color" => deed is null
                ? Recolour(seat, (int?)action["card"], (string?)action["color"])
                : Outcome.Ignored,
            "burn" => deed is null ? Burn(seat, action["cards_to_burn"]) : Outcome.Ignored,
            "pass" => deed is null ? Pass(seat) : Outcome.Ignored,
            "choose_player" => ChoosePlayer((int?)action["chosen_player"] ?? -1),
            "choose_property" => ChooseProperty(seat, action),
            "accept_action" => Accept(seat, action),
            "stop_action" => Stop(seat, (int?)action["stop_cards"] ?? -1),
            _ => Outcome.Ignored,
        };
        if (outcome == Outcome.Done)
            Settle();
        return outcome;
    }

    Pile Bank(int seat) => Pile($"bank_{seat}", isOpen: true);

    Pile Properties(int seat) => Pile($"prop_{seat}", isOpen: true);

    DealCard FaceOf(DealtCard card) => list[ValueOf(card)];

    int ValueOf(DealtCard card) => copies.GetValueOrDefault(card.Id, card.Card.Value);

    IEnumerable<int> Others(int seat) => Enumerable.Range(1, Seats - 1).Select(step => (seat + step) % Seats);

    DealtCard? InHand(int seat, string name) => Hand(seat).Dealt.Find(card => list[card.Card.Value].Name == name);

    /// <summary>All that lies in a colour, buildings too.</summary>
    IEnumerable<DealtCard> SetOf(int seat, string color) => Properties(seat).Dealt.Where(card => colors[card.Id] == color);

    int CountOf(int seat, string color) => SetOf(seat, color).Count(card => FaceOf(card).IsProperty);

    bool IsComplete(int seat, string color) => CountOf(seat, color) >= rules.SlotsOf(color);

    bool IsSafe(int seat, string color) => isShielded[seat] || lockedSets.Contains((seat, color));

    IEnumerable<string> ColorsOf(int seat) => Properties(seat).Dealt.Select(card => colors[card.Id]).Distinct();

    IEnumerable<string> CompleteSets(int seat) => ColorsOf(seat).Where(color => IsComplete(seat, color));

    int RentOf(int seat, string color) => list.RentFor(color, SetOf(seat, color).Select(FaceOf), IsComplete(seat, color));

    /// <summary>Into an area of properties, in that colour.</summary>
    void Lay(DealtCard card, Pile from, int seat, string color)
    {
        from.Move(card, Properties(seat));
        colors[card.Id] = color;
    }

    /// <summary>Out of it. A card that stood for another is itself again.</summary>
    void Leave(DealtCard card, Pile from, Pile to)
    {
        from.Move(card, to);
        colors.Remove(card.Id);
        copies.Remove(card.Id);
    }

    void BeginTurn(int seat)
    {
        for (; inJail[seat] > 0 || mostMoves[seat] == 0; seat = Next(seat))
        {
            if (inJail[seat] > 0)
                inJail[seat]--;
            else
                EndTurnOf(seat);
        }
        (Turn, actor, isBurning, copied) = (seat, seat, false, null);
        (moves[seat], isShielded[seat]) = (0, false);
        var held = Hand(seat).Count;
        if (!getsNoCards[seat])
            Give(seat, held == 0 ? DealRules.CardsEach : DealRules.Draws);
        idleTurns = Hand(seat).Count > held ? 0 : idleTurns + 1;
    }

    void EndTurn()
    {
        EndTurnOf(actor);
        // Nobody draws any more, and nobody wants to play what is left.
        if (idleTurns > Seats)
            End();
        else
            BeginTurn(Next(actor));
    }

    void EndTurnOf(int seat) => (moves[seat], mostMoves[seat], getsNoCards[seat]) = (0, DealRules.Moves, false);

    void Give(int seat, int count)
    {
        for (; count > 0; count--)
        {
            if (Pack.Count == 0)
                TakeUp(discards, Pack);
            Draw(Hand(seat));
        }
    }

    /// <summary>After every change: buildings without a property are money again, and three complete sets win.</summary>
    void Settle()
    {
        for (var seat = 0; seat < Seats; seat++)
        {
            foreach (var building in Properties(seat).Dealt.Where(card => CountOf(seat, colors[card.Id]) == 0).ToArray())
                Leave(building, Properties(seat), Bank(seat));
        }
        lockedSets.RemoveWhere(set => CountOf(set.Seat, set.Color) == 0);
        if (Enumerable.Range(0, Seats).Any(seat => CompleteSets(seat).Count() >= DealRules.SetsToWin))
            End();
        else if (rules.ForcesPayments && deed is null && moves[actor] >= mostMoves[actor] && Hand(actor).Count > DealRules.MostInHand)
            isBurning = true;
    }

    void End()
    {
        if (State != TableState.Playing)
            return;
        (deed, isBurning) = (null, false);
        Score(Enumerable.Range(0, Seats).Select(seat => CompleteSets(seat).Count()));
    }
}
