using System.Globalization;

namespace Quorzel;

public sealed partial class QuorzelRadio
{
    /// <summary>How often the player's eye is drawn to the radio.</summary>
    const int MaxCalls = 2;

    /// <summary>No station has been chosen yet.</summary>
    bool isNew;

    /// <summary>Noise between the stations, each time another stretch of it.</summary>
    void PlayEffect()
    {
        if (Resources.Load<SoundClip>("Sounds/Radio/tuning") is not { } tuning || IsPlaying)
            return;
        Source.Clip = tuning;
        Source.Play();
        Source.Time = tuning.Length * Randomness.Generator().Next(1, 8) / 9;
    }

    /// <summary>Whether the button that opens the radio is to be noticed now. Plays the sound for it, too.</summary>
    public bool CallForAttention()
    {
        var calls = int.TryParse(StorageHelper.ReadStorage(StorageHelper.RadioAnimationKey), CultureInfo.InvariantCulture, out var known)
            ? known
            : 0;
        if (!isNew || calls >= MaxCalls)
            return false;
        isNew = false;
        StorageHelper.WriteStorage(StorageHelper.RadioAnimationKey, (calls + 1).ToString(CultureInfo.InvariantCulture));
        Source.PlayOneShot(Resources.Load<SoundClip>("Sounds/Radio/attention"));
        return true;
    }
}
