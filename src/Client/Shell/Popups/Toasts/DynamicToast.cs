using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.DynamicToast>("Prefabs/DynamicToast")]

namespace Quorzel;

/// <summary>A line of text that fades in at a place of the world.</summary>
public sealed class DynamicToast : Component, ITemplate
{
    const double FadeIn = 0.25,
        Stay = 2,
        FadeOut = 0.5;
    const float Rise = 75;

    public TextLabel? textTMPro;
    public Animator? animator;

    /// <summary>Behind words that lie on others.</summary>
    public Image? plate;

    /// <summary>Words lie on cards and cells. Figures need none.</summary>
    static bool NeedsPlate(string value) => value.Any(char.IsLetter);

    public static SceneObject Build()
    {
        var text = Theme.Title1.Label(SKColors.White);
        text.Wraps = false;
        text.OutlineColor = Theme.Night;
        text.OutlineWidth = 8;
        var animator = new Animator { Triggers = { ["show"] = Appear } };
        var plate = new RoundedImage
        {
            Color = Theme.Night,
            Radius = Corners.Pill,
            OutlineColor = Theme.Line,
            OutlineWidth = Theme.Hairline,
            TakesRays = false,
        };
        var back = new SceneObject("Plate")
        {
            Components =
            {
                plate,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        back.Transform.Fill();
        var content = new SceneObject("Panel")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(Theme.Space.InsideWide, 16) },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children =
            {
                back,
                new SceneObject("Text") { Components = { text } },
            },
        };
        return WorldToast.Build(
            content,
            new DynamicToast
            {
                textTMPro = text,
                animator = animator,
                plate = plate,
            },
            animator
        );
    }

    public void Show(string value) => Show(value, SKColors.White);

    public void Show(string value, SKColor color, bool isBold = false, bool autoDestroy = false)
    {
        var text = textTMPro!;
        text.Text = value;
        text.Color = color.WithAlpha(0);
        text.IsBold = isBold;
        plate!.Object.SetActive(NeedsPlate(value));
        plate.Object.GetOrAdd<TransparencyGroup>().Alpha = 0;
        animator!.SetTrigger("show");
        animator.SetBool("destroy", autoDestroy);
    }

    public void ShowAndDestroy(string value) => ShowAndDestroy(value, SKColors.White);

    public void ShowAndDestroy(string value, SKColor color, bool isBold = false) => Show(value, color, isBold, autoDestroy: true);

    public new void Destroy() => Object.Destroy();

    static Tween Appear(Animator animator)
    {
        var toast = animator.Object.Get<DynamicToast>()!;
        var (text, plate) = (toast.textTMPro!, toast.plate!.Object.Get<TransparencyGroup>()!);
        var motion = Tweens.Sequence();
        motion.Append(text.FadeTo(1, FadeIn)).Join(plate.FadeTo(1, FadeIn));
        motion.Append(text.Object.Parent!.Transform.LocalMoveYTo(Rise, Stay));
        motion.Call(() =>
        {
            if (!animator.GetBool("destroy"))
                return;
            plate.FadeTo(0, FadeOut);
            text.FadeTo(0, FadeOut).OnComplete(toast.Destroy);
        });
        return motion;
    }
}
