namespace Quorzel.Engine;

/// <summary>Scrolls to a normalised position.</summary>
public static class ScrollTweens
{
    public static Tween HorizontalScrollTo(this ScrollView view, float position, double seconds) =>
        Tweens.To(view, static item => item.HorizontalPosition, static (item, value) => item.HorizontalPosition = value, position, seconds);

    public static Tween VerticalScrollTo(this ScrollView view, float position, double seconds) =>
        Tweens.To(view, static item => item.VerticalPosition, static (item, value) => item.VerticalPosition = value, position, seconds);
}
