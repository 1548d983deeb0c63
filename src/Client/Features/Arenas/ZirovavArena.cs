using Quorzel.Models;

namespace Quorzel;

/// <summary>The arena that the player is in, as its tables need it.</summary>
public static class ZirovavArena
{
    public const string Screen = "Zirovav", JoinedArenaPage = "JoinedArenaPage";

    static readonly PerRun<ArenaGame?> arenaGame = new(() => null);
    static readonly PerRun<(string Page, int Arena)?> initialPageDetails = new(() => null);

    public static ArenaGame? ArenaGame { get => arenaGame.Value; set => arenaGame.Value = value; }

    /// <summary>What the screen of the arenas opens with next.</summary>
    public static (string Page, int Arena)? InitialPageDetails { get => initialPageDetails.Value; set => initialPageDetails.Value = value; }
}
