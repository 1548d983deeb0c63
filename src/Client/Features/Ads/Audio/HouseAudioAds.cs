namespace Quorzel.Ads;

/// <summary>The desktop's own: tunes of the game server, with a line that says what they are for. A server without any brings none.</summary>
sealed class HouseAudioAds : IAudioAds
{
    const string Unit = "house_audio";

    HouseTune[] tunes = [];
    int played;
    bool isLoading;
    HouseTunePanel? panel;

    public Signal<AudioAd?, AudioAdStatus> StatusChanged { get; } = new();

    public Signal<AudioAd> Paid { get; } = new();

    public Signal<AudioAdPause> Paused { get; } = new();

    public Signal<AudioAdFailure> Failed { get; } = new();

    public bool PlaysTestAds { get; set; }

    /// <summary>The server knows who asks.</summary>
    public void SetUserId(string id) { }

    public void Initialize(Action<bool> done) =>
        QuorzelAPI.Ask(
            "get",
            "stand_in/audio_adverts",
            onSuccess: answer =>
            {
                tunes = Json.Read<HouseTune[]>(answer["audio_adverts"]) ?? [];
                done(tunes.Length > 0);
            },
            onFailure: () => done(false),
            isSilent: true
        );

    /// <summary>Nobody is shown what he could not hear.</summary>
    public bool IsAvailable(AudioAdUnit unit) =>
        unit == AudioAdUnit.Skippable && tunes.Length > 0 && SoundManager.isEnabled && SoundManager.GetVolume() > 0;

    public bool IsPlaying(AudioAdUnit unit) => unit == AudioAdUnit.Skippable && (isLoading || panel != null);

    public void Play(AudioAdUnit unit) => Play(tunes[played++ % tunes.Length]).Forget();

    async Task Play(HouseTune tune)
    {
        isLoading = true;
        var clip = await Load(tune);
        isLoading = false;
        var advert = new AudioAd(Unit, tune.id);
        if (clip == null)
        {
            StatusChanged.Raise(advert, AudioAdStatus.RequestFailed);
            Failed.Raise(AudioAdFailure.RequestFailed);
            return;
        }
        panel = HouseTunePanel.Show(tune, clip, status => StatusChanged.Raise(advert, status));
        StatusChanged.Raise(advert, AudioAdStatus.Started);
        Paid.Raise(advert);
    }

    static async Task<SoundClip?> Load(HouseTune tune)
    {
        try
        {
            return await AudioLoader.LoadAudio(tune.id, tune.sound);
        }
        catch (IOException)
        {
            return null;
        }
    }
}

/// <summary>An advert to be heard, as the game server tells it, in the player's language.</summary>
sealed class HouseTune
{
    /// <summary>Names the file that it is kept in.</summary>
    public string id = "";
    public string sound = "";
    public string? title;
}
