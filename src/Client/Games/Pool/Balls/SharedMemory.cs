using Quorzel.Rules.Physics;

namespace Quorzel.Games.Pool;

/// <summary>The rack that is being played, as the server has it.</summary>
sealed class QuickMatch
{
    public ExternalPhysics.Pool.SceneInfo Scene { get; set; } = new();

    public GameInfo GameInfo { get; } = new();
}

sealed class GameInfo
{
    public IReadOnlyList<int> PottedBalls { get; set; } = [];
}

/// <summary>What the parts of the table share, and how the player likes to aim.</summary>
static class SharedMemory
{
    const int UsualSensitivity = 3,
        FullSensitivity = 6;

    static readonly PerRun<QuickMatch?> match = new(() => null);

    static Preferences Preferences => GameHost.Current.Preferences;

    /// <summary>None until the balls of a rack have been laid out.</summary>
    public static QuickMatch? QuickMatchArguments
    {
        get => match.Value;
        set => match.Value = value;
    }

    public static bool SimulatePhysics => Quorzel.Pool.ClientSidePredictionEnabled() && !GameStore.recording;

    public static int CueSensitiveInt => (int)Preferences.GetNumber(StorageHelper.PoolCueSensitive, UsualSensitivity);

    /// <summary>How far the cue turns with the finger: 1 is as far.</summary>
    public static float CueSensitive => (float)CueSensitiveInt / FullSensitivity;

    public static bool TouchToAim => IsOn(StorageHelper.PoolTouchAim, usual: 1);

    public static bool TouchToShoot => IsOn(StorageHelper.PoolTouchShoot, usual: 0);

    public static bool Wheel => IsOn(StorageHelper.PoolSettingAimWheel, usual: 1);

    public static void SetCueSensitive(int sensitive) => Preferences.Set(StorageHelper.PoolCueSensitive, sensitive);

    public static void SetTouchToAim(bool enable) => Preferences.Set(StorageHelper.PoolTouchAim, enable ? 1 : 0);

    public static void SetTouchToShoot(bool enable) => Preferences.Set(StorageHelper.PoolTouchShoot, enable ? 1 : 0);

    public static void SetWheel(bool enable) => Preferences.Set(StorageHelper.PoolSettingAimWheel, enable ? 1 : 0);

    static bool IsOn(string setting, int usual) => (int)Preferences.GetNumber(setting, usual) == 1;
}
