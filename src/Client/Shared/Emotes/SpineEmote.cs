namespace Quorzel;

/// <summary>Has an emote move and sound once, whenever it is told to. One without a figure is just looked at for a while.</summary>
public sealed class SpineEmote : Component
{
    const float StillSeconds = 1.5f;

    SkeletonPlayer? figure;
    SoundSource? sound;
    Action? completed;
    bool isInitialized;

    /// <param name="loaded">Called at once.</param>
    public void Init(Action? loaded = null)
    {
        if (!isInitialized)
            GetEmoteComponents();
        isInitialized = true;
        Pause();
        loaded?.Invoke();
    }

    /// <summary>Plays from the beginning.</summary>
    /// <param name="completed">Called at the end, unless it has been played anew by then.</param>
    public void Play(Action? completed = null)
    {
        if (!isInitialized)
            Init();
        this.completed = completed;
        if (figure == null)
        {
            CancelCalls(Complete);
            CallLater(Complete, StillSeconds);
            return;
        }
        figure.Speed = 1;
        figure.Play(figure.FirstAnimation);
        PlayAudio();
    }

    /// <summary>Stands still as it is.</summary>
    public void Pause()
    {
        if (figure != null)
            figure.Speed = 0;
    }

    /// <summary>Stands still as it begins.</summary>
    public void ReRender()
    {
        if (!isInitialized)
            Init();
        completed = null;
        Pause();
        if (figure != null)
            figure.Play(figure.FirstAnimation);
        if (sound != null)
            sound.Stop();
    }

    void GetEmoteComponents()
    {
        (figure, sound) = (Object.Get<SkeletonPlayer>(), Object.Get<SoundSource>());
        if (figure != null)
            figure.Completed += _ => Complete();
    }

    // The recording keeps time with the figure from its first frame.
    void PlayAudio()
    {
        if (sound == null)
            return;
        sound.Volume = SoundManager.GetVolume();
        sound.Play();
    }

    void Complete()
    {
        var callback = completed;
        completed = null;
        callback?.Invoke();
    }
}
