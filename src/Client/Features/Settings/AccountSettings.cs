using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Settings.LanguageSetting>(order: 210)]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Settings.CountrySetting>(order: 220)]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Settings.RegulationsSetting>(order: 320)]

namespace Quorzel.Shared.UI.Settings;

sealed class LanguageSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "language";

    public override string Term => "settings.language";

    public override void Press() => SettingsScreen.ShowChooseLanguagePopup();

    public override SceneObject Build()
    {
        var language = SettingsRow.ValueLabel();
        language.Text = I18n.T("languages." + I18n.CurrentLanguage.ToLowerInvariant());
        return SettingsRow.Value(language);
    }
}

sealed class CountrySetting : SettingsEntry
{
    readonly Label name = SettingsRow.ValueLabel();

    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "country";

    public override string Term => "settings.country";

    public override void Press() => AccountAccessPopupsHelper.ChooseCountryPopup();

    public override SceneObject Build() => SettingsRow.Value(name);

    public override void Change()
    {
        name.Object.SetActive(!string.IsNullOrEmpty(SignedIn.User?.country));
        if (SignedIn.User?.country_code is { Length: > 0 } code)
            name.Text = I18n.Ours(Countries.NameOf(code));
    }
}

sealed class RegulationsSetting : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Account;

    public override string Icon => "rules";

    public override string Term => "settings.regulations";

    public override bool IsOffered => !string.IsNullOrEmpty(SignedIn.Settings?.rules_and_regulation_link);

    public override void Press() => SettingsProfileRenderer.DisplayRulesAndRegulations();
}
