using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubsLeaderboardScene>("Clubs/ClubsLeaderboard")]

namespace Quorzel;

/// <summary>One ranking of all clubs, for this week and the last.</summary>
sealed class ClubsLeaderboardScene : GenericPopupRenderer, ITemplate
{
    const string Id = "clubs_leaderboard";

    public required ClubLeaderboardTabs tabs { get; init; }
    public required GroupsLeaderboardList[] lists { get; init; }

    public static SceneObject Build()
    {
        GroupsLeaderboardList[] lists = [new() { currentWeek = true }, new() { currentWeek = false }];
        var (current, last) = (lists[0].View("CurrentWeek"), lists[1].View("LastWeek"));
        var bar = new TabBar(
            "Weeks",
            new Tab("Current", current) { Term = "inclub.ranking.this_week" },
            new Tab("Last", last) { Term = "inclub.ranking.last_week" }
        );
        var tabs = new ClubLeaderboardTabs { weeks = bar.Component };
        bar.Components.Add(tabs);
        return new PopupSheet("ClubsLeaderboard")
        {
            Components =
            {
                new ClubsLeaderboardScene { tabs = tabs, lists = lists },
            },
            Frame =
            {
                Title = "inclub.ranking.title",
                Back = { () => PopupsScheduler.Dismiss(Id) },
                Content = { bar, current, last },
            },
        };
    }

    public static void ShowLeaderBoard() =>
        PopupsScheduler.Show(
            new BasePopup(Id)
            {
                TemplatePath = "Clubs/ClubsLeaderboard",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp) { OnStart = () => ClubsScene.ins?.ControlObjects(false) },
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown) { OnStart = () => ClubsScene.ins?.ControlObjects(true) },
            }
        );

    protected override void WhenStarted() => ClubsActions.GetClubsLeaderboard();
}

/// <summary>The week that was looked at last is open again.</summary>
sealed class ClubLeaderboardTabs : Component
{
    public required NewTabsManager weeks { get; init; }

    public static void ToggleBoard(int index)
    {
        if (UniduxWrapper.State.GetState<ClubsState>().showLeaderboard != index)
            UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateLeaderboardWeek(index));
    }

    protected override void WhenStarted()
    {
        weeks.ToggleTabFromOutSide(UniduxWrapper.State.GetState<ClubsState>().showLeaderboard);
        for (var i = 0; i < weeks.tabs.Length; i++)
        {
            var index = i;
            weeks.tabs[i].Clicked.AddListener(() => ToggleBoard(index));
        }
    }
}

sealed class GroupsLeaderboardList : Component
{
    public required bool currentWeek { get; init; }

    public ItemList<RankedClub, ClubLeaderboardPanel> List { get; init; } = new();

    Models.GroupsLeaderboardItem[]? known;

    public SceneObject View(string name) =>
        new ListView(name, List)
        {
            Components = { this },
            Component = { IsLoading = true },
            Empty = new NothingHere("leaderboard", "club.leaderboard.no_data_pop_up"),
        };

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            state =>
            {
                var clubs = state.GetState<ClubsState>();
                var now = currentWeek ? clubs.currentWeekLeaders : clubs.lastWeekLeaders;
                if (clubs.currentWeekLeaders is null || (now == known && List.IsFilled))
                    return;
                known = now;
                List.Data.Reset(RankedClub.Of(now));
            },
            useTakeUntilDisable: true
        );
}
