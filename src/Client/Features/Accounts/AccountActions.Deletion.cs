namespace Quorzel.Shared.UI.Auth.Accounts;

public static partial class AccountActions
{
    public static void DeleteAccount() => Ask("users/delete_account", () => OurSceneManager.ResetToSplash());

    /// <summary>Takes an asked-for deletion back.</summary>
    public static void AccountRecovery() => Ask("users/cancel_account_deletion", () =>
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.RemoveUserDeletion());
        OurSceneManager.ResetToSplash();
    });

    static void Ask(string path, Action succeeded) => QuorzelAPI.HTTPRequest(new()
    {
        [QuorzelAPI.URL] = path,
        [QuorzelAPI.REQUEST_METHOD] = "post",
        [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, _) => succeeded()),
    });
}
