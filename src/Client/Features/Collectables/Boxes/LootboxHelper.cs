using System.Globalization;
using Quorzel.Utilities;

namespace Quorzel.Collectables.Helpers;

/// <summary>How a slot stands. One that takes no time or no tokens counts as empty.</summary>
static class LootboxHelper
{
    const int Day = 86400,
        Hour = 3600;

    public static bool IsValidLootboxSlot(TimedLootBoxSlot? slot) => slot is { SecondsToUnlock: > 0, TokensToUnlock: > 0 };

    public static bool IsInProgress(TimedLootBoxSlot? slot) =>
        IsValidLootboxSlot(slot) && slot is { Unlocked: false, UnlockingStartedAt: > 0 };

    public static bool IsUnlocked(TimedLootBoxSlot? slot) => IsValidLootboxSlot(slot) && slot!.Unlocked;

    /// <summary>Another one unlocks.</summary>
    public static bool IsLocked(TimedLootBoxSlot? slot) => IsValidLootboxSlot(slot) && slot!.Locked;

    public static bool HasGradientBackground(TimedLootBoxSlot? slot) => IsValidLootboxSlot(slot) && slot!.SlotGradient is { Count: > 0 };

    /// <summary>None for a slot that has no colours of its own.</summary>
    public static GradientUtils.GradientHex? GetGradient(TimedLootBoxSlot? slot) =>
        !HasGradientBackground(slot)
            ? null
            : new() { hexColors = [.. slot!.SlotGradient!], blendLocations = GradientUtils.GetBlendLocations([.. slot.SlotGradient!]) };

    /// <summary>When it is unlocked, in Unix seconds by the server's clock.</summary>
    public static long GetEnd(TimedLootBoxSlot slot) => (slot.UnlockingStartedAt ?? 0) + (long)slot.SecondsToUnlock;

    /// <summary>How long it takes, in words from two hours on.</summary>
    public static string GetDurationText(int seconds) =>
        seconds switch
        {
            >= 2 * Day => I18n.T("days", "DAYS", (seconds / Day).ToString(CultureInfo.InvariantCulture)),
            >= 2 * Hour => I18n.T("hours", "HOURS", (seconds / Hour).ToString(CultureInfo.InvariantCulture), count: seconds / Hour),
            _ => TimeSpan.FromSeconds(seconds).ToString("hh\\:mm\\:ss", CultureInfo.InvariantCulture),
        };
}
