/*
 * Notes the authority (the host, plus the port if it is not the default) of the requests, streams
 * and sockets it is asked for in Hosts, then passes the call on unchanged to PacedWeb, so a test
 * can check afterwards whom the client contacted.
 */
namespace Quorzel.Client.Tests.Connection;

/// <summary>The real network, which remembers with whom the program has spoken.</summary>
sealed class WatchedWeb : PacedWeb
{
    public HashSet<string> Hosts { get; } = [];

    public override Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default)
    {
        // Noted before the call goes out, so a host counts even if the request then fails.
        Hosts.Add(request.Address.Authority);
        return base.Send(request, stop);
    }

    public override Task<WebStream> Open(WebRequest request, CancellationToken stop = default)
    {
        Hosts.Add(request.Address.Authority);
        return base.Open(request, stop);
    }

    public override ISocket Connect(SocketRequest request)
    {
        Hosts.Add(request.Address.Authority);
        return base.Connect(request);
    }
}
