using Quorzel.Interface;
using SkiaSharp;
using static Quorzel.Shared.UI.Settings.SettingsRow;

[assembly: Template<Quorzel.Shared.UI.Settings.SettingsScreen>("Scenes/Settings")]

namespace Quorzel.Shared.UI.Settings;

public sealed partial class SettingsScreen : ITemplate
{
    public static SceneObject Build()
    {
        var content = new SceneObject("Content")
        {
            Transform = { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1) },
            Components =
            {
                new VerticalGroup { Padding = new(0, 0, Theme.Space.BetweenTargets, Theme.Space.InsideWide), Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true },
                new ContentFitter { Height = Fit.Preferred },
            },
        };
        var scroll = new SceneObject("SettingsScroll")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                // The shadow of the card and the mark of the keyboard reach beyond.
                new RectangleMask { Padding = new(-Theme.Space.BetweenBlocks, 0) },
                new LayoutElement { FlexibleWidth = 1, FlexibleHeight = 1 },
                new ScrollView { Content = content.Transform, Horizontal = false },
            },
            Children = { content },
        };
        var profile = new SettingsProfileRenderer { settingsScroll = scroll };

        var sounds = Switched("Sounds", "volume", "settings.sounds", out var toggleSounds);
        var uiSounds = Switched("InterfaceSounds", "press", "settings.ui_sounds", out var uiSoundsToggle);
        var vibrations = Switched("Vibrations", "vibration", "settings.vibrations", out var vibrationToggle);
        var moments = Switched("MomentVibrations", "star", "settings.moment_vibrations", out var momentVibrationToggle);
        var online = Switched("AppearOnline", "eye", "settings.appear_online", out var appearOnlineToggle);
        var devices = Entry("Devices", "devices", "settings.devices", profile.DisplayDevicesList);
        var language = Value();
        language.Text = I18n.T("languages." + I18n.CurrentLanguage.ToLowerInvariant());

        profile.apeparOnline = online;
        SceneObject[] parts =
        [
            SettingsProfilePanel.Build(profile),
            SettingsGroup.Build("Touch", "settings.group_sounds", sounds, uiSounds, vibrations, moments),
            SettingsGroup.Build("People", "settings.group_people", online,
                profile.notificationSettings = Entry("Notifications", "notifications", "settings.notifications", profile.DisplayNotificationSettings),
                Entry("Blocked", "blocked", "settings.blocked", profile.DisplayBlockedList)),
            SettingsGroup.Build("Account", "settings.group_account",
                Entry("Language", "language", "settings.language", ShowChooseLanguagePopup, language),
                Entry("Country", "country", "settings.country", SettingsProfileRenderer.DisplayChooseCountryPopup, profile.userCountryName),
                Entry("TokensLog", "coin", "settings.tokens_log", profile.DisplayTokensLog),
                devices,
                profile.deletedClubsList = Entry("DeletedClubs", "clubs", "settings.deleted_clubs", profile.DisplayDeletedClubsList),
                profile.switchAccountButton = Entry("SwitchAccount", "swap", "settings.switch_account", SettingsProfileRenderer.SwitchAccount),
                profile.disconnectMobile = Entry("DisconnectMobile", "remove", "settings.disconnect_mobile", SettingsProfileRenderer.DisplayDisconnectMobile),
                profile.advancedSetting = Entry("Advanced", "settings", "settings.advanced", profile.AccountSetting),
                Entry("Help", "help", "settings.help", SettingsProfileRenderer.GoToHelpCenter),
                Entry("Feedback", "feedback", "settings.feedback", SettingsProfileRenderer.DisplayFeedbackPopup),
                profile.regulations = Entry("Regulations", "rules", "settings.regulations", SettingsProfileRenderer.DisplayRulesAndRegulations)),
            profile.serverSettings = ServerSwitch.Build(),
            DebugInfoPanel.Build(),
            new SceneObject("Version") { Components = { Theme.Caption1.Label(Theme.Mist), profile.versionParamsManager } },
            RunningGamePopup.RoomForRunningGame.Build(),
        ];
        foreach (var part in parts)
            content.Children.Add(part);

        var screen = new ScreenFrame("Panel") { Content = { scroll } };
        var settings = new SettingsScreen
        {
            toggleSounds = toggleSounds,
            uiSoundsToggle = uiSoundsToggle,
            appearOnlineToggle = appearOnlineToggle,
            vibrationToggle = vibrationToggle,
            momentVibrationToggle = momentVibrationToggle,
            momentVibrationToggleParent = moments,
            devicesList = devices,
        };
        var root = new SceneObject("Settings") { Components = { new SettingsRouteRenderer(), settings, profile }, Children = { screen } };
        root.Transform.Fill();
        return root;
    }
}
