using Quorzel.Ads;

namespace Quorzel.Client.Tests.Ads;

/// <summary>Adverts that come, fail and end when the test says so.</summary>
sealed class ScriptedAds : IAdsMediation
{
    readonly HashSet<string> ready = [];

    /// <summary>How its start ends; none never answers.</summary>
    public bool? Starts { get; init; } = true;

    public bool IsInitialized { get; private set; }

    /// <summary>What was asked for, in order, such as "load reward".</summary>
    public List<string> Asked { get; } = [];

    public void SetUserId(string id) => Asked.Add("player " + id);

    public void Initialize(IReadOnlyCollection<string>? units, Action<bool> done)
    {
        IsInitialized = true;
        Asked.Add("start " + string.Join(",", units ?? []));
        if (Starts is { } isSuccess)
            done(isSuccess);
    }

    public void Load(AdFormat format, string unit) => Asked.Add("load " + unit);

    public bool IsReady(AdFormat format, string unit) => ready.Contains(unit);

    public void Show(AdFormat format, string unit, string? customData)
    {
        ready.Remove(unit);
        Asked.Add($"show {unit} {customData}".Trim());
    }

    public void Come(string unit)
    {
        ready.Add(unit);
        AdEvents.Rewarded.Loaded.Raise(new(unit, "Rewarded"));
    }

    public static void Fail(string unit) => AdEvents.Rewarded.LoadFailed.Raise(unit, new("NoFill", ""));

    /// <param name="isWatched">To its end.</param>
    public static void End(string unit, bool isWatched)
    {
        var info = new AdInfo(unit, "Rewarded");
        if (isWatched)
            AdEvents.Rewarded.ReceivedReward.Raise(info, new("view", 1));
        AdEvents.Rewarded.Hidden.Raise(info);
    }
}
