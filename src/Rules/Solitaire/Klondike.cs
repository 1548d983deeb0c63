/*
 * Deals a pack into seven columns and a talon, judges and scores moves, and suggests the next one.
 * Move in the base class asks MayMove, keeps the position with Remember, shifts the cards and
 * calls Moved for the points; Draw calls Remember itself. Draw counts pages, Moved sets them back
 * to 0, and Best reads them to know when more turning is useless.
 */
using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Solitaire;

/// <summary>
/// Seven columns, built downwards in turning colours, and four foundations, built upwards in suit. Three cards are turned at a
/// time, as often as one likes, but after three times for points.
/// </summary>
public sealed class Klondike : Patience
{
    public const int Columns = 7,
        Page = 3,
        FreeFlips = 3;
    public const string Talon = "talon",
        Waste = "waste";

    const int King = 12;

    /// <summary>Turned since the last card was laid.</summary>
    int pages;

    /// <param name="ids">For each card of the pack, the piece that shows it.</param>
    public Klondike(IReadOnlyList<Card> shuffled, IReadOnlyList<int> ids)
        : base([.. Foundations, .. Tableau, Waste, Talon])
    {
        var next = 0;
        for (var column = 0; column < Columns; column++)
        {
            var stack = Stacks[Tableau[column]];
            // Column 0 gets one card and column 6 seven, 28 in all; as many are closed as the
            // column's number, so the last one lies open.
            while (stack.Cards.Count <= column)
                stack.Cards.Add(new(ids[next], shuffled[next++]));
            stack.Closed = column;
        }
        for (; next < shuffled.Count; next++)
            Stacks[Talon].Cards.Add(new(ids[next], shuffled[next]));
    }

    public static IReadOnlyList<string> Foundations { get; } = [.. Enumerable.Range(0, 4).Select(i => $"foundation_{i}")];

    public static IReadOnlyList<string> Tableau { get; } = [.. Enumerable.Range(0, Columns).Select(i => $"tableau_{i}")];

    /// <summary>How often the waste may still be taken up for nothing.</summary>
    public int FreeFlipsLeft { get; private set; } = FreeFlips;

    public override bool IsWon => Foundations.Sum(name => Stacks[name].Cards.Count) == Card.Pack.Count;

    /// <summary>All cards are open, so what is left needs no thought.</summary>
    public bool IsOpen => Tableau.All(name => Stacks[name].Closed == 0) && Stacks[Talon].Cards.Count == 0 && Stacks[Waste].Cards.Count == 0;

    public override bool MayMove(PatienceStack from, int index, PatienceStack to)
    {
        var card = from.Cards[index];
        if (from.Name == Talon || to.Name is Talon or Waste)
            return false;
        // Just the top card of a stack may go up: an ace (0) on an empty foundation, or else the
        // next of the suit, such as a 5 (4) on a 4 (3).
        if (IsFoundation(to))
            return index == from.Cards.Count - 1
                && (to.Top is { } top ? top.Card.Suit == card.Card.Suit && top.Rank + 1 == card.Rank : card.Rank == 0);
        if (from.Name == Waste && index < from.Cards.Count - 1)
            return false;
        // The cards above the index need no check within a column, as those that lie open there
        // were laid by this same rule.
        return to.Top is { } last ? last.IsRed != card.IsRed && last.Rank == card.Rank + 1 : card.Rank == King;
    }

    public override bool Draw()
    {
        var (talon, waste) = (Stacks[Talon], Stacks[Waste]);
        if (talon.Cards.Count + waste.Cards.Count == 0)
            return false;
        // Has to come before the pages and stacks change, or Undo would bring back the wrong
        // state.
        Remember();
        pages++;
        if (talon.Cards.Count > 0)
        {
            waste.Cards.AddRange(talon.Cards.Take(Page));
            talon.Cards.RemoveRange(0, Math.Min(Page, talon.Cards.Count));
            return true;
        }
        waste.Give(0, talon);
        if (FreeFlipsLeft > 0)
            FreeFlipsLeft--;
        else
            Count(-20, Waste);
        return true;
    }

    public override PatienceMove? Best()
    {
        var columns = Tableau.Select(name => Stacks[name]).ToArray();
        var waste = Stacks[Waste];
        // Clearing a column without closed cards helps only if a king can use the space, so one
        // must be on top of the waste or lie on closed cards.
        var isKingWaiting = columns.Any(column => column.Closed > 0 && column.Cards[column.Closed].Rank == King) || waste.Top?.Rank == King;
        // The first step that finds a move decides. Open runs move whole, from the column with the
        // most closed cards first, to turn one up. Cards that may still be needed go up only when
        // columns and waste offer nothing. With 24 cards left, turning ends once pages exceed 24 /
        // 3 + 2 = 10.
        return Tops().Where(IsSafe).Select(Up).FirstOrDefault(move => move is not null)
            ?? columns
                .Where(column => column.Closed > 0 || (isKingWaiting && column.Cards.Count > 0 && column.Cards[0].Rank != King))
                .OrderByDescending(column => column.Closed)
                .Select(column => Onto(column, column.Closed))
                .FirstOrDefault(move => move is not null)
            ?? (waste.Cards.Count > 0 ? Onto(waste, waste.Cards.Count - 1) : null)
            ?? Tops().Select(Up).FirstOrDefault(move => move is not null)
            ?? (IsTurningInCircles ? null : PatienceMove.Draw);

        IEnumerable<PatienceStack> Tops() => columns.Append(waste).Where(stack => stack.Cards.Count > 0);

        PatienceMove? Up(PatienceStack from) => To(from, from.Cards.Count - 1, Foundations);

        PatienceMove? Onto(PatienceStack from, int index) => To(from, index, Tableau);

        PatienceMove? To(PatienceStack from, int index, IEnumerable<string> targets) =>
            targets.FirstOrDefault(name => name != from.Name && MayMove(from, index, Stacks[name])) is { } to
                ? new(from.Name, from.Cards[index].Id, to)
                : null;
    }

    /// <summary>Whatever can be turned has been seen since the last move.</summary>
    bool IsTurningInCircles => Stacks[Talon].Cards.Count + Stacks[Waste].Cards.Count is var left && (left == 0 || pages > left / Page + 2);

    protected override Action KeepRest()
    {
        var before = (FreeFlipsLeft, pages);
        return () => (FreeFlipsLeft, pages) = before;
    }

    protected override void Moved(PatienceStack from, PatienceStack to, bool hasTurned)
    {
        pages = 0;
        // One branch at most applies: from the waste to a foundation brings 10, not 15, and
        // between foundations nothing.
        if (IsFoundation(to) && !IsFoundation(from))
            Count(10, to.Name);
        else if (from.Name == Waste)
            Count(5, to.Name);
        else if (IsFoundation(from) && !IsFoundation(to))
            Count(-15, from.Name);
        if (hasTurned)
            Count(5, from.Name);
    }

    /// <summary>Nobody will need the card to lay another on it.</summary>
    bool IsSafe(PatienceStack stack)
    {
        var card = stack.Top!.Value;
        // What could lie on this card is one rank lower and of the other colour, so both
        // foundations of that colour must have got that far: a red 6 (5) waits for both black 5s
        // (4).
        return Foundations
                .Select(name => Stacks[name].Top)
                .Count(top => top is { } last && last.IsRed != card.IsRed && last.Rank >= card.Rank - 1) == 2
            || card.Rank < 2;
    }

    static bool IsFoundation(PatienceStack stack) => stack.Name.StartsWith("foundation", StringComparison.Ordinal);
}
