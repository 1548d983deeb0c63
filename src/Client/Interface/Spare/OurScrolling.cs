using System.Numerics;

namespace Quorzel;

/// <summary>A scroll view whose content moves farther than the finger, and which notes what is done to it in the log.</summary>
public sealed class OurScrolling : ScrollView
{
    public OurScrolling()
    {
        DragFactor = 2.5f;
        StepsEarly = true;
    }

    public float multipliedByPointerDelta
    {
        get => DragFactor;
        set => DragFactor = value;
    }

    public int multipliedByVelocity
    {
        get => (int)VelocityRate;
        set => VelocityRate = value;
    }

    protected override float EdgeTolerance => 0;

    protected override float ReturnTime => Elasticity;

    public override void StopMovement()
    {
        Log.Info(nameof(StopMovement));
        base.StopMovement();
    }

    public override void OnScroll(PointerEvent pointer)
    {
        Log.Info(nameof(OnScroll));
        base.OnScroll(pointer);
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        Log.Info(nameof(OnBeginDrag));
        base.OnBeginDrag(pointer);
        if (IsDragging)
            Log.Info($"{Content!.AnchoredPosition}");
    }

    /// <summary>Follows the finger even if it never heard of the drag's beginning.</summary>
    public override void OnDrag(PointerEvent pointer)
    {
        Log.Info(nameof(OnDrag));
        var wasDragging = IsDragging;
        IsDragging = true;
        base.OnDrag(pointer);
        IsDragging = wasDragging;
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        Log.Info(nameof(OnEndDrag));
        base.OnEndDrag(pointer);
    }

    protected override void OnDragMeasured(Vector2 speed) => Log.Info($"{new Vector3(speed, 0)}");

    protected override void SetNormalized(Axis axis, float value)
    {
        Log.Info("SetNormalizedPosition");
        base.SetNormalized(axis, value);
    }

    /// <summary>A drag goes on when the view comes back.</summary>
    protected override void WhenDisabled()
    {
        var wasDragging = IsDragging;
        base.WhenDisabled();
        IsDragging = wasDragging;
    }
}
