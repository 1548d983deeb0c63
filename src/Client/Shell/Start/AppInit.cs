using Quorzel.Utilities;

namespace Quorzel;

/// <summary>Sets the process up once, and follows its pauses and its end.</summary>
public sealed partial class AppInit : DoNotDestroy<AppInit>
{
    static readonly PerRun<long> focusTime = new(() => 0), pauseTime = new(() => 0);
    static readonly PerRun<Signal> focused = new(() => new());
    static readonly PerRun<Routes?> table = new(() => new());

    /// <summary>None while an account is about to be deleted: links are ignored then.</summary>
    public static Routes? routes
    {
        get => table.Value;
        set => table.Value = value;
    }

    /// <summary>Local time in milliseconds.</summary>
    public static long lastFocusTime => focusTime.Value;

    /// <summary>Local time in milliseconds.</summary>
    public static long lastPauseTime => pauseTime.Value;

    /// <summary>The application came back from the background.</summary>
    public static Signal applicationFocusEvent => focused.Value;
}
