/*
 * Brings up the popups for signing in, verifying, renaming and deleting an account, each under a
 * short key. An entry first puts the state its popup reads into the signed-in user, the settings,
 * the constants or VerificationHelper, then opens the popup, and in some cases fills a text field
 * afterwards. The entries use SignedIn.User and SignedIn.Settings without a null check, so a user
 * must be signed in before they run.
 */
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Auth;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Samples<AccountSamples>]

namespace Quorzel.Look;

/// <summary>The popups on the way into an account.</summary>
sealed class AccountSamples : ISamples
{
    /// <summary>
    /// Each read builds a new dictionary but opens nothing; state changes only when an action is
    /// called.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["account_email"] = AccountAccessPopupsHelper.EnterEmailPopup,
            ["account_code"] = () =>
            {
                // The code length, the kind of verification and the countdown are all set before
                // the popup opens, so that it is built from them.
                SignedIn.Settings!.new_otp_length = true;
                VerificationHelper.isEmailVerification = true;
                VerificationHelper.StartCountdown("yousef@example.com", 94);
                AccountAccessPopupsHelper.EnterPinPopup();
                // The field exists only once the popup has been opened, and the id has to match
                // the one it was opened under, or the lookup fails. The text mixes two
                // Arabic-Indic digits with two Latin ones, so both kinds of digit are seen in one
                // code.
                PopupsScheduler.GetPopupFromList("email_verification_popup")!.SceneObject!.GetInChildren<TextField>()!.Text = "٤٨27";
            },
            ["account_password"] = AccountAccessPopupsHelper.SignInWithEmailAndPasswordPopup,
            ["account_forgotten_password"] = () =>
                PopupsScheduler.Show(new BasePopup("forgot_password") { TemplatePath = "Settings/ForgotYourPasswordPopup" }),
            ["account_switch"] = () =>
            {
                (SignedIn.Settings!.show_facebook_signin, SignedIn.Settings.mobile_verification_enabled) = (true, true);
                // Both sign-in settings are switched on first, so the popup is opened with
                // Facebook and mobile verification enabled.
                AccountAccessPopupsHelper.SwitchAccountPopup(isDisconnectProcess: true);
            },
            ["account_mobile"] = AccountAccessPopupsHelper.ShowMobileVerificationPopup,
            ["account_mobile_code"] = () =>
            {
                (VerificationHelper.MobileNumber, VerificationHelper.MobileAction) = ("+962 7•• ••• 123", "connect_mobile");
                // There is no e-mail address here; the number and the action were set on
                // VerificationHelper just before.
                VerificationHelper.StartCountdown(null, 30);
                AccountAccessPopupsHelper.ShowMobileOtpPopup();
            },
            ["account_taken"] = () =>
            {
                // Sets up 30 levels that are 3500 points apart: entry 0 starts at 0, entry 17 at
                // 59500 and entry 18 at 63000. The popup for the account below needs them to place
                // its points.
                UniduxWrapper.Dispatch(
                    SettingsReducer.ActionCreator.UpdateConsts(
                        new()
                        {
                            app_consts = new()
                            {
                                exp_levels = [.. Enumerable.Range(0, 30).Select(level => new ExpLevel { min_exp = level * 3500 })],
                            },
                        }
                    )
                );
                // The points come to 17 * 3500 + 2450 = 61950, which lies 2450 of 3500, or 70%, of
                // the way from entry 17 to entry 18. Changing the level or the step above means
                // changing this sum too.
                AccountAccessPopupsHelper.RedirectToAccountPopup(
                    new()
                    {
                        id = 5,
                        login = "Nour",
                        level = 18,
                        total_exp_points = 17 * 3500 + 2450,
                    },
                    AccountAuth.Provider.Email,
                    () => { }
                );
            },
            ["account_unknown_proof"] = () =>
                AccountAccessPopupsHelper.ChooseActionPopup(AccountAuth.Provider.Facebook, () => { }, () => { }),
            ["account_guest"] = AccountAccessPopupsHelper.VerifyToChangeNamePopup,
            ["account_name"] = () =>
            {
                // Opened by template path, then looked up under the same id to type a name into
                // its field, in the language being drawn.
                PopupsScheduler.Show(new BasePopup("change_login_popup") { TemplatePath = "Settings/ChangeLoginPopup" });
                PopupsScheduler.GetPopupFromList("change_login_popup")!.SceneObject!.GetInChildren<TextField>()!.Text =
                    I18n.IsCurrentLangRTL() ? "يوسف الكبير" : "Yousef the Great";
            },
            ["account_name_price"] = () =>
            {
                (SignedIn.User!.change_login_cost, SignedIn.User.free_login_change) = (1500, false);
                // The price of 1500 is set together with free_login_change = false, so the change
                // is one that has to be paid for.
                AccountAccessPopupsHelper.ChangeLoginPaymentPopup("Yousef");
            },
            ["account_picture"] = () =>
            {
                (SignedIn.User!.fb_uid, SignedIn.Settings!.enable_facebook_avatar) = ("7", true);
                // The size limit for pictures is dispatched before the popup opens, as are the
                // Facebook id and the setting that allows its picture.
                UniduxWrapper.Dispatch(
                    SettingsReducer.ActionCreator.UpdateConsts(new() { app_consts = new() { avatar_max_file_size = 2048 } })
                );
                AccountAccessPopupsHelper.EditAvatarPopup("settings_page");
            },
            ["account_picture_on_its_way"] = () =>
                PopupsScheduler.Show(new BasePopup("upload_image_popUp") { TemplatePath = "Settings/UploadAvatarPopUp" }),
            ["account_country"] = () => AccountAccessPopupsHelper.ChooseCountryPopup(),
            ["account_advanced"] = () =>
                PopupsScheduler.Show(new BasePopup("account_setting") { TemplatePath = "Settings/AccountSetting" }),
            ["account_deletion"] = () => ShowDeletion("Settings/DeleteAccount", null),
            ["account_deleted"] = () => ShowDeletion("Settings/AccountRecovery", new DateTime(2026, 12, 20)),
            ["account_delete"] = () =>
                PopupsScheduler.Show(new BasePopup("delete_account_verify_popup") { TemplatePath = "Settings/DeleteAccountVerifyPopUp" }),
        };

    /// <summary>
    /// Shared by the popup before deletion, which passes null, and the one after it, which passes
    /// the time of deletion. The user's level, deletion time and group are overwritten on the
    /// signed-in user itself.
    /// </summary>
    static void ShowDeletion(string template, DateTime? deletedAt)
    {
        // The deletion period is dispatched before the popup is shown, so it is there when the
        // template is built.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateConsts(new() { app_consts = new() { account_deletion_period = 30 } }));
        (SignedIn.User!.level, SignedIn.User.deleted_at, SignedIn.User.group) = (
            18,
            deletedAt,
            new() { name = I18n.IsCurrentLangRTL() ? "نجوم الشام" : "Stars of the Night" }
        );
        PopupsScheduler.Show(new BasePopup("account_deletion") { TemplatePath = template, CloseBackground = false });
    }
}
