using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Achievements.AchievementsLobby>("Prefabs/Popups/AchievementsLobby")]

namespace Quorzel.Achievements;

/// <summary>All ladders of badges. Whoever has just won one sees how.</summary>
sealed class AchievementsLobby : PopupRenderer<AchievementsLobbyPopupParameters>, ITemplate
{
    readonly Dictionary<int, int> groupsHash = [];
    readonly List<BadgeGroupItem> loadedGroups = [];
    AchievementsLobbyPopupParameters wanted = new();

    public required Image foreground { get; init; }
    public required LocalizedText collectionText { get; init; }
    public required ProgressBar Collected { get; init; }
    public required SceneObject Head { get; init; }
    public required SceneObject Header { get; init; }
    public required ScrollingColumn Groups { get; init; }

    public static SceneObject Build()
    {
        var (collection, bar, groups) = (
            new LocalizedText { Term = "badges.lobby.collection" },
            new ProgressBar("Collected"),
            new ScrollingColumn("Groups")
        );
        var head = new Column("Collection", 12)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.InsideWide, Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Components = { Theme.Row.Image(Theme.Radius.Panel) },
            Children =
            {
                new Words("Text", Theme.Title2, Theme.Ivory, atStart: true, wraps: true) { Component = collection },
                bar,
            },
        };
        var foreground = new Image { Color = Theme.Night, TakesRays = false };
        var cover = new SceneObject("Foreground")
        {
            Components =
            {
                foreground,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        cover.Transform.Fill();
        var sheet = new PopupSheet("AchievementsLobby")
        {
            Frame =
            {
                Title = "badges.lobby.title",
                Back = { static () => PopupsScheduler.Dismiss(CoplayersHelper.BadgesPopup) },
                Content = { head, groups },
            },
            Children = { cover },
        };
        if (SignedIn.Settings?.badges_blog_link is { Length: > 0 } blog)
            sheet.Frame.Header.Add(new IconButton("Info", "info") { Clicked = { () => WebView.LoadUrl(blog, "") } });
        sheet.Components.Add(
            new AchievementsLobby
            {
                foreground = foreground,
                collectionText = collection,
                Collected = bar,
                Head = head,
                Header = sheet.Frame.Content[0],
                Groups = groups,
            }
        );
        return sheet;
    }

    public override void OnPopupLoaded(AchievementsLobbyPopupParameters parameters)
    {
        wanted = parameters;
        Header.SetActive(!wanted.CompactView);
        if (wanted.CompactView)
            foreground.Color = foreground.Color.WithAlpha(0);
        else
            foreground.FadeTo(0, 0.3).Ease(Ease.InOutSine);
        if (UniduxWrapper.State.GetState<AchievementsState>().badges_groupes.Count > 0)
            Render();
        else if (SignedIn.Settings is { enable_request_badges: true })
            AchievementsActions.GetBadgesDetails(() =>
            {
                if (this != null)
                    Render();
            });
    }

    public override void OnPopupDismissed() => wanted.CloseAction?.Invoke();

    void Render()
    {
        QuorzelHandlers.VarduneLog(new AchievementsInterfaceEvent("achievements_lobby", new() { ["button"] = "open_achievements_lobby" }));
        LoadBadgesSchema();
        CoplayersHelper.GetUserBadgesProgression(ShowProgression);
    }

    void LoadBadgesSchema()
    {
        foreach (var group in UniduxWrapper.State.GetState<AchievementsState>().badges_groupes.Where(group => !group.hide_from_lobby))
        {
            var row = BadgeGroupItem.Build();
            Groups.Blocks.Add(row);
            groupsHash[group.badge_group_id] = loadedGroups.Count;
            loadedGroups.Add(row.Get<BadgeGroupItem>()!);
            loadedGroups[^1].SetBadgeGroup(group);
        }
    }

    void ShowProgression(ProgressionList answer)
    {
        if (this == null)
            return;
        foreach (var entry in answer.badges_progress)
        {
            if (groupsHash.TryGetValue(entry.badge_group_id, out var index))
                loadedGroups[index].RenderProgression(entry.progress);
            else
                Analytics.Log(
                    $"Badge group is ether hidden or not loaded, User was trying to update badge group with id: {entry.badge_group_id}"
                );
        }
        SetTotalProgressionText();
        ScrollToFocused();
    }

    void SetTotalProgressionText()
    {
        var (all, collected) = (loadedGroups.Sum(group => group.AllBadges), loadedGroups.Sum(group => group.CollectedBadges));
        collectionText.SetParameter("MAX", all.ToString(CultureInfo.InvariantCulture));
        collectionText.SetParameter("CURRENT", collected.ToString(CultureInfo.InvariantCulture));
        Collected.Component.SetFill(collected, Math.Max(1, all), showText: false);
        Head.SetActive(true);
    }

    void ScrollToFocused()
    {
        if (!groupsHash.TryGetValue(wanted.GroupId, out var index))
            return;
        var (place, seconds) = (loadedGroups.Count > 1 ? 1 - (float)index / (loadedGroups.Count - 1) : 1, (index + 1) * 0.1);
        Groups.Object.Get<ScrollView>()!.VerticalScrollTo(place, seconds).Ease(Ease.OutQuad).After(1);
        if (wanted.BadgeId != -1)
            loadedGroups[index].AnimateClaiming(wanted.BadgeId, seconds);
    }
}
