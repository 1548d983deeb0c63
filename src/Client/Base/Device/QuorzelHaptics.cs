namespace Quorzel.Haptics;

/// <summary>Short vibrations. A desktop has none, but the player's switch is kept for the devices that do.</summary>
public static class QuorzelHaptics
{
    static readonly PerRun<Func<bool>?> isEnabled = new(() => null);

    /// <summary>Whether this device can vibrate at all.</summary>
    public static bool IsSupported => false;

    /// <summary>Says who knows whether the player wants them.</summary>
    public static void Initialize(Func<bool> hapticsEnabledFunction) => isEnabled.Value = hapticsEnabledFunction;

    public static bool IsHapticsEnabled() => isEnabled.Value?.Invoke() == true;

    /// <param name="forcePlay">For callers with a switch of their own.</param>
    public static void Vibrate(TapticFeedbackType feedbackType = TapticFeedbackType.ImpactFeedbackLight, bool forcePlay = false) { }

    /// <inheritdoc cref="Vibrate"/>
    public static void VibrateAndroidOneShot(long milliseconds, int amplitude, bool forcePlay = false) { }

    /// <param name="pattern">Milliseconds of rest and of vibration by turns.</param>
    /// <param name="repeat">Where it begins anew; −1 never does.</param>
    /// <param name="forcePlay">As for <see cref="Vibrate"/>.</param>
    public static void VibrateAndroidPattern(long[] pattern, int repeat, bool forcePlay = false) { }

    public static void CancelVibration() { }
}
