namespace Quorzel;

/// <summary>What lets a developer's program through to the servers on which new versions are tried out.</summary>
public sealed record StagingGateway(IReadOnlyList<Uri> Servers, string ClientId, string ClientSecret, string Authorization)
{
    /// <summary>None unless QUORZEL_STAGING_SERVERS lists their addresses, separated by blanks.</summary>
    public static StagingGateway? FromEnvironment()
    {
        var servers = Read("SERVERS").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return servers.Length == 0
            ? null
            : new([.. servers.Select(server => new Uri(server))], Read("CLIENT_ID"), Read("CLIENT_SECRET"), Read("AUTHORIZATION"));
    }

    /// <summary>Only these servers may see the credentials, whatever others call themselves.</summary>
    public bool Guards(Uri address) =>
        Servers.Any(server => server.GetLeftPart(UriPartial.Authority) == address.GetLeftPart(UriPartial.Authority));

    static string Read(string name) => Environment.GetEnvironmentVariable("QUORZEL_STAGING_" + name) ?? "";
}
