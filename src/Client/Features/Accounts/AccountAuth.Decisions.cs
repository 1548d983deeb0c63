using Newtonsoft.Json.Linq;
using Quorzel.Collectables.Helpers;
using Quorzel.Models;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Shared.UI.Auth;

// What follows from the server's decision.
public static partial class AccountAuth
{
    static void HandleAction(JObject answer, Provider provider)
    {
        Action? next = answer["action"].ToText() switch
        {
            // Who has typed a code has said often enough that he wants to.
            "connect_account" when provider is Provider.Mobile or Provider.Email => ConfirmConnect,
            "connect_account" => () => AccountAccessPopupsHelper.ConfrimConnectPopup(ConfirmConnect),
            "redirect_to_account" when Json.Read<MinUser>(answer["user_data"]) is { } owner => () =>
                AccountAccessPopupsHelper.RedirectToAccountPopup(owner, provider, () => ConfirmSwitch(provider)),
            "create_account" => () => AccountAccessPopupsHelper.CreateAccountConfirmationPopup(() => ConfirmSwitch(provider)),
            "choose_action" => () => AccountAccessPopupsHelper.ChooseActionPopup(provider, ConfirmConnect, () => ConfirmSwitch(provider)),
            _ => null,
        };
        if (next is null)
            return;
        PopupsScheduler.DismissAll();
        next();
    }

    /// <summary>The proof joins this account, which is then loaded anew.</summary>
    static void ConfirmConnect() => AccountRequests.Ask("post", "accounts/confirm_connection", null, _ =>
        {
            Analytics.SendEvent("ConnectAccount");
            AccountNews.Keep(I18n.T("accounts.connected"));
            OurSceneManager.ResetToSplash();
        });

    /// <summary>The player leaves this account for the one that the proof belongs to.</summary>
    static void ConfirmSwitch(Provider provider) => AccountRequests.Ask("post", "accounts/confirm_switch", null, response =>
        {
            ClearData();
            AccountNews.Keep(I18n.T("accounts.switched"));
            OurSceneManager.ResetToSplash(response.Cookies, writeCookie: true);
            Analytics.SendSwitchAccount(AccountRequests.Read(response)["id"].ToText(), provider.ToString().ToLowerInvariant());
        });

    /// <summary>Forgets what lies outside the store and the popups, which <see cref="OurSceneManager.ResetToSplash"/> clears. Comes before the next session is written.</summary>
    public static void ClearData()
    {
        SignedIn.IsNew = false;
        OurWebSocket.firstTime = true;
        VerificationHelper.Forget();
        QuickChatHelper.RemoveChatPhrasesAndEmotes();
        CollectablesHelper.ClearOnBoarding();
    }
}
