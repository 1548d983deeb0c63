namespace Quorzel.Rules.Tawla;

/// <summary>
/// Where all pawns lie. Nothing in it changes: a step gives a new position. Cells 1 to 24 are the points, which seat 0
/// goes up and seat 1 down; 25 and 0 are the boxes where they end.
/// </summary>
public sealed class TawlaPosition
{
    public const int PawnsEach = 15,
        Cells = 26,
        Box = 25,
        LastQuarter = 19;

    /// <summary>Behind the cells lie the pawns that were taken from each seat.</summary>
    readonly int[][] places;

    TawlaPosition(int[][] places) => this.places = places;

    /// <summary>The pawns of a place, the lowest first.</summary>
    public IReadOnlyList<int> this[int place] => places[place];

    /// <param name="owners">Whose pawns lie at each place, the lowest first.</param>
    public static TawlaPosition Of(params IEnumerable<(int Place, int[] Owners)> owners)
    {
        var places = Enumerable.Repeat<int[]>([], Cells + 2).ToArray();
        int[] next = [0, PawnsEach];
        foreach (var (place, pawns) in owners)
            places[place] = [.. pawns.Select(seat => next[seat]++)];
        return new(places);
    }

    /// <param name="start">How many pawns each seat has on the cells of its way; the others are in its box.</param>
    public static TawlaPosition ForBoth(params (int Way, int Count)[] start) =>
        Of(
            Enumerable
                .Range(0, 2)
                .SelectMany(seat =>
                    start
                        .Append((Way: Box, Count: PawnsEach - start.Sum(part => part.Count)))
                        .Select(part => (CellAt(seat, part.Way), Enumerable.Repeat(seat, part.Count).ToArray()))
                )
        );

    public static int OwnerOf(int pawn) => pawn < PawnsEach ? 0 : 1;

    /// <summary>The cell that a seat reaches after so many steps from outside the board; 0 is where its taken pawns lie.</summary>
    public static int CellAt(int seat, int way) =>
        way == 0 ? Cells + seat
        : seat == 0 ? way
        : Box - way;

    /// <summary>The seat whose pawn lies on top, or -1.</summary>
    public int HolderOf(int place) => places[place] is [.., var top] ? OwnerOf(top) : -1;

    public int CountOf(int seat, int place)
    {
        var count = 0;
        foreach (var pawn in places[place])
            if (OwnerOf(pawn) == seat)
                count++;
        return count;
    }

    public int CountAt(int seat, int way) => CountOf(seat, CellAt(seat, way));

    /// <summary>Moves the top pawn.</summary>
    /// <param name="takes">Whatever lies on the cell is taken off the board.</param>
    public TawlaPosition Move(int from, int to, bool takes = false)
    {
        var next = (int[][])places.Clone();
        var pawn = places[from][^1];
        next[from] = places[from][..^1];
        if (takes)
        {
            foreach (var taken in places[to])
            {
                var beside = Cells + OwnerOf(taken);
                next[beside] = [.. next[beside], taken];
            }
        }
        next[to] = takes ? [pawn] : [.. places[to], pawn];
        return new(next);
    }

    /// <summary>The same for positions that differ only in which pawns of a colour lie where.</summary>
    internal string Shape() => string.Create(places.Length, places, static (text, places) =>
        {
            for (var i = 0; i < places.Length; i++)
            {
                var pawns = places[i];
                text[i] = pawns.Length == 0 ? '\0' : (char)(pawns.Length | OwnerOf(pawns[0]) << 5 | OwnerOf(pawns[^1]) << 6 | 1 << 7);
            }
        });
}
