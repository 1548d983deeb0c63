using System.Net;

namespace Quorzel;

/// <summary>A request, and what has become of it.</summary>
public sealed class HTTPRequest(string method, Uri address)
{
    public string Method => method;
    public Uri Address => address;
    public List<KeyValuePair<string, string>> Headers { get; } = [];
    public List<Cookie> Cookies { get; } = [];
    public byte[]? Body { get; set; }
    public string ContentType { get; set; } = "application/json";

    /// <summary>The answer may be large, and take its time.</summary>
    public bool IsFile { get; init; }

    /// <summary>Why no answer came.</summary>
    public WebFailure Failure { get; internal set; }
    public string FailureText { get; internal set; } = "";
}

/// <summary>Called once: the response is absent when no answer came.</summary>
public delegate void RequestFinished(HTTPRequest request, HTTPResponse? response);
