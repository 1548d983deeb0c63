/*
 * Sends the chat's plain HTTP requests; the outcome comes later through a popup, the store or a
 * callback. Reports and the appear-offline switch go to the server's own endpoints, while an
 * upload puts its bytes at the address it is given. What the server refuses leaves the client's
 * state as it was.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public static partial class ChatActions
{
    /// <param name="ids">Of the players.</param>
    /// <param name="room">The channel.</param>
    public static void ReportChat(List<long> ids, string room, JObject extraData)
    {
        var report = new JObject
        {
            ["rid"] = room,
            ["reported"] = new JArray(ids),
            ["extraData"] = extraData,
        };
        QuorzelHandlers.HTTPRequestHandler("support/chat/report", "POST", report, (_, response) =>
        {
            // Both dialogs go before the answer is looked at, so they close on success and on
            // failure alike.
            PopupsScheduler.Dismiss("report_chat");
            PopupsScheduler.Dismiss("report_chat_message");
            // A failed report shows the server's own words if the body is an object with a
            // nonempty "error", and the general popup otherwise.
            if (response is { IsSuccess: true })
                Tell("done", I18n.T("chat.report.successful"));
            else if (
                Json.TryParse(response?.Text, out var tree)
                && tree is JObject answer
                && answer["error"].ToText() is { Length: > 0 } error
            )
                Tell("error", error);
            else
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
        });

        // The header is a translation key, but the message is finished text, as the server's error
        // has no key.
        static void Tell(string header, string message) =>
            PopupsScheduler.Show(new BasePopup("report_successful") { Header = I18n.T(header), Message = message });
    }

    /// <summary>Whether others see that the player is there.</summary>
    public static void ToggleAppearOffline(bool state) =>
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = "user_settings/update_appears_offline",
                [QuorzelAPI.REQUEST_METHOD] = "POST",
                [QuorzelAPI.DATA] = new JObject { ["enable"] = state },
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, _) =>
                    {
                        // The player may be signed out by the time the answer comes.
                        if (SignedIn.User is not { } user)
                            return;
                        user.appears_offline = state;
                        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(user));
                    }
                ),
            }
        );

    /// <param name="url">From the server's leave to upload.</param>
    /// <param name="callback">Is given nothing if no answer came.</param>
    public static async Task UploadChatMedia(string url, byte[] mediaData, string contentType, Action<HTTPResponse?> callback)
    {
        // A relative path or another scheme ends here with null, before anything is sent.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            callback(null);
            return;
        }
        var answer = await GameHost.Current.Platform.Web.Send(new("PUT", address) { Body = mediaData, ContentType = contentType });
        // The status is not looked at here: the callback has to tell a refusal from a success.
        callback(answer.Failure == WebFailure.None ? new HTTPResponse(answer, "PUT") : null);
    }
}
