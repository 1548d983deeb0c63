namespace Quorzel.Rules.Mines;

/// <summary>A field as its owner sees it, and the mines below. A cell is known by its line and its place in the line.</summary>
public sealed class MineField
{
    public const int Lines = 16,
        InLine = 9,
        Mines = 24;

    readonly HashSet<(int Line, int Place)> mines;
    readonly int[,] seen = new int[Lines, InLine];

    MineField(HashSet<(int, int)> mines)
    {
        this.mines = mines;
        for (var line = 0; line < Lines; line++)
        {
            for (var place = 0; place < InLine; place++)
                seen[line, place] = Cell.Hidden;
        }
    }

    /// <summary>What is seen of a cell: how many mines touch it, or one of <see cref="Cell"/>.</summary>
    public int this[int line, int place] => seen[line, place];

    /// <summary>All but the mines is open.</summary>
    public bool IsCleared { get; private set; }

    public int Opened { get; private set; }

    public static IEnumerable<(int Line, int Place)> All =>
        Enumerable.Range(0, Lines * InLine).Select(index => (index / InLine, index % InLine));

    /// <summary>An empty part lies open, and from there on nobody ever has to guess.</summary>
    public static MineField Create(Random random)
    {
        while (true)
        {
            var cells = All.ToArray();
            random.Shuffle(cells);
            var field = new MineField([.. cells.Take(Mines)]);
            var first = Array.FindIndex(cells, Mines, cell => field.Touching(cell) == 0);
            if (first < 0)
                continue;
            field.Open(cells[first]);
            var tried = field.Copy();
            while (!tried.IsCleared && new Deduction(tried).Safe is { Count: > 0 } safe)
            {
                foreach (var cell in safe)
                    tried.Open(cell);
            }
            if (tried.IsCleared)
                return field;
        }
    }

    /// <summary>The same mines, for another player.</summary>
    public MineField Copy()
    {
        var copy = new MineField(mines) { Opened = Opened };
        Array.Copy(seen, copy.seen, seen.Length);
        return copy;
    }

    public static IEnumerable<(int Line, int Place)> Around((int Line, int Place) cell)
    {
        for (var line = Math.Max(cell.Line - 1, 0); line <= Math.Min(cell.Line + 1, Lines - 1); line++)
        {
            for (var place = Math.Max(cell.Place - 1, 0); place <= Math.Min(cell.Place + 1, InLine - 1); place++)
            {
                if ((line, place) != cell)
                    yield return (line, place);
            }
        }
    }

    /// <summary>Opens a cell, and from an empty one all that lies around it.</summary>
    /// <returns>How many have been opened; −1 for a mine.</returns>
    public int Open((int Line, int Place) cell)
    {
        if (seen[cell.Line, cell.Place] != Cell.Hidden)
            return 0;
        if (mines.Contains(cell))
        {
            seen[cell.Line, cell.Place] = Cell.Mine;
            return -1;
        }
        var before = Opened;
        var next = new Stack<(int, int)>([cell]);
        while (next.TryPop(out var one))
        {
            var (line, place) = one;
            if (seen[line, place] != Cell.Hidden)
                continue;
            seen[line, place] = Touching(one);
            Opened++;
            if (seen[line, place] > 0)
                continue;
            foreach (var other in Around(one))
                next.Push(other);
        }
        IsCleared = Opened == Lines * InLine - mines.Count;
        return Opened - before;
    }

    int Touching((int, int) cell) => Around(cell).Count(mines.Contains);
}

/// <summary>What is seen of cells without a number.</summary>
public static class Cell
{
    public const int Mine = -1,
        Hidden = -2;
}
