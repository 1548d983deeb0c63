using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>Shows how points have risen on the gifts road, through one milestone after the other.</summary>
static class GiftRoadRise
{
    const double BeforeNext = 0.2;

    /// <param name="begins">Runs if there is anything to show, and tells how long to wait then.</param>
    /// <param name="ends">Runs in any case.</param>
    public static IEnumerator<Wait> Play(GiftRoadMiniUI shown, int from, int to, bool hasStars, Func<double> begins, Action<bool> ends)
    {
        var (before, ahead) = GiftsRoadPlan.Between(from, to);
        try
        {
            if (ahead.Count == 0)
                yield break;
            if (SignedIn.Settings is { preload_textures_enabled: true })
                ImageLoader.PreLoadTextureWithCache(ahead.Select(milestone => milestone.image).OfType<string>());
            shown.UpdateRoadMiniUI(from - before, ahead[0].points_needed - before, ahead[0].image);
            yield return Wait.Seconds(begins());
            for (var i = 0; i < ahead.Count && shown != null; i++)
            {
                yield return Wait.Seconds(shown.AnimateProgress(from - before, to - before, ahead[i].points_needed - before));
                before = from = ahead[i].points_needed;
                // The rise ends on the way to a milestone, or beyond the last one.
                if (shown == null || (i == ahead.Count - 1 && before != to))
                    yield break;
                yield return Wait.Seconds(shown.AnimateMilestoneComplete(hasStars) + BeforeNext);
                if (shown != null && After(ahead, i, to) is { } next)
                    yield return Wait.Seconds(shown.ResetToNextMileStone(next, before));
            }
        }
        finally
        {
            ends(ahead.Count > 0);
        }
    }

    static GiftsRoadMileStoneDetails? After(List<GiftsRoadMileStoneDetails> ahead, int index, int points) =>
        index + 1 < ahead.Count ? ahead[index + 1] : Array.Find(GiftsRoadPlan.Milestones, milestone => milestone.points_needed > points);
}
