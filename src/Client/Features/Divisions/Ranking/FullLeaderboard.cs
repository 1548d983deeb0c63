using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.Divisions.FullLeaderboard>("Prefabs/Popups/Divisions/DivisionsLeaderboard")]

namespace Quorzel.Divisions;

/// <summary>Everybody in a division, this season and the last. Rows come by the hundred, as one gets there.</summary>
sealed class FullLeaderboard : LeaderboardRenderer, ITemplate
{
    const string ID = "divisions_leaderboard";
    const int PageSize = 100;

    LobbyLeaderboard? parentLeaderboard;
    SeasonRanking open = null!;
    int leaderboardLimit,
        asked;
    bool isAsking;

    public required SeasonRanking fullCurrentSeason { get; init; }
    public required SeasonRanking fullPrevSeason { get; init; }
    public required SceneObject tabsButtons { get; init; }

    public static SceneObject Build()
    {
        var (filter, tooltip) = (LeaderboardFilter.Build(), LeaderboardRewardTooltip.Build());
        var (current, previous) = (SeasonRanking.Build("Current"), SeasonRanking.Build("Previous"));
        var tabs = new TabBar(
            "Seasons",
            new Tab("Current", current) { Term = "divisions.leaderboard.current" },
            new Tab("Previous", previous) { Term = "divisions.leaderboard.previous" }
        );
        var popup = new FullLeaderboard
        {
            filter = filter.Get<LeaderboardFilter>()!,
            Tooltip = (LeaderboardRewardTooltip)tooltip.Get<RewardBundleTooltip>()!,
            fullCurrentSeason = current.Get<SeasonRanking>()!,
            fullPrevSeason = previous.Get<SeasonRanking>()!,
            tabsButtons = tabs,
        };
        var sheet = new PopupSheet("DivisionsLeaderboard")
        {
            Frame = { Title = "divisions.leaderboard", Content = { filter, tabs, current, previous } },
        };
        sheet.Frame.Back.AddListener(() => PopupsScheduler.Dismiss(ID));
        sheet
            .Object.GetInChildren<LocalizedText>(includeInactive: true)!
            .SetParameter("GAME", I18n.TFixer(GamesHelper.GetGameName(HomeHub.GetCurrentGame() ?? "", fix: false)));
        sheet.Components.Add(popup);
        sheet.Children.Add(tooltip);
        return sheet;
    }

    /// <param name="parent">Has the same filter before and after.</param>
    public static void Open(LobbyLeaderboard parent, long division)
    {
        if (
            PopupsScheduler.Show<FullLeaderboard>(
                new BasePopup(ID)
                {
                    TemplatePath = "Prefabs/Popups/Divisions/DivisionsLeaderboard",
                    BackgroundColor = SKColors.Black.WithAlpha(206),
                }
            )
            is not { } popup
        )
            return;
        (popup.parentLeaderboard, popup.CurrentDivisionID) = (parent, division);
        popup.SetFilterValue(parent.GetFilterValue());
        popup.Load(popup.open, 0);
    }

    public override void RefreshLeaderboard() => Load(open, 0);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        open = fullCurrentSeason;
        filter.FriendsToggled.AddListener(RefreshLeaderboard);
        tabsButtons.SetActive(false);
        foreach (var season in (ReadOnlySpan<SeasonRanking>)[fullCurrentSeason, fullPrevSeason])
        {
            season.Shown.AddListener(() => SetOpenedTab(season));
            season.EndReached.AddListener(() =>
            {
                if (!isAsking && season.Count < leaderboardLimit)
                    Load(season, season.Count);
            });
        }
    }

    protected override void WhenDisabled() => parentLeaderboard.OrNull()?.TakeOver(FilterData);

    void SetOpenedTab(SeasonRanking season)
    {
        var isAnother = open != season;
        open = season;
        filter.EnableFriendsFilterToggle(season == fullCurrentSeason);
        if (isAnother && season.Filter != FilterData)
            Load(season, 0);
    }

    /// <param name="from">The first row to come. 0 begins anew.</param>
    void Load(SeasonRanking season, int from)
    {
        var (mine, wanted) = (++asked, FilterData);
        isAsking = true;
        DivisionsActions.LoadLeaderboardsByPage(
            from,
            PageSize,
            answer =>
            {
                if (this == null || mine != asked)
                    return;
                leaderboardLimit = answer.leaderboard_limit;
                if (season == fullCurrentSeason)
                    season.SetListToRender(
                        Describe(answer.current_division_leaderboard, answer.division_leaderboard_prizes),
                        answer.division_user,
                        wanted,
                        from
                    );
                else
                    season.SetListToRender(
                        Describe(answer.previous_division_leaderboard, null),
                        answer.previous_division_user,
                        wanted,
                        from
                    );
                if (answer.leaderboard_settings is { } settings)
                    filter.SetFriendsToggleState(settings.show_in_friends_leaderboard);
                filter.SetCountryFlagImage(answer.division_user?.country);
                if (from == 0)
                    tabsButtons.SetActive(answer.previous_division_leaderboard is { Length: > 0 } || season == fullPrevSeason);
                End(hasCome: true);
            },
            wanted,
            () =>
            {
                if (this != null && mine == asked)
                    End(hasCome: false);
            }
        );
    }

    List<RankedPlayer> Describe(LeaderboardItemData[]? rows, List<DivisionsLeaderboardPrizes>? prizes) =>
        [.. (rows ?? []).Select(row => Describe(row, prizes))];

    void End(bool hasCome)
    {
        isAsking = false;
        open.View.IsLoading = false;
        Answered(hasCome);
    }
}

/// <summary>The ranking of one season, with the player's own place at the edge while it is out of sight.</summary>
sealed class SeasonRanking : Component
{
    const float NearTheEnd = 0.15f;

    List<RankedPlayer> all = [];

    public UiEvent Shown { get; } = new();

    public UiEvent EndReached { get; } = new();

    public required ItemList<RankedPlayer, Quorzel.LeaderboardItem> Rows { get; init; }
    public required ListState View { get; init; }
    public required ScrollView Scroll { get; init; }
    public required MyLeaderboardPanel Mine { get; init; }

    public int Count => all.Count;

    /// <summary>What its rows were asked with; null before they have come.</summary>
    public string? Filter { get; private set; }

    public static SceneObject Build(string name)
    {
        var rows = new ItemList<RankedPlayer, Quorzel.LeaderboardItem>();
        var (list, mine) = (
            new ListView("List", rows)
            {
                Empty = new NothingHere("leaderboard", "divisions.leaderboard.none"),
                Component = { IsLoading = true },
            },
            MyLeaderboardPanel.Build()
        );
        list.Children.Add(mine);
        mine.ActiveSelf = false;
        var ranking = new SeasonRanking
        {
            Rows = rows,
            View = list.Component,
            Scroll = list.Scroll,
            Mine = mine.Get<MyLeaderboardPanel>()!,
        };
        return new Column(name)
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { FlexibleHeight = 1 },
                ranking,
            },
            Children = { list },
        };
    }

    /// <param name="filter">With one, each page takes the place of the one before.</param>
    /// <param name="from">The place of the first row in the ranking.</param>
    public void SetListToRender(List<RankedPlayer> rows, User? myUser, string filter, int from)
    {
        Filter = filter;
        if (from > 0 && rows.Count == 0)
            return;
        all = from > 0 && filter == "" ? [.. all, .. rows] : rows;
        Rows.Data.Update(all, row => row.Player.id);
        Mine.Object.SetActive(myUser is not null);
        if (myUser is null || SignedIn.User is not { } player)
            return;
        Mine.HasPrizes = all.Exists(row => row.HasPrizes);
        Mine.SetPanelData(null, myUser.points, player);
        Mine.myRank.Text = Helper.GetDivisionRankAsString(myUser.rank);
    }

    protected override void WhenCreated()
    {
        Mine.Accompany(Rows, row => row.IsMyUser);
        Scroll.Moved.AddListener(place =>
        {
            if (place.Y < NearTheEnd && Count > 0)
                EndReached.Raise();
        });
    }

    protected override void WhenEnabled() => Shown.Raise();
}
