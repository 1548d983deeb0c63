using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The best players of one week, with the player's own place always in view.</summary>
sealed class GameLeaderboard : Component
{
    const float Height = 1300;

    bool loaded;

    public required ItemList<RankedPlayer, LeaderboardRow> Rows { get; init; }
    public required ListState List { get; init; }
    public required MyLeaderboardPanel myLeaderboardPanel { get; init; }

    /// <param name="week">"current_week" or "last_week".</param>
    public static SceneObject Build(string week)
    {
        var rows = new ItemList<RankedPlayer, LeaderboardRow>();
        var view = new ListView("Players", rows) { Empty = new NothingHere("leaderboard", "games.games_leaderboard.none"), Pulled = { RegularGamesActions.RequestLeaderboard } };
        view.Transform.Fill();
        var mine = MyLeaderboardPanel.Build();
        return new SceneObject(week)
        {
            Components =
            {
                new LayoutElement { MinHeight = Height, PreferredHeight = Height },
                new GameLeaderboard { Rows = rows, List = view.Component, myLeaderboardPanel = mine.Get<MyLeaderboardPanel>()! },
            },
            Children = { view, mine },
        };
    }

    protected override void WhenStarted()
    {
        List.IsLoading = true;
        UniduxWrapper.SubscribeToField(this, state => state.GetState<GameListState>().leaderboards, Load);
    }

    // The list has moved its rows by then.
    protected override void LateStep()
    {
        if (!loaded || Rows.VisibleRows.Count == 0)
            return;
        var own = myLeaderboardPanel.GetCurrentRank() - 1;
        var (first, last) = (Rows.VisibleRows.Min(row => row.ItemIndex), Rows.VisibleRows.Max(row => row.ItemIndex));
        if (own >= first && own <= last)
            myLeaderboardPanel.ClosePanel();
        else
            myLeaderboardPanel.OpenPanel();
        if (own < first)
            myLeaderboardPanel.SetUP();
        else if (own > last)
            myLeaderboardPanel.SetDown();
    }

    void Load(GamesLeaderboards? boards)
    {
        if (loaded || boards is null)
            return;
        loaded = true;
        var (users, me) = Object.Name == "current_week" ? (boards.current_week, boards.me_current) : (boards.last_week, boards.me_previous);
        myLeaderboardPanel.SetPanelData(me ?? new());
        Rows.Data.Reset((users ?? []).Select((user, i) => new RankedPlayer(i + 1, user)));
    }
}
