using Quorzel.Interface;

[assembly: Template<Quorzel.ToastPanel.Text>("ToastTextOnly")]
[assembly: Template<Quorzel.ToastPanel.Text>("ToastTextOnlyWithLogin")]
[assembly: Template<Quorzel.ToastPanel.Moved>("NewToastTextOnly")]

namespace Quorzel;

/// <summary>The pill that toasts are written on. It lets taps through.</summary>
sealed class ToastPanel : KitObject
{
    const float FromBottom = 420,
        MinHeight = 112;
    const double Enter = 0.2,
        Stay = 2.4,
        Leave = 0.25;

    public ToastPanel(string name)
        : base(name)
    {
        Label.Wraps = false;
        Transform.AnchorMin = Transform.AnchorMax = new(0.5f, 0);
        Transform.AnchoredPosition = new(0, FromBottom);
        var face = (Theme.Panel with { Shadow = Theme.Lifted }).Image(Theme.Radius.Popup);
        face.TakesRays = false;
        Components.Add(face);
        Components.Add(
            new HorizontalGroup
            {
                Alignment = Alignment.MiddleCenter,
                Spacing = 24,
                Padding = new(Theme.Space.InsideWide, 24),
            }
        );
        Components.Add(new ReadingOrder());
        Components.Add(new LayoutElement { MinHeight = MinHeight });
        Components.Add(new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        Components.Add(Group);
        Children.Add(Picture);
        Children.Add(new SceneObject("Text") { Components = { Label } });
    }

    public Label Label { get; } = Theme.Body1.Label(Theme.Ivory);

    public TransparencyGroup Group { get; } = new();

    public Icon Picture { get; } = new(null, SkiaSharp.SKColors.White, Theme.IconSize.Large, "Image") { Object = { ActiveSelf = false } };

    /// <summary>Comes and goes by itself.</summary>
    internal abstract class Text : ITemplate
    {
        public static SceneObject Build() => new ToastPanel("Toast") { Components = { new Animator { States = [new(ComeAndGo)] } } };

        static Tween ComeAndGo(Animator animator)
        {
            var (toast, group) = (animator.Object, animator.Object.Get<TransparencyGroup>()!);
            var place = toast.Transform;
            var rest = place.AnchoredPosition.Y;
            group.Alpha = 0;
            place.AnchoredPosition -= new System.Numerics.Vector2(0, 40);
            var motion = Tweens.Sequence();
            motion.Append(group.FadeTo(1, Enter));
            motion.Join(place.AnchoredMoveYTo(rest, Enter).Ease(Ease.OutCubic));
            motion.Interval(Stay).Append(group.FadeTo(0, Leave));
            return motion.OnComplete(() => toast.Destroy());
        }
    }

    /// <summary>Moved by whoever shows it.</summary>
    internal abstract class Moved : ITemplate
    {
        public static SceneObject Build() => new ToastPanel("Toast") { Transform = { AnchorMin = new(0.5f), AnchorMax = new(0.5f) } };
    }
}
