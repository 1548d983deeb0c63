/*
 * Takes the one-time code sent by email and has it verified while its countdown runs. Build
 * creates as many boxes as Length demands, WhenEnabled subscribes to the countdown in
 * VerificationHelper, and WhenStarted fills the texts from the same helper, which therefore has to
 * hold the address and the time left beforehand. A complete code goes through SubmitPinCode to the
 * server call, and a refusal comes back through Refuse. When the time is up the popup dismisses
 * itself.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.EnterPinPopup>("EnterPinPopup")]
[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.EnterPinPopup>("Settings/EnterPinPopupNew")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Takes the code that was sent to an address, for as long as it is valid.</summary>
sealed class EnterPinPopup : AccountForm, ITemplate
{
    public required CodeField pinField { get; init; }
    public required Label popupMessage { get; init; }
    public required Label address { get; init; }
    public required Label countdownText { get; init; }

    /// <summary>
    /// Six digits if the player's settings ask for the new length, otherwise four, also when there
    /// are no settings. Build sizes the field by it and IsComplete compares with it, so both must
    /// go on reading the same value.
    /// </summary>
    static int Length => SignedIn.Settings is { new_otp_length: true } ? 6 : 4;

    public static SceneObject Build()
    {
        var (pin, error, submit) = (new CodeField("Pin", Length), ErrorLine(), new DesignButton("Submit") { Term = "confirm" });
        var (message, address, countdown) = (
            Theme.Body1.Label(Theme.Ivory),
            Theme.Title3.Label(Theme.BrassLight),
            Theme.Body2.Label(Theme.Mist)
        );
        message.Wraps = countdown.Wraps = false;
        var popup = new EnterPinPopup
        {
            pinField = pin,
            errorMessage = error,
            submitButton = submit.Component,
            popupMessage = message,
            address = address,
            countdownText = countdown,
        };
        submit.Clicked.Add(popup.SubmitPinCode);
        return new PopupPanel("EnterPinPopup", "mail")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("mobile_verification.enter_otp"),
                new Column("Message")
                {
                    ExpandsWidth = true,
                    Children =
                    {
                        new("Text") { Components = { message } },
                        new("Address") { Components = { address } },
                    },
                },
                pin,
                error.Object,
                new Row("Countdown", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                {
                    Children =
                    {
                        new Icon("timer", Theme.Mist, Theme.IconSize.Small),
                        new("Text") { Components = { countdown } },
                    },
                },
                submit,
                new DesignButton("LoginWithPass")
                {
                    Term = "email_verification.login_with_password",
                    Style = ButtonStyle.Outline,
                    Size = ButtonSize.Medium,
                    Clicked = { UsePassword },
                },
            },
        };
    }

    protected override void WhenEnabled()
    {
        Listen(VerificationHelper.countdownDecrementEvent, SetCountdownText);
        Listen(VerificationHelper.countdownTriggerEvent, ShowCountdown);
    }

    protected override void WhenStarted()
    {
        // EMAIL is left empty in the sentence because the address stands in a label of its own
        // below it.
        popupMessage.Text = I18n.T(
            VerificationHelper.isEmailVerification ? "email_verification.pin_popup_message" : "one_time_password.pin_popup_message",
            "EMAIL",
            ""
        );
        address.Text = VerificationHelper.email ?? "";
        Allow(IsComplete);
        pinField.Component.ValueChanged.AddListener(_ =>
        {
            ShowError("");
            Allow(IsComplete);
        });
        pinField.Component.Submitted.AddListener(_ => SubmitPinCode());
        pinField.Component.Focus();
        // Shows the time at once rather than waiting for the first tick of the countdown. The cast
        // drops any fraction, so 59.7 would read 59.
        ShowTimeLeft((int)VerificationHelper.resubmitTimeLeft);
    }

    bool IsComplete => pinField.Component.Text.Length == Length;

    void SubmitPinCode()
    {
        if (IsComplete)
            Submit(EmailAuthenticationActions.VerifyOTP(pinField.Component.Text, Refuse)).Forget();
    }

    /// <summary>
    /// Handed to VerifyOTP to be called with the reason. CodeBoxes must sit on the same object as
    /// the code field, or marking the boxes fails.
    /// </summary>
    void Refuse(string reason)
    {
        ShowError(reason);
        pinField.Object.Get<CodeBoxes>()!.ShowWrong();
    }

    /// <summary>
    /// Switches the parent of the label's object, which is the whole Countdown row, so that the
    /// timer icon vanishes along with the text.
    /// </summary>
    void ShowCountdown(bool isRunning) => countdownText.Object.Parent!.SetActive(isRunning);

    /// <summary>A code that is no longer valid need not be typed.</summary>
    void SetCountdownText(string seconds)
    {
        // The event brings the seconds as text: "1" only updates the label, while "0" updates it
        // and then closes the popup. The id is looked up from the surrounding popup, as this class
        // does not know under which one it was opened.
        var left = int.Parse(seconds, CultureInfo.InvariantCulture);
        ShowTimeLeft(left);
        if (left < 1)
            PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
    }

    void ShowTimeLeft(int seconds) =>
        countdownText.Text = I18n.T(
            "email_verification.pin_expires_within",
            "SECONDS",
            seconds.ToString(CultureInfo.InvariantCulture),
            count: seconds
        );

    /// <summary>
    /// The order matters: opened first, the sign-in popup would be dismissed with the rest.
    /// </summary>
    static void UsePassword()
    {
        PopupsScheduler.DismissAll();
        AccountAccessPopupsHelper.SignInWithEmailAndPasswordPopup();
    }
}
