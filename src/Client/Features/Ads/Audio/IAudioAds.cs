namespace Quorzel.Ads;

enum AudioAdUnit
{
    /// <summary>May be ended at any time.</summary>
    Skippable,

    /// <summary>Pays whoever hears it to the end.</summary>
    Rewarded,
}

/// <summary>The names go to the monitoring service as they are.</summary>
enum AudioAdStatus
{
    RequestFailed,
    PlaybackFailed,
    Started,
    Paused,
    Resumed,
    Skipped,
    Stopped,
    Canceled,
    Finished,
}

/// <inheritdoc cref="AudioAdStatus"/>
enum AudioAdPause
{
    PhoneVolumeLowered,
    PhoneMuted,
    PauseMethodCalled,
    AppInBackground,
}

/// <inheritdoc cref="AudioAdStatus"/>
enum AudioAdFailure
{
    RequestFailed,
    PlaybackFailed,
}

/// <param name="Ecpm">What a thousand of them earn.</param>
sealed record AudioAd(string UnitId, string Id, float Ecpm = 0);

/// <summary>Brings adverts that are only heard, as the kits of phones do.</summary>
interface IAudioAds
{
    /// <summary>None where the service has no advert behind it.</summary>
    Signal<AudioAd?, AudioAdStatus> StatusChanged { get; }

    Signal<AudioAd> Paid { get; }

    Signal<AudioAdPause> Paused { get; }

    Signal<AudioAdFailure> Failed { get; }

    /// <summary>Plays adverts of its own, for those who test.</summary>
    bool PlaysTestAds { get; set; }

    /// <summary>The player to whom adverts are played.</summary>
    void SetUserId(string id);

    void Initialize(Action<bool> done);

    bool IsAvailable(AudioAdUnit unit);

    bool IsPlaying(AudioAdUnit unit);

    void Play(AudioAdUnit unit);
}
