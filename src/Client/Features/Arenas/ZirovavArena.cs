using Quorzel.Models;

namespace Quorzel;

/// <summary>The arena that the player is in, wherever the player is, and the screen on which arenas are found, joined and followed.</summary>
sealed partial class ZirovavArena
{
    public const string Screen = "Zirovav",
        GameModuleName = "Solitaire";

    static readonly PerRun<ArenaGame?> arenaGame = new(() => null);
    static readonly PerRun<bool> isInActiveArena = new(() => false);
    static readonly PerRun<(Page Page, long Arena)?> initialPageDetails = new(() => null);
    static readonly PerRun<Signal<ArenaGame>> updated = new(() => new()),
        scored = new(() => new());

    public static ArenaGame? ArenaGame
    {
        get => arenaGame.Value;
        set => arenaGame.Value = value;
    }

    /// <summary>Scores that come late make an arena too, but not one that the player is in.</summary>
    public static bool IsInActiveArena => isInActiveArena.Value;

    /// <summary>What the screen opens with next, if not with the list.</summary>
    public static (Page Page, long Arena)? InitialPageDetails
    {
        get => initialPageDetails.Value;
        set => initialPageDetails.Value = value;
    }

    public static Signal<ArenaGame> OnArenaGameUpdated => updated.Value;

    public static Signal<ArenaGame> OnArenaScoresUpdated => scored.Value;

    public static bool IsLocalPlayerFinished() => Me(ArenaGame)?.state == PlayerState.finished;

    public static bool IsIn(ArenaGame game) => Me(game) is not null;

    public static void UpdateActiveArenaGame(ArenaGame game)
    {
        ArenaGame = game;
        isInActiveArena.Value = true;
        game.joined = IsIn(game);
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
        isInActiveArena.Value = false;
        LocationHelper.SendLocation();
        Instance?.WhenStill(Instance.ShowThatPlayerLeft);
    }

    /// <summary>Somebody else may sign in next.</summary>
    public static void Forget()
    {
        ArenaGame = null;
        isInActiveArena.Value = false;
        InitialPageDetails = null;
    }

    static ArenaUser? Me(ArenaGame? game) => game?.players.Find(player => player.id == SignedIn.User?.id);
}
