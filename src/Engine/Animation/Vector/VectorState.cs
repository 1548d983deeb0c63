using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorzel.Engine;

/// <summary>A stretch of a vector animation that is played by its name.</summary>
/// <param name="Name">Exact in case.</param>
/// <param name="Start">Its first frame.</param>
/// <param name="Length">In frames.</param>
public sealed partial record VectorState(string Name, int Start, int Length)
{
    public int End => Start + Length;

    sealed record Markers(Marker[]? markers);

    sealed record Marker(string? cm, double tm, double dr);

    /// <summary>Those that a Lottie file names in its markers, which the library does not tell.</summary>
    public static VectorState[] Read(string json) =>
        Array.ConvertAll(JsonSerializer.Deserialize(json, MarkerFormat.Default.Markers)?.markers ?? [], marker => new VectorState(
            marker.cm ?? "",
            (int)marker.tm,
            (int)marker.dr
        ));

    /// <summary>Compiled ahead: every start plays one.</summary>
    [JsonSerializable(typeof(Markers))]
    sealed partial class MarkerFormat : JsonSerializerContext;
}
