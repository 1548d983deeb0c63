namespace Quorzel.Engine;

public sealed record WebRequest(string Method, Uri Address)
{
    public List<KeyValuePair<string, string>> Headers { get; init; } = [];

    /// <summary>Sent with any method, GET and DELETE too.</summary>
    public byte[]? Body { get; init; }

    public string ContentType { get; init; } = "application/json";

    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(15);

    /// <summary>Of the answer once it is unpacked; a longer one counts as broken. What is read from it takes several times as much.</summary>
    public int MostBytes { get; init; } = 16 * 1024 * 1024;

    /// <summary>Off for a sender who must look at each address before his headers go there.</summary>
    public bool FollowRedirects { get; init; } = true;
}

/// <param name="Status">The HTTP status; 0 when no answer came.</param>
/// <param name="Failure">Why no answer came.</param>
public sealed record WebAnswer(
    int Status,
    byte[] Body,
    IReadOnlyList<KeyValuePair<string, string>> Headers,
    WebFailure Failure = WebFailure.None,
    string Reason = ""
)
{
    public bool IsSuccess => Status is >= 200 and < 300;

    public string Text => System.Text.Encoding.UTF8.GetString(Body);

    public string? Header(string name) => Headers.Named(name);

    public static WebAnswer Failed(WebFailure failure, string reason) => new(0, [], [], failure, reason);
}

public enum WebFailure
{
    None,
    NoConnection,
    TimedOut,
    Broken,
}

/// <summary>Sends requests. An answer always comes, on the main thread when it is awaited there.</summary>
public interface IWeb
{
    Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default);

    /// <summary>Opens an endless answer, such as a radio station's.</summary>
    /// <exception cref="IOException">It cannot be had.</exception>
    Task<WebStream> Open(WebRequest request, CancellationToken stop = default);

    /// <summary>Begins to open a connection of frames.</summary>
    ISocket Connect(SocketRequest request);
}

public sealed record WebStream(Stream Content, IReadOnlyList<KeyValuePair<string, string>> Headers) : IDisposable
{
    public string? Header(string name) => Headers.Named(name);

    public void Dispose() => Content.Dispose();
}

static class WebHeaders
{
    public static string? Named(this IEnumerable<KeyValuePair<string, string>> headers, string name) =>
        headers.FirstOrDefault(header => header.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value;
}
