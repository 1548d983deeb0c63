namespace Quorzel.Models;

public static partial class SocialGiftingModels
{
    /// <summary>The rewards on the way of those who give and receive.</summary>
    public class GiftsRoadDetails
    {
        public long ownerId;

        /// <summary>Seconds from <see cref="timeResponseReceived"/> on.</summary>
        public int ends_in;
        public int user_points;

        /// <summary>Seconds since the application started.</summary>
        public float timeResponseReceived;
        public bool topNotchAnimationEnabled;
        public GiftsRoadMileStoneDetails[]? milestones;
        public float sending_points_multiplier;
        public float receiving_points_multiplier;

        public GiftsRoadDetails Clone()
        {
            var copy = (GiftsRoadDetails)MemberwiseClone();
            copy.milestones = milestones?.Select(milestone => milestone.Clone()).ToArray();
            return copy;
        }
    }

    public class GiftsRoadMileStoneDetails
    {
        public int id;
        public string? image;
        public int points_needed;
        public bool claimed;
        public bool hidden;
        public RewardBundle? reward;

        public GiftsRoadMileStoneDetails Clone() => (GiftsRoadMileStoneDetails)MemberwiseClone();
    }
}
