namespace Quorzel.Games.Pool;

/// <summary>Raises the cue, which makes the ball's way curved. Seen from the side.</summary>
sealed class MasseShotController : Component
{
    /// <summary>Degrees for each pixel that the wheel is dragged.</summary>
    const float DegreesEach = 0.25f;

    double lastTimeSynced,
        syncInterval;

    /// <summary>Of the wheel.</summary>
    public required Transform ridges { get; init; }

    /// <summary>Turns about the ball.</summary>
    public required Transform cueRect { get; init; }

    public required Label degrees { get; init; }

    public required Wheel wheel { get; init; }

    public void ResetUI(bool resetSelection)
    {
        if (resetSelection)
            Set(0);
    }

    protected override void WhenCreated()
    {
        syncInterval = 1.0 / (int)GameStore.Read("visual_sync_rates.incline_angle", 5);
        wheel.OnDragEvent.Add(way => Turn(way * DegreesEach));
    }

    protected override void WhenEnabled() => Set(GameManager.Instance.InclineAngle);

    void Turn(float amount)
    {
        var (most, before) = (GameManager.InclineMaxAngle, GameManager.Instance.InclineAngle);
        Set(Math.Clamp(GameManager.Instance.InclineAngle + amount, 0, most));
        // At either end the wheel stands still.
        if (GameManager.Instance.InclineAngle != before)
            ridges.AnchoredPosition = new(0, (ridges.AnchoredPosition.Y + amount / DegreesEach) % PrecisionTargetController.Ridge);
        if (!GameManager.IsMyTurn || !GameManager.IsConnected || Time.Game - lastTimeSynced <= syncInterval)
            return;
        lastTimeSynced = Time.Game;
        GameStore.VisualSyncUpdate(new() { ["type"] = "masse", ["force"] = most > 0 ? GameManager.Instance.InclineAngle / most : 0 });
    }

    void Set(float angle)
    {
        GameManager.Instance.InclineAngle = angle;
        cueRect.Angle = -angle;
        degrees.Text = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{angle:0}°");
    }
}
