using Quorzel.Shared.UI.Auth.Accounts;

namespace Quorzel.Shared.UI.Settings;

/// <summary>The settings as the newer router sees them.</summary>
sealed class SettingsRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new() { Name = "Settings", ShowBackArrow = true, ShowMenuButton = false, ShowInfoBar = false, ShowNavbar = false };

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters)
    {
        if (parameters?.GetValueOrDefault("animate_mobile_button") is { } text && bool.TryParse(text, out var isAsked) && isAsked
            && SignedIn.Settings is { mobile_verification_enabled: true })
            Object.GetInChildren<AccountAccessButtons>()?.AnimateMobileVerificationButton();
    }
}
