using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The ranking of an event, with what each place wins.</summary>
static class GameEventRanking
{
    /// <param name="tooltip">Where it is told.</param>
    public static IEnumerable<RankedPlayer> RowsOf(GameEvent gameEvent, LeaderboardRewardTooltip tooltip) =>
        (gameEvent.leaderboard ?? []).Select(row => new RankedPlayer(
            row.rank?.ToString(CultureInfo.InvariantCulture) ?? "",
            row.min_user ?? new(),
            row.wins
        )
        {
            WinRatio = row.win_ratio,
            HasPrizes = true,
            TellPrize =
                row.rank is { } rank && gameEvent.GetLeaderBoardPrizeByRank(rank)?.reward_bundle is { } prize
                    ? button => Tell(prize, button, tooltip, gameEvent.id)
                    : null,
        });

    static void Tell(RewardBundle prize, SceneObject button, LeaderboardRewardTooltip tooltip, int eventId)
    {
        QuorzelHandlers.VarduneLog("event_leaderboard_prize_clicked", new JObject { ["event_id"] = eventId });
        tooltip.Show(prize, button);
    }
}
