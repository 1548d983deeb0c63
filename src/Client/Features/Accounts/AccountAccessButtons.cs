using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using static Quorzel.Shared.UI.Auth.Accounts.AccountAccessHelper;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>A row for each way into an account. Among the settings they also say which of them the player has.</summary>
sealed class AccountAccessButtons : Component
{
    const int ButtonClickThrottleMs = 2000,
        TestAccounts = 49;
    const float Pressed = 0.9f;
    const double PressTime = 0.4;

    public required ListRow emailButton { get; init; }
    public required ListRow facebookButton { get; init; }
    public required ListRow appleButton { get; init; }
    public required ListRow huaweiButton { get; init; }
    public required ListRow appleGameCenterButton { get; init; }
    public required ListRow mobileVerificationButton { get; init; }
    public required ListRow randomAccountButton { get; init; }

    /// <summary>They stand among the settings, and not in the popup for signing in.</summary>
    public required bool settingsScene { get; init; }

    bool isDisconnectProcess;

    public static SceneObject Build(bool isAmongSettings)
    {
        var buttons = new AccountAccessButtons
        {
            emailButton = Row("Email", "mail"),
            facebookButton = Row("Facebook", "provider-people"),
            appleButton = Row("Apple", "provider-device"),
            huaweiButton = Row("Huawei", "provider-maker"),
            appleGameCenterButton = Row("GameCenter", "provider-games"),
            mobileVerificationButton = Row("Mobile", "phone"),
            randomAccountButton = Row("TestAccount", "player"),
            settingsScene = isAmongSettings,
        };
        return new Column("AccountAccess", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components = { buttons },
            Children =
            {
                buttons.emailButton,
                buttons.facebookButton,
                buttons.appleButton,
                buttons.huaweiButton,
                buttons.appleGameCenterButton,
                buttons.mobileVerificationButton,
                buttons.randomAccountButton,
            },
        };
    }

    /// <param name="isProcess">The player gives up his telephone number, and needs another way first.</param>
    public void SetIsDisconnectProcess(bool isProcess)
    {
        isDisconnectProcess = isProcess;
        Render();
    }

    /// <summary>Points at the row.</summary>
    public void AnimateMobileVerificationButton() =>
        mobileVerificationButton.Transform.ScaleTo(Pressed, PressTime).Loop(2, thereAndBack: true);

    protected override void WhenEnabled() => SettingsReducer.On(this, _ => Render());

    void Render()
    {
        var settings = SignedIn.Settings ?? new();
        Offer(
            facebookButton,
            settings.show_facebook_signin,
            AuthProvider.Facebook,
            AccountAuth.Provider.Facebook,
            "settings.facebook_connected",
            "settings.popups.facebook_login"
        );
        Offer(
            appleButton,
            DeviceHelper.IsAboveiOS13(),
            AuthProvider.Apple,
            AccountAuth.Provider.Apple,
            "settings.apple_connected",
            "settings.popups.apple_login"
        );
        Offer(
            huaweiButton,
            DeviceHelper.IsHuaweiPlatform(),
            AuthProvider.Huawei,
            AccountAuth.Provider.Huawei,
            "settings.huawei_connected",
            "settings.popups.huawei_login"
        );
        Offer(
            appleGameCenterButton,
            DeviceHelper.IsIphone() && settings.apple_game_center_enabled,
            AuthProvider.AppleGameCenter,
            AccountAuth.Provider.AppleGameCenter,
            "settings.apple_game_center_connected",
            "settings.apple_game_center_login"
        );

        if (settingsScene && IsEmailVerified())
            Show(emailButton, RunTimeTextFixer.Fix(User?.email), null);
        else
            Show(emailButton, I18n.T("settings.popups.email_login"), AccountAccessPopupsHelper.EnterEmailPopup);
        RenderMobile(settings.mobile_verification_enabled);

        var testers = TestAccount.FromEnvironment();
        randomAccountButton.Object.SetActive(testers != null && QuorzelHandlers.IsStaging());
        Show(randomAccountButton, I18n.T("settings.popups.random_account"), () =>
            testers?.SignIn(Randomness.Generator().Next(1, TestAccounts + 1))
        );
    }

    void Offer(ListRow row, bool isOffered, AuthProvider connection, AccountAuth.Provider provider, string connected, string term)
    {
        row.Object.SetActive(isOffered);
        var isDone = settingsScene && IsProviderVerified(connection);
        Show(row, I18n.T(isDone ? connected : term), isDone ? null : () => AccountAuth.BeginLogin(provider));
    }

    void RenderMobile(bool isOffered)
    {
        var isConnected = IsProviderVerified(AuthProvider.Mobile);
        mobileVerificationButton.Object.SetActive(isOffered && (settingsScene || !isConnected || !isDisconnectProcess));
        if (settingsScene && isConnected)
        {
            var number = User?.masked_mobile_number;
            Show(
                mobileVerificationButton,
                I18n.T(string.IsNullOrEmpty(number) ? "settings.popups.mobile_login" : "settings.popups.mobile_connected"),
                null
            );
            mobileVerificationButton.Details.Text = number ?? "";
            return;
        }
        Show(mobileVerificationButton, I18n.T("settings.popups.mobile_verification"), () =>
        {
            AccountAccessPopupsHelper.ShowMobileVerificationPopup();
            QuorzelHandlers.VarduneLog("mobile_verification_clicked", []);
        });
    }

    /// <param name="action">None for what is done already.</param>
    static void Show(ListRow row, string text, Action? action)
    {
        row.Title.Text = text;
        EventsManager.ThrottleAction(row.Button, action, ButtonClickThrottleMs);
        row.Interactable = action != null;
    }

    static ListRow Row(string name, string icon) => new(name) { Icon = icon };
}
