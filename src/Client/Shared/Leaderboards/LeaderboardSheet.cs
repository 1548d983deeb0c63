/*
 * Puts the two leaderboard tabs on a gallery sheet, without a ranking.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.LeaderboardSheet>("Gallery/Leaderboards")]

namespace Quorzel;

sealed class LeaderboardSheet : ITemplate
{
    public static SceneObject Build() => Gallery.Sheet("Leaderboards", new LeaderboardScope("Scope"));
}
