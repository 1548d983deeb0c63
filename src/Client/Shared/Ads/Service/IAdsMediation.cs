namespace Quorzel.Ads;

/// <summary>Which kind of advert a unit gives.</summary>
public enum AdFormat
{
    /// <summary>Pays whoever watches it to the end.</summary>
    Rewarded,

    /// <summary>Pays nothing, and may soon be closed.</summary>
    Interstitial,
}

/// <summary>Brings adverts, as the kits of phones do. What becomes of them it tells through <see cref="AdEvents"/>.</summary>
interface IAdsMediation
{
    bool IsInitialized { get; }

    /// <summary>The player to whom views are counted.</summary>
    void SetUserId(string id);

    /// <param name="units">Only these; none stands for all of the account.</param>
    /// <param name="done">Told whether it can bring adverts. It may never be called.</param>
    void Initialize(IReadOnlyCollection<string>? units, Action<bool> done);

    /// <summary>Ends in <see cref="AdEvents.Loaded"/> or <see cref="AdEvents.LoadFailed"/>. While one is on its way, another is not asked for.</summary>
    void Load(AdFormat format, string unit);

    bool IsReady(AdFormat format, string unit);

    /// <summary>Shows what was loaded. The events come in this order: displayed, revenue, reward, hidden.</summary>
    /// <param name="customData">JSON that says what the view is for. It goes to the game server, which counts.</param>
    void Show(AdFormat format, string unit, string? customData);
}
