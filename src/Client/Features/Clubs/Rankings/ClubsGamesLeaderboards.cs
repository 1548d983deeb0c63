using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Which club leads in each game, and the whole ranking of any one, for this week and the last.</summary>
sealed partial class ClubsGamesLeaderboards : GenericPopupRenderer
{
    public const string Id = "clubs_games_leaderboard";

    const string DefaultGame = "Vavader";
    const float Far = Theme.CanvasWidth;
    const double SlideTime = 0.2;
    const int AllGames = 1,
        OneGame = 2,
        Podium = 3;

    static readonly PerRun<ClubsGamesLeaderboards?> board = new(() => null);

    [ReturnsAlive]
    public static ClubsGamesLeaderboards? instance => board.Value.OrNull();

    public required LeaderboardTopThree top3Panel { get; init; }
    public required NewTabsManager newTabsManager { get; init; }
    public required SceneObject allGamesTitleBar { get; init; }
    public required ClubWeekLists currentWeekLists { get; init; }
    public required ClubWeekLists lastWeekLists { get; init; }
    public required SceneObject content { get; init; }

    int miniRoute = AllGames;
    bool isCurrentWeekActive = true;
    string current_game = "",
        shownPodium = "";
    State? currentState;

    public bool onAllGameLeaderboard { get; private set; }

    /// <summary>That of the player's club.</summary>
    static string WeeklyGame => SignedIn.User?.group?.current_week_game is { Length: > 0 } game ? game : DefaultGame;

    public int GetCurrentRout() => miniRoute;

    /// <summary>A game's board first gives way to that of all games.</summary>
    public override bool CanDismissPopup(bool fromBackButton)
    {
        if (!fromBackButton || miniRoute == AllGames)
            return true;
        OpenAllGamesLeaderboard();
        return false;
    }

    public void OnCloseBtnClicked() => PopupsScheduler.Dismiss(Id, fromBackButton: true);

    public void OpenGameLeaderboard(string gameModule)
    {
        if (miniRoute == OneGame)
        {
            LoadAGameLeaderboard(gameModule);
            return;
        }
        miniRoute = OneGame;
        Slide(-Far, () => LoadAGameLeaderboard(gameModule));
    }

    public void OpenAllGamesLeaderboard()
    {
        if (miniRoute == AllGames)
        {
            LoadAllGamesLeaderboard();
            return;
        }
        miniRoute = AllGames;
        Slide(Far, LoadAllGamesLeaderboard);
    }

    /// <summary>A list of that week has come into sight.</summary>
    public void SetLeaderboardTypeAndUpdate(bool currentWeek)
    {
        isCurrentWeekActive = currentWeek;
        UpdateTopThree();
        if (currentWeek || currentState is null || currentState.GetState<ClubsState>().lastWeekAllGamesLeaders is not null)
            return;
        newTabsManager.ToggleTabFromOutSide(0);
        PopupsScheduler.Show(
            new BasePopup("NoLeaderBoardData")
            {
                Message = I18n.T("club.leaderboard.no_data_pop_up"),
                OpenAnimation = new(),
                Buttons = [new() { Title = I18n.T("Ok"), Callback = PopupsScheduler.DismissAll }],
            }
        );
    }

    protected override void WhenCreated()
    {
        if (instance is null)
            board.Value = this;
    }

    protected override void WhenStarted()
    {
        OpenAllGamesLeaderboard();
        ClubsReducer.On(this, state =>
        {
            currentState = state;
            var clubs = state.GetState<ClubsState>();
            lastWeekLists.SetDataAndUpdate(clubs.lastWeekAllGamesLeaders, clubs.lastWeekGameLeaders);
            currentWeekLists.SetDataAndUpdate(clubs.currentWeekAllGamesLeaders, clubs.currentWeekGameLeaders);
            UpdateTopThree();
        });
    }

    void LoadAllGamesLeaderboard()
    {
        onAllGameLeaderboard = true;
        ShowBoard(WeeklyGame);
        ClubsActions.GetGamesLeadersLeaderboard();
    }

    void LoadAGameLeaderboard(string gameModule)
    {
        onAllGameLeaderboard = false;
        ShowBoard(gameModule);
    }

    void ShowBoard(string game)
    {
        current_game = game;
        allGamesTitleBar.SetActive(onAllGameLeaderboard);
        currentWeekLists.Show(onAllGameLeaderboard);
        lastWeekLists.Show(onAllGameLeaderboard);
        // Until the answer comes, the clubs of the game before would stand under the name of this one.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateClubsGameLeaderboard(new()));
        ClubsActions.GetClubsGameLeaderboard(game);
    }

    void Slide(float to, Action load) =>
        content
            .Transform.AnchoredMoveXTo(to, SlideTime)
            .OnComplete(() =>
            {
                load();
                content.Transform.AnchoredPosition = new(0, content.Transform.AnchoredPosition.Y);
            });

    /// <summary>The podium is revealed anew only for other clubs, points, games or weeks.</summary>
    void UpdateTopThree()
    {
        if (currentState?.GetState<ClubsState>() is not { } clubs)
            return;
        var top3List = ((isCurrentWeekActive ? clubs.currentWeekGameLeaders : clubs.lastWeekGameLeaders) ?? []).Take(Podium).ToList();
        var now = $"{current_game} {isCurrentWeekActive} {string.Join(' ', top3List.Select(club => (club.group_id, club.score)))}";
        if (now == shownPodium)
            return;
        shownPodium = now;
        top3Panel.ClearTopThree("");
        if (top3List.Count > 0 && current_game != "")
            top3Panel.SetTopThree(top3List, current_game, isCurrentWeekActive ? "curr" : "last");
    }
}
