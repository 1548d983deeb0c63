namespace Quorzel.Haptics;

/// <summary>Short vibrations. A desktop has none, but the player's switch is kept for the devices that do.</summary>
public static class QuorzelHaptics
{
    static readonly PerRun<Func<bool>?> isEnabled = new(() => null);

    /// <summary>Says who knows whether the player wants them.</summary>
    public static void Initialize(Func<bool> hapticsEnabledFunction) => isEnabled.Value = hapticsEnabledFunction;

    public static bool IsHapticsEnabled() => isEnabled.Value?.Invoke() == true;

    /// <param name="forcePlay">For callers with a switch of their own.</param>
    public static void Vibrate(TapticFeedbackType feedbackType = TapticFeedbackType.ImpactFeedbackLight, bool forcePlay = false) { }
}
