namespace Quorzel.LocalServer.Tables;

/// <summary>Who looks at a table, which decides what may be seen there.</summary>
/// <param name="Seat">Below 0 for whoever has none.</param>
readonly record struct Viewer(int Seat)
{
    /// <summary>Everybody who watches.</summary>
    public const int Watching = -1;

    /// <summary>A recording, which nobody gets before the game is over.</summary>
    public const int Recording = -2;

    /// <summary>A tester is also told the cards that are not shown.</summary>
    public bool IsTester { get; init; }

    /// <param name="seat">Below 0 for what is nobody's: watchers don't see that either.</param>
    public bool SeesCardsOf(int seat) => (seat >= 0 && seat == Seat) || Seat == Recording;
}
