using Quorzel.Ads;

namespace Quorzel;

/// <summary>Which adverts there are for this player, on this device. The device is tested last: a test that it fails is reported.</summary>
public static class AdsHelper
{
    static readonly PerRun<bool> isWaitedFor = new(() => false);

    /// <summary>The advert that was asked for is shown as soon as it has loaded.</summary>
    public static bool showAds
    {
        get => isWaitedFor.Value;
        set => isWaitedFor.Value = value;
    }

    /// <summary>Of any kind, whatever the device.</summary>
    public static bool IsAdsEnabled() => SignedIn.Settings is { leave_game_ads_enabled: true } or { advertisements_enabled: true };

    public static bool IsRewardedAdsEnabled() => SignedIn.Settings is { advertisements_enabled: true } && IsFit;

    /// <summary>For those who leave a game early.</summary>
    public static bool IsLeaverAdsEnabled() => SignedIn.Settings is { leave_game_ads_enabled: true } && IsFit;

    public static bool AreAudioAdsEnabled() => SignedIn.Settings is { audio_ads_enabled: true } && IsFit;

    /// <summary>Weak devices get adverts too, of a unit of their own.</summary>
    public static bool AdsLowEndDevicesExpEnabled() => SignedIn.Settings is { applovin_selective_ads: true };

    public static string GetLowEndDevicesAdsUnit() => SignedIn.Settings?.low_end_devices_ad_unit_id ?? "";

    public static AdsDeviceMinSpecs? GetDeviceMinSpecs() =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.ads_device_min_specs_consts;

    /// <summary>There is a pause between two adverts.</summary>
    public static bool AdsCooldownTimerEnabled() => SignedIn.Settings is { progressive_ads_timer_enabled: true };

    public static bool IsAdsBlockedDevice() =>
        (!IsFit && !AdsLowEndDevicesExpEnabled()) || DevicePerformanceHelper.IsLowMemory(DevicePerformanceHelper.GetFreeRam());

    static bool IsFit => !DevicePerformanceHelper.IsBelowAdsMinSpecs();
}
