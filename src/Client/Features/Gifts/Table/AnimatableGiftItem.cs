using System.Numerics;
using static Quorzel.Models.SocialGiftingModels;

[assembly: Template<Quorzel.SocialGifting.AnimatableGiftItem>("SocialGifting/GiftItem")]

namespace Quorzel.SocialGifting;

/// <summary>A gift that flies from seat to seat. Parts of its way are given as shares of the whole time.</summary>
sealed class AnimatableGiftItem : Component, ITemplate
{
    public const double EXTRA_SHORT = 0.0395;

    const double SHORTER = 0.0658,
        SHORT = 0.0921,
        MEDIUM = 0.1053,
        LONG = 0.1316,
        LONGER = 0.1711,
        EXTRA_LONG = 0.2632;
    const float HolderSize = 256,
        MovingScale = 1.2f,
        Tilt = -45,
        Swollen = 1.2f,
        Dipped = 0.9f;

    /// <summary>As large as the seats, which are larger at wide tables for the height of the view.</summary>
    static float Size =>
        TableLayout.FillsWindow ? 0.42f * Camera.HalfHeight
        : GiftsHelper.IsInLandscapeMode() ? 3.2f
        : 2.1f;

    public required SpriteRenderer spriteRenderer { get; init; }
    public required SceneObject worldCanvas { get; init; }
    public required Image animatedGiftHolder { get; init; }

    public static SceneObject Build()
    {
        var (picture, holder) = (
            new SpriteRenderer { Size = new(Size) },
            new Image { Color = SkiaSharp.SKColors.Transparent, TakesRays = false }
        );
        var moving = new SceneObject("Moving") { Components = { holder } };
        moving.Transform.Fill();
        var canvas = new SceneObject("WorldCanvas")
        {
            ActiveSelf = false,
            Transform = { Size = new(HolderSize), LocalScale = new(Size / HolderSize) },
            Components = { new Canvas { InWorld = true } },
            Children = { moving },
        };
        return new("GiftItem")
        {
            Components =
            {
                new AnimatableGiftItem
                {
                    spriteRenderer = picture,
                    worldCanvas = canvas,
                    animatedGiftHolder = holder,
                },
            },
            Children =
            {
                new SceneObject("Picture") { Components = { picture } },
                canvas,
            },
        };
    }

    /// <param name="receiverTransform">Dips when the gift has arrived.</param>
    /// <param name="onLoaded">Is given what moves in place of the picture, if the gift has that. It is hidden until somebody shows it.</param>
    public Sequence PlayInGameGiftSend(
        Vector3 fromPosition,
        Vector3 toPosition,
        Sprite sprite,
        Transform receiverTransform,
        double duration,
        double additionalMoveDelay,
        double startDelay,
        double additionalHoldDuration,
        Gift giftInstance,
        Action<Gift, AnimatedGift> onLoaded
    )
    {
        spriteRenderer.Sprite = sprite;
        spriteRenderer.Size = new(Size);
        if (
            GiftsHelper.IsAnimatedGift(giftInstance)
            && GiftsHelper.IsAnimatedGiftsEnabled()
            && GiftsHelper.IsInGameAnimatedGiftsEnabled()
            && AddressableHelper.IsKeyExist(giftInstance.asset_name!)
        )
        {
            worldCanvas.SetActive(true);
            LoadAnimatedGift(giftInstance, onLoaded);
        }
        (Transform.Position, Transform.LocalScale, Transform.Angle) = (fromPosition, Vector3.Zero, Tilt);
        var seatScale = receiverTransform.LocalScale;
        return Tweens
            .Sequence()
            .Interval(startDelay)
            .Append(Transform.ScaleTo(1, MEDIUM * duration).Ease(Ease.OutBack))
            .Join(Transform.LocalTurnTo(0, MEDIUM * duration).Ease(Ease.OutBack))
            .Interval(LONG * duration + additionalMoveDelay)
            .Append(Transform.MoveTo(toPosition, LONGER * duration).Ease(Ease.InOutQuad))
            .Interval(EXTRA_LONG * duration + additionalHoldDuration)
            .Append(Transform.ScaleTo(Swollen, SHORTER * duration))
            .Interval(LONG * duration)
            .Append(Transform.ScaleTo(0, SHORT * duration))
            .Join(receiverTransform.ScaleTo(seatScale * Dipped, SHORT * duration))
            .Append(receiverTransform.ScaleTo(seatScale, EXTRA_SHORT * duration).Ease(Ease.OutBack));
    }

    public void SetSpriteRendererState(bool state) => spriteRenderer.Enabled = state;

    void LoadAnimatedGift(Gift giftInstance, Action<Gift, AnimatedGift> onLoaded) =>
        GiftsHelper
            .LoadAnimatedGift(animatedGiftHolder, giftInstance.asset_name, made =>
            {
                if (made == null || made.Get<AnimatedGift>() is not { } animated)
                    return;
                made.Transform.LocalScale = new(MovingScale);
                made.SetActive(false);
                animated.Init(giftInstance, () => onLoaded(giftInstance, animated));
            })
            .Forget();
}
