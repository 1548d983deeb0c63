using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.DynamicImageToast>("Prefabs/DynamicToastWithImage")]

namespace Quorzel;

/// <summary>A line of text with a picture that rises from a place of the world.</summary>
public sealed class DynamicImageToast : Component, ITemplate
{
    const double FadeIn = 0.25,
        Stay = 2,
        FadeOut = 0.5;
    const float Edge = 5;

    /// <summary>What rises.</summary>
    public Transform? toastContent;
    public TextLabel? textTMPro;
    public Image? blurImage,
        image;

    /// <summary>The tinted field behind text and picture.</summary>
    public SceneObject? blurEffect;

    public static SceneObject Build()
    {
        var text = Theme.Title2.Label(SKColors.White);
        text.Wraps = false;
        var picture = new Icon(null, SKColors.White, 96, "Image");
        var field = new RoundedImage
        {
            Color = Theme.Night.WithAlpha(230),
            Radius = Corners.Pill,
            TakesRays = false,
        };
        var back = new SceneObject("Blur")
        {
            Components =
            {
                field,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        back.Transform.Fill();
        var content = new Row("Panel", 16, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.InsideWide, 16),
            Components =
            {
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children =
            {
                back,
                picture,
                new SceneObject("Text") { Components = { text } },
            },
        };
        return WorldToast.Build(
            content,
            new DynamicImageToast
            {
                toastContent = content.Transform,
                textTMPro = text,
                blurImage = field,
                image = picture.Image,
                blurEffect = back,
            }
        );
    }

    /// <param name="tintBackground">Players may have been spared it by the server.</param>
    public static void Show(
        Vector3 position,
        string value,
        SKColor visibleFontColor,
        bool isBold,
        Sprite sprite,
        bool tintBackground = false
    )
    {
        var made = Resources.Load<Template>("Prefabs/DynamicToastWithImage")!.Create();
        made.Transform.Position = position;
        made.Get<DynamicImageToast>()!
            .Appear(
                value,
                visibleFontColor,
                isBold,
                sprite,
                tintBackground && SignedIn.Settings is not { dynamic_toast_message_disable_tint: true }
            );
    }

    public new void Destroy() => Object.Destroy();

    void Appear(string value, SKColor color, bool isBold, Sprite sprite, bool isTinted)
    {
        blurEffect!.SetActive(isTinted);
        var (text, back, picture) = (textTMPro!, blurImage!, image!);
        // Cards are as light as the letters.
        (text.OutlineColor, text.OutlineWidth) = (Theme.Night, isTinted ? 0 : Edge);
        var (backAlpha, rise) = (back.Color.Alpha / 255f, toastContent!);
        text.Text = RunTimeTextFixer.Fix(value);
        text.IsBold = isBold;
        text.Color = color.WithAlpha(0);
        back.Color = back.Color.WithAlpha(0);
        picture.Color = picture.Color.WithAlpha(0);
        picture.Sprite = sprite;

        var motion = Tweens.Sequence();
        motion.Append(rise.LocalMoveYTo(50, FadeIn));
        motion.Join(text.FadeTo(color.Alpha / 255f, FadeIn)).Join(back.FadeTo(backAlpha, FadeIn)).Join(picture.FadeTo(1, FadeIn));
        motion.Append(rise.LocalMoveYTo(75, Stay));
        motion.Append(text.FadeTo(0, FadeOut)).Join(back.FadeTo(0, FadeOut)).Join(picture.FadeTo(0, FadeOut));
        motion.OnComplete(Destroy);
    }
}
