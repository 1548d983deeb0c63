/*
 * Builds requests and hands them to Send, which returns before there is an answer. The overloads
 * differ in the body they take, which is none, JSON or form fields, and the shorter ones fill in
 * GET and the session cookie. Request makes the address, headers and cookies; WithJson or
 * WithFields then writes the body into that same object. The outcome reaches the caller through
 * the callback alone.
 */
using System.Text;
using Newtonsoft.Json.Linq;
using Fields = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Quorzel;

// One way to send for each kind of body.
public static partial class QuorzelHandlers
{
    public static void HTTPRequestHandler(string path, RequestFinished? callback) => HTTPRequestHandler(path, "GET", callback);

    public static void HTTPRequestHandler(string path, string method, RequestFinished? callback) => Send(Request(path, method), callback);

    public static void HTTPRequestHandler(string path, string method, JObject data, RequestFinished? callback) =>
        HTTPRequestHandler(path, method, data, withoutCookie: false, callback);

    public static void HTTPRequestHandler(string path, string method, JObject data, bool withoutCookie, RequestFinished? callback) =>
        Send(WithJson(Request(path, method, withoutCookie), data), callback);

    public static void HTTPRequestHandler(string path, string method, Fields headers, JObject data, RequestFinished? callback)
    {
        var request = WithJson(Request(path, method), data);
        // They follow the generic headers, which stay in the list.
        request.Headers.AddRange(headers);
        Send(request, callback);
    }

    public static void HTTPRequestHandler(string path, Fields fields, RequestFinished? callback) =>
        HTTPRequestHandler(path, "GET", fields, callback);

    public static void HTTPRequestHandler(string path, string method, Fields fields, RequestFinished? callback) =>
        HTTPRequestHandler(path, method, fields, withoutCookie: false, callback);

    public static void HTTPRequestHandler(string path, string method, Fields fields, bool withoutCookie, RequestFinished? callback) =>
        Send(WithFields(Request(path, method, withoutCookie), fields), callback);

    /// <param name="fields">Texts, or maps of texts whose entries travel as "outer[inner]".</param>
    public static void HTTPRequestHandler(string path, IReadOnlyDictionary<string, object> fields, RequestFinished? callback) =>
        Send(WithFields(Request(path, "GET"), fields.SelectMany(Flatten)), callback);

    /// <summary>Fetches a file from anywhere, such as a recorded game of pool with all that its balls have done.</summary>
    public static void HTTPRequestHandler(bool nonQuorzel, string address, RequestFinished? callback)
    {
        // IsFile makes Exchange allow 48 MiB and a minute, where other requests get 4 MiB and 15
        // seconds.
        var request = new HTTPRequest("GET", new(address)) { IsFile = true };
        AddGenericFields(request, nonQuorzel: true);
        Send(request, callback);
    }

    static HTTPRequest Request(string path, string method, bool withoutCookie = false)
    {
        // Leading slashes are cut, so "/games" and "games" ask for the same; the slash between the
        // two parts has to come from GetActiveWebURL.
        var request = new HTTPRequest(HeaderMethod(method), new(GetActiveWebURL() + path.TrimStart('/')));
        AddGenericHeaders(request, nonQuorzel: false);
        if (!withoutCookie)
            request.Cookies.AddRange(GetCookies());
        return request;
    }

    /// <summary>
    /// Changes the request it is given and leaves ContentType as it was, unlike WithFields.
    /// </summary>
    static HTTPRequest WithJson(HTTPRequest request, JObject data)
    {
        request.Body = Encoding.UTF8.GetBytes(Json.Write(data));
        return request;
    }

    static HTTPRequest WithFields(HTTPRequest request, IEnumerable<KeyValuePair<string, string>> fields)
    {
        // Fields travel in the body even with GET; the address stays as it is. Escaping keeps a
        // text from breaking the pairs apart: key "q" with "a b&c" becomes "q=a%20b%26c".
        request.Body = Encoding.UTF8.GetBytes(
            string.Join('&', fields.Select(field => $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}"))
        );
        request.ContentType = "application/x-www-form-urlencoded";
        return request;
    }

    /// <summary>
    /// A map "filter" with a = 1 and b = 2 gives "filter[a]" = 1 and "filter[b]" = 2; WithFields
    /// escapes the brackets later. A value of another type, a number or null for instance, is left
    /// out without a word, so callers must turn it into text first.
    /// </summary>
    static IEnumerable<KeyValuePair<string, string>> Flatten(KeyValuePair<string, object> field) =>
        field.Value switch
        {
            string text => [new(field.Key, text)],
            Fields inner => inner.Select(entry => KeyValuePair.Create($"{field.Key}[{entry.Key}]", entry.Value)),
            _ => [],
        };
}
