using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The way from every feature to the server's HTTP API.</summary>
public static partial class QuorzelAPI
{
    public const string URL = "URL";
    public const string DATA = "DATA";
    public const string REQUEST_METHOD = "Request Method";
    public const string WITHOUT_COOKIE = "Without Cookie";
    public const string NOT_API = "NOT API";
    public const string ON_SUCCESS_CALLBACK = "ON_SUCCESS_CALLBACK";
    public const string ON_FAILURE_CALLBACK = "ON_FAILURE_CALLBACK";
    public const string RAW_CALLBACK = "RAW_CALLBACK";

    static readonly PerRun<Signal<HTTPResponse?>> failures = new(() => new());

    /// <summary>The player is to be told. Without an answer there is no response.</summary>
    public static Signal<HTTPResponse?> Failed => failures.Value;

    /// <summary>Returns at once. A failure without a callback of its own is told to the player.</summary>
    public static void HTTPRequest(QuorzelAPIOptions options)
    {
        var path = options.GetValueOrDefault(URL)?.ToString() ?? throw new ArgumentException("Parameter URL cannot be null");
        var method = options.GetValueOrDefault(REQUEST_METHOD)?.ToString() ?? "get";
        var succeeded = CallBack(options, ON_SUCCESS_CALLBACK)?.OnSuccessCallback;
        var failed = CallBack(options, ON_FAILURE_CALLBACK)?.OnFailureCallback;
        var isApi = IsAPICall(options);
        var raw = isApi ? CallBack(options, RAW_CALLBACK)?.RawCallback : null;
        if (isApi)
            path = AdjustUrlToCurrentApiLevel(path);
        if (options.GetValueOrDefault(DATA) is { } data)
            QuorzelHandlers.HTTPRequestHandler(path, method, (JObject)data, options.GetValueOrDefault(WITHOUT_COOKIE) is true, Finish);
        else
            QuorzelHandlers.HTTPRequestHandler(path, method, Finish);

        void Finish(HTTPRequest request, HTTPResponse? response)
        {
            if (raw is not null)
                raw(request, response);
            else if (response is { IsSuccess: true })
                succeeded?.Invoke(response.StatusCode, response.Text);
            else if (failed is not null)
                failed(response);
            else
                Failed.Raise(response);
        }
    }

    public static string AdjustUrlToCurrentApiLevel(string url) => "api/v4/" + url;

    public static bool IsAPICall(QuorzelAPIOptions options) => !options.ContainsKey(NOT_API);

    static QuorzelAPICallBack? CallBack(QuorzelAPIOptions options, string key) => (QuorzelAPICallBack?)options.GetValueOrDefault(key);
}
