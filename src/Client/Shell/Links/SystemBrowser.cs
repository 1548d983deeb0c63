namespace Quorzel;

/// <summary>The one gate to what the system opens for us. Only web pages pass, never files or programs.</summary>
public static class SystemBrowser
{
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
}
