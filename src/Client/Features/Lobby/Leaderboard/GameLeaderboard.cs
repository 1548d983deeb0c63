using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The best players of one week, with the player's own place always in view.</summary>
sealed class GameLeaderboard : Component
{
    static float Height => UprightCanvas.Between(1000, 1300);

    public required ItemList<RankedPlayer, LeaderboardItem> Rows { get; init; }
    public required ListState List { get; init; }
    public required MyLeaderboardPanel myLeaderboardPanel { get; init; }

    /// <param name="week">"current_week" or "last_week".</param>
    public static SceneObject Build(string week)
    {
        var rows = new ItemList<RankedPlayer, LeaderboardItem>();
        var view = new ListView("Players", rows)
        {
            Empty = new NothingHere("leaderboard", "games.games_leaderboard.none"),
            Pulled = { RegularGamesActions.RequestLeaderboard },
        };
        view.Transform.Fill();
        var mine = MyLeaderboardPanel.Build();
        return new SceneObject(week)
        {
            Components =
            {
                new LayoutElement { Height = Height },
                new GameLeaderboard
                {
                    Rows = rows,
                    List = view.Component,
                    myLeaderboardPanel = mine.Get<MyLeaderboardPanel>()!,
                },
            },
            Children = { view, mine },
        };
    }

    protected override void WhenStarted()
    {
        List.IsLoading = true;
        myLeaderboardPanel.Accompany(Rows, static row => row.IsMyUser);
        UniduxWrapper.SubscribeToField(this, state => state.GetState<GameListState>().leaderboards, Load);
    }

    /// <summary>The window may become lower meanwhile.</summary>
    protected override void LateStep() => Object.Get<LayoutElement>()!.Height = Height;

    void Load(GamesLeaderboards? boards)
    {
        if (boards is null)
            return;
        var (users, me) = Object.Name == "current_week" ? (boards.current_week, boards.me_current) : (boards.last_week, boards.me_previous);
        myLeaderboardPanel.SetPanelData(me ?? new());
        Rows.Data.Reset((users ?? []).Select((user, i) => RankedPlayer.Of(user, i + 1)));
    }
}
