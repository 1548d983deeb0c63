namespace Quorzel.Utilities;

/// <summary>Takes over the width of its parent whenever it appears.</summary>
public sealed class ResizePanel : Component
{
    protected override void WhenEnabled()
    {
        if (Transform.Parent is { } parent)
            Transform.SizeDelta = Transform.SizeDelta with { X = parent.Size.X };
    }
}
