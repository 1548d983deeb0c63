using System.Globalization;
using Quorzel.Models;
using Quorzel.Shared.UI.Auth.Accounts;

namespace Quorzel.Shared.UI.Settings;

/// <summary>The entries of the account: which of them the player has, and what they say.</summary>
sealed partial class SettingsProfileRenderer : Component
{
    public SceneObject settingsScroll = null!, serverSettings = null!;
    public SettingsRow advancedSetting = null!, notificationSettings = null!, apeparOnline = null!,
        deletedClubsList = null!, disconnectMobile = null!, switchAccountButton = null!, regulations = null!;
    public LocalizedText versionParamsManager = new() { Term = "settings.version" }, playerNumber = new() { Term = "settings.player_number" };
    public Label userCountryName = SettingsRow.Value(), headerCountry = null!;

    protected override void WhenEnabled() => SettingsReducer.On(this, _ => Refresh(SignedIn.User ?? new(), SignedIn.Settings ?? new()));

    protected override void WhenStarted() => versionParamsManager.SetParameter("VERSION", DeviceHelper.APP_VERSION);

    void Refresh(User user, UserSettings settings)
    {
        notificationSettings.Object.SetActive(settings.show_notification_settings);
        advancedSetting.Object.SetActive(settings.show_delete_account);
        deletedClubsList.Object.SetActive(settings.show_deleted_clubs_list);
        regulations.Object.SetActive(!string.IsNullOrEmpty(settings.rules_and_regulation_link));
        apeparOnline.Object.SetActive(UserHelper.CanAppearOffline());
        switchAccountButton.Object.SetActive(AccountAccessHelper.IsVerified());
        disconnectMobile.Object.SetActive(settings is { mobile_verification_enabled: true, hide_mobile_disconnect_button: false }
            && AccountAccessHelper.IsProviderVerified(AccountAccessHelper.AuthProvider.Mobile));
        var testers = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.server_switchable_enabled_roles;
        serverSettings.SetActive(user.role is { } role && testers?.Contains(role) == true);
        ShowPlayerNumber(user.player_number);
        UpdateCountryImageAndName(user);
        foreach (var group in Object.GetAllInChildren<SettingsGroup>(includeInactive: true))
            group.Refresh();
    }

    void ShowPlayerNumber(string? number)
    {
        var hasNumber = !string.IsNullOrEmpty(number);
        playerNumber.Object.Parent!.SetActive(hasNumber);
        if (hasNumber)
            playerNumber.SetParameter("VALUE", number!);
    }

    void UpdateCountryImageAndName(User user)
    {
        headerCountry.Object.Parent!.SetActive(!string.IsNullOrEmpty(user.country));
        userCountryName.Object.SetActive(!string.IsNullOrEmpty(user.country));
        if (string.IsNullOrEmpty(user.country_code))
            return;
        userCountryName.Text = headerCountry.Text = I18n.RTL(CountryName(user.country_code));
    }

    /// <summary>Empty for a country that is not in the list.</summary>
    static string CountryName(string code) =>
        Json.TryParse(Resources.Load<TextFile>("countries")?.Text ?? "", out var countries)
            ? countries[code.ToUpper(CultureInfo.InvariantCulture)]?[I18n.CurrentFamilyLanguage().ToUpperInvariant()].ToText() ?? ""
            : "";
}
