using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.PowerEventLeaderBoardPopUp>("PowerEvents/PowerEventLeaderBoard")]

namespace Quorzel;

/// <summary>Who has brought most, in the player's team and in the other.</summary>
sealed class PowerEventLeaderBoardPopUp : Component, ITemplate
{
    public required PowerEventLeaderBoard MyTeam { get; init; }
    public required PowerEventLeaderBoard OtherTeam { get; init; }

    public static SceneObject Build()
    {
        var tooltip = LeaderboardRewardTooltip.Build();
        var (mine, other) = (
            PowerEventLeaderBoard.Build("MyTeamLeaderBoard", tooltip, hasMine: true),
            PowerEventLeaderBoard.Build("OtherTeamLeaderBoard", tooltip, hasMine: false)
        );
        var sheet = new PopupSheet("PowerEventRanking")
        {
            Frame =
            {
                Title = "power_event.ranking",
                Content =
                {
                    new TabBar(
                        "Teams",
                        new Tab("Mine", mine) { Term = "power_event.your_team" },
                        new Tab("Other", other) { Term = "power_event.other_team" }
                    ),
                    mine,
                    other,
                },
            },
            Components =
            {
                new PowerEventLeaderBoardPopUp
                {
                    MyTeam = mine.Get<PowerEventLeaderBoard>()!,
                    OtherTeam = other.Get<PowerEventLeaderBoard>()!,
                },
            },
        };
        sheet.Frame.Back.AddListener(() => PopupsScheduler.Dismiss("PowerEventRewardsPopUp"));
        sheet.Children.Add(tooltip);
        return sheet;
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<PowerEventState>(),
            slice =>
            {
                if (slice is not { powerEventLeaderBoard: { } ranking, currentPowerEvent: { } contest, powerEventUser: { } user })
                    return;
                MyTeam.Show(ranking.GetLeaderBoardByTeamId(user.power_event_team_id), contest, ranking.GetMyRank());
                OtherTeam.Show(ranking.GetLeaderBoardExceptTeam(user.power_event_team_id), contest, null);
            }
        );
}

/// <summary>The ranking of one team.</summary>
sealed class PowerEventLeaderBoard : Component
{
    public required ItemList<RankedPlayer, LeaderboardItem> Rows { get; init; }
    public required LeaderboardRewardTooltip Tooltip { get; init; }
    public MyLeaderboardPanel? myLeaderboardPanel { get; init; }

    /// <param name="hasMine">The player's own place floats above it.</param>
    public static SceneObject Build(string name, SceneObject tooltip, bool hasMine)
    {
        var (rows, mine) = (new ItemList<RankedPlayer, LeaderboardItem>(), hasMine ? MyLeaderboardPanel.Build() : null);
        var list = new ListView(name, rows) { Empty = new NothingHere("leaderboard", "game_event.no_ranking") };
        if (mine is not null)
            list.Children.Add(mine);
        list.Components.Add(
            new PowerEventLeaderBoard
            {
                Rows = rows,
                Tooltip = (LeaderboardRewardTooltip)tooltip.Get<RewardBundleTooltip>()!,
                myLeaderboardPanel = mine?.Get<MyLeaderboardPanel>(),
            }
        );
        return list;
    }

    public void Show(List<PowerEventLeaderBoardPlayer>? players, PowerEvent contest, PowerEventLeaderBoardPlayer? mine)
    {
        if (players is null)
            return;
        Rows.Data.Update(
            [
                .. players.Select(
                    (player, i) =>
                        new RankedPlayer(
                            (i + 1).ToString(CultureInfo.InvariantCulture),
                            new()
                            {
                                id = player.user_id,
                                login = player.login,
                                avatar = player.avatar,
                            },
                            player.total_power_points
                        )
                        {
                            HasPrizes = true,
                            TellPrize = contest.GetLeaderBoardPrizeByRank(i + 1) is { } prize
                                ? button => Tooltip.Show(prize, button)
                                : null,
                        }
                ),
            ],
            row => row.Player.id
        );
        myLeaderboardPanel.OrNull()?.Object.SetActive(mine is not null);
        if (mine is null || SignedIn.User is not { } player || myLeaderboardPanel.OrNull() is not { } own)
            return;
        own.HasPrizes = true;
        own.SetPanelData(mine.rank?.ToString(CultureInfo.InvariantCulture), mine.total_power_points, player);
    }

    protected override void WhenCreated() => myLeaderboardPanel.OrNull()?.Accompany(Rows, row => row.IsMyUser);
}
