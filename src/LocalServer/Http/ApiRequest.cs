using System.Net;
using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Http;

/// <summary>A request as the handlers see it: without locale, version and doubled slashes in its path.</summary>
sealed class ApiRequest
{
    const string SessionCookie = "_quorzel_session",
        JsonType = "application/json",
        FormType = "application/x-www-form-urlencoded";

    public required string Method { get; init; }

    public required string Path { get; init; }

    public required string Locale { get; init; }

    /// <summary>What came as JSON, or as the fields of a form, whose values are all texts.</summary>
    public required JObject Body { get; init; }

    /// <summary>The body as it came, for files.</summary>
    public required byte[] Bytes { get; init; }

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

    /// <summary>From where it comes.</summary>
    public required string Sender { get; init; }

    /// <summary>What players read, in their language.</summary>
    public string Say(string arabic, string english) => Locale == "ar" ? arabic : english;

    public static async Task<ApiRequest> Read(HttpContext context)
    {
        var request = context.Request;
        var (path, locale) = ApiPath.Read(request.Path.Value ?? "");
        var peer = context.Connection.RemoteIpAddress;
        var bytes = context.WebSockets.IsWebSocketRequest ? [] : await ReadBody(request, context.RequestAborted);
        return new ApiRequest
        {
            Method = request.Method,
            Path = path,
            Locale = locale,
            Body = Understand(bytes, request.ContentType ?? JsonType),
            Bytes = bytes,
            IsSocket = context.WebSockets.IsWebSocketRequest,
            Query = request.Query,
            Server = new Uri($"{request.Scheme}://{request.Host}{request.PathBase}/"),
            // Web pages always say where their requests come from; they have no business here.
            Sender = $"{peer}",
            MayControl = peer is not null && IPAddress.IsLoopback(peer) && request.Headers.Origin.Count == 0,
            Session = request.Cookies[SessionCookie],
        };
    }

    public static void SetSession(HttpResponse response, string session) =>
        response.Cookies.Append(SessionCookie, session, new CookieOptions { HttpOnly = true, Path = "/" });

    // Any method may carry a body, GET included.
    static async Task<byte[]> ReadBody(HttpRequest request, CancellationToken cancel)
    {
        using var content = new MemoryStream();
        await request.Body.CopyToAsync(content, cancel);
        return content.ToArray();
    }

    static JObject Understand(byte[] body, string type)
    {
        if (type.StartsWith(JsonType, StringComparison.Ordinal))
            return Json.TryParse(Encoding.UTF8.GetString(body)) as JObject ?? [];
        var fields = new JObject();
        if (!type.StartsWith(FormType, StringComparison.Ordinal))
            return fields;
        foreach (var (name, value) in QueryHelpers.ParseQuery(Encoding.UTF8.GetString(body)))
        {
            // "outer[inner]" is a field of a field.
            if (name.Split('[', ']') is [var outer, var inner, ""] && outer != "")
                (fields[outer] as JObject ?? (JObject)(fields[outer] = new JObject()))[inner] = value.ToString();
            else
                fields[name] = value.ToString();
        }
        return fields;
    }
}
