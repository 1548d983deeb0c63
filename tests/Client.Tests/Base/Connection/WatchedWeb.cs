namespace Quorzel.Client.Tests.Connection;

/// <summary>The real network, which remembers with whom the program has spoken.</summary>
sealed class WatchedWeb : IWeb
{
    readonly HttpWeb real = new();

    public HashSet<string> Hosts { get; } = [];

    public Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default)
    {
        Hosts.Add(request.Address.Authority);
        return real.Send(request, stop);
    }

    public Task<WebStream> Open(WebRequest request, CancellationToken stop = default)
    {
        Hosts.Add(request.Address.Authority);
        return real.Open(request, stop);
    }

    public ISocket Connect(SocketRequest request)
    {
        Hosts.Add(request.Address.Authority);
        return real.Connect(request);
    }
}
