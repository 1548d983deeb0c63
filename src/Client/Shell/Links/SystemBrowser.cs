namespace Quorzel;

/// <summary>The one gate to what the system opens for us. Web pages and other applications pass, never files or programs.</summary>
public static class SystemBrowser
{
    static readonly string[] notApplications = ["http", "https", "file", "javascript", "data"];

    public static bool Open(string? url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Log.Warning("An address that is no web page was not opened");
            return false;
        }
        GameHost.Current.Platform.Device.Open(address);
        return true;
    }

    /// <summary>A place in the application that has the scheme, as in "otherapp://home". Both may come from a link.</summary>
    /// <returns>None if no such application may be opened.</returns>
    public static Uri? InApplication(string? scheme, string? place)
    {
        var path = string.Join('/', (place ?? "").Split('/').Select(Uri.EscapeDataString));
        return
            Uri.CheckSchemeName(scheme)
            && Uri.TryCreate(
                $"{scheme}://{path}",
                new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true },
                out var address
            )
            // A single letter is no scheme, but a drive with files on it.
            && !notApplications.Contains(address.Scheme)
            ? address
            : null;
    }

    public static bool OpenApplication(string? scheme, string? place)
    {
        if (InApplication(scheme, place) is not { } address)
        {
            Log.Warning("A link asks for an application that cannot be opened");
            return false;
        }
        GameHost.Current.Platform.Device.Open(address);
        return true;
    }
}
