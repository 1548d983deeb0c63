using System.Numerics;

namespace Quorzel.Helpers.UI;

/// <summary>What screens do to rectangles and graphics by hand.</summary>
public static class UIHelper
{
    public static bool IsGradientUIActive() => SignedIn.Settings is { enable_engine_gradients: true };

    public static void SetLeftOffset(Transform rect, float left) => rect.SetLeft(left);

    public static void SetRightOffset(Transform rect, float right) => rect.SetRight(right);

    public static void SetTopOffset(Transform rect, float top) => rect.SetTop(top);

    public static void SetBottomOffset(Transform rect, float bottom) => rect.SetBottom(bottom);

    public static void SetAlpha(Graphic? graphic, float alpha)
    {
        if (graphic != null)
            graphic.Color = graphic.Color.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));
    }

    /// <summary>The rectangle stays where it is, as large as it is.</summary>
    public static void SetAnchorsWhilePreservingPosition(Transform rect, Vector2 anchorMin, Vector2 anchorMax)
    {
        var (position, size) = (rect.Position, rect.Size);
        (rect.AnchorMin, rect.AnchorMax) = (anchorMin, anchorMax);
        rect.Position = position;
        rect.Size = size;
    }

    /// <summary>The rectangle stays where it is on the screen.</summary>
    public static void SetPivot(Transform rect, Vector2 pivot)
    {
        var offset = (rect.Pivot - pivot) * rect.Size * new Vector2(rect.LocalScale.X, rect.LocalScale.Y);
        var place = rect.LocalPosition;
        rect.Pivot = pivot;
        rect.LocalPosition = place - Vector3.Transform(new(offset, 0), rect.LocalRotation);
    }

    /// <summary>For languages read from the right. A stretched rectangle's edges are mirrored each in its place, not swapped.</summary>
    public static void MirrorRectHorizontally(Transform rect)
    {
        rect.AnchorMin = rect.AnchorMin with { X = 1 - rect.AnchorMin.X };
        rect.AnchorMax = rect.AnchorMax with { X = 1 - rect.AnchorMax.X };
        rect.Pivot = rect.Pivot with { X = 1 - rect.Pivot.X };
        rect.AnchoredPosition = rect.AnchoredPosition with { X = -rect.AnchoredPosition.X };
    }

    /// <summary>In the world: bottom left, top left, top right, bottom right.</summary>
    public static Vector3[] RectTransformCorners(Transform rect)
    {
        var corners = new Vector3[4];
        rect.GetWorldCorners(corners);
        return corners;
    }

    public static float RectTransformLeftX(Transform rect) => RectTransformCorners(rect)[0].X;

    public static float RectTransformRightX(Transform rect) => RectTransformCorners(rect)[3].X;

    /// <summary>Puts something at a share of a rectangle's width. In a screen that is turned round it counts from the right.</summary>
    public static void AdjustPositionInPercentage(Transform target, Transform rect, float percentage) =>
        target.Position = target.Position with { X = float.Lerp(RectTransformLeftX(rect), RectTransformRightX(rect), percentage) };
}
