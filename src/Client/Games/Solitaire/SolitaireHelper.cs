using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What holds in a match, as the table tells it.</summary>
static class SolitaireHelper
{
    static readonly PerRun<Flag> autoFinishedSeed = new(() => new());
    static readonly PerRun<SceneObject?> refusal = new(() => null);

    /// <summary>In units of the world: how far around a held card stacks are looked for, and how far a foundation may be, squared.</summary>
    public const float SmartMatchingSphereRadius = 0.9f,
        SmartMatchingDetectionDistance = 5;

    /// <summary>Says why a move isn't made, in place of what was said of the last one.</summary>
    public static void Refuse(string term)
    {
        refusal.Value.OrNull()?.Destroy();
        refusal.Value = ToastMessage.ShowDynamicToast(I18n.TFixer(term));
    }

    /// <summary>In an arena everybody has a table of his own, but races against the others.</summary>
    public static bool IsSinglePlayerGame() => GameStore.GetNumPlayers() == 1 && !GameStore.IsArena();

    public static bool IsMovesMatch() => GameStore.Read("match_type").ToText() == "moves";

    public static bool IsTimeMatch() => !IsMovesMatch();

    public static int GetPlayerRemainingMoves(int playerIndex) => OfSeat("player_remaining_moves", playerIndex);

    public static int GetMaxMovesAllowed() => (int)GameStore.Read("max_moves_allowed", 0);

    public static double GetMatchRemainingTime() => (double)GameStore.Read("remaining_match_time", 0);

    public static double GetTimeToLose() => (double)GameStore.Read("remaining_time_to_lose", 0);

    public static double GetLosingTimeLimit() => (double)GameStore.Read("losing_time_limit", 0);

    public static int GetTotalPenalties(int playerIndex) => OfSeat("total_penalty", playerIndex);

    public static int GetFreeUndoes(int playerIndex) => OfSeat("player_free_undos", playerIndex);

    public static int GetFreeUndoes() => (int)GameStore.Read("free_undos", 0);

    public static int GetTimePenalty() => (int)GameStore.Read("time_penalty", 0);

    public static int GetMovesPenalty() => (int)GameStore.Read("moves_penalty", 0);

    /// <summary>Cards find their place by themselves.</summary>
    public static bool IsSmartMatchingEnabled() =>
        IsSinglePlayerGame()
            ? SignedIn.Settings is { solitaire_smart_matching_single_player: true }
            : SignedIn.Settings is { solitaire_smart_matching: true };

    /// <summary>The server has played the last cards for the player.</summary>
    public static bool IsAutoFinishedSeed() => autoFinishedSeed.Value.IsSet;

    public static void SetAutoFinishedSeed(bool state) => autoFinishedSeed.Value.IsSet = state;

    public static void LogGameFinished() => Log("finish_game_button_clicked");

    public static void LogResignGame() => Log("resign_game_button_clicked");

    static void Log(string name) =>
        QuorzelHandlers.VarduneLog(
            new SolitaireLogs(name, new JObject { ["game_mode"] = IsSinglePlayerGame() ? "single-player" : "two-players" })
        );

    static int OfSeat(string key, int seat) => GameStore.Read(key) is JArray { Count: > 0 } values ? (int)values[seat] : 0;

    sealed class Flag
    {
        public bool IsSet { get; set; }
    }
}
