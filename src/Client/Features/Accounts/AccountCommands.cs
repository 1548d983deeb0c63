using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: AtLoad<Quorzel.Shared.UI.Auth.Accounts.AccountCommands>]

namespace Quorzel.Shared.UI.Auth.Accounts;

abstract class AccountCommands : IAtLoad
{
    public static void AtLoad() => MuxReceiver.Handle("show_verify_account_popup", _ => AccountAccessPopupsHelper.MuxGuestPopup());
}
