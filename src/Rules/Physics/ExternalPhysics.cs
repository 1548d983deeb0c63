using MessagePack;

namespace Quorzel.Rules.Physics;

/// <summary>
/// Shots are simulated behind a wall of bytes, the same for whoever asks: a client that will not wait, and the server.
/// </summary>
public static partial class ExternalPhysics
{
    public static bool IsSupportedPlatform() => true;

    /// <summary>A place, written as two numbers.</summary>
    [MessagePackObject]
    public record struct Point([property: Key(0)] float x, [property: Key(1)] float y)
    {
        public readonly Vec ToVec() => new(x, y);

        public static Point From(Vec place) => new((float)place.X, (float)place.Y);
    }

    public static class NativeBridge
    {
        public enum EntryPointName
        {
            ShootIt = 0,
            Pool = 1,
        }

        /// <summary>Goes up whenever the same shot may have another outcome.</summary>
        public static int GetVersion() => 1;

        public static byte[]? SimulatePool(byte[] requestBytes, Action<string> logError) =>
            SimulatePhysics(requestBytes, EntryPointName.Pool, logError);

        public static byte[]? SimulateShootIt(byte[] requestBytes, Action<string> logError) =>
            SimulatePhysics(requestBytes, EntryPointName.ShootIt, logError);

        public static byte[]? SimulatePhysics(byte[] input, EntryPointName entryPointName, Action<string> logError)
        {
            try
            {
                return entryPointName switch
                {
                    EntryPointName.Pool => MessagePackSerializer.Serialize(
                        Pool.Run(MessagePackSerializer.Deserialize<Pool.SimulationRequest>(input))
                    ),
                    EntryPointName.ShootIt => MessagePackSerializer.Serialize(
                        ShootIt.Run(MessagePackSerializer.Deserialize<ShootIt.SimulationRequest>(input))
                    ),
                    _ => null,
                };
            }
            catch (Exception failure)
            {
                logError(failure.Message);
                return null;
            }
        }
    }

    static TResponse? Simulate<TRequest, TResponse>(TRequest request, NativeBridge.EntryPointName entry, Action<string> logError)
        where TResponse : class
    {
        var answer = NativeBridge.SimulatePhysics(MessagePackSerializer.Serialize(request), entry, logError);
        return answer is { Length: > 0 } ? MessagePackSerializer.Deserialize<TResponse>(answer) : null;
    }

    /// <summary>The first message of a kind takes long, since its encoder is made then.</summary>
    static void WarmUp<TMessage>(TMessage sample) => MessagePackSerializer.Deserialize<TMessage>(MessagePackSerializer.Serialize(sample));
}
