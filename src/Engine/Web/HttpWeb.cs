/*
 * Sends web requests through one of two lasting clients, one that follows redirects and one that
 * does not, since this is a setting of the handler and not of a request. Send reads the whole
 * answer into memory and turns failures into a WebAnswer, while Open hands out the body as a
 * stream and throws when it cannot. Both build their message and collect the headers of the answer
 * in the same helpers.
 */
using System.Net.Http.Headers;

namespace Quorzel.Engine;

/// <summary>The real network. Cookies are the sender's business.</summary>
public sealed class HttpWeb : IWeb, IDisposable
{
    static readonly TimeSpan connectTimeout = TimeSpan.FromSeconds(10);

    readonly HttpClient following = Make(redirects: true);
    readonly HttpClient plain = Make(redirects: false);

    public async Task<WebAnswer> Send(WebRequest request, CancellationToken stop = default)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        // One limit covers everything from connecting to the last byte of the body, because the
        // same token goes to all three awaits below.
        limit.CancelAfter(request.Timeout);
        try
        {
            using var message = Message(request);
            using var response = await Client(request)
                .SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token)
                .ConfigureAwait(false);
            // The headers alone have come so far. A body longer than MostBytes throws here, before
            // it is all held in memory, and ends as Broken.
            await response.Content.LoadIntoBufferAsync(request.MostBytes, limit.Token).ConfigureAwait(false);
            var body = await response.Content.ReadAsByteArrayAsync(limit.Token).ConfigureAwait(false);
            return new((int)response.StatusCode, body, Headers(response));
        }
        catch (OperationCanceledException) when (!stop.IsCancellationRequested)
        {
            return WebAnswer.Failed(WebFailure.TimedOut, $"No answer within {request.Timeout.TotalSeconds:0.#} s");
        }
        catch (OperationCanceledException)
        {
            return WebAnswer.Failed(WebFailure.Broken, "Given up");
        }
        catch (Exception exception)
        {
            // Whatever was wrong with the answer, somebody waits for it.
            var unreachable =
                exception is HttpRequestException
                {
                    HttpRequestError: HttpRequestError.ConnectionError or HttpRequestError.NameResolutionError
                };
            return WebAnswer.Failed(unreachable ? WebFailure.NoConnection : WebFailure.Broken, exception.Message);
        }
    }

    public async Task<WebStream> Open(WebRequest request, CancellationToken stop = default)
    {
        try
        {
            using var message = Message(request);
            // The response is not put in a using as in Send, because the stream given to the
            // caller still reads from it. Only the caller's token applies; request.Timeout is not
            // used, so the stream may go on without end.
            var response = await Client(request).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop).ConfigureAwait(false);
            response.EnsureSuccessStatusCode();
            return new(await response.Content.ReadAsStreamAsync(stop).ConfigureAwait(false), Headers(response));
        }
        catch (HttpRequestException exception)
        {
            // A status outside 200 to 299 arrives here too, through EnsureSuccessStatusCode. A
            // cancellation is not caught and reaches the caller as it is.
            throw new IOException(exception.Message, exception);
        }
    }

    public ISocket Connect(SocketRequest request) => new NetworkSocket(request);

    public void Dispose()
    {
        following.Dispose();
        plain.Dispose();
    }

    HttpClient Client(WebRequest request) => request.FollowRedirects ? following : plain;

    static HttpClient Make(bool redirects) =>
        new(
            new SocketsHttpHandler
            {
                AllowAutoRedirect = redirects,
                UseCookies = false,
                ConnectTimeout = connectTimeout,
                AutomaticDecompression = System.Net.DecompressionMethods.All,
            }
        )
        {
            // Send sets a limit for each request; the client's default of 100 seconds would cut
            // off longer ones.
            Timeout = Timeout.InfiniteTimeSpan,
        };

    static HttpRequestMessage Message(WebRequest request)
    {
        var message = new HttpRequestMessage(new HttpMethod(request.Method), request.Address);
        if (request.Body is { } body)
        {
            message.Content = new ByteArrayContent(body);
            message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(request.ContentType);
        }
        // Added without a check of their format, so unusual values go out as given.
        foreach (var (name, value) in request.Headers)
            message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    /// <summary>
    /// A header with several values gives one pair for each: two Set-Cookie values become two
    /// pairs. Content headers such as Content-Type are kept apart by the library and are joined on
    /// here.
    /// </summary>
    static List<KeyValuePair<string, string>> Headers(HttpResponseMessage response) =>
        response
            .Headers.Concat(response.Content.Headers)
            .SelectMany(header => header.Value.Select(value => KeyValuePair.Create(header.Key, value)))
            .ToList();
}
