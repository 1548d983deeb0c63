using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Reads [[a, b, n], …] into a list of tuples.</summary>
public sealed class DeserializerJSONTuple : JsonConverter<List<(string?, string?, uint)>>
{
    public override List<(string?, string?, uint)> ReadJson(
        JsonReader reader,
        Type objectType,
        List<(string?, string?, uint)>? existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    )
    {
        try
        {
            return JArray.Load(reader).Select(row => ((string?)row[0], (string?)row[1], (uint)row[2]!)).ToList();
        }
        catch (Exception e) when (e is not JsonException)
        {
            throw new JsonSerializationException($"No list of triples at '{reader.Path}'.", e);
        }
    }

    public override void WriteJson(JsonWriter writer, List<(string?, string?, uint)>? value, JsonSerializer serializer) =>
        throw new NotImplementedException();
}
