namespace Quorzel.Rules.Ludo;

/// <summary>
/// The cells by number: 0 to 15 are the spots in the yards, 16 to 67 the track, and then come for each colour five cells
/// that only it may enter, and its home.
/// </summary>
public static class LudoBoard
{
    public const int Colours = 4,
        PawnsEach = 4,
        Pawns = Colours * PawnsEach;

    public const int FirstOfTrack = 16;

    const int Track = 52,
        BetweenStarts = Track / Colours,
        FirstOfLanes = FirstOfTrack + Track,
        Lane = 6,
        FromStartToStar = 8;

    /// <summary>How many steps it is home from the cell where a colour enters, and the last of them on the track.</summary>
    public const int WayHome = 56,
        LastOnTrack = 50;

    /// <summary>Nobody is taken on the starts and the stars.</summary>
    public static IReadOnlyList<int> SafeCells { get; } =
    [.. Enumerable.Range(0, Colours).SelectMany(colour => new[] { CellAt(colour, 0), CellAt(colour, FromStartToStar) })];

    public static int ColourOf(int pawn) => pawn / PawnsEach;

    public static int HomeOf(int colour) => CellAt(colour, WayHome);

    /// <summary>The cell where a colour is after so many steps.</summary>
    public static int CellAt(int colour, int steps) =>
        steps <= LastOnTrack
            ? FirstOfTrack + (colour * BetweenStarts + steps) % Track
            : FirstOfLanes + colour * Lane + steps - LastOnTrack - 1;

    /// <summary>The colour that a seat plays; two players sit opposite each other.</summary>
    public static int ColourOfSeat(int seat, int seats) => seats == 2 ? 2 * seat : seat;
}
