/*
 * Draws the gifts road as a bar whose full length stands for the points that the last visible
 * milestone needs. Build makes the bar and hands its parts to the component;
 * InitializeGiftsRoadProgress then places the milestones on it and starts a tween, whose steps go
 * through Show to move the fill and mark what it has passed. The fill reached is kept for the run,
 * so the next bar starts there.
 */
using Quorzel.Interface;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>The whole gifts road on one bar, with each milestone at its place.</summary>
sealed class GiftsRoadProgressRenderer : Component
{
    /// <summary>
    /// In seconds. Filling takes its share of WholeBar, so going from 0.25 to 0.75 takes 1.
    /// </summary>
    const double WholeBar = 2,
        BeforeFilling = 0.5;
    const float Thickness = 28,
        Height = 232,
        Ends = 64;

    /// <summary>Where the last bar ended: only what is new is filled.</summary>
    static readonly PerRun<float> currentBarFillAmount = new(() => 0);

    public required SceneObject mileStoneContainerParent { get; init; }
    public required RoundedImage fillImage { get; init; }

    GiftsRoadMileStone[] milestones = [];

    public static SceneObject Build()
    {
        var fill = new RoundedImage
        {
            Gradient = new(Theme.BrassLight, Theme.Brass),
            Radius = Corners.Pill,
            FillAmount = 0,
            TakesRays = false,
        };
        var filled = new SceneObject("Fill") { Components = { fill } };
        filled.Transform.Fill(4);
        var bar = new SceneObject("Bar")
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(1, 0.5f),
                SizeDelta = new(-2 * Ends, Thickness),
            },
            Components = { Theme.Pill.Image() },
            Children = { filled },
        };
        return new("GiftsRoadProgress")
        {
            Components =
            {
                new ReadingSpace { TurnsTexts = false },
                new LayoutElement { Height = Height },
                new GiftsRoadProgressRenderer { mileStoneContainerParent = bar, fillImage = fill },
            },
            Children = { bar },
        };
    }

    /// <param name="context">Where the bar is seen, for the statistics.</param>
    /// <param name="onBarFill">Told how much of the filling is done, from 0 to 1.</param>
    public void InitializeGiftsRoadProgress(GiftsRoadDetails roadDetails, int userPoints, string context, Action<float>? onBarFill)
    {
        var visible = (roadDetails.milestones ?? []).Where(static milestone => !milestone.hidden).ToArray();
        // The last visible milestone sets the scale, so the milestones must come in rising order.
        // With none visible, or a last one that needs no points, nothing is drawn and the caller
        // hears at once that filling is done.
        if (visible is not [.., { points_needed: > 0 and var whole }])
        {
            onBarFill?.Invoke(1);
            return;
        }
        milestones =
        [
            .. visible.Select(
                (milestone, i) =>
                    GiftsRoadMileStone.Create(mileStoneContainerParent, milestone, i, (float)milestone.points_needed / whole, context)
            ),
        ];
        // With 150 points of 200 the target is 0.75; points beyond the last milestone still give
        // 1. The cast prevents whole-number division.
        var target = Math.Clamp((float)userPoints / whole, 0, 1);
        // A target below the stored fill, say 0.2 after 0.75, means filling from empty again.
        if (currentBarFillAmount.Value > target)
            currentBarFillAmount.Value = 0;
        var start = currentBarFillAmount.Value;
        var seconds = (target - start) * WholeBar;
        // Marks milestones reached earlier before the delay begins.
        Show(start);
        Tweens
            .To(
                this,
                static bar => bar.fillImage.FillAmount,
                (bar, fill) =>
                {
                    bar.Show(fill);
                    // Progress counts from the start of this filling, not of the bar: from 0.5 to
                    // 1, a fill of 0.75 reports 0.5. When nothing is new, it reports 1 instead of
                    // dividing by zero.
                    onBarFill?.Invoke(target > start ? (fill - start) / (target - start) : 1);
                },
                target,
                seconds
            )
            .After(BeforeFilling)
            .OnComplete(() =>
            {
                onBarFill?.Invoke(1);
                // Stored only on completion, so a filling cut short is shown again from its old
                // start.
                currentBarFillAmount.Value = target;
            });
    }

    void Show(float fill)
    {
        fillImage.FillAmount = fill;
        // Runs on every step of the tween, so MarkAsComplete is called repeatedly on a milestone
        // already passed.
        foreach (var milestone in milestones.Where(milestone => milestone.requiredFillValue <= fill))
            milestone.MarkAsComplete();
    }
}
