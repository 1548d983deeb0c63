namespace Quorzel.Engine;

/// <summary>Plays one clip of its own and any number of one-shots over it. A missing clip plays nothing.</summary>
public sealed class SoundSource : Component
{
    readonly List<(Voice Voice, float Volume)> oneShots = [];

    [Copied]
    float volume = 1;

    [Copied]
    bool loop;
    Voice? voice;
    ClipStream? stream;

    static SoundMixer Mixer => GameHost.Current.Sound;

    public SoundClip? Clip { get; set; }

    public bool PlayWhenEnabled { get; set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            lock (Mixer.Lock)
            {
                if (voice is not null)
                    voice.Volume = volume;
                foreach (var (shot, factor) in oneShots)
                    shot.Volume = volume * factor;
            }
        }
    }

    public bool Loop
    {
        get => loop;
        set
        {
            loop = value;
            if (stream is not null)
                stream.Loop = value;
        }
    }

    /// <summary>Where the clip is, in seconds.</summary>
    public double Time
    {
        get => voice is { IsDone: false } ? stream!.Time : 0;
        set
        {
            lock (Mixer.Lock)
            {
                if (stream is not null)
                    stream.Time = value;
            }
        }
    }

    public bool IsPlaying => voice is { IsDone: false } || oneShots.Exists(shot => !shot.Voice.IsDone);

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        StopClip();
        if (Clip == null)
            return;
        stream = new ClipStream(Clip) { Loop = loop };
        voice = new Voice(stream) { Volume = volume };
        Mixer.Add(voice);
    }

    public void PlayOneShot(SoundClip? clip, float factor = 1)
    {
        if (clip != null)
            PlayOver(new ClipStream(clip), factor);
    }

    /// <summary>Plays a stream in place of the clip, until it or this source is stopped.</summary>
    internal Voice Play(ISampleStream endless)
    {
        StopClip();
        return PlayOver(endless, 1);
    }

    /// <summary>Ends the clip and every one-shot.</summary>
    public void Stop()
    {
        StopClip();
        foreach (var (shot, _) in oneShots)
            Mixer.Remove(shot);
        oneShots.Clear();
    }

    protected override void WhenEnabled()
    {
        if (PlayWhenEnabled)
            Play();
    }

    protected override void WhenDisabled() => Stop();

    /// <summary>Music is large, and something may still know this source.</summary>
    protected override void WhenDestroyed() => Clip = null;

    Voice PlayOver(ISampleStream sound, float factor)
    {
        oneShots.RemoveAll(shot => shot.Voice.IsDone);
        var shot = new Voice(sound) { Volume = volume * factor };
        oneShots.Add((shot, factor));
        Mixer.Add(shot);
        return shot;
    }

    void StopClip()
    {
        if (voice is not null)
            Mixer.Remove(voice);
        (voice, stream) = (null, null);
    }
}
