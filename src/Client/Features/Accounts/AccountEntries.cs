/*
 * Adds the account rows to the settings screen. The assembly attributes register each class with
 * an order number, and each class names its section, icon and text term, when it is offered, and
 * what a press opens. A new row needs both its class and its attribute. The conditions read the
 * current settings and user at each call and keep no state.
 */
using Quorzel.Shared.UI.Settings;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Auth.Accounts.TokensLogSetting>(order: 230)]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Auth.Accounts.DevicesSetting>(order: 240)]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Auth.Accounts.SwitchAccountSetting>(order: 260)]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Auth.Accounts.DisconnectMobileSetting>(order: 270)]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Auth.Accounts.AdvancedSetting>(order: 280)]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>
/// Leaves IsOffered to the base class, as the one row here without a condition of its own.
/// </summary>
sealed class TokensLogSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "coin";

    public override string Term => "settings.tokens_log";

    public override void Press() => Profile.DisplayTokensLog();
}

sealed class DevicesSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "devices";

    public override string Term => "settings.devices";

    /// <summary>
    /// Settings that are null fail the pattern, so the row stays hidden until they are there.
    /// </summary>
    public override bool IsOffered => SignedIn.Settings is { show_devices_list: true };

    public override void Press() => Profile.DisplayDevicesList();
}

sealed class SwitchAccountSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "swap";

    public override string Term => "settings.switch_account";

    /// <summary>
    /// A guest, with neither a verified email nor a connected provider, is not offered a switch.
    /// </summary>
    public override bool IsOffered => AccountAccessHelper.IsVerified();

    public override void Press() => SettingsProfileRenderer.SwitchAccount();
}

sealed class DisconnectMobileSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "remove";

    public override string Term => "settings.disconnect_mobile";

    /// <summary>
    /// Needs three things at once: verification enabled, the button not hidden, and "mobile" among
    /// the connected keys. A player with only "facebook" does not see it.
    /// </summary>
    public override bool IsOffered =>
        SignedIn.Settings is { mobile_verification_enabled: true, hide_mobile_disconnect_button: false }
        && AccountAccessHelper.IsProviderVerified(AccountAccessHelper.AuthProvider.Mobile);

    public override void Press() => SettingsProfileRenderer.DisplayDisconnectMobile();
}

sealed class AdvancedSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "settings";

    public override string Term => "settings.advanced";

    /// <summary>
    /// Hangs on show_delete_account alone, so turning that off hides the whole advanced page.
    /// </summary>
    public override bool IsOffered => SignedIn.Settings is { show_delete_account: true };

    public override void Press() => Profile.AccountSetting();
}
