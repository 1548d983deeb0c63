using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>The notifications of a category, or those of them that are muted. What was on display counts as seen once it is left.</summary>
sealed class NotificationScrollableContainer : Component
{
    /// <summary>With fewer left below the last row, the next page is asked for.</summary>
    const int FetchingThreshold = 5;

    const float BarHeight = 88;

    public required string Category { get; init; }
    public required ListState List { get; init; }
    public required ItemList<Notification, NewNotificationsRenderer> Rows { get; init; }
    public required SettingSwitch Muted { get; init; }
    public required LocalizedText MutedText { get; init; }
    public required GenericButton MarkAllSeen { get; init; }
    public required GenericButton SettingsButton { get; init; }

    readonly HashSet<string> shown = [];
    bool isMuted,
        canPage;

    string Key => isMuted ? Category + UserNotifications.MutedMark : Category;

    public static SceneObject Build(string category)
    {
        var rows = new ItemList<Notification, NewNotificationsRenderer>();
        var settings = new GenericButton("WhatIsMuted")
        {
            Surface = Theme.Buttons.Outline,
            Term = "notifications.choose_muted",
            Type = Theme.ButtonM,
            Height = Theme.ButtonHeight.Medium,
        };
        var list = new ListView("List", rows)
        {
            Empty = new NothingHere("notifications", "notifications.none") { Children = { settings } },
        };
        var text = new LocalizedText { Term = "notifications.muted_counter" };
        var container = new NotificationScrollableContainer
        {
            Category = category,
            List = list.Component,
            Rows = rows,
            Muted = new SettingSwitch("Muted"),
            MutedText = text,
            MarkAllSeen = new GenericButton("MarkAllSeen")
            {
                Surface = new(SKColors.Transparent, Theme.BrassLight),
                Icon = "check",
                Term = "notifications.mark_all_seen",
                Type = Theme.ButtonS,
                Height = BarHeight,
                Padding = default,
            },
            SettingsButton = settings,
        };
        var bar = new Row("Bar", Theme.Space.BetweenTargets)
        {
            Children =
            {
                new Icon("chat-mute", Theme.Mist, Theme.IconSize.Small),
                new Words("Text", Theme.Body2, Theme.Mist, wraps: true) { Component = text },
                container.Muted,
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                container.MarkAllSeen,
            },
        };
        return new Column(category, Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { FlexibleHeight = 1 },
                container,
            },
            Children = { bar, list },
        };
    }

    /// <summary>A row shows it.</summary>
    public void SeenCheck(Notification notification)
    {
        if (notification is { seen: false, uuid: { } id })
            shown.Add(id);
        if (canPage && Rows.Data.Count > 0 && Rows.Data.Count - FetchingThreshold <= IndexOf(notification))
            PaginationCheck();
    }

    protected override void WhenCreated()
    {
        Muted.Component.AddListener(SwitchTo);
        MarkAllSeen.Component.OnClick(() =>
        {
            shown.Clear();
            UserNotifications.SetNotificationsSeen([], Category, fromButton: true, isMuted);
            Rows.Refresh();
        });
        SettingsButton.Component.OnClick(NewNotificationsView.DisplayNotificationSettings);
    }

    protected override void WhenEnabled()
    {
        Listen(UserNotifications.OnNotificationsUpdated, (key, _) => RenderContent(key));
        Listen(UserNotifications.OnNotificationAdded, (key, _) => RenderContent(key));
        Listen(UserNotifications.OnCountUpdate, UpdateMutedText);
        Muted.Component.ForceToggle(false);
        Open(muted: false);
    }

    protected override void WhenDisabled() => TellSeen();

    void SwitchTo(bool muted)
    {
        TellSeen();
        Open(muted);
    }

    void Open(bool muted)
    {
        isMuted = muted;
        canPage = false;
        SettingsButton.Object.SetActive(isMuted);
        UpdateMutedText();
        if (UserNotifications.IsCategoryFetched(Key))
        {
            RenderContent(Key);
            // What was seen meanwhile has changed in place.
            Rows.Refresh();
            return;
        }
        Rows.Data.Update([], notification => notification.uuid ?? "");
        List.IsLoading = true;
        UserNotifications.RequestNotifications(Category, "", false, isMuted);
    }

    void RenderContent(string key)
    {
        // While the first page is on its way, what is on display stays.
        if (key != Key || !UserNotifications.NotificationObjects.TryGetValue(key, out var known))
            return;
        canPage = true;
        Rows.Data.Update(known.notifications, notification => notification.uuid ?? "");
    }

    void PaginationCheck()
    {
        canPage = false;
        if (UserNotifications.NotificationObjects.TryGetValue(Key, out var known))
            UserNotifications.RequestNotifications(Category, known.token ?? "", known.noMoreNotifications, isMuted);
    }

    void TellSeen() => UserNotifications.SetNotificationsSeen(shown, Category, fromButton: false, isMuted);

    void UpdateMutedText()
    {
        var count = UserNotifications.CountData.GetValueOrDefault(Category + UserNotifications.MutedMark);
        MutedText.SetParameter("COUNT", count > 99 ? "99+" : count.ToString(CultureInfo.InvariantCulture));
    }

    int IndexOf(Notification notification)
    {
        var index = Rows.Data.Count - 1;
        while (index >= 0 && Rows.Data[index] != notification)
            index--;
        return index;
    }
}
