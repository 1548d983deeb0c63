using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

/// <summary>The popups that many features share, one call each.</summary>
public static partial class CommonPopupsHelper
{
    public static void ShowSomethingWentWrongPopup() => NotYet.Say("The popup something_went_wrong");

    public static void ShowNoPermissionsPopup() => NotYet.Say("The popup clubs.cant_do_action");

    public static void ShowInsufficientTicketsPopup() => NotYet.Say("The popup insufficient_voice_chat_tickets");

    public static void ShowUpdateAppPopup(string? notes, bool closable) => NotYet.Say("The popup update_app_popup");

    /// <param name="userType">0 shows no name, 1 the player's login, any other the player's number.</param>
    public static void ShowImageAnnouncementPopup(string imageLink, string? url, int userType) => NotYet.Say("The popup image_announcement_popup");

    public static void ShowQuickChatBannedPopup() => NotYet.Say("The popup chat_banned");

    public static void ShowAlreadyInGamePopup(int gameId) => NotYet.Say("The popup already_ingame_popup");

    public static void ShowDeeplinkSignInRequestPopup(string? sourceApp, string? returnScene) => NotYet.Say("The popup deeplink_signin_request_popup");

    /// <param name="source">The place that wanted to spend the tokens.</param>
    public static void ShowNotEnoughTokensPopup(string source, int modulePrice, Dictionary<string, string>? varduneContextData = null) =>
        NotYet.Say("The popup not_enough_tokens");

    public static void ShowNotificationsPopup() => NotYet.Say("The notifications view");

    public static void DismissNotificationsPopup() => PopupsScheduler.Dismiss("new_notifications_view");

    /// <summary>Sets the shown popup's body once more, a frame later, as a text that somebody has written.</summary>
    public static void FixGenericUiText(BasePopup? popup, string bodyText) => NotYet.Say("Fixing a popup's text");
}
