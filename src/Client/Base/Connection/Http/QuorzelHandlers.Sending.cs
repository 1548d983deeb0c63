/*
 * Carries a built HTTPRequest through the platform's web layer and brings the outcome to its
 * callback. Send starts Exchange without waiting for it; Exchange makes a WebRequest, and SendOn
 * sends that and follows redirects hop by hop. The web layer is told not to follow them itself,
 * because Redirected must choose the headers anew for each hop. Answers from our servers set the
 * game's clock on the way.
 */
namespace Quorzel;

public static partial class QuorzelHandlers
{
    const int MostRedirects = 10;
    const int MostBytes = 4 * 1024 * 1024,
        MostBytesOfFile = 48 * 1024 * 1024;

    static readonly TimeSpan timeout = TimeSpan.FromSeconds(15),
        timeoutOfFile = TimeSpan.FromMinutes(1);

    static void Send(HTTPRequest request, RequestFinished? callback) => Exchange(request, callback).Forget();

    static async Task Exchange(HTTPRequest request, RequestFinished? callback)
    {
        var sent = new WebRequest(request.Method, request.Address)
        {
            Headers = [.. request.Headers],
            Body = request.Body,
            ContentType = request.ContentType,
            FollowRedirects = false,
            MostBytes = request.IsFile ? MostBytesOfFile : MostBytes,
            Timeout = request.IsFile ? timeoutOfFile : timeout,
        };
        if (request.Cookies.Count > 0)
            sent.Headers.Add(new(CookieHeader, string.Join("; ", request.Cookies.Select(cookie => $"{cookie.Name}={cookie.Value}"))));
        // However quick it is, nobody gets the answer inside the call that asks.
        var answer = await SendOn(sent)
            .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
        // Players are not told that there is none, but whoever has mistyped a question wants to know.
        if (answer.Status == 404)
            Log.Warning($"{request.Method} {request.Address.AbsolutePath}: there is none");
        (request.Failure, request.FailureText) = (answer.Failure, answer.Reason);
        // The failure is on the request by now, so a callback that gets no response can read the
        // reason there.
        callback?.Invoke(request, answer.Failure == WebFailure.None ? new HTTPResponse(answer, request.Method) : null);
    }

    static async Task<WebAnswer> SendOn(WebRequest request)
    {
        // Counts the redirects followed so far. After ten of them the eleventh answer is returned
        // as it is, even if it redirects again.
        for (var redirects = 0; ; redirects++)
        {
            // Taken anew for each hop: SetClock reckons with the moment of asking, and an earlier
            // one would widen its range.
            var asked = GameHost.Current.Clock.UtcNow;
            var answer = await GameHost.Current.Platform.Web.Send(request);
            if (IsOurServer(request.Address))
                SetClock(answer, asked);
            if (redirects == MostRedirects || Redirected(request, answer) is not { } next)
                return answer;
            request = next;
        }
    }

    /// <summary>The request that a redirect asks for, without what strangers must not see.</summary>
    static WebRequest? Redirected(WebRequest request, WebAnswer answer)
    {
        // A relative location is resolved against the address just asked: "c" from "/a/b" leads to
        // "/a/c".
        if (
            answer.Status is not (301 or 302 or 303 or 307 or 308)
            || answer.Header("Location") is not { } location
            || !Uri.TryCreate(request.Address, location, out var address)
            || !IsAsSafe(address, request.Address)
        )
            return null;
        // The list is copied because "with" would share it, and the removals below would then
        // change the earlier request too.
        var next = request with { Address = address, Headers = [.. request.Headers] };
        if (!IsOurServer(address))
        {
            // Removing before adding keeps a single user agent, also when one stranger redirects
            // to another.
            next.Headers.RemoveAll(header => secretHeaders.Contains(header.Key));
            next.Headers.Add(new(UserAgent, DeviceHelper.UserAgentForStrangers()));
        }
        // The store that holds the sheets refuses whoever brings credentials of ours.
        else if (request.Address.AbsolutePath.Contains("translations/sheet", StringComparison.Ordinal))
            next.Headers.RemoveAll(header => header.Key is CookieHeader or Authorization);
        // 307 and 308 repeat method and body, so a PUT stays a PUT. After 301, 302 or 303 a POST
        // goes on as a GET without a body.
        var asksAgain = answer.Status is 307 or 308 || request.Method == "GET";
        return asksAgain ? next : next with { Method = "GET", Body = null };
    }
}
