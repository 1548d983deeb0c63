using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// Three dots in place of what a button says while its work goes on: `button.Object.GetOrAdd&lt;BusyDots&gt;().IsBusy = true`.
/// The button keeps its width and takes no clicks.
/// </summary>
sealed class BusyDots : Component
{
    const int Count = 3;
    const float Size = 16,
        Distance = 32,
        Pale = 0.25f;
    const double Beat = 0.4;

    SceneObject? dots;
    bool isBusy;

    public bool IsBusy
    {
        get => isBusy;
        set
        {
            if (isBusy == value)
                return;
            isBusy = value;
            foreach (var child in Object.Children)
                child.GetOrAdd<TransparencyGroup>().Alpha = value ? 0 : 1;
            if (Object.Get<Button>() is { } button)
                (button.IsResting, button.Interactable) = (value, !value);
            dots.OrNull()?.Destroy();
            if (value)
                Object.Children.Add(dots = Make(Object.Get<ButtonFace>()?.Surface.Label ?? Theme.Ivory));
        }
    }

    static SceneObject Make(SKColor color)
    {
        var made = new SceneObject("Busy") { Components = { new LayoutElement { IgnoresLayout = true } } };
        for (var i = 0; i < Count; i++)
        {
            var dot = new RoundedImage
            {
                Color = color,
                Radius = Corners.Pill,
                TakesRays = false,
            };
            made.Children.Add(
                new SceneObject("Dot")
                {
                    Transform = { Size = new(Size), AnchoredPosition = new((i - 1) * Distance, 0) },
                    Components = { dot },
                }
            );
            dot.FadeTo(Pale, Beat).After(i * Beat / Count).Loop(thereAndBack: true);
        }
        return made;
    }
}
