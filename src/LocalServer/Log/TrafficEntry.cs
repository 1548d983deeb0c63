using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Log;

public enum TrafficKind
{
    Request,
    FrameIn,
    FrameOut,
    Telemetry,

    /// <summary>The server's own fault.</summary>
    Failure,
}

/// <summary>One request, or one frame of a socket, with its secrets masked.</summary>
/// <param name="PlayerId">0 when nobody is signed in.</param>
/// <param name="Name">The method and path of a request, "service/call" or the command name of a frame.</param>
/// <param name="Status">0 for frames, and for a request that gets no answer.</param>
public sealed record TrafficEntry(TrafficKind Kind, long PlayerId, string Name, int Status, JToken? Content)
{
    public override string ToString() =>
        $"{Kind} {PlayerId} {Name}{(Status == 0 ? "" : $" {Status}")} {Content?.ToString(Newtonsoft.Json.Formatting.None)}";
}
