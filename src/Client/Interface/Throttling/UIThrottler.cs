using System.Runtime.CompilerServices;

namespace Quorzel.Shared.UI.DesignSystem.Utils;

/// <summary>Drops what follows too soon on the same key, by a clock that goes on while the game stands.</summary>
public static class UIThrottler
{
    // It keeps no key alive: most are buttons.
    static readonly PerRun<ConditionalWeakTable<object, object>> lastExecutionTimes = new(() => new());

    public static void Throttle(object key, int throttleMs, Action? action)
    {
        if (throttleMs > 0)
        {
            var now = Time.SinceStart * 1000;
            if (lastExecutionTimes.Value.TryGetValue(key, out var last) && now - (double)last < throttleMs)
                return;
            lastExecutionTimes.Value.AddOrUpdate(key, now);
        }
        action?.Invoke();
    }

    public static void Reset() => lastExecutionTimes.Value.Clear();
}
