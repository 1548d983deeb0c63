namespace Quorzel.Rules.Zadezuza;

/// <summary>
/// The cells by number: 0 to 75 are the track, which all follow upwards; from 77 on lie the lanes in which marbles are safe, and
/// below 0 the bases in which they wait. A seat is one of four, or one of two that sit opposite each other.
/// </summary>
public static class MarbleBoard
{
    public const int MarblesEach = 4,
        Track = 76,
        FirstOfLanes = 77;

    /// <summary>A marble enters its lane two cells before it would be back at its start.</summary>
    const int EntryBeforeStart = 2;

    public static int SeatOf(int marble) => marble / MarblesEach;

    /// <summary>Where the marble waits to be brought down.</summary>
    public static int BaseOf(int marble) => -(marble + 1);

    /// <summary>The cell on which a seat's marbles come down. Standing there, they can't be passed.</summary>
    public static int StartOf(int seat, int seats) => seat * Track / seats;

    /// <summary>The last cell of the track for a seat's marbles.</summary>
    public static int EntryOf(int seat, int seats) => (StartOf(seat, seats) + Track - EntryBeforeStart) % Track;

    /// <summary>The first of the four cells of a seat's lane.</summary>
    public static int LaneOf(int seat, int seats) => FirstOfLanes + seat * MarblesEach * (seats == 2 ? 2 : 1);

    public static bool IsTrack(int cell) => cell is >= 0 and < Track;

    public static bool IsLane(int cell) => cell >= FirstOfLanes;

    /// <summary>The next cell of a seat's marble, which may lie past the end of its lane.</summary>
    /// <param name="mayEnter">At its entry it turns into its lane, and does not go round again.</param>
    public static int Next(int cell, int seat, int seats, bool isBack, bool mayEnter)
    {
        if (!isBack && mayEnter && cell == EntryOf(seat, seats))
            return LaneOf(seat, seats);
        return IsLane(cell) ? cell + (isBack ? -1 : 1) : (cell + (isBack ? Track - 1 : 1)) % Track;
    }

    /// <summary>The cells that a marble comes to, one for each step.</summary>
    /// <param name="steps">Below 0 it goes back.</param>
    public static int[] PathFrom(int cell, int seat, int seats, int steps, bool mayEnter)
    {
        var path = new int[Math.Abs(steps)];
        for (var step = 0; step < path.Length; step++)
            path[step] = cell = Next(cell, seat, seats, steps < 0, mayEnter);
        return path;
    }
}
