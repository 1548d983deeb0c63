using Newtonsoft.Json;

namespace Quorzel;

/// <summary>Thrown by a converter whose value the whole model depends on: the model then fails to read.</summary>
public sealed class UnreadableValueException(string message, Exception cause) : JsonSerializationException(message, cause);
