using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// A part of a popup, as high as what lies in it; where the screen is too short for that, it scrolls:
/// `new ScrollingPart("Options", beside: 600) { Content = { rows, switches } }`.
/// </summary>
sealed class ScrollingPart : KitObject
{
    readonly SceneObject content = new("Content")
    {
        Transform =
        {
            AnchorMin = new(0, 1),
            AnchorMax = new(1, 1),
            Pivot = new(0.5f, 1),
        },
        Components =
        {
            new VerticalGroup { Spacing = Theme.Space.Inside, ExpandsWidth = true },
            new ContentFitter { Height = Fit.Preferred },
        },
    };

    /// <param name="beside">What the rest of the popup takes of the screen's height, with the air above and below.</param>
    public ScrollingPart(string name, float beside)
        : base(name)
    {
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(new RectangleMask());
        Components.Add(new ScrollView { Content = content.Transform, Horizontal = false });
        Components.Add(new Room { Content = content.Transform, Beside = beside });
        Children.Add(content);
    }

    public ChildList Content => content.Children;

    sealed class Room : Component, ILayoutElement
    {
        public required Transform Content { get; init; }

        public required float Beside { get; init; }

        public LayoutSize SizeAlong(Axis axis) =>
            axis == Axis.Horizontal
                ? LayoutSize.None
                : LayoutSize.Fixed(
                    MathF.Min(Layouts.PreferredSize(Content, axis), Object.GetInParents<Canvas>()!.Root.Transform.Size.Y - Beside)
                );
    }
}
