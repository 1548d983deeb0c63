namespace Quorzel.Engine;

/// <summary>
/// Plays a station from the internet through the sound source on its object. Whoever was told that it started is
/// told that it ended; a failure comes after that.
/// </summary>
public class RadioPlayer : Component
{
    Reception? reception;
    Voice? voice;

    /// <summary>What the next <see cref="Play"/> plays.</summary>
    public RadioStation? Station { get; set; }

    /// <summary>Sets the volume, and may play clips while the station loads.</summary>
    public SoundSource Source => Object.GetOrAdd<SoundSource>();

    /// <summary>Whether the station is heard.</summary>
    public bool IsPlaying => voice is { IsDone: false };

    public event Action<RadioStation>? Started;

    /// <summary>The station ended, or was stopped while it played or loaded.</summary>
    public event Action<RadioStation>? Ended;

    public event Action<RadioStation, string>? Failed;
    public event Action<RadioStation, RadioSong>? SongChanged;

    public void Play()
    {
        Stop();
        if (Station is { } station && IsActiveAndEnabled)
            reception = new Reception(station);
    }

    public void Stop()
    {
        CancelCalls(Play);
        End();
    }

    /// <summary>Stops at once and plays again after some seconds.</summary>
    public void Restart(double after)
    {
        Stop();
        CallLater(Play, after);
    }

    protected override void WhenDisabled() => Stop();

    protected override void Step()
    {
        if (reception is not { } current)
            return;
        if (voice is null && current.Failure is { } failure && current.Sound.HasEnded)
        {
            reception = null;
            Guard.Raise(Failed, current.Station, failure);
            return;
        }
        if (voice is null && current.Sound.IsReady)
        {
            voice = Source.Play(current.Sound);
            Guard.Raise(Started, current.Station);
        }
        while (reception == current && voice is not null && current.TryTakeSong(out var song))
            Guard.Raise(SongChanged, current.Station, song);
        if (reception == current && voice is { IsDone: true })
            Finish(current);
    }

    void Finish(Reception current)
    {
        End();
        if (current.Failure is { } failure)
            Guard.Raise(Failed, current.Station, failure);
    }

    void End()
    {
        if (reception is not { } current)
            return;
        current.Stop();
        if (voice is not null)
            GameHost.Current.Sound.Remove(voice);
        (reception, voice) = (null, null);
        Guard.Raise(Ended, current.Station);
    }
}
