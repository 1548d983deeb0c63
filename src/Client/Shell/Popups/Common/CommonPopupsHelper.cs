/*
 * Builds popups with fixed ids and hands them to PopupsScheduler, so that a feature needs neither
 * the template names nor the terms. A popup without a TemplatePath is described by its Header,
 * Message and Buttons; one with it names a template and adds Parameters where that needs them. The
 * id is also the handle by which some popups are closed again, so an id used in two methods has to
 * change in both. Text from the server goes through ShowWritten, which shows the popup and then
 * sets its body again a frame later.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

/// <summary>The popups that many features share, one call each.</summary>
public static partial class CommonPopupsHelper
{
    const int LongestAddress = 100;

    /// <summary>
    /// ShowMayBePaidPopup closes this popup by its id, so the two strings must stay the same.
    /// </summary>
    public static void ShowSomethingWentWrongPopup() =>
        PopupsScheduler.Show(new BasePopup("something_went_wrong") { Header = I18n.T("Error"), Message = I18n.T("something_went_wrong") });

    /// <summary>Whoever pays again because no answer came may pay twice, so he is no longer asked to try again.</summary>
    public static void ShowMayBePaidPopup()
    {
        // The general error goes first, so that it does not stay open beside the warning about
        // paying twice.
        PopupsScheduler.Dismiss("something_went_wrong");
        PopupsScheduler.Show(new BasePopup("may_be_paid") { Header = I18n.T("Error"), Message = I18n.T("may_be_paid") });
    }

    public static void ShowNoPermissionsPopup() =>
        PopupsScheduler.Show(new BasePopup("clubs.cant_do_action") { Header = I18n.T("Error"), Message = I18n.T("clubs.cant_do_action") });

    public static void ShowJoinQuorzelZorvaPopup() =>
        PopupsScheduler.Show(
            new BasePopup("join_quorzel_zorva")
            {
                Header = I18n.T("generic.popups.join_quorzel_zorva"),
                Message = I18n.T("generic.popups.join_quorzel_zorva.message"),
                Buttons = [Button("generic.popups.join_quorzel_zorva", () =>
                    {
                        PopupsScheduler.Dismiss();
                        OurSceneManager.GoToStore("zorva");
                    })],
            }
        );

    public static void ShowInsufficientTicketsPopup() =>
        PopupsScheduler.Show(
            new BasePopup("insufficient_voice_chat_tickets")
            {
                Message = I18n.T("voice_chat.insufficient_tickets"),
                Buttons = [Button("store.voice_chat.buy_tickets", () =>
                    {
                        PopupsScheduler.Dismiss();
                        OurSceneManager.GoToStore("", "default");
                    })],
            }
        );

    /// <summary>
    /// The flag decides two things together: false picks the template without a "Later" button and
    /// also makes the popup itself not closable. The background and the close button are off in
    /// both forms, so the offer to put the update off comes from the template. Null or empty notes
    /// are allowed; UpdatePopUp then hides the field for them.
    /// </summary>
    public static void ShowUpdateAppPopup(string? notes, bool closable) =>
        PopupsScheduler.Show(
            new BasePopup("update_app_popup")
            {
                TemplatePath = closable ? "UpdatePopUp" : "ForceUpdatePopUp",
                CloseBackground = false,
                CloseButton = false,
                Closable = closable,
                Parameters = new PopupParams().Set("Notes", notes),
            }
        );

    /// <param name="userType">0 shows no name, 1 the player's login, any other the player's number.</param>
    public static void ShowImageAnnouncementPopup(string imageLink, string? url, int userType) =>
        PopupsScheduler.Show(
            new BasePopup<AnnouncementPopupParameters>("image_announcement_popup")
            {
                TemplatePath = "ImageAnnouncementPopup",
                Parameters =
                {
                    ImageLink = imageLink,
                    URL = url,
                    UserType = userType,
                },
            }
        );

    public static void ShowTokensSafePopup() =>
        PopupsScheduler.Show(new BasePopup("tokens_safe_popup") { TemplatePath = "TokensSafePopup" });

    /// <summary>Offers to go back to the application that has sent the player here to sign in. It says where that is, for anybody can make such a link.</summary>
    public static void ShowDeeplinkSignInRequestPopup(string? sourceApp, string? returnScene) =>
        PopupsScheduler.Show(
            new BasePopup("deeplink_signin_request_popup")
            {
                Header = I18n.T("generic.popups.deeplink_signin_request"),
                Message = SystemBrowser.InApplication(sourceApp, returnScene) is { } address
                    ? I18n.T("generic.popups.deeplink_signin_request.opens", "ADDRESS", Shortened(address.AbsoluteUri))
                    : null,
                Buttons = [Button("yes", () =>
                    {
                        PopupsScheduler.Dismiss();
                        // Uses the same two values from which the message took its address. If one
                        // of the calls is changed alone, the player is shown one place and sent to
                        // another.
                        SystemBrowser.OpenApplication(sourceApp, returnScene);
                    })],
            }
        );

    /// <summary>
    /// The template is chosen from the scene at the moment of the call. The popup slides in from
    /// the right and leaves the way it came.
    /// </summary>
    public static void ShowNotificationsPopup() =>
        PopupsScheduler.Show(
            new BasePopup("new_notifications_view")
            {
                TemplatePath = OurSceneManager.InLandScapeScene()
                    ? "Notifications/FilteredNotificationViewLandscape"
                    : "Notifications/FilteredNotificationView",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.RightToLeft),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.LeftToRight),
            }
        );

    /// <summary>
    /// Needs the very id that ShowNotificationsPopup gives.
    /// </summary>
    public static void DismissNotificationsPopup() => PopupsScheduler.Dismiss("new_notifications_view");

    /// <summary>For words that the server has written, in either script.</summary>
    public static void ShowWritten(BasePopup popup)
    {
        // Shown before the fix is started, because the fix reaches the label through the popup's
        // UIPopup. A missing message is fixed as an empty text.
        PopupsScheduler.Show(popup);
        FixGenericUiText(popup, popup.Message ?? "");
    }

    /// <summary>Sets the shown popup's body once more, a frame later, as a text that somebody has written.</summary>
    public static void FixGenericUiText(BasePopup? popup, string bodyText)
    {
        // Started through Routines, as a static class is no component that could run it.
        Routines.Start(Fix());

        IEnumerator<Wait> Fix()
        {
            yield return Wait.NextFrame;
            // With no popup, no UIPopup or no body text the value is null, which matches neither
            // case, so nothing is changed. That also covers a popup that is gone before the frame
            // has passed.
            switch (popup?.UIPopup.OrNull()?.GetBodyTextReference())
            {
                case RichLabel label:
                    RunTimeTextFixer.Fix(label, bodyText);
                    break;
                case Label label:
                    RunTimeTextFixer.Fix(label, bodyText);
                    break;
            }
        }
    }

    /// <summary>
    /// An address of 100 characters stays whole, while one of 140 becomes its first 100 and an
    /// ellipsis, 101 characters in all. The beginning is what is kept, since the scheme stands
    /// there.
    /// </summary>
    static string Shortened(string address) => address.Length <= LongestAddress ? address : address[..LongestAddress] + "…";

    /// <summary>
    /// Takes a term and translates it, so finished text must not be passed. It adds no closing to
    /// the callback; a caller that wants the popup gone calls Dismiss in it.
    /// </summary>
    static PopupButton Button(string term, Action callback) => new() { Title = I18n.T(term), Callback = callback };
}
