using System.Numerics;

namespace Quorzel;

/// <summary>Lets what was designed for one shape of screen fill a canvas that was designed for another. All of the design is seen.</summary>
public sealed class DesignFitter : Component, ILayoutSelf
{
    /// <summary>The size that it was designed for.</summary>
    public required Vector2 Design { get; init; }

    public void SetLayout(Axis axis)
    {
        if (Transform.Parent is not { Size: { X: > 0, Y: > 0 } room })
            return;
        var scale = MathF.Min(room.X / Design.X, room.Y / Design.Y);
        Transform.LocalScale = new(scale);
        // Anchored to the parent's edges, so that its next size is noticed.
        Transform.SizeDelta = room / scale - room;
    }

    protected override void WhenEnabled() => Layouts.Mark(Transform);

    protected override void WhenResized() => Layouts.Mark(Transform);
}
