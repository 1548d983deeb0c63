using System.Globalization;

namespace Quorzel;

public sealed partial class QuorzelRadio
{
    /// <summary>How often the player's eye is drawn to the radio.</summary>
    const int MaxCalls = 2;

    /// <summary>The button that opens the radio is to be noticed.</summary>
    public Signal CallsForAttention { get; } = new();

    /// <summary>Noise between the stations, each time another stretch of it.</summary>
    void PlayEffect()
    {
        if (Resources.Load<SoundClip>("Sounds/Radio/tuning") is not { } tuning || IsPlaying)
            return;
        Source.Clip = tuning;
        Source.Play();
        Source.Time = tuning.Length * Randomness.Generator().Next(1, 8) / 9;
    }

    void CallForAttention()
    {
        var calls = int.TryParse(StorageHelper.ReadStorage(StorageHelper.RadioAnimationKey), CultureInfo.InvariantCulture, out var known) ? known : 0;
        if (calls >= MaxCalls)
            return;
        StorageHelper.WriteStorage(StorageHelper.RadioAnimationKey, (calls + 1).ToString(CultureInfo.InvariantCulture));
        Source.PlayOneShot(Resources.Load<SoundClip>("Sounds/Radio/attention"));
        CallsForAttention.Raise();
    }
}
