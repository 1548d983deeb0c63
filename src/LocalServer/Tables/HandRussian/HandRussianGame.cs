using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.HandRussian;

/// <summary>
/// All melds lie on one grid, and whoever has laid one down may build on all of them. A turn lays at least one card, or draws one;
/// with a full hand or an empty deck one passes. The first empty hand wins, or the smallest after three rounds of passing.
/// </summary>
sealed partial class HandRussianGame : CardGame
{
    const int Columns = 16,
        RowCount = 10,
        FullHand = 20,
        RoundsOfPassing = 3;

    readonly Pile deck;

    /// <summary>The cards on the grid.</summary>
    readonly Dictionary<Card, DealtCard> laid = [];
    readonly bool[] isDown;
    MeldGrid grid = MeldGrid.Empty(Columns, RowCount);
    int passes;

    /// <summary>Whoever's turn it is has laid cards.</summary>
    bool hasLaid;

    HandRussianGame(GameSetup setup)
        : base(setup, setup.Players(2, 4)) => (deck, isDown) = (Pile("stack_deck"), new bool[Seats]);

    public override bool NeedsTime => true;

    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("HandRussian", setup => new HandRussianGame(setup));

    public override int PercentCompleted => 100 * laid.Count / Packs.WithoutJokers.Count;

    protected override IEnumerable<Card> CardsOfGame => Packs.WithoutJokers;

    protected override int CardsEach => 14;

    protected override bool IsPartnering => false;

    protected override bool IsDecided => true;

    protected override IReadOnlyCollection<int> Winners => SeatsWith(Scores.Max());

    bool MayPass => deck.Count == 0 || Hand(Turn).Count >= FullHand;

    public override void Deal()
    {
        base.Deal();
        Pack.MoveAll(deck);
        ShowDeal();
    }

    public override Outcome Act(int seat, JObject action)
    {
        if (State != TableState.Playing || seat != Turn)
            return Outcome.Refused;
        switch ((string?)action["action"])
        {
            case "change_stacks":
                if (action["stacks"] is not JObject rows || Read(rows) is not { } wanted || Change(seat, wanted) != Outcome.Done)
                    return Outcome.Refused;
                // Who has cards left may go on laying.
                if (Hand(seat).Count > 0)
                    return Outcome.Done;
                break;
            case "finish_turn" when hasLaid:
                break;
            case "take_card" when !hasLaid && !MayPass:
                deck.Move(deck.Dealt[0], Hand(seat));
                break;
            case "pass" when !hasLaid && MayPass:
                passes++;
                break;
            default:
                return Outcome.Refused;
        }
        if (Hand(seat).Count == 0 || passes >= RoundsOfPassing * Seats)
            Score(Enumerable.Range(0, Seats).Select(other => -Hand(other).Count));
        else
            BeginTurn(Next(seat));
        return Outcome.Done;
    }

    protected override void BeginHand() => BeginTurn(Next(Dealer));

    void BeginTurn(int seat) => (Turn, hasLaid) = (seat, false);

    /// <summary>Takes a new grid, if it has all cards of the old one, some of the player's, and nothing but melds.</summary>
    Outcome Change(int seat, MeldGrid wanted)
    {
        Card[] cards = [.. wanted.Cards],
            added = [.. cards.Except(laid.Keys)];
        if (cards.Length != laid.Count + added.Length || cards.Distinct().Count() < cards.Length || added.Length == 0 || !wanted.IsValid)
            return Outcome.Refused;
        DealtCard?[] own = [.. added.Select(card => Hand(seat).Find(card))];
        // Who has laid nothing yet lays down melds of his own first.
        if (
            own.Contains(null)
            || (
                !isDown[seat]
                && wanted.Groups.Any(group => group.Cards.Count(added.Contains) is var count && count > 0 && count < group.Cards.Count)
            )
        )
            return Outcome.Refused;
        foreach (var card in own)
        {
            Hand(seat).Dealt.Remove(card!);
            laid.Add(card!.Card, card);
        }
        (grid, hasLaid, isDown[seat], passes) = (wanted, true, true, 0);
        return Outcome.Done;
    }

    /// <summary>Clients send the rows that have changed, by their numbers, as the values of their cards.</summary>
    MeldGrid? Read(JObject changed)
    {
        var rows = Enumerable
            .Range(0, RowCount)
            .Select(row =>
                changed[$"{row}"] is JArray cells
                    ? cells.Select(cell => cell.Type == JTokenType.Null ? (Card?)null : new Card((int)cell)).ToArray()
                    : [.. grid.RowAt(row)]
            )
            .ToArray();
        return rows.Any(row => row.Length > Columns) ? null : new(Columns, rows);
    }
}
