namespace Quorzel.Shared.UI.Chat;

/// <summary>Plays a clip that may be halted and moved, through the sound source on its object.</summary>
sealed class ClipPlayer : Component
{
    double place;
    SoundClip? clip;

    /// <summary>Another one waits at its beginning.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            Pause();
            (clip, place) = (value, 0);
        }
    }

    public double Length => clip == null ? 0 : clip.Length;

    public bool IsPlaying { get; private set; }

    /// <summary>Where it is, from 0 to 1.</summary>
    public float Share
    {
        get => Length > 0 ? (float)(Place / Length) : 0;
        set
        {
            place = value * Length;
            if (IsPlaying)
                Source.Time = place;
        }
    }

    /// <summary>It was played to its end, and is at its beginning again.</summary>
    public Signal Finished { get; } = new();

    double Place => IsPlaying ? Source.Time : place;

    SoundSource Source => Object.GetOrAdd<SoundSource>();

    public void Toggle()
    {
        if (IsPlaying)
            Pause();
        else
            Play();
    }

    public void Play()
    {
        if (clip == null)
            return;
        Source.Clip = clip;
        Source.Play();
        Source.Time = place;
        IsPlaying = true;
    }

    public void Pause()
    {
        place = Place;
        IsPlaying = false;
        Source.Stop();
    }

    protected override void Step()
    {
        if (!IsPlaying || Source.IsPlaying)
            return;
        (IsPlaying, place) = (false, 0);
        Finished.Raise();
    }

    protected override void WhenDisabled() => (IsPlaying, place) = (false, 0);
}
