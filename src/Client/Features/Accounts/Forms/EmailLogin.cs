/*
 * Signs the player in with an email address and a password, and offers a way to a one-time
 * password. Build creates both fields and wires the two buttons; WhenStarted fills in the address
 * already known and lets the submit button follow IsComplete. The button and both fields lead to
 * SignIn, which checks IsComplete again before it sends anything.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.EmailLogin>("Settings/SignInUsingEmailPopUp")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Signs in with an address and its password.</summary>
sealed class EmailLogin : AccountForm, ITemplate
{
    public required TextField emailField { get; init; }
    public required TextField passwordField { get; init; }

    public static SceneObject Build()
    {
        var email = new InputField("Email")
        {
            Icon = "mail",
            Term = "email_verification.address",
            CanBeCleared = true,
        };
        var password = new InputField("Password") { Icon = "password", Term = "settings.switch_account.password" };
        password.Component.IsSecret = true;
        var (error, submit) = (ErrorLine(), new DesignButton("Submit") { Term = "account_access.login" });
        var form = new EmailLogin
        {
            emailField = email.Component,
            passwordField = password.Component,
            errorMessage = error,
            submitButton = submit.Component,
        };
        submit.Clicked.Add(form.SignIn);
        return new PopupPanel("EmailLogin", "password")
        {
            Components = { form },
            Children =
            {
                PopupPanel.Header("email_verification.login_with_password"),
                email,
                password,
                error.Object,
                submit,
                new DesignButton("Forgot")
                {
                    Term = "one_time_password.title",
                    Style = ButtonStyle.Outline,
                    Size = ButtonSize.Medium,
                    Clicked = { form.AskForPassword },
                },
            },
        };
    }

    protected override void WhenStarted()
    {
        // Filled in before the listeners are added, so the state of the button is set by the
        // explicit Allow below. The focus then goes to the first field that still needs typing:
        // the password if an address is known, otherwise the address.
        emailField.Text = VerificationHelper.email ?? "";
        foreach (var field in new[] { emailField, passwordField })
        {
            field.ValueChanged.AddListener(_ => Allow(IsComplete));
            field.Submitted.AddListener(_ => SignIn());
        }
        Allow(IsComplete);
        (emailField.Text == "" ? emailField : passwordField).Focus();
    }

    /// <summary>
    /// The address is trimmed but the password is not, as spaces may belong to it. The format of
    /// the address is not checked here.
    /// </summary>
    bool IsComplete => emailField.Text.Trim() != "" && passwordField.Text != "";

    void SignIn()
    {
        if (IsComplete)
            Submit(EmailAuthenticationActions.Login(emailField.Text.Trim(), passwordField.Text)).Forget();
    }

    /// <summary>
    /// Carries the typed address over, so that it need not be typed twice. Show may return no form,
    /// and then nothing is copied.
    /// </summary>
    void AskForPassword()
    {
        var popup = new BasePopup("forgot_password") { TemplatePath = "Settings/ForgotYourPasswordPopup" };
        if (PopupsScheduler.Show<ForgotYourPasswordPopup>(popup) is { } form)
            form.emailField.Text = emailField.Text;
    }
}
