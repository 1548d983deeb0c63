using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.GameEventLeaderboard>("GameEvents/GameEventsLeaderboard")]

namespace Quorzel;

/// <summary>The best players of the open event. It closes when that is left.</summary>
sealed class GameEventLeaderboard : Component, ITemplate
{
    const string ID = "game_events_leaderboard";

    public required ItemList<RankedPlayer, LeaderboardItem> Rows { get; init; }
    public required ListState List { get; init; }
    public required LeaderboardRewardTooltip Tooltip { get; init; }
    public required MyLeaderboardPanel myLeaderboardPanel { get; init; }
    public required GenericButton winRatioInfoButton { get; init; }
    public required Hint winRatioTooltip { get; init; }

    public static SceneObject Build()
    {
        var (rows, tooltip, mine) = (
            new ItemList<RankedPlayer, LeaderboardItem>(),
            LeaderboardRewardTooltip.Build(),
            MyLeaderboardPanel.Build()
        );
        var hint = new Hint("RatioHint", TooltipDir.TooltipBottom) { Term = "game_event.win_ratio_hint" };
        var info = new IconButton("RatioInfo", "info") { Children = { hint } };
        var list = new ListView("Ranking", rows) { Empty = new NothingHere("leaderboard", "game_event.no_ranking") };
        list.Children.Add(mine);
        var ranking = new GameEventLeaderboard
        {
            Rows = rows,
            List = list.Component,
            Tooltip = (LeaderboardRewardTooltip)tooltip.Get<RewardBundleTooltip>()!,
            myLeaderboardPanel = mine.Get<MyLeaderboardPanel>()!,
            winRatioInfoButton = info,
            winRatioTooltip = hint,
        };
        list.Pulled.AddListener(ranking.OnRefresh);
        var sheet = new PopupSheet("EventRanking")
        {
            Frame = { Title = "game_event.ranking", Content = { list } },
            Components = { ranking },
        };
        sheet.Frame.Header.Add(info);
        sheet.Frame.Back.AddListener(() => PopupsScheduler.Dismiss(ID));
        sheet.Children.Add(tooltip);
        return sheet;
    }

    /// <summary>Asks again.</summary>
    public void OnRefresh()
    {
        if (UniduxWrapper.State.GetState<GameEventState>().currentEvent is { } open)
            GameEventActions.GetLeaderboard(open.id, null);
    }

    protected override void WhenCreated()
    {
        myLeaderboardPanel.Accompany(Rows, row => row.IsMyUser);
        winRatioInfoButton.Component.OnClick(() =>
        {
            QuorzelHandlers.VarduneLog(
                "game_event_win_ratio_tooltip_clicked",
                new JObject { ["event_id"] = UniduxWrapper.State.GetState<GameEventState>().currentEvent?.id }
            );
            winRatioTooltip.Component.Render();
        });
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<GameEventState>().currentEvent,
            open =>
            {
                if (open is null)
                {
                    PopupsScheduler.Dismiss(ID);
                    return;
                }
                var hasStarted = GameEventsHelper.IsEventStarted();
                Rows.Data.Update(hasStarted ? [.. GameEventRanking.RowsOf(open, Tooltip)] : [], row => row.Player.id);
                myLeaderboardPanel.Object.SetActive(hasStarted && open.current_user_data is not null);
                myLeaderboardPanel.HasPrizes = true;
                // The player's own place is the only one that counts from 0.
                if (open.current_user_data is { min_user: { } me } own)
                    myLeaderboardPanel.SetPanelData((own.rank + 1)?.ToString(CultureInfo.InvariantCulture), own.wins, me);
            }
        );
}
