using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>Where somebody with so many points stands on the gifts road. Its milestones come in order.</summary>
static class GiftsRoadPlan
{
    public static GiftsRoadDetails? Road => UniduxWrapper.State.GetState<SocialGiftingState>().giftsRoadDetails;

    public static GiftsRoadMileStoneDetails[] Milestones => Road?.milestones ?? [];

    /// <summary>The milestone that comes next, and the points of the one before. At the end of the road the last one stays.</summary>
    public static (GiftsRoadMileStoneDetails? Next, int Before) At(int points)
    {
        var milestones = Milestones;
        var next = Array.FindIndex(milestones, milestone => milestone.points_needed > points);
        if (next < 0)
            next = milestones.Length - 1;
        return next < 0 ? (null, 0) : (milestones[next], next == 0 ? 0 : milestones[next - 1].points_needed);
    }

    /// <summary>The milestones that a rise leads through, up to the one on whose way it ends, and the points of the one before them.</summary>
    public static (int Before, List<GiftsRoadMileStoneDetails> Ahead) Between(int from, int to)
    {
        var (before, reached, ahead) = (0, 0, new List<GiftsRoadMileStoneDetails>());
        foreach (var milestone in Milestones)
        {
            if (milestone.points_needed <= from)
            {
                before = milestone.points_needed;
            }
            else if (reached < to)
            {
                ahead.Add(milestone);
                reached = milestone.points_needed;
            }
        }
        return (before, ahead);
    }

    public static int SecondsLeft(GiftsRoadDetails road) => GiftsHelper.CalculateTimeLeftInSeconds(road.ends_in, road.timeResponseReceived);
}
