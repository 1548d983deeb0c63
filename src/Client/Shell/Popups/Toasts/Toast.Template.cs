using Quorzel.Interface;

[assembly: Template<Quorzel.Toast>("ToastMessage")]

namespace Quorzel;

public sealed partial class Toast : ITemplate
{
    internal const float Width = 1000,
        Height = 144;
    const float FromTop = 40,
        SmallestText = 24;
    const double EnterTime = 0.25,
        LeaveTime = 0.2;

    public static SceneObject Build()
    {
        var text = Theme.Body1.Label(Theme.Ivory);
        (text.SmallestSize, text.LargestSize) = (SmallestText, Theme.Body1.Size);
        var picture = new Icon(null, SkiaSharp.SKColors.White, Theme.IconSize.Large, "Image");
        var close = new IconButton("Close", "close");
        var face = Theme.Popup.Image(Theme.Radius.Panel);
        var toast = new Toast
        {
            toastText = text,
            toastImage = picture.Image,
            closeButton = close.Button,
            notificationButton = new Button { Enabled = false, Tints = Tints.None },
            animator = new Animator { States = [new(Out, true, Leave), new(Enter)] },
        };
        return new Row("Toast", 24)
        {
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Pivot = new(0.5f, 1),
                Size = new(Width, Height),
                AnchoredPosition = new(0, -FromTop),
            },
            Padding = new(Theme.Space.Inside, 16, 16, 16),
            Group = { ControlsHeight = true },
            Height = Height,
            Components = { face, new TransparencyGroup(), toast.notificationButton, toast.animator, toast },
            Children =
            {
                picture,
                new SceneObject("Text")
                {
                    Components =
                    {
                        text,
                        new LayoutElement { FlexibleWidth = 1 },
                    },
                },
                close,
            },
        };
    }

    // Its place may be a row's in a list, so it comes and goes where it is.
    static Tween Enter(Animator animator)
    {
        var group = animator.Object.Get<TransparencyGroup>()!;
        group.Alpha = 0;
        animator.Transform.LocalScale = new(Theme.Motion.PopupFrom);
        return Tweens
            .Sequence()
            .Append(group.FadeTo(1, EnterTime))
            .Join(animator.Transform.ScaleTo(1, EnterTime).Ease(Ease.OutBack))
            .Call(() => animator.CallLater(animator.Object.Get<Toast>()!.CloseToast, toastDuration));
    }

    static Tween Leave(Animator animator) =>
        animator.Object.Get<TransparencyGroup>()!.FadeTo(0, LeaveTime).OnComplete(() => animator.Object.Destroy());
}
