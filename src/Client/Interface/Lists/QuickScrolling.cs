namespace Quorzel.Interface;

/// <summary>As long as it exists, a small movement is taken for a drag.</summary>
sealed class QuickScrolling : Component
{
    /// <summary>With less, a hand on a mouse could not click.</summary>
    const int LeastDrag = 4;

    int currentDragThreshold;

    protected override void WhenCreated()
    {
        currentDragThreshold = Pointer.DragThreshold;
        Pointer.DragThreshold = Math.Max(LeastDrag, currentDragThreshold / 10);
    }

    protected override void WhenDestroyed() => Pointer.DragThreshold = currentDragThreshold;
}
