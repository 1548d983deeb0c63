using System.Numerics;

namespace Quorzel;

// How much room there is, and where everything lies.
public sealed partial class PlayableElementsController
{
    /// <summary>From the middle of an element to that of the next one.</summary>
    float preferredElementsOffset;

    /// <summary>At which all elements would fit.</summary>
    float controllerScale = 1;

    /// <summary>The strip of the screen that belongs to the row.</summary>
    public Rect controllerBounds => Around(Transform.Position, new(Room, ElementSize.Y));

    /// <summary>As it is seen.</summary>
    Vector2 ElementSize => new(elementWidth * Transform.LossyScale.X, elementHeight * Transform.LossyScale.Y);

    float Room => Camera.Visible.Width - horizontalPadding;

    float TargetScale =>
        !unifyScalingAcrossControllers
            ? controllerScale
            : together
                .Value.Rows.Where(row => row.scaleControllerToFitElements)
                .Select(row => row.controllerScale)
                .Append(controllerScale)
                .Min();

    void Measure()
    {
        var count = Object.ChildCount;
        var wanted = elementWidth * count + preferredSpacing * (count - 1);
        controllerScale =
            scaleControllerToFitElements && count > 0
                ? Math.Clamp(Room * Transform.LocalScale.X / Transform.LossyScale.X / wanted, minScale, maxScale)
                : 1;
        preferredElementsOffset = elementWidth + preferredSpacing;
        if (count > 1)
            preferredElementsOffset = MathF.Max(
                0,
                preferredElementsOffset - MathF.Max(0, wanted - Room / Transform.LossyScale.X) / (count - 1)
            );
    }

    void Stack()
    {
        var place = Object.SiblingIndex;
        if (!siblingIndexBasedStacking || place == 0)
            return;
        var below = together.Value.Rows.Where(row => row != this && row.Object.SiblingIndex < place).MaxBy(row => row.Object.SiblingIndex);
        if (below == null)
            return;
        var height = below.controllerBounds.Max.Y + ElementSize.Y / 2 + stackingVerticalSpacing;
        Transform.Position = Transform.Position with { Y = height };
    }

    float PlaceOf(int index) => preferredElementsOffset * (index - (Object.ChildCount - 1) / 2f);

    Rect SlotOf(int index) => Around(Transform.ToWorld(new(PlaceOf(index), 0, 0)), ElementSize);

    static Rect Around(Vector3 middle, Vector2 size) => new(new Vector2(middle.X, middle.Y) - size / 2, size);
}
