using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("Settings/AccountRecovery")]

namespace Quorzel.Shared.UI.Auth.Accounts;

public static partial class AccountHelper
{
    const string RecoveryTemplate = "Settings/AccountRecovery";

    /// <summary>The answer says that the account is banned.</summary>
    public static bool IsBannedError(JObject answer) => answer["error"] is JObject error && error["code"]?.ToString() == "105";

    /// <summary>Offers an account back that waits for its deletion.</summary>
    public static bool IsAccountDeleted()
    {
        if (SignedIn.User is not { deleted_at: not null })
            return false;
        if (Resources.HasTemplate(RecoveryTemplate))
            PopupsScheduler.Show(new BasePopup("account_recovery") { TemplatePath = RecoveryTemplate, CloseBackground = false, CloseButton = false });
        else
            OfferRecovery();
        return true;
    }

    /// <summary>Without the screen that tells more, this is the only way on.</summary>
    static void OfferRecovery() => PopupsScheduler.Show(new BasePopup("recovery_account_confirmation")
    {
        Header = I18n.T("settings.advance_setting.recovery_account"),
        Message = I18n.T("settings.advance_setting.recovery_confirmation"),
        Buttons = [new() { Title = I18n.T("yes"), Callback = AccountActions.AccountRecovery }],
        CloseBackground = false,
        CloseButton = false,
    });
}
