namespace Quorzel;

/// <summary>How much of a turn is left. Until the state has told how long turns last, none is.</summary>
static class TurnTime
{
    static readonly string[] keys = ["state_tm_constant", "state_tm_factor", "game_options.play_timeout"];

    /// <summary>The seconds of a whole turn.</summary>
    public static float Full => GameStore.Exists(keys) ? GameStore.GetStateTimeout() : 0;

    public static float Share(float left, float full) => full > 0 ? Math.Clamp(left / full, 0, 1) : 0;
}
