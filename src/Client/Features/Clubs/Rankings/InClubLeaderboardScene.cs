using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.InClubLeaderboardScene>("Clubs/Pages/members_leaderboard")]

namespace Quorzel;

/// <summary>How the members of the open club stand in this week's game, and how they stood in the last.</summary>
sealed class InClubLeaderboardScene : Component, ITemplate
{
    public required InClubLeaderboards currentWeekLeaders { get; init; }
    public required InClubLeaderboards lastWeekLeaders { get; init; }
    public required LeaderboardTopThree top3Panel { get; init; }

    Group? currentGroup;
    bool isCurrentWeekActive = true;
    long asked;
    string shownPodium = "";

    public static SceneObject Build()
    {
        var (podium, current, last) = (
            LeaderboardTopThree.Build(isInClubMembers: true),
            InClubLeaderboards.Build(isCurrentWeek: true),
            InClubLeaderboards.Build(isCurrentWeek: false)
        );
        var tabs = new TabBar(
            "Weeks",
            new Tab("CurrentWeek", current) { Term = "inclub.ranking.this_week" },
            new Tab("LastWeek", last) { Term = "inclub.ranking.last_week" }
        );
        return new Column("MembersLeaderboard", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new InClubLeaderboardScene
                {
                    currentWeekLeaders = current.Get<InClubLeaderboards>()!,
                    lastWeekLeaders = last.Get<InClubLeaderboards>()!,
                    top3Panel = podium.Get<LeaderboardTopThree>()!,
                },
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children = { tabs, podium, current, last },
        };
    }

    public void SetLeaderboardTypeAndUpdate(bool currentWeek, GroupLeaderboardUser?[] top3)
    {
        isCurrentWeekActive = currentWeek;
        UpdateTopThree(top3);
    }

    /// <summary>Each club is asked about once, also when it comes onto the same screen.</summary>
    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            state =>
            {
                currentGroup = state.GetState<ClubsState>().currentGroup;
                if (currentGroup is not { } club || SignedIn.User is not { } player)
                    return;
                if (asked != club.id)
                {
                    asked = club.id;
                    ClubsActions.GetWeeklyGameLeaderboards(club.id.ToString(CultureInfo.InvariantCulture));
                }
                lastWeekLeaders.SetDataAndUpdate(
                    this,
                    club.lastWeekLeaders,
                    ClubsHelper.GetGroupLeaderboardUser(club, player, currentWeek: false)
                );
                currentWeekLeaders.SetDataAndUpdate(
                    this,
                    club.currentWeekLeaders,
                    ClubsHelper.GetGroupLeaderboardUser(club, player, currentWeek: true)
                );
            },
            useTakeUntilDisable: true
        );

    /// <summary>Without a game of the week the podium stays empty.</summary>
    void UpdateTopThree(GroupLeaderboardUser?[] top3)
    {
        if (currentGroup is not { } club)
            return;
        var game = (isCurrentWeekActive ? club.current_week_game : club.last_week_game) ?? "";
        var now = $"{game} {isCurrentWeekActive} {string.Join(' ', top3.Select(member => (member?.min_user?.id, member?.score)))}";
        if (now == shownPodium)
            return;
        shownPodium = now;
        top3Panel.ClearTopThree(game);
        if (game != "" && Array.Exists(top3, member => member is not null))
            top3Panel.SetTopThree(top3, game, isCurrentWeekActive ? "curr" : "last");
    }
}

/// <summary>One week of it: the player's own place, and all below the podium.</summary>
sealed class InClubLeaderboards : Component
{
    const int OnPodium = 3;

    public required bool isCurrentWeek { get; init; }
    public required ItemList<RankedMember, LeaderboardMemberPanel> List { get; init; }
    public required SceneObject myRank { get; init; }

    /// <summary>In place of rows, where nobody is beyond the podium.</summary>
    public required SceneObject pendingObject { get; init; }
    public required EmoteFace emoteUI { get; init; }

    InClubLeaderboardScene? scene;
    GroupLeaderboardUser?[] top3 = [];
    string shown = "";

    public static SceneObject Build(bool isCurrentWeek)
    {
        var (list, mine, coffee) = (
            new ItemList<RankedMember, LeaderboardMemberPanel>(),
            LeaderboardMemberPanel.Build(),
            new EmotePicture(UprightCanvas.Between(96, 240))
        );
        mine.ActiveSelf = false;
        coffee.Components.Add(new Button { Tints = Tints.None, Clicked = { coffee.Component.Play } });
        var pending = new Column("Nobody", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children =
            {
                coffee,
                new Words("Text", Theme.Body1, Theme.Mist, wraps: true) { Term = "inclub.ranking.nobody_else" },
            },
        };
        return new Column(isCurrentWeek ? "CurrentWeek" : "LastWeek", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new InClubLeaderboards
                {
                    isCurrentWeek = isCurrentWeek,
                    List = list,
                    myRank = mine,
                    pendingObject = pending,
                    emoteUI = coffee.Component,
                },
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children = { mine, pending, new ListView("Members", list) },
        };
    }

    /// <param name="mine">The player's entry, by its place.</param>
    public void SetDataAndUpdate(
        InClubLeaderboardScene controller,
        GroupLeaderboardUser[]? week,
        Dictionary<int, GroupLeaderboardUser>? mine
    )
    {
        scene = controller;
        if (week is null)
            return;
        var now = string.Join(' ', week.Select(member => (member.min_user?.id, member.score)));
        if (now == shown && List.IsFilled)
            return;
        shown = now;
        top3 = [.. Enumerable.Range(0, OnPodium).Select(i => i < week.Length ? week[i] : null)];
        List.Data.Reset(week.Skip(OnPodium).Select((member, i) => new RankedMember(member, i)));
        myRank.SetActive(mine is not null);
        foreach (var (place, me) in mine ?? [])
            myRank.Get<LeaderboardMemberPanel>()!.UpdateMember(me, place, isRealRank: true);
        NoLeaderboardData(week.Length <= OnPodium);
        if (Object.IsActive)
            scene.SetLeaderboardTypeAndUpdate(isCurrentWeek, top3);
    }

    protected override void WhenEnabled() => scene.OrNull()?.SetLeaderboardTypeAndUpdate(isCurrentWeek, top3);

    void NoLeaderboardData(bool isEmpty)
    {
        if (isEmpty && !pendingObject.ActiveSelf)
        {
            emoteUI.Show("Coffee");
            (emoteUI.emoteImage.Sprite, emoteUI.emoteImage.Color) = (Resources.Load<Sprite>("Emotes/Coffee"), SkiaSharp.SKColors.White);
        }
        pendingObject.SetActive(isEmpty);
    }
}

/// <param name="Row">From 0, below the podium.</param>
sealed record RankedMember(GroupLeaderboardUser Member, int Row);

/// <summary>A member's place in the week. It leads to his profile.</summary>
sealed class LeaderboardMemberPanel : Component, IRow<RankedMember>
{
    const int BelowPodium = 4,
        LastOfTop = 50;
    const float PictureSize = 88,
        RankWidth = 72;

    public required PlayerPicture avatarPanel { get; init; }
    public required PlayerName loginPanel { get; init; }
    public required Label weeklyXPAmount { get; init; }
    public required Label rank { get; init; }
    public required SceneObject top50 { get; init; }
    public required ListRow row { get; init; }

    GroupLeaderboardUser? u;

    public static SceneObject Build()
    {
        var (row, rank, score, star) = (
            new ListRow("RankedMember"),
            Theme.Title2.Label(Theme.Ivory),
            Theme.Title3.Label(Theme.BrassLight),
            new Icon("star", Theme.Brass, 32, "Top50")
        );
        var panel = new LeaderboardMemberPanel
        {
            avatarPanel = new(PictureSize),
            loginPanel = new(Theme.Title3, alignment: Alignment.MiddleLeft),
            weeklyXPAmount = score,
            rank = rank,
            top50 = star,
            row = row,
        };
        row.Start = panel.avatarPanel;
        row.Start = new Words("Rank", rank) { Components = { new LayoutElement { Width = RankWidth } } };
        row.Texts.Add(panel.loginPanel);
        row.End.Add(star);
        row.End.Add(new Words("Score", score));
        row.Components.Add(panel);
        return row;
    }

    public void Show(RankedMember item) => UpdateMember(item.Member, item.Row, isRealRank: false);

    public void UpdateMember(GroupLeaderboardUser gu, int index, bool isRealRank)
    {
        u = gu;
        weeklyXPAmount.Text = gu.score.Grouped();
        if (gu.min_user is { } member)
        {
            avatarPanel.Component.SetUser(member);
            loginPanel.Component.SetUser(member, ItemsHelpers.DARK_BACKGROUND);
        }
        var shownRank = isRealRank ? index : index + BelowPodium;
        rank.Text = shownRank.ToString(CultureInfo.InvariantCulture);
        top50.SetActive(shownRank <= LastOfTop);
        row.Surface = SignedIn.Is(gu.min_user) ? Theme.ChosenRow : Theme.Row;
    }

    public void AvatarPopup()
    {
        if (u?.min_user is { } member)
            CoplayersHelper.GetUser(member.id);
    }

    protected override void WhenCreated() => EventsManager.Throttle(row.Button, AvatarPopup, 500);
}
