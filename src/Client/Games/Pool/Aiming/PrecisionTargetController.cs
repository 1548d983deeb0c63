namespace Quorzel.Games.Pool;

/// <summary>A wheel that turns the cue by very little.</summary>
sealed class PrecisionTargetController : AbstractShootingController
{
    /// <summary>Degrees for each unit that it is dragged.</summary>
    const float precisionSpeed = 0.02f;

    /// <summary>From one of its ridges to the next.</summary>
    public const float Ridge = 24;

    /// <summary>Its ridges, which are all alike: they never move by more than one.</summary>
    public required Transform precisionBar { get; init; }

    public Signal<float> OnDragEvent { get; } = new();

    public override void OnPointerDown(PointerEvent pointer) { }

    public override void OnPointerUp(PointerEvent pointer) { }

    public override void OnDrag(PointerEvent pointer)
    {
        if (IsDisabled() || pointer.Delta.Y == 0)
            return;
        var way = pointer.Delta.Y / Camera.PixelsPerUnit / Transform.LossyScale.Y;
        var angle = -way * precisionSpeed;
        PoolGameController.Instance!.RotateCue(angle);
        precisionBar.AnchoredPosition = new(0, (precisionBar.AnchoredPosition.Y + way) % Ridge);
        OnDragEvent.Raise(angle);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (!IsDisabled())
            PoolGameController.Instance!.SendCueDirection();
    }
}
