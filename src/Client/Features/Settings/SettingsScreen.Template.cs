/*
 * Builds the scene of the settings: a scrolling column of parts inside a frame, with the
 * components that drive it on the root. Build works in a fixed order, as the scroll is needed by
 * the renderer, the renderer by the profile panel, and the entries by Group. Group turns the
 * entries of one section into rows and notes the resulting SettingsGroup, so that ShowEntries can
 * refresh it later.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.VIPTiering;
using SkiaSharp;

[assembly: Template<Quorzel.Shared.UI.Settings.SettingsScreen>("Scenes/Settings")]

namespace Quorzel.Shared.UI.Settings;

public sealed partial class SettingsScreen : ITemplate
{
    public static SceneObject Build()
    {
        // Anchored to the top edge with its pivot there, so the column grows downwards as the
        // fitter follows the preferred height.
        var content = new Column("Content", Theme.Space.BetweenTargets)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            Padding = new(0, 0, Theme.Space.BetweenTargets, Theme.Space.InsideWide),
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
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
        var settings = new SettingsScreen();
        var root = new SceneObject("Settings") { Components = { new SettingsRouteRenderer(), settings, profile } };
        // Must come before the parts are made: Group reads entries, and with the list still empty
        // every group would be built without rows.
        settings.entries = Entries.Enter<SettingsEntry>(root, settings.ShowEntries);
        (settings.vipRoad, settings.vipBar) = (VIPTieringProgress.Build(), VIPProgressBar.Build());
        // The order here is the order on the screen. Building the profile panel also sets
        // headerCountry on the renderer, and the server switch is kept in serverSettings because
        // Refresh shows or hides it by role.
        SceneObject[] parts =
        [
            SettingsProfilePanel.Build(profile),
            settings.vipRoad,
            settings.vipBar,
            ExperiencePointsUI.Build(),
            VerificationSettingsUI.Build(),
            AccountAccessButtons.Build(isAmongSettings: true),
            settings.Group(SettingsSection.Touch, "settings.group_sounds"),
            settings.Group(SettingsSection.People, "settings.group_people"),
            settings.Group(SettingsSection.Account, "settings.group_account"),
            profile.serverSettings = ServerSwitch.Build(),
            DebugInfoPanel.Build(),
            new SceneObject("Version") { Components = { Theme.Caption1.Label(Theme.Mist), profile.versionParamsManager } },
        ];
        foreach (var part in parts)
            content.Children.Add(part);

        root.Children.Add(new ScreenFrame("Panel") { Content = { scroll } });
        root.Transform.Fill();
        return root;
    }

    /// <summary>
    /// Rows are made nowhere else, so a new SettingsSection needs its own call in Build, or its
    /// entries get no row. A section without entries yields a group with no rows, which Refresh
    /// hides.
    /// </summary>
    SceneObject Group(SettingsSection section, string term)
    {
        var group = SettingsGroup.Build(
            section.ToString(),
            term,
            [.. entries.Where(entry => entry.Section == section).Select(entry => new SettingsRow(entry))]
        );
        groups.Add(group.Get<SettingsGroup>()!);
        return group;
    }
}
