using System.Text.Json;

namespace Quorzel.Engine;

/// <summary>A stretch of a vector animation that is played by its name.</summary>
/// <param name="Name">Exact in case.</param>
/// <param name="Start">Its first frame.</param>
/// <param name="Length">In frames.</param>
public sealed record VectorState(string Name, int Start, int Length)
{
    public int End => Start + Length;

    /// <summary>Those that a Lottie file names in its markers, which the library does not tell.</summary>
    public static VectorState[] Read(string json)
    {
        using var file = JsonDocument.Parse(json);
        if (file.RootElement.ValueKind != JsonValueKind.Object || !file.RootElement.TryGetProperty("markers", out var markers))
            return [];
        return [.. markers.EnumerateArray().Select(marker => new VectorState(
            marker.GetProperty("cm").GetString() ?? "",
            (int)marker.GetProperty("tm").GetDouble(),
            (int)marker.GetProperty("dr").GetDouble()))];
    }
}
