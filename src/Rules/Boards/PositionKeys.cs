namespace Quorzel.Rules.Boards;

/// <summary>
/// Numbers by which positions are told apart: each fact has its own, and those of all facts that hold are combined by
/// exclusive or. So a move only changes what it touches.
/// </summary>
public static class PositionKeys
{
    static readonly ulong[] keys = [.. Enumerable.Range(1, 2048).Select(fact => Scatter((ulong)fact))];

    public static ulong Of(int fact) => keys[fact];

    /// <summary>The same on every machine and in every run.</summary>
    static ulong Scatter(ulong number)
    {
        number *= 0x9E3779B97F4A7C15;
        number = (number ^ number >> 30) * 0xBF58476D1CE4E5B9;
        number = (number ^ number >> 27) * 0x94D049BB133111EB;
        return number ^ number >> 31;
    }
}
