using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.ChangeLogin>("Settings/ChangeLoginPopup")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Takes a new name, and says whether it is free.</summary>
sealed class ChangeLogin : AccountForm, ITemplate
{
    const int AfterTyping = 500;

    public required TextField LoginField { get; init; }

    public static SceneObject Build()
    {
        var login = new InputField("Login")
        {
            Icon = "player",
            Term = "settings.username.name",
            IsFirst = true,
            CanBeCleared = true,
        };
        var (error, submit) = (ErrorLine(), new DesignButton("Submit") { Term = "settings.username.change" });
        var form = new ChangeLogin
        {
            LoginField = login.Component,
            errorMessage = error,
            submitButton = submit.Component,
        };
        submit.Clicked.Add(form.SubmitChange);
        return new PopupPanel("ChangeLogin", "edit")
        {
            Components = { form },
            Children = { PopupPanel.Header("settings.username.title"), login, error.Object, submit },
        };
    }

    /// <summary>The name is the player's now: loads him anew, and tells him.</summary>
    public static void FinalizeLoginChange()
    {
        AccountActions.UpdateMyInfo([], null);
        PopupsScheduler.Dismiss("change_login_popup");
        PopupsScheduler.Show(new BasePopup("change_login_done") { Message = I18n.T("settings.changing_login_done") });
        QuorzelHandlers.VarduneLog(new ProfileEditSourceEvent("login_change", "settings_page"));
    }

    protected override void WhenStarted()
    {
        Allow(false);
        LoginField.ValueChanged.AddListener(text =>
        {
            ShowError("");
            if (text == "")
                Allow(false);
        });
        LoginField.Submitted.AddListener(_ => SubmitChange());
        EventsManager.Debounce(LoginField, OnValueChange, AfterTyping);
        LoginField.Focus();
    }

    void OnValueChange()
    {
        if (LoginField.Text is not { Length: > 0 } login)
            return;
        QuorzelHandlers.HTTPRequestHandler(
            "users/available",
            "POST",
            new JObject { ["user"] = new JObject { ["login"] = login } },
            (_, response) =>
            {
                // Something else may stand there by now.
                if (this != null && response?.StatusCode == 200 && LoginField.Text == login)
                    RenderAvailability(response.Text);
            }
        );
    }

    void RenderAvailability(string response)
    {
        var isAvailable = response == "true";
        ShowError(I18n.TFixer(isAvailable ? "settings.username.available" : "settings.username.not_available"));
        errorMessage.Color = isAvailable ? Theme.Mint : Theme.Coral;
        Allow(isAvailable);
    }

    void SubmitChange()
    {
        if (submitButton.buttonRef!.IsInteractable)
            AccountAccessPopupsHelper.ChangeLoginPaymentPopup(LoginField.Text);
    }
}
