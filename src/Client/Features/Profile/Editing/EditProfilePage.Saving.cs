using Quorzel.Interface;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Shared.UI.UserProfile;

// One thing after the other. What the server has taken stays, even if the next one fails.
public sealed partial class EditProfilePage
{
    const int AfterTyping = 500;

    bool isSaving;

    /// <summary>What the server has said last, and of which name.</summary>
    (string Name, bool IsFree) answer = ("", false);

    void OnNameTyped()
    {
        ShowAvailability();
        OnChange();
    }

    void CheckNameAvailability()
    {
        if (nameChanged)
            IsFree(nameInputField.Text).Forget();
    }

    async Task<bool> IsFree(string name)
    {
        if (answer.Name != name && await Actions.IsNameFree(name) is { } isFree)
            answer = (name, isFree);
        if (this != null)
            ShowAvailability();
        return answer == (name, true);
    }

    void ShowAvailability()
    {
        nameAvailability.Object.SetActive(nameChanged && answer.Name == nameInputField.Text);
        nameAvailability.Term = answer.IsFree ? "settings.username.available" : "settings.username.not_available";
        nameAvailability.Object.Get<Label>()!.Color = answer.IsFree ? Theme.Mint : Theme.Coral;
    }

    async Task SaveChanges()
    {
        if (isSaving)
            return;
        Logging.LogSaveProfileChangesClick();
        SetSaving(true);
        try
        {
            if (!await SaveName() || !await SaveBio() || !await SaveSettings())
                return;
            if (userProfilePageInstance.OrNull() is { } page)
                await page.RefreshLocalUserVisuals();
            Close();
        }
        catch (Exception exception)
        {
            Analytics.LogException(exception);
            PopupsScheduler.DismissAll();
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
        }
        finally
        {
            if (this != null)
                SetSaving(false);
        }
    }

    void SetSaving(bool isBusy)
    {
        isSaving = isBusy;
        blurEffect.SetActive(isBusy);
    }

    async Task<bool> SaveName()
    {
        if (!nameChanged)
            return true;
        var name = nameInputField.Text;
        if (!await IsFree(name))
        {
            PopupsScheduler.Show(new BasePopup("username.not_available") { Message = I18n.T("settings.username.not_available") });
            return false;
        }
        var changed = new TaskCompletionSource<bool>();
        AccountAccessPopupsHelper.ChangeLoginPaymentPopup(name, changed.SetResult);
        if (!await changed.Task)
            return false;
        storedLogin = name;
        QuorzelHandlers.VarduneLog(new ProfileEditSourceEvent("login_change", "profile_page"));
        return true;
    }

    async Task<bool> SaveBio()
    {
        if (!bioChanged)
            return true;
        var bio = TypedBio;
        if (!await HasWorked(Actions.UpdateBio(bio)))
            return false;
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateBio(bio));
        storedBio = bio;
        return true;
    }

    async Task<bool> SaveSettings()
    {
        if (!profileSettingsChanged)
            return true;
        var settings = ChosenSettings;
        if (!await HasWorked(Actions.UpdateProfileSettings(settings)))
            return false;
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateProfileSettings(settings));
        storedSettings = settings;
        return true;
    }

    /// <summary>A failure of which the server says nothing is told in the common words.</summary>
    static async Task<bool> HasWorked(Task<(bool Success, string? Error)> change)
    {
        var (isDone, _) = await change;
        if (!isDone && PopupsScheduler.IsLastPopup(UserProfilePage.EditingPopup))
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
        return isDone;
    }
}
