/*
 * Offers a single login provider as a small column that holds both a "connected" line and a
 * connect button. The shared Build makes the column, while each subclass supplies its terms, its
 * login action and a factory for its own component. Whenever a component is enabled it reads the
 * present state and lets Show pick one of the two children. Apple and Huawei also switch the whole
 * column on or off by device.
 */
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.AppleLogin>("Settings/AppleLogin")]
[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.HuaweiIDConnection>("Settings/HuaweiIDConnection")]
[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.FacebookConnection>("Settings/FacebookConnection")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>One way into the account, for screens that offer just that: says that the player has it, or connects it.</summary>
abstract class ProviderConnection : Component
{
    public required SceneObject connectedMessage { get; init; }
    public required SceneObject connectButton { get; init; }

    /// <summary>
    /// The factory is needed because the component's members are required and init-only: they must
    /// be set where the concrete type is created, which this base cannot do. It receives the same
    /// two objects that become the children, so Show acts on what is on the screen.
    /// </summary>
    protected static SceneObject Build(
        string name,
        string connected,
        string connect,
        Action begin,
        Func<SceneObject, SceneObject, ProviderConnection> make
    )
    {
        var (message, button) = (
            PopupPanel.Line("Connected", connected, Theme.Body1, Theme.Mint),
            new DesignButton("Connect") { Term = connect, Clicked = { begin } }
        );
        return new Column(name)
        {
            ExpandsWidth = true,
            Components = { make(message, button) },
            Children = { message, button },
        };
    }

    /// <summary>
    /// Keeps exactly one of the two switched on: true leaves the line, false the button.
    /// </summary>
    protected void Show(bool isConnected)
    {
        connectedMessage.SetActive(isConnected);
        connectButton.SetActive(!isConnected);
    }
}

sealed class AppleLogin : ProviderConnection, ITemplate
{
    public static SceneObject Build() =>
        Build(
            "AppleLogin",
            "settings.apple_connected",
            "settings.popups.apple_login",
            () => AccountAuth.BeginLogin(AccountAuth.Provider.Apple),
            (message, button) => new AppleLogin { connectedMessage = message, connectButton = button }
        );

    protected override void WhenEnabled()
    {
        Show(AccountAccessHelper.IsAppleVerified());
        // Acts on the column itself, so where the device check fails neither the line nor the
        // button is seen, whatever Show chose.
        Object.SetActive(DeviceHelper.IsAboveiOS13());
    }
}

sealed class HuaweiIDConnection : ProviderConnection, ITemplate
{
    public static SceneObject Build() =>
        Build(
            "HuaweiIDConnection",
            "settings.huawei_connected",
            "settings.popups.huawei_login",
            () => AccountAuth.BeginLogin(AccountAuth.Provider.Huawei),
            (message, button) => new HuaweiIDConnection { connectedMessage = message, connectButton = button }
        );

    protected override void WhenEnabled()
    {
        Show(AccountAccessHelper.IsHuaweiVerified());
        // The same rule as for Apple, with the platform in place of the system version.
        Object.SetActive(DeviceHelper.IsHuaweiPlatform());
    }
}

sealed class FacebookConnection : ProviderConnection, ITemplate
{
    public static SceneObject Build() =>
        Build("FacebookConnection", "settings.facebook_connected", "settings.popups.facebook_login", Connect, (message, button) =>
            new FacebookConnection { connectedMessage = message, connectButton = button }
        );

    /// <summary>
    /// Goes by the ID stored on the given user, where null and empty both mean not connected. A
    /// caller that holds a user can pass it in without waiting for the next enabling.
    /// </summary>
    public void CheckFacebookConnection(User user) => Show(!string.IsNullOrEmpty(user.fb_uid));

    /// <summary>
    /// A blank user stands in when nobody is signed in, so the check has an object to read.
    /// </summary>
    protected override void WhenEnabled() => CheckFacebookConnection(SignedIn.User ?? new());

    static void Connect()
    {
        // Nothing here waits for the outcome of the login, so the event counts presses of the
        // button, not accounts connected.
        AccountAuth.BeginLogin(AccountAuth.Provider.Facebook);
        Analytics.SendEvent("ConnectFBFromSocialView");
    }
}
