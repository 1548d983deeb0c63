using System.Net;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Http;

/// <summary>A request as the handlers see it: without locale, version and doubled slashes in its path.</summary>
sealed class ApiRequest
{
    const string SessionCookie = "_quorzel_session";

    public required string Method { get; init; }

    public required string Path { get; init; }

    public required string Locale { get; init; }

    public required JObject Body { get; init; }

    public required IQueryCollection Query { get; init; }

    /// <summary>The server's own address, as this client reaches it.</summary>
    public required Uri Server { get; init; }

    public required bool IsSocket { get; init; }

    /// <summary>Whether it comes from a program on this machine.</summary>
    public required bool MayControl { get; init; }

    public string? Session { get; private init; }

    public Account? Player { get; set; }

    /// <summary>What stands in the path at the route's "{}".</summary>
    public IReadOnlyList<string> PathValues { get; set; } = [];

    public static async Task<ApiRequest> Read(HttpContext context)
    {
        var request = context.Request;
        var (path, locale) = ApiPath.Read(request.Path.Value ?? "");
        var peer = context.Connection.RemoteIpAddress;
        return new ApiRequest
        {
            Method = request.Method,
            Path = path,
            Locale = locale,
            Body = context.WebSockets.IsWebSocketRequest ? [] : await ReadBody(request, context.RequestAborted),
            IsSocket = context.WebSockets.IsWebSocketRequest,
            Query = request.Query,
            Server = new Uri($"{request.Scheme}://{request.Host}/"),
            // Web pages always say where their requests come from; they have no business here.
            MayControl = peer is not null && IPAddress.IsLoopback(peer) && request.Headers.Origin.Count == 0,
            Session = request.Cookies[SessionCookie],
        };
    }

    public static void SetSession(HttpResponse response, string session) =>
        response.Cookies.Append(SessionCookie, session, new CookieOptions { HttpOnly = true, Path = "/" });

    // Any method may carry a body, GET included.
    static async Task<JObject> ReadBody(HttpRequest request, CancellationToken cancel)
    {
        using var reader = new StreamReader(request.Body);
        return Json.TryParse(await reader.ReadToEndAsync(cancel)) as JObject ?? [];
    }
}
