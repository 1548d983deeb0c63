namespace Quorzel;

/// <summary>Has a child that is turned by a quarter cover its parent.</summary>
public sealed class RotatedRectTransformFitter : Component, ILayoutSelf
{
    public void SetLayout(Axis axis)
    {
        if (Transform.Parent is { } parent)
            Transform.SizeDelta = new(parent.Size.Y, parent.Size.X);
    }
}
