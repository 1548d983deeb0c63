using Newtonsoft.Json.Linq;

namespace Quorzel.Shared.UI.Auth;

/// <summary>Questions about the account. One that waits for its answer is not asked a second time.</summary>
static class AccountRequests
{
    /// <summary>Ends with the answer, whatever it is, so that whoever shows a busy sign can take it away.</summary>
    /// <param name="failed">Takes a failure in place of the common popups.</param>
    public static Task Ask(
        string method,
        string path,
        JObject? data,
        Action<HTTPResponse> succeeded,
        Action<HTTPResponse?>? failed = null,
        bool isApi = true
    )
    {
        if (!PendingChanges.Begin(path))
            return Task.CompletedTask;
        var answered = new TaskCompletionSource();
        if (isApi)
            QuorzelAPI.HTTPRequest(
                new()
                {
                    [QuorzelAPI.URL] = path,
                    [QuorzelAPI.REQUEST_METHOD] = method,
                    [QuorzelAPI.DATA] = data,
                    [QuorzelAPI.RAW_CALLBACK] = new QuorzelAPICallBack(Finish, true),
                }
            );
        else
            QuorzelHandlers.HTTPRequestHandler(path, method, data ?? [], Finish);
        return answered.Task;

        void Finish(HTTPRequest request, HTTPResponse? response)
        {
            PendingChanges.End(path);
            try
            {
                if (response is { IsSuccess: true })
                    succeeded(response);
                else
                    (failed ?? QuorzelAPI.HandleErrors)(response);
            }
            finally
            {
                answered.SetResult();
            }
        }
    }

    /// <summary>Empty if it was no object.</summary>
    public static JObject Read(HTTPResponse? response) =>
        response != null && Json.TryParse(response.Text, out var tree) && tree is JObject answer ? answer : [];

    /// <summary>What the server says of a failure, or the common words.</summary>
    public static string ErrorOf(HTTPResponse? response) =>
        Read(response)["error"] is JObject error && error["msg"].ToText() is { Length: > 0 } text
            ? text
            : I18n.TFixer("something_went_wrong");
}
