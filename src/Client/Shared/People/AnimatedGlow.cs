/*
 * Turns the gradient of the ring image on the same object. `SetAnimation` sets the colours and
 * starts or stops the turning; `Step` then only changes the angle, whenever `Drift` says that it
 * is due.
 */
using Quorzel.Interface;
using Quorzel.Store.Subscriptions;
using Quorzel.Utilities;

namespace Quorzel.Profile;

/// <summary>A ring whose colours turn.</summary>
public sealed class AnimatedGlow : Component
{
    const float DegreesPerSecond = 100,
        AngleAtRest = 90;

    bool animationEnabled;

    /// <summary>
    /// Taken from the clock and not added up, so rings turn in step: after 5 seconds, 500 % 360
    /// gives 140 degrees.
    /// </summary>
    static float AngleNow => (float)(DegreesPerSecond * Time.Unscaled % 360);

    /// <param name="hexColors">Two colours, those of the player's subscription.</param>
    public void SetAnimation(bool state, string[]? hexColors)
    {
        if (hexColors is null || !SubscriptionsHelper.IsSubscriptionsEnabled())
            return;
        animationEnabled = state;
        // Stopping keeps the colours already there and only brings the angle back to 90.
        if (Object.Get<RoundedImage>() is { } ring)
            ring.Gradient = (state || ring.Gradient is null ? GradientUtils.SetGradientColors(hexColors) : ring.Gradient) with
            {
                Angle = state ? AngleNow : AngleAtRest,
            };
    }

    protected override void Step()
    {
        if (animationEnabled && Drift.IsDue && Object.Get<RoundedImage>() is { Gradient: { } colors } ring)
            ring.Gradient = colors with { Angle = AngleNow };
    }
}
