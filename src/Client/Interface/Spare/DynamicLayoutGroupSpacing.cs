namespace Quorzel;

/// <summary>Has the room between neighbours grow with the group beside it.</summary>
public sealed class DynamicLayoutGroupSpacing : Component
{
    public enum Orientation
    {
        Horizontal,
        Vertical,
    }

    /// <summary>The size at which the spacing is <see cref="referenceSpacing"/>. 0 leaves the spacing alone.</summary>
    public float referenceSize = 100;
    public float referenceSpacing = 10,
        minSpacing,
        maxSpacing = float.MaxValue;
    public Orientation orientation;

    protected override void Step()
    {
        if (referenceSize <= 0 || Object.Get<LinearGroup>() is not { } group)
            return;
        var size = orientation == Orientation.Vertical ? Transform.Size.Y : Transform.Size.X;
        group.Spacing = Math.Clamp(size * referenceSpacing / referenceSize, minSpacing, maxSpacing);
    }
}
