/*
 * Verifies a six-digit code sent to a telephone, either to connect the number or to disconnect it.
 * VerificationHelper.MobileAction decides which: Build takes the button's text and colour from it,
 * and SubmitCode chooses the request by it, so it has to be set before the form is built and kept
 * until the code is sent. WhenStarted locks the resend button, and the countdown events received
 * through SetCountdownText unlock it once the time is up.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.MobileOtpPopup>("Settings/MobileOtpPopup")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Takes the code that was sent to a telephone, to connect or to disconnect it.</summary>
sealed class MobileOtpPopup : AccountForm, ITemplate
{
    const int Length = 6;
    const float BoxWidth = 108;

    public required CodeField otpField { get; init; }
    public required Label popupMessage { get; init; }
    public required Label countdownText { get; init; }
    public required UIButton resendButton { get; init; }

    /// <summary>
    /// Read anew at each use, not stored. Any value other than "disconnect_mobile", null included,
    /// means connecting.
    /// </summary>
    static bool IsDisconnecting => VerificationHelper.MobileAction == "disconnect_mobile";

    public static SceneObject Build()
    {
        var (code, message, countdown) = (
            new CodeField("Code", Length, BoxWidth),
            Theme.Body1.Label(Theme.Ivory),
            Theme.Body2.Label(Theme.Mist)
        );
        countdown.Wraps = false;
        var submit = new DesignButton("Submit")
        {
            Term = IsDisconnecting ? "disconnect" : "settings.fb_connect",
            Style = IsDisconnecting ? ButtonStyle.Red : ButtonStyle.Green,
        };
        var (error, resend) = (
            ErrorLine(),
            new DesignButton("Resend")
            {
                Term = "resend",
                Style = ButtonStyle.Grey,
                Size = ButtonSize.Medium,
            }
        );
        var popup = new MobileOtpPopup
        {
            otpField = code,
            popupMessage = message,
            countdownText = countdown,
            errorMessage = error,
            submitButton = submit.Component,
            resendButton = resend.Component,
        };
        submit.Clicked.Add(popup.SubmitCode);
        resend.Clicked.Add(popup.Resend);
        return new Column("MobileOtp", Theme.Space.Inside)
        {
            ExpandsWidth = true,
            Components = { popup },
            Children =
            {
                new("Message") { Components = { message } },
                code,
                error.Object,
                new("Countdown") { Components = { countdown } },
                submit,
                resend,
            },
        };
    }

    protected override void WhenEnabled()
    {
        Listen(VerificationHelper.countdownDecrementEvent, SetCountdownText);
        UntilDisabled(VerificationHelper.StopCountdown);
    }

    protected override void WhenStarted()
    {
        popupMessage.Text = I18n.T("mobile_verification.verify_otp.message", "MOBILE", VerificationHelper.MobileNumber ?? "");
        Allow(IsComplete);
        // The countdown has to run out before another code may be requested.
        resendButton.SetDisableState(true);
        otpField.Component.ValueChanged.AddListener(_ => Allow(IsComplete));
        otpField.Component.Submitted.AddListener(_ => SubmitCode());
        otpField.Component.Focus();
    }

    bool IsComplete => otpField.Component.Text.Length == Length;

    /// <summary>
    /// Called by the button and by the field itself, so it checks the length again. Disconnecting
    /// also passes a callback that shows a toast, while connecting passes the code alone.
    /// </summary>
    void SubmitCode()
    {
        if (!IsComplete)
            return;
        var code = otpField.Component.Text;
        Submit(
                IsDisconnecting
                    ? EmailAuthenticationActions.DisconnectMobileVerification(code, () =>
                        ToastMessage.ShowText(I18n.T("mobile_verification.disconnected"))
                    )
                    : EmailAuthenticationActions.VerifyMobileOtp(code)
            )
            .Forget();
    }

    /// <summary>
    /// The button is locked again in the callback, not on the press, so it stays usable if the
    /// callback is not called.
    /// </summary>
    void Resend() => EmailAuthenticationActions.ResendMobileOtp(() => resendButton.SetDisableState(true)).Forget();

    /// <summary>
    /// With "1" the label changes and the method returns; with "0" the label changes, the resend
    /// button is unlocked and the countdown is stopped. Unlike the email code, the form stays open,
    /// so that the player can ask for another code.
    /// </summary>
    void SetCountdownText(string seconds)
    {
        var left = int.Parse(seconds, CultureInfo.InvariantCulture);
        countdownText.Text = I18n.T("mobile_verification.otp_resend_within", "SECONDS", seconds, count: left);
        if (left >= 1)
            return;
        resendButton.SetDisableState(false);
        VerificationHelper.StopCountdown();
    }
}
