using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;

namespace Quorzel;

/// <summary>Reads and writes the places of simulated bodies as arrays of two numbers.</summary>
sealed class PointConvertor : JsonConverter<ExternalPhysics.Point>
{
    public override ExternalPhysics.Point ReadJson(
        JsonReader reader,
        Type objectType,
        ExternalPhysics.Point existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    )
    {
        try
        {
            return JArray.Load(reader) is { Count: >= 2 } place ? new((float)place[0], (float)place[1]) : default;
        }
        catch (Exception e) when (e is JsonException or FormatException or ArgumentException or InvalidCastException or OverflowException)
        {
            throw new UnreadableValueException($"No place at '{reader.Path}'.", e);
        }
    }

    public override void WriteJson(JsonWriter writer, ExternalPhysics.Point value, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        writer.WriteValue(value.x);
        writer.WriteValue(value.y);
        writer.WriteEndArray();
    }
}
