using Newtonsoft.Json.Linq;

namespace Quorzel.Shared.UI.Popups;

/// <summary>Asks how many points have counted this week, and what has changed the limit.</summary>
static class XpsActions
{
    public static void FetchLimitAndBoosters(Action<XpsData>? onSuccess = null, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "get",
            "user_xps_limit_logs/info",
            onSuccess: answer =>
            {
                var data = Json.Read<XpsData>(answer)!;
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateXpsData(data));
                onSuccess?.Invoke(data);
            },
            onFailure: onFailure
        );

    /// <param name="nextPageToken">Empty for the first page.</param>
    /// <param name="isSilent">No failure is told to the player.</param>
    public static void FetchXpsLogs(
        string nextPageToken,
        Action<XpsLogResponse>? onSuccess = null,
        Action? onFailure = null,
        bool isSilent = false
    ) =>
        QuorzelAPI.Ask(
            "get",
            "user_xps_limit_logs",
            new JObject { ["next_page_token"] = nextPageToken },
            answer =>
            {
                var page = Json.Read<XpsLogResponse>(answer)!;
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateXpsLogs(page));
                onSuccess?.Invoke(page);
            },
            onFailure,
            isSilent
        );
}
