using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: AtLoad<Quorzel.Shared.UI.Auth.Accounts.AccountCommands>]

namespace Quorzel.Shared.UI.Auth.Accounts;

abstract class AccountCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("show_verify_account_popup", _ => AccountAccessPopupsHelper.MuxGuestPopup());
        // On another device the player has deleted the account, or signed this one out.
        MuxReceiver.Handle("accountEnded", frame =>
        {
            if ((long)frame[1] != SignedIn.User?.id)
                return;
            AccountAuth.ClearData();
            OurSceneManager.ResetToSplash();
        });
    }
}
