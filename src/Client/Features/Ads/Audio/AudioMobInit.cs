using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Ads;
using Quorzel.Utilities;

namespace Quorzel;

/// <summary>Plays adverts that are only heard, when the server asks for one. Meanwhile the radio is silent.</summary>
sealed class AudioMobInit : DoNotDestroy<AudioMobInit>
{
    bool isInitialized;

    /// <summary>Why the server has asked for the last one. All events tell it.</summary>
    JObject info = [];

    internal IAudioAds Service { get; set; } = new HouseAudioAds();

    /// <summary>Nobody waits for it: whoever has no such adverts, or whose service doesn't answer, hears none in this run.</summary>
    public void Run()
    {
        if (!isInitialized && AdsHelper.AreAudioAdsEnabled())
            Service.Initialize(Begin);
    }

    /// <param name="msg">"show_ad", the reason, and the details.</param>
    public void ShowAd(JArray msg)
    {
        if (!isInitialized || IsAdPlaying())
            return;
        info = new() { ["reason"] = msg[1].ToText(), ["extra_info"] = msg[2] };
        if (msg[2]["category"].ToText() == "skippable")
            Show(AudioAdUnit.Skippable);
    }

    public bool IsAdPlaying() => Service.IsPlaying(AudioAdUnit.Skippable) || Service.IsPlaying(AudioAdUnit.Rewarded);

    void Show(AudioAdUnit unit)
    {
        if (Service.PlaysTestAds || Service.IsAvailable(unit))
            Service.Play(unit);
    }

    void Begin(bool isSuccess)
    {
        if (!isSuccess || isInitialized)
            return;
        isInitialized = true;
        Service.PlaysTestAds = DeviceHelper.IsTestBuild();
        Service.SetUserId((SignedIn.User?.id ?? 0).ToString(CultureInfo.InvariantCulture));
        Service.StatusChanged.Add(
            (ad, status) =>
            {
                if (status is AudioAdStatus.Started or AudioAdStatus.Resumed)
                    QuorzelRadio.Instance?.PauseIfPlaying();
                else
                    QuorzelRadio.Instance?.ResumeIfPaused();
                if (ad is not null)
                    QuorzelHandlers.VarduneLog(
                        new AudioAdEvent("audio_ad_status_changed", info)
                        {
                            ad_unit_id = ad.UnitId,
                            ad_id = ad.Id,
                            status = status.ToString(),
                        }
                    );
            }
        );
        Service.Paid.Add(ad =>
            QuorzelHandlers.VarduneLog(
                new AudioAdEvent("audio_ad_paid", info)
                {
                    ad_unit_id = ad.UnitId,
                    ad_id = ad.Id,
                    ecpm = ad.Ecpm,
                }
            )
        );
        Service.Paused.Add(why => QuorzelHandlers.VarduneLog(new AudioAdEvent("audio_ad_paused", info) { reason = why.ToString() }));
        Service.Failed.Add(why => QuorzelHandlers.VarduneLog(new AudioAdEvent("audio_ad_failed", info) { reason = why.ToString() }));
    }
}
