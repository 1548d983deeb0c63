using System.Text;
using Newtonsoft.Json.Linq;
using Cookie = System.Net.Cookie;

namespace Quorzel;

public static partial class QuorzelHandlers
{
    public static void HTTPRequestHandler(string path, RequestFinished? callback) => HTTPRequestHandler(path, "GET", callback);

    public static void HTTPRequestHandler(string path, string method, RequestFinished? callback) =>
        Send(Request(path, method, null, withoutCookie: false), callback);

    public static void HTTPRequestHandler(string path, string method, JObject data, RequestFinished? callback) =>
        HTTPRequestHandler(path, method, data, withoutCookie: false, callback);

    public static void HTTPRequestHandler(string path, string method, JObject data, bool withoutCookie, RequestFinished? callback) =>
        Send(Request(path, method, data, withoutCookie), callback);

    /// <summary>Any other spelling of a method means GET.</summary>
    public static string HeaderMethod(string method) => method switch
    {
        "post" or "POST" => "POST",
        "put" or "PUT" => "PUT",
        "delete" or "DELETE" => "DELETE",
        _ => "GET",
    };

    public static List<Cookie> GetCookies() =>
        [new(IsStaging() ? "_staging_quorzel_session" : "_quorzel_session", StorageHelper.ReadStorage(StorageHelper.SessionKey))];

    static HTTPRequest Request(string path, string method, JObject? data, bool withoutCookie)
    {
        var request = new HTTPRequest(HeaderMethod(method), new(GetActiveWebURL() + path.TrimStart('/')));
        request.Headers.Add(new("User-Agent", DeviceHelper.UserAgent()));
        request.Headers.Add(new("Accept", "application/json"));
        if (data is not null)
            request.Body = Encoding.UTF8.GetBytes(Json.Write(data));
        if (!withoutCookie)
            request.Cookies.AddRange(GetCookies());
        return request;
    }

    static void Send(HTTPRequest request, RequestFinished? callback) => Exchange(request, callback).Forget();

    static async Task Exchange(HTTPRequest request, RequestFinished? callback)
    {
        var sent = new WebRequest(request.Method, request.Address) { Headers = [.. request.Headers], Body = request.Body };
        if (request.Cookies.Count > 0)
            sent.Headers.Add(new("Cookie", string.Join("; ", request.Cookies.Select(cookie => $"{cookie.Name}={cookie.Value}"))));
        var answer = await GameHost.Current.Platform.Web.Send(sent);
        (request.Failure, request.FailureText) = (answer.Failure, answer.Reason);
        callback?.Invoke(request, answer.Failure == WebFailure.None ? new HTTPResponse(answer) : null);
    }
}
