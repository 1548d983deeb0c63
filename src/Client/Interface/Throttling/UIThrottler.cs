namespace Quorzel.Shared.UI.DesignSystem.Utils;

/// <summary>Drops what follows too soon on the same key, by a clock that goes on while the game stands.</summary>
public static class UIThrottler
{
    static readonly PerRun<Dictionary<object, double>> lastExecutionTimes = new(() => new(ReferenceEqualityComparer.Instance));

    public static void Throttle(object key, int throttleMs, Action? action)
    {
        if (throttleMs > 0)
        {
            var now = Time.SinceStart * 1000;
            if (lastExecutionTimes.Value.TryGetValue(key, out var last) && now - last < throttleMs)
                return;
            lastExecutionTimes.Value[key] = now;
        }
        action?.Invoke();
    }

    public static void Reset() => lastExecutionTimes.Value.Clear();
}
