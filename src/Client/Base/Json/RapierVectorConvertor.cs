using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Reads and writes a vector as an array of its components.</summary>
public class RapierVectorConvertorUnscaled : JsonConverter
{
    protected virtual float Divisor => 1;

    public override bool CanConvert(Type objectType) => objectType == typeof(Vector2) || objectType == typeof(Vector3);

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        Vector3 vector;
        try
        {
            vector = ToVector(JArray.Load(reader)) / Divisor;
        }
        catch (Exception e) when (e is JsonException or FormatException or ArgumentException or InvalidCastException or OverflowException)
        {
            throw new UnreadableValueException($"No vector at '{reader.Path}'.", e);
        }
        return objectType == typeof(Vector2) ? new Vector2(vector.X, vector.Y) : vector;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        if (value is Vector2 flat)
        {
            writer.WriteValue(flat.X);
            writer.WriteValue(flat.Y);
        }
        else if (value is Vector3 vector)
        {
            writer.WriteValue(vector.X);
            writer.WriteValue(vector.Y);
            writer.WriteValue(vector.Z);
        }
        writer.WriteEndArray();
    }

    static Vector3 ToVector(JArray components) =>
        components.Count < 2
            ? Vector3.Zero
            : new Vector3((float)components[0], (float)components[1], components.Count > 2 ? (float)components[2] : 0);
}

/// <summary>The same for peers that send hundredths. They take whole units, so writing does not scale.</summary>
public sealed class RapierVectorConvertor : RapierVectorConvertorUnscaled
{
    protected override float Divisor => 100;
}
