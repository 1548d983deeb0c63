namespace Quorzel;

/// <summary>Sets the distances of a rectangle's edges from its anchors, counted inwards.</summary>
public static class RectTransformExtensions
{
    public static void SetLeft(this Transform rect, float left) => rect.OffsetMin = rect.OffsetMin with { X = left };

    public static void SetRight(this Transform rect, float right) => rect.OffsetMax = rect.OffsetMax with { X = -right };

    public static void SetTop(this Transform rect, float top) => rect.OffsetMax = rect.OffsetMax with { Y = -top };

    public static void SetBottom(this Transform rect, float bottom) => rect.OffsetMin = rect.OffsetMin with { Y = bottom };

    public static void SetTopBottom(this Transform rect, float top, float bottom)
    {
        rect.SetTop(top);
        rect.SetBottom(bottom);
    }

    public static void SetLeftRight(this Transform rect, float left, float right)
    {
        rect.SetLeft(left);
        rect.SetRight(right);
    }
}
