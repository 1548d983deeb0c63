using static Quorzel.Rules.Zadezuza.MarbleBoard;

namespace Quorzel.Rules.Zadezuza;

/// <summary>Where all marbles stand. Nothing in it changes: a move gives a new position.</summary>
public sealed class MarblePosition
{
    readonly int[] cells;

    MarblePosition(int[] cells) => this.cells = cells;

    public static MarblePosition Begin(int seats) => new([.. Enumerable.Range(0, seats * MarblesEach).Select(BaseOf)]);

    /// <param name="cells">One for each marble.</param>
    public static MarblePosition Of(params IEnumerable<int> cells) => new([.. cells]);

    public IReadOnlyList<int> Cells => cells;

    public int Seats => cells.Length / MarblesEach;

    public int this[int marble] => cells[marble];

    public static IEnumerable<int> MarblesOf(int seat) => Enumerable.Range(seat * MarblesEach, MarblesEach);

    /// <summary>How many of a seat's marbles are safe in its lane.</summary>
    public int HomeOf(int seat) => MarblesOf(seat).Count(marble => IsLane(cells[marble]));

    public bool IsDone(int seat) => HomeOf(seat) == MarblesEach;

    /// <summary>Whoever has all marbles home plays for the partner.</summary>
    public int PlaysFor(int seat) => Seats == 4 && IsDone(seat) ? (seat + 2) % 4 : seat;

    public int? MarbleOn(int cell) => Array.IndexOf(cells, cell) is var marble && marble >= 0 ? marble : null;

    /// <summary>Nobody passes it, takes it or changes places with it.</summary>
    public bool IsBlock(int marble) => cells[marble] == StartOf(SeatOf(marble), Seats);

    /// <summary>The cells that a marble comes to, or null if it can't go so far.</summary>
    /// <param name="mayEnter">Others that move it keep it on the track.</param>
    public int[]? WayOf(int marble, int steps, bool mayEnter = true)
    {
        var (seat, from) = (SeatOf(marble), cells[marble]);
        if (from < 0 || (IsLane(from) && steps < 0))
            return null;
        var way = PathFrom(from, seat, Seats, steps, mayEnter);
        if (way[^1] >= LaneOf(seat, Seats) + MarblesEach)
            return null;
        // In a lane marbles stay in line.
        if (way.Any(cell => MarbleOn(cell) is { } other && (IsLane(cell) || IsBlock(other))))
            return null;
        return MarbleOn(way[^1]) is { } taken && SeatOf(taken) == seat ? null : way;
    }

    /// <param name="takesAll">Whatever stands on the way goes back to its base, and not only what stands at its end.</param>
    public MarblePosition Go(int marble, int[] way, bool takesAll = false)
    {
        var next = (int[])cells.Clone();
        foreach (var cell in takesAll ? way : [way[^1]])
            if (MarbleOn(cell) is { } taken)
                next[taken] = BaseOf(taken);
        next[marble] = way[^1];
        return new(next);
    }

    public bool MayComeDown(int marble) =>
        cells[marble] < 0 && (MarbleOn(StartOf(SeatOf(marble), Seats)) is not { } other || SeatOf(other) != SeatOf(marble));

    public MarblePosition ComeDown(int marble) => Go(marble, [StartOf(SeatOf(marble), Seats)]);

    /// <summary>Whether a jack may take this marble to another place.</summary>
    public bool MayChange(int marble) => IsTrack(cells[marble]) && !IsBlock(marble);

    public MarblePosition Change(int marble, int other)
    {
        var next = (int[])cells.Clone();
        (next[marble], next[other]) = (cells[other], cells[marble]);
        return new(next);
    }
}
