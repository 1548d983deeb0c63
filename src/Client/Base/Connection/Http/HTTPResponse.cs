using System.Net;

namespace Quorzel;

/// <param name="method">Of the request.</param>
public sealed class HTTPResponse(WebAnswer answer, string method)
{
    public int StatusCode => answer.Status;

    /// <summary>Nothing of that name is there, which is an answer too if one only asked.</summary>
    public bool SaysThereIsNone => answer.Status == 404 && method == "GET";

    /// <summary>An unchanged resource is a success too.</summary>
    public bool IsSuccess => answer.IsSuccess || answer.Status == 304;

    public string Text { get; } = answer.Text;

    public List<Cookie> Cookies { get; } = ReadCookies(answer);

    static List<Cookie> ReadCookies(WebAnswer answer)
    {
        var cookies = new List<Cookie>();
        foreach (var (name, value) in answer.Headers)
        {
            if (!name.Equals("Set-Cookie", StringComparison.OrdinalIgnoreCase))
                continue;
            // What follows tells a browser where and how long to keep it.
            var pair = value.Split(';')[0].Split('=', 2);
            if (pair.Length < 2)
                continue;
            try
            {
                cookies.Add(new(pair[0].Trim(), pair[1].Trim()));
            }
            catch (CookieException)
            {
                // Somebody else's, with a name that the standard does not allow.
            }
        }
        return cookies;
    }
}
