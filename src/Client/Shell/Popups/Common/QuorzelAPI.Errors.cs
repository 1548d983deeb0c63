/*
 * Turns an answer of the server into a popup for the player. HandleErrors parses the text and
 * gives a JSON object to Show, which looks for known members in a fixed order and returns whether
 * it found one; if not, the general error follows. TextOf reads the members and treats a missing
 * one like a null one. Messages in the server's own words are shown through
 * CommonPopupsHelper.ShowWritten.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public static partial class QuorzelAPI
{
    /// <summary>Tells the player what went wrong, in the popup that goes with the answer, or else in the common words.</summary>
    /// <param name="response">None when no answer came.</param>
    public static void HandleErrors(HTTPResponse? response)
    {
        // JSON that is not an object, such as a list, never reaches Show and counts as not told.
        var isTold = Json.TryParse(response?.Text, out var tree) && tree is JObject answer && Show(answer);
        // A null response does not match the pattern, so a missing answer brings the general
        // popup. Only an answer with SaysThereIsNone stays silent.
        if (!isTold && response is not { SaysThereIsNone: true })
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
    }

    /// <returns>False if the answer has nothing for the player.</returns>
    static bool Show(JObject answer)
    {
        // The first match wins: an answer with both an error message and images shows just the
        // error.
        if (TextOf(answer["error"], "msg") is { } message)
        {
            if (AccountHelper.IsBannedError(answer))
                ShowBannedErrorPopUp(message);
            else
                ShowErrorPopUp(message);
        }
        else if (TextOf(answer, "should_update") is not null)
            CommonPopupsHelper.ShowUpdateAppPopup("", closable: true);
        else if (TextOf(answer["images"], "url") is { } picture)
            CommonPopupsHelper.ShowImageAnnouncementPopup(picture, TextOf(answer["images"], "link"), userType: 0);
        else if (TextOf(answer, "popup_name") is { } name)
            PopupsScheduler.Show(new BasePopup("custom_backend_popup") { TemplatePath = name });
        else if (TextOf(answer["popup"], "id") is { } id)
            BuildPopup(id, (JObject)answer["popup"]!).Forget();
        else
            return false;
        // Also returned for BuildPopup, which is not awaited, so its popup may appear after
        // HandleErrors has ended.
        return true;
    }

    static void ShowBannedErrorPopUp(string message) =>
        CommonPopupsHelper.ShowWritten(
            new("api_backend_band_user")
            {
                Message = message,
                Buttons = [new() { Title = I18n.T("continue"), Callback = () => OurSceneManager.ResetToSplash() }],
            }
        );

    static void ShowErrorPopUp(string message) => CommonPopupsHelper.ShowWritten(new("api_backend_custom_error") { Message = message });

    /// <summary>Shows a popup that the server has put together.</summary>
    static async Task BuildPopup(string id, JObject content)
    {
        var popup = new BasePopup(id) { Header = LineOf(content, "title"), Message = TextOf(content, "message") };
        // A second button counts only beside a first one; "button2" alone is ignored.
        if (content["button1"] is JObject first)
            popup.Buttons = content.TryGetValue("button2", out var second) ? [LinkButton(first), LinkButton(second)] : [LinkButton(first)];
        // The popup is held back until its image is loaded, so it does not appear without it.
        if (TextOf(content, "image") is { } image)
            popup.Image = await ImageLoader.LoadSpriteAsync(image);
        CommonPopupsHelper.ShowWritten(popup);
    }

    static PopupButton LinkButton(JToken content) =>
        new() { Title = LineOf(content, "title"), Callback = () => DeepLinking.GoTo(TextOf(content, "link")) };

    /// <summary>
    /// Titles are fixed here because ShowWritten corrects the body alone.
    /// </summary>
    static string? LineOf(JToken? owner, string key) => TextOf(owner, key) is { } line ? RunTimeTextFixer.Fix(line) : null;

    /// <summary>None when there is no such member, or nothing in it.</summary>
    static string? TextOf(JToken? owner, string key) =>
        owner is JObject members && members[key] is { Type: not JTokenType.Null } value ? value.ToString() : null;
}
