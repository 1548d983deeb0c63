namespace Quorzel.Models;

public static partial class SocialGiftingModels
{
    public class TopGifter
    {
        public MinUser? user;
        public int total_value;
    }

    public class RecentGifter
    {
        public MinUser? user;
        public long timestamp;
        public int total_count;
        public bool shown;
    }

    public class TopUsersLeaderboards
    {
        public LeaderboardEntry[]? current_week;
        public LeaderboardEntry[]? previous_week;

        /// <summary>The user's own rows.</summary>
        public LeaderboardEntry? player_current;
        public LeaderboardEntry? player_previous;

        public TopUsersLeaderboards Clone()
        {
            var copy = (TopUsersLeaderboards)MemberwiseClone();
            copy.current_week = current_week?.Select(entry => entry.Clone()).ToArray();
            copy.previous_week = previous_week?.Select(entry => entry.Clone()).ToArray();
            return copy;
        }
    }

    public class LeaderboardEntry
    {
        public int rank;
        public int score;
        public MinUser? user;

        public LeaderboardEntry Clone() => (LeaderboardEntry)MemberwiseClone();
    }
}
