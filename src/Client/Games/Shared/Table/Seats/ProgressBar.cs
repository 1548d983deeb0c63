using Quorzel;

namespace Mernas;

/// <summary>A ring that empties and begins anew, again and again, round whoever is to move.</summary>
sealed class ProgressBar : Component
{
    const float Lost = 0.0005f;

    /// <summary>Turned along with the end of the ring.</summary>
    public Transform? particleHolder;
    public required TurnRing circleImg;

    /// <summary>From 1 down to 0.</summary>
    public float progress = 1;

    protected override void FixedStep()
    {
        circleImg.FillAmount = progress;
        if (particleHolder is { } holder)
            holder.EulerAngles = new(0, 0, -progress * 360);
        progress -= Lost;
        if (progress <= 0)
            progress = 1;
    }
}
