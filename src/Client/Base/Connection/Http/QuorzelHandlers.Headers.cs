/*
 * Decides what a request says about the device and the player, by where it goes. AddGenericHeaders
 * puts in the user agent and, where the gateway guards the address, its credentials;
 * AddGenericFields calls it and then adds the session cookie for our own servers. GatewayHeaders
 * makes the same check by itself, so it may be asked about any address.
 */
using Cookie = System.Net.Cookie;

namespace Quorzel;

// What goes along with a request, and to whom.
public static partial class QuorzelHandlers
{
    const string Authorization = "Authorization",
        CookieHeader = "Cookie",
        UserAgent = "User-Agent";
    const string GatewayId = "CF-Access-Client-Id",
        GatewaySecret = "CF-Access-Client-Secret";

    /// <summary>
    /// Redirected strips these when a redirect leaves our servers. The user agent is among them
    /// because strangers get another one in its place. Names are compared by exact case, so headers
    /// must be added through these constants.
    /// </summary>
    static readonly string[] secretHeaders = [CookieHeader, Authorization, GatewayId, GatewaySecret, UserAgent];
    static readonly PerRun<StagingGateway?> gateway = new(StagingGateway.FromEnvironment);

    internal static StagingGateway? Gateway
    {
        get => gateway.Value;
        set => gateway.Value = value;
    }

    /// <summary>Any other spelling of a method means GET.</summary>
    public static string HeaderMethod(string method) =>
        method switch
        {
            "post" or "POST" => "POST",
            "put" or "PUT" => "PUT",
            "delete" or "DELETE" => "DELETE",
            _ => "GET",
        };

    public static void AddGenericHeaders(HTTPRequest request, bool nonQuorzel)
    {
        request.Headers.Add(new(UserAgent, nonQuorzel ? DeviceHelper.UserAgentForStrangers() : DeviceHelper.UserAgent()));
        request.Headers.Add(new("Accept", "application/json"));
        if (nonQuorzel || Gateway is not { } credentials || !credentials.Guards(request.Address))
            return;
        request.Headers.AddRange(GatewayHeaders(request.Address));
        request.Headers.Add(new(Authorization, "Basic " + credentials.Authorization));
    }

    /// <summary>None but for the servers on which new versions are tried out.</summary>
    internal static KeyValuePair<string, string>[] GatewayHeaders(Uri address) =>
        Gateway is { } credentials && credentials.Guards(address)
            ? [new(GatewayId, credentials.ClientId), new(GatewaySecret, credentials.ClientSecret)]
            : [];

    /// <summary>The headers, and the session if the request goes to our server.</summary>
    public static void AddGenericFields(HTTPRequest request, bool nonQuorzel)
    {
        AddGenericHeaders(request, nonQuorzel);
        // The address decides here, not nonQuorzel: a file asked for as foreign still takes the
        // session along if it lies on our server.
        if (IsOurServer(request.Address))
            request.Cookies.AddRange(GetCookies());
    }

    /// <summary>
    /// Storage is read at each call, so a renewed session counts from the next request on.
    /// </summary>
    public static List<Cookie> GetCookies() =>
        [new(IsStaging() ? "_staging_quorzel_session" : "_quorzel_session", StorageHelper.ReadStorage(StorageHelper.SessionKey))];
}
