/*
 * Builds and runs a popup that deletes the account once a keyword has been typed. Build wires the
 * button to DeleteAccount, and WhenStarted wires the field's own submission to the same method, so
 * both ways pass one check. An accepted word starts the request; any other shows an error, which
 * the next change of the text clears.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.DeleteAccountVerifyPopUp>("Settings/DeleteAccountVerifyPopUp")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Nobody deletes his account by a slip of the finger: he has to write that he means it.</summary>
sealed class DeleteAccountVerifyPopUp : AccountForm, ITemplate
{
    /// <summary>
    /// Must stay in lower case and without outer spaces, because the typed text is brought to that
    /// form before it is compared. Either word is accepted, whatever language is shown.
    /// </summary>
    static readonly string[] acceptedKeywords = ["delete", "حذف"];

    public required TextField inputField { get; init; }

    public static SceneObject Build()
    {
        var field = new InputField("Keyword") { Term = "settings.delete_account.keyword" };
        var (error, submit) = (
            ErrorLine(),
            new DesignButton("Delete") { Term = "settings.delete_account.delete", Style = DesignSystem.Buttons.ButtonStyle.Red }
        );
        var popup = new DeleteAccountVerifyPopUp
        {
            inputField = field.Component,
            errorMessage = error,
            submitButton = submit.Component,
        };
        submit.Clicked.Add(popup.DeleteAccount);
        return new PopupPanel("DeleteAccountVerifyPopUp", "remove")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("settings.delete_account.title"),
                PopupPanel.Line("Message", "settings.delete_account.message", Theme.Body1, Theme.Ivory),
                field,
                error.Object,
                submit,
            },
        };
    }

    protected override void WhenStarted()
    {
        inputField.ValueChanged.AddListener(_ => ShowError(""));
        inputField.Submitted.AddListener(_ => DeleteAccount());
        inputField.Focus();
    }

    /// <summary>
    /// The whole text has to equal a keyword: " DELETE " becomes "delete" and passes, while "delete
    /// it" is refused.
    /// </summary>
    void DeleteAccount()
    {
        if (acceptedKeywords.Contains(inputField.Text.Trim().ToLowerInvariant()))
            Submit(AccountActions.DeleteAccount()).Forget();
        else
            ShowError(I18n.TFixer("settings.delete_account.wrong_keyword"));
    }
}
