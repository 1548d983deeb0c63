/*
 * Describes the popups for signing in, proving who one is, switching and disconnecting, and hands
 * them to PopupsScheduler. Opening one changes nothing in the account; that is left to a button's
 * callback or to the template. AccountAuth.HandleAction dismisses what is open, then calls the
 * connect, redirect, create or choose popup with callbacks that send the confirming request. The
 * text id is also the handle for Dismiss, so the cancel button of the disconnect popup must repeat
 * its popup's id exactly.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Auth;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Shared.UI.Popups.Core.Helpers;

/// <summary>The popups on the way into an account, and out of it.</summary>
public static partial class AccountAccessPopupsHelper
{
    public static void EnterEmailPopup() =>
        PopupsScheduler.Show(new BasePopup("sign_in_email") { TemplatePath = "Settings/EnterEmailPopup" });

    /// <summary>
    /// Only the inside comes from the template here, under a translated header. The popups with a
    /// TemplatePath set no header in this class, as that template is the whole popup.
    /// </summary>
    public static void ShowMobileVerificationPopup() =>
        PopupsScheduler.Show(
            new BasePopup("mobile_verification_popup")
            {
                Header = I18n.T("mobile_verification.verify"),
                ContentTemplatePath = "Settings/VerifyMobileNumberPopup",
                EnableContentTemplateBackground = false,
            }
        );

    /// <summary>
    /// CloseBackground is off, unlike in the popup that asks for the number, so a press beside the
    /// popup does not close it while a code is awaited.
    /// </summary>
    public static void ShowMobileOtpPopup() =>
        PopupsScheduler.Show(
            new BasePopup("mobile_otp_popup")
            {
                Header = I18n.T("mobile_verification.enter_otp"),
                ContentTemplatePath = "Settings/MobileOtpPopup",
                EnableContentTemplateBackground = false,
                CloseBackground = false,
            }
        );

    /// <summary>
    /// Settings that are not loaded yet fail the pattern just as a false new_otp_length does, and
    /// both lead to the older template. That one lies outside the "Settings/" folder, so the two
    /// paths differ in more than the name.
    /// </summary>
    public static void EnterPinPopup() =>
        PopupsScheduler.Show(
            new BasePopup("email_verification_popup")
            {
                TemplatePath = SignedIn.Settings is { new_otp_length: true } ? "Settings/EnterPinPopupNew" : "EnterPinPopup",
                CloseBackground = false,
            }
        );

    /// <param name="isDisconnectProcess">The player leaves an account, and does not merely change over.</param>
    public static void SwitchAccountPopup(bool isDisconnectProcess) =>
        PopupsScheduler.Show(
            new BasePopup<SwitchAccountPopUpContentParameters>("switch_account_popup")
            {
                Header = I18n.T("settings.popups.sign_in_using"),
                ContentTemplatePath = "Settings/SwitchAccountPopUpContent",
                EnableContentTemplateBackground = false,
                Parameters = { IsDisconnectProcess = isDisconnectProcess },
            }
        );

    /// <summary>Stays until the code has come that allows it.</summary>
    public static void ShowDisconnectConfirmation() =>
        PopupsScheduler.Show(
            new BasePopup("disconnect_confirmation_popup")
            {
                Header = I18n.T("disconnect"),
                Message = I18n.T("mobile_verification.disconnect_confirmation", "LOGIN", SignedIn.User?.login ?? ""),
                Notes = I18n.T("mobile_verification.disconnect_note"),
                NotesColor = DesignConsts.RED_TEXT,
                Buttons =
                [
                    Button("cancel", () => PopupsScheduler.Dismiss("disconnect_confirmation_popup"), ButtonStyle.Grey),
                    Button("disconnect", () => EmailAuthenticationActions.RequestMobileOtp("disconnect_mobile"), ButtonStyle.Red),
                ],
            }
        );

    public static void SignInWithEmailAndPasswordPopup() =>
        PopupsScheduler.Show(new BasePopup("sign_in_with_password") { TemplatePath = "Settings/SignInUsingEmailPopUp" });

    /// <summary>
    /// HandleAction asks this for "connect_account" only when the provider is neither Mobile nor
    /// Email; those two connect at once. Cancel dismisses all popups without calling onConfrim, so
    /// no confirming request is sent.
    /// </summary>
    public static void ConfrimConnectPopup(Action onConfrim) =>
        PopupsScheduler.Show(
            new BasePopup("confirm_connection_popup")
            {
                Header = I18n.T("settings.fb_connect"),
                Message = I18n.T("account_access.confirm_connection"),
                Buttons = [Button("settings.fb_connect", onConfrim), Button("cancel", PopupsScheduler.DismissAll)],
            }
        );

    /// <summary>The proof belongs to another account.</summary>
    public static void RedirectToAccountPopup(MinUser redirectUser, AccountAuth.Provider provider, Action onConfirm) =>
        ShowAccount("redirect_account_popup")?.RenderRedirectAction(provider, redirectUser, AccountAccessHelper.IsVerified(), onConfirm);

    /// <summary>The proof belongs to no account.</summary>
    public static void ChooseActionPopup(AccountAuth.Provider provider, Action onConfirmConnect, Action onConfirmSwitch) =>
        ShowAccount("account_choose_action_popup")?.RenderChooseAction(provider, onConfirmConnect, onConfirmSwitch);

    /// <summary>
    /// Takes no callback, unlike the confirming popups: a caller is not told here whether the
    /// player went on to verify, and has to start the change of name again.
    /// </summary>
    public static void VerifyToChangeNamePopup() =>
        PopupsScheduler.Show(new BasePopup("verify_to_change_name_popup") { TemplatePath = "Settings/GuestVerifyToChangeNamePopUp" });

    public static void VerifyToChangeAvatarPopup() =>
        PopupsScheduler.Show(new BasePopup("verify_to_change_avatar_popup") { TemplatePath = "Settings/GuestVerifyToChangeAvatarPopUp" });

    /// <summary>The server wants guests to say who they are. It waits for the end of a game.</summary>
    public static void MuxGuestPopup() =>
        PopupsScheduler.Enqueue(
            new BasePopup("verify_account_popup")
            {
                TemplatePath = "Settings/MuxGuestAccountPopUp",
                CloseBackground = false,
                SnoozeOptions = new(),
            }
        );

    /// <summary>
    /// HandleAction passes a callback that posts "accounts/confirm_switch", so agreeing here also
    /// leaves the present account. With a null callback the first button does nothing of its own.
    /// </summary>
    public static void CreateAccountConfirmationPopup(Action? onCreateAccount) =>
        PopupsScheduler.Show(
            new BasePopup("create_account_confirm_popup")
            {
                Header = I18n.T("competitions.popups.warning"),
                Message = I18n.T("account_access.popups.account_not_found"),
                Buttons =
                [
                    Button("account_access.create_account", () => onCreateAccount?.Invoke()),
                    Button("cancel", PopupsScheduler.DismissAll),
                ],
            }
        );

    /// <summary>
    /// Both account popups share one template and differ by id and by the Render call that follows.
    /// The result may be null, in which case the callers skip that call and the callbacks are never
    /// attached.
    /// </summary>
    static ConnectedToAnotherPopup? ShowAccount(string id) =>
        PopupsScheduler.Show<ConnectedToAnotherPopup>(
            new BasePopup(id) { TemplatePath = "Settings/AccountAccessPopups/AccountActionPopup" }
        );

    /// <summary>
    /// The term is translated when the popup is built, so callers pass a key and not finished text.
    /// Without a style, Style stays null and no button style is chosen here.
    /// </summary>
    static PopupButton Button(string term, Action callback, ButtonStyle? style = null) =>
        new()
        {
            Title = I18n.T(term),
            Callback = callback,
            Style = style is { } face ? new() { buttonStyle = face } : null,
        };
}

/// <summary>
/// SwitchAccountPopup sets its value through a nested initializer, which writes into an existing
/// Parameters object and does not create one.
/// </summary>
public sealed class SwitchAccountPopUpContentParameters
{
    /// <summary>
    /// False unless set, which means merely changing over to another account.
    /// </summary>
    public bool IsDisconnectProcess { get; set; }
}
