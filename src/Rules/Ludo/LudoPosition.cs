namespace Quorzel.Rules.Ludo;

/// <summary>How far each pawn has come. Nothing in it changes: a move gives a new position.</summary>
public sealed class LudoPosition
{
    public const int InYard = -1,
        WayOut = 6;

    readonly int[] steps;

    LudoPosition(int[] steps) => this.steps = steps;

    public static LudoPosition Begin { get; } = new([.. Enumerable.Repeat(InYard, LudoBoard.Pawns)]);

    /// <summary>The steps that a pawn has made since it entered, or -1 in the yard.</summary>
    public int this[int pawn] => steps[pawn];

    public int CellOf(int pawn) => steps[pawn] == InYard ? pawn : LudoBoard.CellAt(LudoBoard.ColourOf(pawn), steps[pawn]);

    public IEnumerable<int> PawnsOf(int colour) => Enumerable.Range(colour * LudoBoard.PawnsEach, LudoBoard.PawnsEach);

    public int HomeOf(int colour) => PawnsOf(colour).Count(pawn => steps[pawn] == LudoBoard.WayHome);

    /// <summary>A six brings a pawn out, and home is reached by exact count.</summary>
    public bool MayMove(int pawn, int die) => steps[pawn] == InYard ? die == WayOut : steps[pawn] + die <= LudoBoard.WayHome;

    /// <summary>The cells that the pawn steps on.</summary>
    public IReadOnlyList<int> PathOf(int pawn, int die)
    {
        var colour = LudoBoard.ColourOf(pawn);
        return steps[pawn] == InYard
            ? [LudoBoard.CellAt(colour, 0)]
            : [.. Enumerable.Range(steps[pawn] + 1, die).Select(step => LudoBoard.CellAt(colour, step))];
    }

    /// <summary>The pawns of others that go back to their yards.</summary>
    public IReadOnlyList<int> TakenBy(int pawn, int die)
    {
        var end = PathOf(pawn, die)[^1];
        return LudoBoard.SafeCells.Contains(end)
            ? []
            :
            [
                .. Enumerable
                    .Range(0, LudoBoard.Pawns)
                    .Where(other => LudoBoard.ColourOf(other) != LudoBoard.ColourOf(pawn) && CellOf(other) == end),
            ];
    }

    public LudoPosition Move(int pawn, int die)
    {
        var next = (int[])steps.Clone();
        foreach (var taken in TakenBy(pawn, die))
            next[taken] = InYard;
        next[pawn] = steps[pawn] == InYard ? 0 : steps[pawn] + die;
        return new(next);
    }
}
