namespace Quorzel.Ads;

/// <summary>What becomes of the adverts of one format, whoever has asked for them.</summary>
public sealed class AdEvents
{
    static readonly PerRun<AdEvents> rewarded = new(() => new()),
        interstitials = new(() => new());

    public static AdEvents Rewarded => rewarded.Value;

    public static AdEvents Interstitials => interstitials.Value;

    public Signal<AdInfo> Loaded { get; } = new();

    /// <summary>With the unit. A load that was not even tried has failed, too.</summary>
    public Signal<string, AdError> LoadFailed { get; } = new();

    public Signal<AdInfo> Displayed { get; } = new();

    public Signal<AdInfo, AdError> DisplayFailed { get; } = new();

    public Signal<AdInfo> Clicked { get; } = new();

    public Signal<AdInfo> RevenuePaid { get; } = new();

    /// <summary>It was watched to its end, and the server has counted that. The advert is still on display.</summary>
    public Signal<AdInfo, AdReward> ReceivedReward { get; } = new();

    public Signal<AdInfo> Hidden { get; } = new();

    public static AdEvents Of(AdFormat format) => format == AdFormat.Rewarded ? Rewarded : Interstitials;
}
