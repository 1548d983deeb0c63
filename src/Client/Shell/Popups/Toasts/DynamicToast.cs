using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.DynamicToast>("Prefabs/DynamicToast")]

namespace Quorzel;

/// <summary>A line of text that fades in at a place of the world.</summary>
public sealed class DynamicToast : Component, ITemplate
{
    const double FadeIn = 0.25, Stay = 2, FadeOut = 0.5;
    const float Rise = 75;

    public TextLabel? textTMPro;
    public Animator? animator;

    public static SceneObject Build()
    {
        var text = Theme.Title1.Label(SKColors.White);
        text.Wraps = false;
        text.OutlineColor = Theme.Night;
        text.OutlineWidth = 8;
        var animator = new Animator { Triggers = { ["show"] = Appear } };
        return WorldToast.Build(new("Text") { Components = { text } }, new DynamicToast { textTMPro = text, animator = animator }, animator);
    }

    public void Show(string value) => Show(value, SKColors.White);

    public void Show(string value, SKColor color, bool isBold = false, bool autoDestroy = false)
    {
        var text = textTMPro!;
        text.Text = value;
        text.Color = color.WithAlpha(0);
        text.IsBold = isBold;
        animator!.SetTrigger("show");
        animator.SetBool("destroy", autoDestroy);
    }

    public void ShowAndDestroy(string value) => ShowAndDestroy(value, SKColors.White);

    public void ShowAndDestroy(string value, SKColor color, bool isBold = false) => Show(value, color, isBold, autoDestroy: true);

    public new void Destroy() => Object.Destroy();

    static Tween Appear(Animator animator)
    {
        var toast = animator.Object.Get<DynamicToast>()!;
        var text = toast.textTMPro!;
        var motion = Tweens.Sequence();
        motion.Append(text.FadeTo(1, FadeIn));
        motion.Append(text.Transform.LocalMoveYTo(Rise, Stay));
        motion.Call(() =>
        {
            if (animator.GetBool("destroy"))
                text.FadeTo(0, FadeOut).OnComplete(toast.Destroy);
        });
        return motion;
    }
}
