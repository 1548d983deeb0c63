using Quorzel.Models;

namespace Quorzel;

/// <summary>The arena that the player is in, wherever the player is.</summary>
public static class ZirovavArena
{
    public const string Screen = "Zirovav", JoinedArenaPage = "JoinedArenaPage";

    static readonly PerRun<ArenaGame?> arenaGame = new(() => null);
    static readonly PerRun<(string Page, int Arena)?> initialPageDetails = new(() => null);
    static readonly PerRun<Signal<ArenaGame>> updated = new(() => new()), scored = new(() => new());

    public static ArenaGame? ArenaGame { get => arenaGame.Value; set => arenaGame.Value = value; }

    /// <summary>What the screen of the arenas opens with next.</summary>
    public static (string Page, int Arena)? InitialPageDetails { get => initialPageDetails.Value; set => initialPageDetails.Value = value; }

    public static bool IsInActiveArena => ArenaGame is not null;

    public static Signal<ArenaGame> OnArenaGameUpdated => updated.Value;

    public static Signal<ArenaGame> OnArenaScoresUpdated => scored.Value;

    public static bool IsLocalPlayerFinished() => Me(ArenaGame)?.state == PlayerState.finished;

    public static void UpdateActiveArenaGame(ArenaGame game)
    {
        ArenaGame = game;
        game.joined = Me(game) is not null;
        if (game.joined)
            game.active_arena_id = game.id;
        OnArenaGameUpdated.Raise(game);
    }

    /// <summary>Whoever is out keeps the scores of the own last round.</summary>
    /// <param name="scores">By user.</param>
    public static void UpdateActiveArenaGameScore(Dictionary<long, float> scores, int targetScore)
    {
        var game = ArenaGame ??= new();
        if (IsLocalPlayerFinished())
            return;
        (game.scores, game.target_score) = (scores, targetScore);
        OnArenaScoresUpdated.Raise(game);
    }

    public static void OnArenaLeft()
    {
        ArenaGame = null;
        LocationHelper.SendLocation();
    }

    /// <summary>Shows the arena that the player is in.</summary>
    public static void GoToJoinedArena()
    {
        InitialPageDetails = (JoinedArenaPage, ArenaGame?.id ?? -1);
        OurSceneManager.GoToScene(Screen, LocationHelper.SendLocation);
    }

    static ArenaUser? Me(ArenaGame? game) => game?.players.Find(player => player.id == SignedIn.User?.id);
}
