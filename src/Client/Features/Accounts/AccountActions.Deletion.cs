namespace Quorzel.Shared.UI.Auth.Accounts;

public static partial class AccountActions
{
    /// <summary>The account is kept for a while, in which the player may take it back.</summary>
    public static Task DeleteAccount() => AccountRequests.Ask("post", "users/delete_account", null, _ =>
        {
            AccountDeletion.ForgetRestarts();
            OurSceneManager.ResetToSplash();
        });

    /// <summary>Takes an asked-for deletion back.</summary>
    public static void AccountRecovery() => AccountRequests.Ask("post", "users/cancel_account_deletion", null, _ =>
        {
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.RemoveUserDeletion());
            OurSceneManager.ResetToSplash();
        });
}
