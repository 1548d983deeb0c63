using System.Numerics;
using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// A part of a popup, as high as what lies in it; where the screen is too short for that, it scrolls:
/// `new ScrollingPart("Options", beside: 600) { Content = { rows, switches } }`.
/// </summary>
sealed class ScrollingPart : KitObject
{
    const float FadeHeight = 96,
        FadesWithin = 48;

    readonly SceneObject content = new Column("Content", Theme.Space.Inside)
    {
        Transform =
        {
            AnchorMin = new(0, 1),
            AnchorMax = new(1, 1),
            Pivot = new(0.5f, 1),
        },
        ExpandsWidth = true,
        Components = { new ContentFitter { Height = Fit.Preferred } },
    };

    /// <param name="beside">What the rest of the popup takes of the screen's height, with the air above and below.</param>
    public ScrollingPart(string name, float beside)
        : base(name)
    {
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(new RectangleMask());
        var view = new ScrollView { Content = content.Transform, Horizontal = false };
        Components.Add(view);
        Components.Add(new Room { Content = content.Transform, Beside = beside });
        Children.Add(content);
        Children.Add(More(view));
    }

    public ChildList Content => content.Children;

    /// <summary>The lower edge fades as long as something lies below it, or a list that ends between two rows would look complete.</summary>
    SceneObject More(ScrollView view)
    {
        var fade = new TransparencyGroup { Alpha = 0 };
        return new("More")
        {
            Transform =
            {
                AnchorMin = Vector2.Zero,
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, 0),
                SizeDelta = new(0, FadeHeight),
            },
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Dusk.WithAlpha(0), Theme.Dusk), TakesRays = false },
                fade,
                new Fading
                {
                    View = view.Transform,
                    Content = content.Transform,
                    Fade = fade,
                },
            },
        };
    }

    sealed class Fading : Component
    {
        public required Transform View { get; init; }

        public required Transform Content { get; init; }

        public required TransparencyGroup Fade { get; init; }

        protected override void LateStep() =>
            Fade.Alpha = Math.Clamp((Content.Size.Y - Content.AnchoredPosition.Y - View.Size.Y) / FadesWithin, 0, 1);
    }

    sealed class Room : Component, ILayoutElement
    {
        public required Transform Content { get; init; }

        public required float Beside { get; init; }

        // Without a canvas the screen is being taken down, and others that go with it may still ask for sizes.
        public LayoutSize SizeAlong(Axis axis) =>
            axis == Axis.Vertical && Object.GetInParents<Canvas>() is { } canvas
                ? LayoutSize.Fixed(MathF.Min(Layouts.PreferredSize(Content, axis), canvas.Root.Transform.Size.Y - Beside))
                : LayoutSize.None;
    }
}
