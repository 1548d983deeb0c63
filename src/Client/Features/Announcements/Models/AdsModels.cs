namespace Quorzel.Models;

public class AdsModels
{
    /// <summary>How many games the player left, and may leave before a penalty.</summary>
    public class LeaverAdsStats
    {
        public int allowed_game_leaves;
        public int game_leaves_count;
    }
}
