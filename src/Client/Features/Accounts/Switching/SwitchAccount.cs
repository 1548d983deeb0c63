/*
 * Builds a panel with one button for each way of signing in that the device offers. Email and
 * Facebook are always there, Huawei and Apple depend on the device, and the order of the calls is
 * the order on the screen.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.SwitchAccount>("Settings/SwitchAccountPopUp")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>The ways into another account, for whoever has deleted this one.</summary>
sealed class SwitchAccount : ITemplate
{
    public static SceneObject Build()
    {
        var panel = new PopupPanel("SwitchAccount", "swap") { Children = { PopupPanel.Header("settings.popups.sign_in_using") } };
        Offer("Email", "settings.popups.email_login", AccountAccessPopupsHelper.EnterEmailPopup);
        Offer("Facebook", "settings.popups.facebook_login", () => AccountAuth.BeginLogin(AccountAuth.Provider.Facebook));
        if (DeviceHelper.IsHuaweiPlatform())
            Offer("Huawei", "settings.popups.huawei_login", () => AccountAuth.BeginLogin(AccountAuth.Provider.Huawei));
        if (DeviceHelper.IsAboveiOS13())
            Offer("Apple", "settings.popups.apple_login", () => AccountAuth.BeginLogin(AccountAuth.Provider.Apple));
        return panel;

        // Adds to the panel, so the panel must exist before the first call. The dismissal is
        // listed ahead of the login and names a fixed ID: whoever shows this panel has to use
        // "switch_account_popup". The name "Email" also decides which button is the green one.
        void Offer(string name, string term, Action signIn) =>
            panel.Children.Add(
                new DesignButton(name)
                {
                    Term = term,
                    Style = name == "Email" ? ButtonStyle.Green : ButtonStyle.Outline,
                    Clicked = { () => PopupsScheduler.Dismiss("switch_account_popup"), signIn },
                }
            );
    }
}
