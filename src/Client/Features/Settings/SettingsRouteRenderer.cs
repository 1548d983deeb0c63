/*
 * Leads to the settings from two routers and points out the button for confirming a phone number
 * when the link asks for it. The newer router calls OnRouteLoad with its parameters, the other one
 * the answer that AtLoad registers for "settings". Both end in PointOut, which looks for the
 * button in the scene and so has to run after the scene has opened.
 */
using Quorzel.Shared.UI.Auth.Accounts;

[assembly: AtLoad<Quorzel.Shared.UI.Settings.SettingsLink>]

namespace Quorzel.Shared.UI.Settings;

/// <summary>The settings as the newer router sees them.</summary>
sealed class SettingsRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "Settings",
            ShowBackArrow = true,
            ShowMenuButton = false,
            ShowInfoBar = false,
            ShowNavbar = false,
        };

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters) =>
        SettingsLink.PointOut(parameters?.GetValueOrDefault(SettingsLink.MobileButton));
}

abstract class SettingsLink : IAtLoad
{
    public const string MobileButton = "animate_mobile_button";

    public static void AtLoad() => Routes.Answer("settings", (queries, _) =>
        {
            var isAsked = queries[MobileButton];
            Routes.OpenThen("Settings", () => PointOut(isAsked));
        });

    /// <summary>Has the way to confirm a phone number swell, if a link asks for it.</summary>
    public static void PointOut(string? isAsked)
    {
        // "true" passes in any case of letters; null, "1" or "false" do nothing.
        if (bool.TryParse(isAsked, out var isTrue) && isTrue && SignedIn.Settings is { mobile_verification_enabled: true })
            Scenes.FindFirst<AccountAccessButtons>()?.AnimateMobileVerificationButton();
    }
}
