/*
 * Supplies one form for typing an email address, and two popups that differ in their texts and in
 * what they request for it. Each popup's static Build calls the shared one, which creates the
 * controls, lets the popup construct itself around them and lays out the panel. WhenStarted then
 * ties the button's state to the validity of the address. Button and field both end in
 * SubmitEmail, which passes the trimmed address to the popup's own Send.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.EmailVerificationPopup>("Settings/EnterEmailPopup")]
[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.ForgotYourPasswordPopup>("Settings/ForgotYourPasswordPopup")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Asks for an address, and has something sent there.</summary>
abstract class EmailForm : AccountForm
{
    const int AfterTyping = 250;

    public required TextField emailField { get; init; }

    /// <param name="refused">Takes the reason why nothing is sent there.</param>
    protected abstract Task Send(string email, Action<string> refused);

    /// <summary>
    /// The abstract class cannot construct itself, so make returns the concrete form from the
    /// finished controls; it must exist before its SubmitEmail can be wired to the button. The
    /// terms prefix yields three keys: "one_time_password" gives "one_time_password.title",
    /// ".message" and ".send".
    /// </summary>
    protected static SceneObject Build(string name, string icon, string terms, Func<TextField, Label, UIButton, EmailForm> make)
    {
        var email = new InputField("Email")
        {
            Icon = "mail",
            Term = "email_verification.address",
            CanBeCleared = true,
        };
        var (error, submit) = (ErrorLine(), new DesignButton("Submit") { Term = terms + ".send" });
        var form = make(email.Component, error, submit.Component);
        submit.Clicked.Add(form.SubmitEmail);
        return new PopupPanel(name, icon)
        {
            Components = { form },
            Children =
            {
                PopupPanel.Header(terms + ".title"),
                PopupPanel.Line("Message", terms + ".message", Theme.Body1, Theme.Ivory),
                email,
                error.Object,
                submit,
            },
        };
    }

    protected override void WhenStarted()
    {
        Allow(IsValid);
        emailField.ValueChanged.AddListener(_ => Allow(IsValid));
        emailField.Submitted.AddListener(_ => SubmitEmail());
        emailField.Focus();
        // The button follows each change at once, but the complaint about the format is debounced,
        // so that a half-typed address is not called wrong at every letter. An empty field shows
        // no error, though it is not valid either.
        EventsManager.Debounce(
            emailField,
            () => ShowError(IsValid || emailField.Text.Trim() == "" ? "" : I18n.TFixer("email_verification.email_format_error_message")),
            AfterTyping
        );
    }

    bool IsValid => VerificationHelper.ValidateEmailAddress(emailField.Text.Trim());

    /// <summary>
    /// Checks again, since the field can submit by itself without the button. ShowError goes along
    /// as the callback through which a refusal reaches the error line.
    /// </summary>
    void SubmitEmail()
    {
        if (IsValid)
            Submit(Send(emailField.Text.Trim(), ShowError)).Forget();
    }
}

/// <summary>A code goes there, which proves that it is the player's own.</summary>
sealed class EmailVerificationPopup : EmailForm, ITemplate
{
    public static SceneObject Build() =>
        Build("EmailVerificationPopup", "mail", "email_verification", (email, error, submit) => new EmailVerificationPopup
            {
                emailField = email,
                errorMessage = error,
                submitButton = submit,
            });

    protected override Task Send(string email, Action<string> refused) => EmailAuthenticationActions.RequestVerificationPin(email, refused);
}

/// <summary>A password goes there that works once.</summary>
sealed class ForgotYourPasswordPopup : EmailForm, ITemplate
{
    public static SceneObject Build() =>
        Build("ForgotYourPasswordPopup", "password", "one_time_password", (email, error, submit) => new ForgotYourPasswordPopup
            {
                emailField = email,
                errorMessage = error,
                submitButton = submit,
            });

    protected override Task Send(string email, Action<string> refused) => EmailAuthenticationActions.RequestOneTimePassword(email, refused);
}
