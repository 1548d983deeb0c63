/*
 * Keeps the account's part of the settings up to date: version, player number, country and the
 * switch of servers. WhenEnabled subscribes to SettingsReducer, and each call from there runs
 * Refresh with the signed-in user. The fields that start as null are filled by
 * SettingsScreen.Build and SettingsProfilePanel.Build, which must both be done before the first
 * Refresh.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Auth.Accounts;

namespace Quorzel.Shared.UI.Settings;

/// <summary>What the settings say of the account, and what its entries open.</summary>
sealed partial class SettingsProfileRenderer : Component
{
    public SceneObject settingsScroll = null!,
        serverSettings = null!;
    public LocalizedText versionParamsManager = new() { Term = "settings.version" },
        playerNumber = new() { Term = "settings.player_number" };
    public Label headerCountry = null!;

    /// <summary>
    /// With nobody signed in an empty User stands in, so that lines without a value are hidden
    /// instead of keeping the last player's.
    /// </summary>
    protected override void WhenEnabled() => SettingsReducer.On(this, _ => Refresh(SignedIn.User ?? new()));

    protected override void WhenStarted() => versionParamsManager.SetParameter("VERSION", DeviceHelper.APP_VERSION);

    void Refresh(User user)
    {
        var testers = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.server_switchable_enabled_roles;
        // Comparing with true turns a missing list of roles into a no.
        serverSettings.SetActive(user.role is { } role && testers?.Contains(role) == true);
        ShowPlayerNumber(user.player_number);
        UpdateCountryImageAndName(user);
    }

    void ShowPlayerNumber(string? number)
    {
        var hasNumber = !string.IsNullOrEmpty(number);
        playerNumber.Object.Parent!.SetActive(hasNumber);
        if (hasNumber)
            playerNumber.SetParameter("VALUE", number!);
    }

    /// <summary>
    /// The country decides whether the line is seen, the code what it says; without a code the text
    /// stays as it is.
    /// </summary>
    void UpdateCountryImageAndName(User user)
    {
        headerCountry.Object.Parent!.SetActive(!string.IsNullOrEmpty(user.country));
        if (!string.IsNullOrEmpty(user.country_code))
            headerCountry.Text = I18n.Ours(Countries.NameOf(user.country_code));
    }
}
