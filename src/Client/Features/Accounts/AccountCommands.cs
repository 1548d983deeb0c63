using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: AtLoad<Quorzel.Shared.UI.Auth.Accounts.AccountCommands>]

namespace Quorzel.Shared.UI.Auth.Accounts;

abstract class AccountCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("show_verify_account_popup", _ => AccountAccessPopupsHelper.MuxGuestPopup());
        MuxReceiver.Handle("accountDeleted", _ => BeginAnew());
        MuxReceiver.Handle("signedOut", _ =>
        {
            AccountNews.Keep(I18n.T("accounts.signed_out"), staysUntilRead: true);
            BeginAnew();
        });
    }

    /// <summary>Another device has ended what this one knows of the account.</summary>
    static void BeginAnew()
    {
        AccountAuth.ClearData();
        OurSceneManager.ResetToSplash();
    }
}
