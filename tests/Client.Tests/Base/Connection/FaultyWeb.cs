namespace Quorzel.Client.Tests.Connection;

/// <summary>The real network, except for requests to one path.</summary>
sealed class FaultyWeb : IWeb
{
    readonly HttpWeb real = new();

    /// <summary>What becomes of those requests; none while nothing is wrong with them.</summary>
    public WebAnswer? Fault { get; set; }

    public required string Path { get; init; }

    public async Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default)
    {
        if (Fault is not { } fault || !request.Address.AbsolutePath.EndsWith(Path, StringComparison.Ordinal))
            return await real.Send(request, stop);
        await Task.Yield();
        return fault;
    }

    public Task<WebStream> Open(WebRequest request, CancellationToken stop = default) => real.Open(request, stop);

    public ISocket Connect(SocketRequest request) => real.Connect(request);
}
