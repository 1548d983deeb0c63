/*
 * Works out which hidden cells must be free of mines, reading only what the field shows. The
 * constructor does all the work: it turns open numbers into facts about the undecided cells around
 * them, learns from facts singly and in pairs, and repeats until a pass adds nothing. Cells opened
 * later need a new instance.
 */
namespace Quorzel.Rules.Mines;

/// <summary>What can be told from the numbers alone.</summary>
public sealed class Deduction
{
    readonly HashSet<(int, int)> safe = [],
        mined = [];

    public Deduction(MineField field)
    {
        for (var isNew = true; isNew; )
        {
            isNew = false;
            var facts = MineField
                .All.Where(cell => field[cell.Line, cell.Place] > 0)
                .Select(cell => FactOf(field, cell))
                .Where(fact => fact.Cells.Length > 0)
                .ToArray();
            foreach (var fact in facts)
                isNew |= Learn(fact);
            // What one number says of a part of another's cells tells of the rest.
            foreach (var fact in facts)
            {
                // If A and B hold one mine and A, B and C also hold one, C has none and is safe;
                // if the wider fact holds two, C is mined.
                foreach (
                    var wider in facts.Where(wider =>
                        wider.Cells.Length > fact.Cells.Length
                        && Array.TrueForAll(fact.Cells, cell => Array.IndexOf(wider.Cells, cell) >= 0)
                    )
                )
                {
                    isNew |= Learn(new([.. wider.Cells.Except(fact.Cells)], wider.Mines - fact.Mines));
                }
            }
        }
    }

    /// <summary>Hidden cells without a mine.</summary>
    public IReadOnlyCollection<(int Line, int Place)> Safe => safe;

    Fact FactOf(MineField field, (int Line, int Place) cell)
    {
        var around = MineField.Around(cell).ToArray();
        // Mines seen or deduced come off the number: a 3 beside one of them leaves 2 for the
        // undecided cells.
        var known = around.Count(other => field[other.Line, other.Place] == Cell.Mine || mined.Contains(other));
        return new(
            [.. around.Where(other => field[other.Line, other.Place] == Cell.Hidden && !mined.Contains(other) && !safe.Contains(other))],
            field[cell.Line, cell.Place] - known
        );
    }

    bool Learn(Fact fact)
    {
        var before = safe.Count + mined.Count;
        if (fact.Mines == 0)
            safe.UnionWith(fact.Cells);
        else if (fact.Mines == fact.Cells.Length)
            mined.UnionWith(fact.Cells);
        // Only growth counts as new, so the constructor's loop ends.
        return safe.Count + mined.Count > before;
    }

    /// <param name="Mines">How many of the cells have one.</param>
    readonly record struct Fact((int, int)[] Cells, int Mines);
}
