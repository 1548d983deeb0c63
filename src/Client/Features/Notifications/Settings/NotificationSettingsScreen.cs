using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Settings;

[assembly: Template<Quorzel.NotificationSettings.SettingsSheet>("Settings/NotificationSettings")]
[assembly: Template<Quorzel.NotificationSettings.QuickAccess>("Settings/NotificationsAccessPopup")]

namespace Quorzel.NotificationSettings;

/// <summary>A switch for each kind of notification that the server knows. What is on is muted.</summary>
sealed class NotificationSettingsScreen : Component
{
    internal const string PopupId = "notification_settings";

    readonly HashSet<string> mutedSettings = [];

    public required SceneObject loadingCircle { get; init; }

    public required SceneObject contentParent { get; init; }

    public sealed record Setting(string name, string label, bool muted);

    public static SceneObject Build()
    {
        var loading = new LoadingStar();
        var rows = new Column("Rows", Theme.Space.BetweenTargets) { ExpandsWidth = true };
        return new Column("Kinds", Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Components =
            {
                new NotificationSettingsScreen { loadingCircle = loading, contentParent = rows },
            },
            Children =
            {
                PopupPanel.Line("Message", "settings.notifications.meaning", Theme.Body2, Theme.Mist),
                new SceneObject("Waiting")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { loading },
                },
                rows,
            },
        };
    }

    protected override void WhenStarted() =>
        QuorzelAPI.Ask(
            "get",
            "user_settings/notification_settings",
            onSuccess: answer =>
            {
                if (this == null)
                    return;
                loadingCircle.SetActive(false);
                RenderSettings(Json.Read<List<Setting>>(answer["settings"]) ?? []);
            },
            onFailure: () => loadingCircle.OrNull()?.SetActive(false)
        );

    internal void RenderSettings(List<Setting> settings)
    {
        foreach (var setting in settings)
        {
            if (setting.muted)
                mutedSettings.Add(setting.name);
            var toggle = new SettingSwitch(setting.name);
            toggle.Component.thisButton!.IsForPointer = true;
            var row = new ListRow(setting.name) { End = { toggle }, Clicked = { () => toggle.Component.thisButton!.Clicked.Raise() } };
            contentParent.Children.Add(row);
            RunTimeTextFixer.Fix(row.Title, setting.label);
            toggle.Component.ForceToggle(setting.muted);
            toggle.Component.AddListener(isMuted => Change(setting.name, isMuted, toggle.Component));
        }
    }

    void Change(string name, bool isMuted, QuorzelGenericToggle toggle)
    {
        Note(isMuted);
        QuorzelAPI.Ask(
            "post",
            "user_settings/update_notification_settings",
            new JObject { ["muted_notifications"] = new JArray(mutedSettings) },
            onFailure: () =>
            {
                Note(!isMuted);
                toggle.OrNull()?.ForceToggle(!isMuted);
            }
        );

        void Note(bool muted) => _ = muted ? mutedSettings.Add(name) : mutedSettings.Remove(name);
    }
}

/// <summary>Over the settings.</summary>
sealed class SettingsSheet : SettingsScrollDisablingPopup, ITemplate
{
    public static SceneObject Build()
    {
        var sheet = new PopupSheet("Sheet")
        {
            Frame =
            {
                Title = "settings.notifications",
                Back = { () => PopupsScheduler.Dismiss(NotificationSettingsScreen.PopupId) },
                Content = { NotificationSettingsScreen.Build() },
            },
        };
        // The popup stays where it is, and the sheet slides into it.
        var popup = new SceneObject("NotificationSettings") { Components = { new SettingsSheet() }, Children = { sheet } };
        popup.Transform.Fill();
        return popup;
    }
}

/// <summary>Over the notifications themselves.</summary>
abstract class QuickAccess : ITemplate
{
    public static SceneObject Build() =>
        new PopupPanel("NotificationsAccess", "notifications")
        {
            Children = { PopupPanel.Header("settings.notifications"), NotificationSettingsScreen.Build() },
        };
}
