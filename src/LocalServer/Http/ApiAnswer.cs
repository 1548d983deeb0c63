using System.Text;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Http;

sealed record ApiAnswer(int Status, byte[] Body, string ContentType)
{
    public static readonly ApiAnswer NotFound = new(StatusCodes.Status404NotFound, [], "text/plain");

    /// <summary>The request goes on as a socket.</summary>
    public static readonly ApiAnswer Socket = new(StatusCodes.Status101SwitchingProtocols, [], "");

    /// <summary>Sent back as the session cookie.</summary>
    public string? Session { get; init; }

    /// <summary>How long the answer takes beyond the usual delay; null for one that never comes.</summary>
    public TimeSpan? Late { get; init; } = TimeSpan.Zero;

    /// <summary>What the handler has pushed to its player arrives before the answer; usually it comes after it.</summary>
    public bool ComesAfterPushes { get; init; }

    /// <summary>Writes a body that has no end of its own.</summary>
    public Func<Stream, CancellationToken, Task>? Stream { get; init; }

    public static ApiAnswer Ok(JToken body) => Json(StatusCodes.Status200OK, body);

    public static ApiAnswer Json(int status, JToken body) => Text(status, body.Text(), "application/json");

    public static ApiAnswer Text(int status, string body, string contentType) =>
        new(status, Encoding.UTF8.GetBytes(body), contentType + "; charset=utf-8");

    /// <param name="content">Those that are kept ready are WebP, those drawn on demand PNG.</param>
    public static ApiAnswer Picture(byte[] content) =>
        new(StatusCodes.Status200OK, content, content.AsSpan().StartsWith("RIFF"u8) ? "image/webp" : "image/png");

    /// <summary>A failure whose message the client shows as it stands.</summary>
    public static ApiAnswer Refused(int status, string message) =>
        Json(status, new JObject { ["error"] = new JObject { ["msg"] = message } });

    public async Task Write(HttpResponse response, CancellationToken cancel)
    {
        response.StatusCode = Status;
        if (Session is not null)
            ApiRequest.SetSession(response, Session);
        if (Body.Length == 0 && Stream is null)
            return;
        response.ContentType = ContentType;
        if (Stream is not null)
        {
            await Stream(response.Body, cancel);
            return;
        }
        response.ContentLength = Body.Length;
        await response.Body.WriteAsync(Body, cancel);
    }
}
