using Newtonsoft.Json.Linq;

namespace Quorzel;

public static partial class QuorzelAPI
{
    /// <summary>
    /// The short form of <see cref="HTTPRequest"/>, for questions and answers in JSON. A change that is asked for
    /// again before the answer is asked for once.
    /// </summary>
    /// <param name="onSuccess">Takes the answer, which is empty if it was no object.</param>
    /// <param name="onFailure">For what the asker has to undo; then the player is told.</param>
    /// <param name="isSilent">The player is not told of a failure.</param>
    public static void Ask(string method, string path, JObject? data = null, Action<JObject>? onSuccess = null, Action? onFailure = null, bool isSilent = false)
    {
        var change = method == "get" ? null : $"{method} {path} {data}";
        if (change is not null && !PendingChanges.Begin(change))
            return;
        HTTPRequest(new()
        {
            [URL] = path,
            [REQUEST_METHOD] = method,
            [DATA] = data,
            [ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, text) =>
            {
                End();
                onSuccess?.Invoke(Json.TryParse(text, out var tree) && tree is JObject answer ? answer : []);
            }),
            [ON_FAILURE_CALLBACK] = new QuorzelAPICallBack((HTTPResponse? response) =>
            {
                End();
                onFailure?.Invoke();
                if (!isSilent)
                    HandleErrors(response);
            }),
        });

        void End()
        {
            if (change is not null)
                PendingChanges.End(change);
        }
    }
}
