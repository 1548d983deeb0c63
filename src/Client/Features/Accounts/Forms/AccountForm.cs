using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>What the forms of the account have in common: a line that says what is wrong, and a button that waits for the server.</summary>
abstract class AccountForm : Component
{
    public required Label errorMessage { get; init; }
    public required UIButton submitButton { get; init; }

    /// <summary>Below a field. Wraps, since the server has written it.</summary>
    protected static Label ErrorLine()
    {
        var label = Theme.Caption1.Label(Theme.Coral);
        _ = new SceneObject("Error") { ActiveSelf = false, Components = { label, new OurTextFixer() } };
        return label;
    }

    /// <param name="text">As typed. None takes the last one away.</param>
    protected void ShowError(string text)
    {
        errorMessage.Text = text;
        errorMessage.Object.SetActive(text != "");
    }

    protected void Allow(bool isComplete) => submitButton.SetDisableState(!isComplete);

    protected async Task Submit(Task answer)
    {
        ShowError("");
        var busy = submitButton.Object.GetOrAdd<BusyDots>();
        busy.IsBusy = true;
        await answer;
        if (busy != null)
            busy.IsBusy = false;
    }
}
