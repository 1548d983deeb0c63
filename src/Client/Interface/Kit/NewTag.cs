namespace Quorzel.Interface;

/// <summary>Says on the upper edge of its parent, or the lower one, that it is new.</summary>
sealed class NewTag : KitObject
{
    public NewTag(string name, bool isBelow = false)
        : base(name)
    {
        var edge = isBelow ? 0 : 1;
        (Transform.AnchorMin, Transform.AnchorMax, Transform.Size) = (new(0.5f, edge), new(0.5f, edge), new(120, 44));
        Components.Add(
            new RoundedImage
            {
                Color = Theme.Brass,
                Radius = Corners.Pill,
                TakesRays = false,
            }
        );
        Components.Add(new LayoutElement { IgnoresLayout = true });
        Children.Add(new Words("Text", Theme.Caption2, Theme.Ink) { Term = "social_view.new" });
    }
}
