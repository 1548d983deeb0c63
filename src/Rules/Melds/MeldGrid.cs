using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>Cards that lie side by side in a row of the grid.</summary>
public sealed record GridGroup(int Row, int Start, IReadOnlyList<Card> Cards)
{
    /// <summary>The cell behind the last card.</summary>
    public int End => Start + Cards.Count;
}

/// <summary>
/// The common table of a game in which the melds of all players lie in rows of cells, with a free cell between them. Nothing in it
/// changes: an edit gives a new grid.
/// </summary>
public sealed partial class MeldGrid
{
    readonly Card?[][] rows;

    MeldGrid(Card?[][] rows) => this.rows = rows;

    /// <param name="rows">From the lowest on. What they lack at their ends is empty.</param>
    public MeldGrid(int columns, params IEnumerable<IEnumerable<Card?>> rows) =>
        this.rows = [.. rows.Select(row => row.Concat(Enumerable.Repeat<Card?>(null, columns)).Take(columns).ToArray())];

    public static MeldGrid Empty(int columns, int rowCount) => new(columns, Enumerable.Repeat<IEnumerable<Card?>>([], rowCount));

    /// <summary>Without jokers.</summary>
    public static HandRules Rules { get; } = new();

    public int Columns => rows[0].Length;

    public int RowCount => rows.Length;

    public IEnumerable<Card> Cards => rows.SelectMany(row => row).OfType<Card>();

    /// <summary>None outside the grid, and in empty cells.</summary>
    public Card? this[int row, int column] => row >= 0 && row < RowCount && column >= 0 && column < Columns ? rows[row][column] : null;

    public IReadOnlyList<Card?> RowAt(int row) => rows[row];

    /// <summary>A row as far as its last card.</summary>
    public IEnumerable<Card?> FilledPartOf(int row) => rows[row].Take(GroupsIn(row).LastOrDefault()?.End ?? 0);

    public IEnumerable<GridGroup> Groups => Enumerable.Range(0, RowCount).SelectMany(GroupsIn);

    public bool IsValid => Groups.All(group => Rules.IsMeld(group.Cards));

    public GridGroup? GroupAt(int row, int column) =>
        this[row, column] is null ? null : GroupsIn(row).First(group => group.Start <= column && column < group.End);

    public MeldGrid Without(IReadOnlyCollection<Card> cards) =>
        new([.. rows.Select(row => row.Select(card => card is { } known && cards.Contains(known) ? null : card).ToArray())]);

    /// <summary>Puts cards side by side into empty cells.</summary>
    /// <returns>None if there are not so many.</returns>
    public MeldGrid? Put(IReadOnlyList<Card> cards, int row, int column)
    {
        if (
            row < 0
            || row >= RowCount
            || column < 0
            || column + cards.Count > Columns
            || Enumerable.Range(column, cards.Count).Any(cell => rows[row][cell] is not null)
        )
            return null;
        var next = rows.Select(cells => (Card?[])cells.Clone()).ToArray();
        for (var i = 0; i < cards.Count; i++)
            next[row][column + i] = cards[i];
        return new(next);
    }

    /// <summary>Lays a new meld where there is room for it, and moves the others closer together if there is none.</summary>
    public MeldGrid? Lay(IReadOnlyList<Card> meld) => LayIn(this, meld) ?? LayIn(Compress(), meld);

    /// <summary>Packs every row to the left.</summary>
    public MeldGrid Compress() =>
        new([.. Enumerable.Range(0, RowCount).Select(row => Arrange([.. GroupsIn(row).Select(group => group with { Start = 0 })])!)]);

    static MeldGrid? LayIn(MeldGrid grid, IReadOnlyList<Card> meld)
    {
        for (var row = 0; row < grid.RowCount; row++)
        for (var column = 0; column + meld.Count <= grid.Columns; column++)
            if (Enumerable.Range(column - 1, meld.Count + 2).All(cell => grid[row, cell] is null))
                return grid.Put(meld, row, column);
        return null;
    }

    IEnumerable<GridGroup> GroupsIn(int row)
    {
        for (var start = 0; start < Columns; start++)
        {
            Card[] cards = [.. rows[row].Skip(start).TakeWhile(card => card is not null).Select(card => card!.Value)];
            if (cards.Length == 0)
                continue;
            yield return new(row, start, cards);
            start += cards.Length;
        }
    }

    /// <summary>A row with these groups in this order, each where it wants to be or as near as the others let it.</summary>
    /// <returns>None if they are too long for a row.</returns>
    Card?[]? Arrange(IReadOnlyList<GridGroup> groups)
    {
        var starts = new int[groups.Count];
        for (var (i, free) = (0, 0); i < starts.Length; free = starts[i] + groups[i].Cards.Count + 1, i++)
            starts[i] = Math.Max(groups[i].Start, free);
        for (var (i, end) = (starts.Length - 1, Columns); i >= 0; end = starts[i] - 1, i--)
            starts[i] = Math.Min(starts[i], end - groups[i].Cards.Count);
        if (starts.Length > 0 && starts[0] < 0)
            return null;
        var row = new Card?[Columns];
        for (var i = 0; i < starts.Length; i++)
        for (var card = 0; card < groups[i].Cards.Count; card++)
            row[starts[i] + card] = groups[i].Cards[card];
        return row;
    }
}
