using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Fields = System.Collections.Generic.Dictionary<string, string>;

namespace Quorzel;

// Only the exact status says that a change was made.
public sealed partial class CompetitionActions
{
    /// <param name="answer">Takes the status, 0 if no answer came, and the answer's members.</param>
    static void Send(string method, string path, Action<int, JObject>? answer = null) => Send(method, path, new Fields(), answer);

    static void Send(string method, string path, JObject data, Action<int, JObject>? answer = null)
    {
        var change = $"{method} {path} {data}";
        if (PendingChanges.Begin(change))
            QuorzelHandlers.HTTPRequestHandler(path, method, data, (_, response) => Finish(change, response, answer));
    }

    static void Send(string method, string path, Fields fields, Action<int, JObject>? answer = null)
    {
        var change = $"{method} {path} {string.Join('&', fields)}";
        if (PendingChanges.Begin(change))
            QuorzelHandlers.HTTPRequestHandler(path, method, fields, (_, response) => Finish(change, response, answer));
    }

    static void Finish(string change, HTTPResponse? response, Action<int, JObject>? answer)
    {
        PendingChanges.End(change);
        answer?.Invoke(response?.StatusCode ?? 0, Json.TryParse(response?.Text, out var tree) && tree is JObject members ? members : []);
    }

    /// <summary>For changes that either succeed with that status or fail for a reason that nobody tells.</summary>
    static Action<int, JObject> Expect(int expected, Action? onSuccess = null) =>
        (status, _) =>
        {
            if (status == expected)
                onSuccess?.Invoke();
            else
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
        };

    static T? Read<T>(HTTPResponse? response)
        where T : class =>
        response is { IsSuccess: true } && Json.TryParse(response.Text, out var tree) && tree is JObject ? Json.Read<T>(tree) : null;

    static void LogFailure(HTTPResponse? response) => Analytics.Log($"FAILURE: {response?.StatusCode}");

    static void Tell(string id, string term, string? header = null) =>
        PopupsScheduler.Show(new BasePopup(id) { Header = header is null ? null : I18n.T(header), Message = I18n.T(term) });

    static void TellWritten(string id, string? header, JToken? message) =>
        CommonPopupsHelper.ShowWritten(new(id) { Header = header, Message = message.ToText() });
}
