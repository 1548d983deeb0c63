namespace Quorzel.Engine;

/// <summary>Window managers that see each press first may pass on a very quick click twice, and the second undoes the first.</summary>
sealed class EchoedClicks
{
    /// <summary>In nanoseconds. No finger lets go and presses again as quickly.</summary>
    const ulong ShortestPause = 30_000_000;

    readonly Dictionary<int, ulong> released = [];

    public void Release(int button, ulong time) => released[button] = time;

    public bool IsEcho(int button, ulong time) => released.TryGetValue(button, out var last) && time - last < ShortestPause;
}
