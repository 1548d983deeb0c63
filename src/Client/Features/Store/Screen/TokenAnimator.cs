/*
 * Composes the celebration of a token purchase out of tweens. PlayTokenPurchaseAnim makes a layer,
 * presses and pops the bought picture, and joins the shower to the pop. The shower sends out one
 * token after another, then starts the count and the stars at the balance, and at its end destroys
 * the layer. Objects are created and positions read when a sequence is built, not when it plays.
 * The two templates at the end build the flying token and the stars.
 */
using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.Store.FlyingToken>("AnimatableToken/AnimatableToken")]
[assembly: Template<Quorzel.Store.BalanceStars>("Particles/InfoBar/vfx_glow_stars")]

namespace Quorzel.Store;

/// <summary>Celebrates a heap of tokens that was bought: they burst out of its picture and fly to the balance, which counts up.</summary>
static class TokenAnimator
{
    /// <summary>The largest heap; each size has more tokens, and a sound of its own.</summary>
    public const int HighestTier = 5;

    /// <summary>
    /// Popped, Pressed and Bounced are scales, where 1 is the normal size; Scattered multiplies the
    /// random point to which a token bursts out.
    /// </summary>
    const float Popped = 1.3f,
        Pressed = 0.75f,
        Bounced = 1.1f,
        Scattered = 150;
    /// <summary>
    /// In seconds. FlyTime and ScatterTime also decide when the count begins, so the landing
    /// follows when they change.
    /// </summary>
    const double PopTime = 0.15,
        ScatterTime = 0.25,
        FlyTime = 0.45,
        LandingTime = 0.2;
    const int AboveScreen = 100;

    static readonly SKColor gold = new(0xFF, 0xCC, 0x07);

    /// <param name="tokensImage">Where they come from.</param>
    /// <param name="target">Where they are counted.</param>
    public static Sequence PlayTokenPurchaseAnim(
        TextLabel text,
        int oldValue,
        int newValue,
        Transform tokensImage,
        Transform target,
        int animTier
    )
    {
        // The layer hangs from the root canvas of the balance, outside the store's scrolling and
        // its mask.
        var coins = CreateAnimatableTokensParentTransform(target.Object.GetInParents<Canvas>()!.Root.Transform);
        var start = tokensImage.Position;
        var shower = CreateTokenEarnAnim(text, oldValue, newValue, new(start.X, start.Y), target, coins, animTier);
        // The picture shrinks for 0.15 seconds; then sound and toast start, and the shower runs
        // from the same moment as the pop.
        return Tweens
            .Sequence()
            .Append(tokensImage.ScaleTo(Pressed, PopTime).Ease(Ease.OutBack))
            .Call(() =>
            {
                SoundManager.PlaySound($"TokensEarn/token_purchase_t{animTier}");
                ToastMessage.ShowDynamicToast("+" + (newValue - oldValue).Grouped(), start, 1, destroy: true, gold, isBold: true);
            })
            .Append(
                Tweens
                    .Sequence()
                    .Append(tokensImage.ScaleTo(Popped, PopTime).Ease(Ease.OutQuad))
                    .Append(tokensImage.ScaleTo(1, PopTime).Ease(Ease.OutBack))
            )
            .Join(shower);
    }

    /// <summary>The layer of the flying tokens, above everything.</summary>
    public static Transform CreateAnimatableTokensParentTransform(Transform parent)
    {
        // A canvas with its own sorting order puts the tokens above the screen wherever the layer
        // stands among its siblings.
        var layer = new SceneObject("Animatable Coins")
        {
            Components =
            {
                new Canvas { OverridesSorting = true, SortingOrder = AboveScreen },
            },
        };
        parent.Object.Children.Add(layer);
        return layer.Transform;
    }

    public static Sequence CreateTokenEarnAnim(
        TextLabel text,
        int oldValue,
        int newValue,
        Vector2 startPosition,
        Transform target,
        Transform coinsParent,
        int tier
    )
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        // Corners 0 and 2 lie diagonally opposite, so their mean is the middle of the target.
        var center = (corners[0] + corners[2]) / 2;
        // Halfway between the middle and corner 2: with the middle at 120 and the corner at 140
        // this is 130.
        var jump = (center.Y + corners[2].Y) / 2;
        // Tier 0 gives 5 tokens started over 0.25 seconds, tier 5 gives 15 over 0.5 seconds.
        var count = 2 * tier + 5;
        var spread = 0.05 * tier + 0.25;
        var shower = Tweens.Sequence();
        var random = Randomness.Generator();
        for (var i = 0; i < count; i++)
        {
            // Even steps from zero: at tier 0 the tokens start at 0, 0.05, 0.1, 0.15 and 0.2
            // seconds.
            var late = spread / count * i;
            var token = Resources.Load<Template>("AnimatableToken/AnimatableToken")!.Create(coinsParent.Object);
            token.Transform.Position = new(startPosition, 0);
            // Each new token goes behind those made before it, so the first to start stays in
            // front.
            token.SetAsFirstSibling();
            var flight = token
                .Get<AnimatableToken>()!
                .CreateTokenEarnAnim(Scattered * random.InDisc(), center, jump, (float)ScatterTime, (float)FlyTime, (float)(spread + late));
            shower.Insert(late, flight);
        }
        // At tier 0 this is 0.25 + 0.25 + 0.45 = 0.95 seconds, at tier 5 it is 1.2.
        var landing = spread + ScatterTime + FlyTime;
        // The count lasts as long as the starts are apart, plus LandingTime: 0.2 + 0.2 = 0.4
        // seconds at tier 0.
        shower.Insert(
            landing,
            CreateTokenEarnTextAnim(text, oldValue, newValue, count, (float)(LandingTime + spread * (count - 1) / count))
        );
        shower.Insert(0, CreateInfoBarParticleEffect(center, (float)landing));
        // The stars end last, Shines seconds after the landing; only then does the layer go, with
        // the tokens in it.
        return shower.Call(coinsParent.Object.Destroy);
    }

    /// <summary>Counts up while the number bounces, once for each token that lands.</summary>
    public static Sequence CreateTokenEarnTextAnim(TextLabel text, int currentValue, int newValue, int scaleBounceCount, float duration)
    {
        var counting = Tweens.Sequence().Append(text.DOTextInt(currentValue, newValue, duration, StringHelpers.Grouped));
        // Each bounce has two halves, up and down. Five bounces in 0.4 seconds make halves of
        // 0.04; with no bounces the value is not used.
        var half = duration / (2 * scaleBounceCount);
        for (var i = 0; i < scaleBounceCount; i++)
        {
            // Growing fills the even halves and shrinking the odd ones, so they never overlap and
            // the text ends at its normal size.
            counting.Insert(2 * i * half, text.Transform.ScaleTo(Bounced, half).Ease(Ease.OutBack));
            counting.Insert((2 * i + 1) * half, text.Transform.ScaleTo(1, half).Ease(Ease.OutBack));
        }
        return counting;
    }

    public static Sequence CreateInfoBarParticleEffect(Vector3 position, float delay)
    {
        var stars = Resources.Load<Template>("Particles/InfoBar/vfx_glow_stars")!.Create();
        stars.Transform.Position = position;
        // The stars are built inactive and play when enabled, so switching them on after the delay
        // is what starts the burst.
        return Tweens.Sequence().Interval(delay).Call(() => stars.SetActive(true)).Interval(BalanceStars.Shines).Call(stars.Destroy);
    }
}

abstract class FlyingToken : ITemplate
{
    const float Size = 72;

    public static SceneObject Build() =>
        new Artwork("Store/token", Size, name: "Token") { Transform = { LocalScale = new(0.5f) }, Components = { new AnimatableToken() } };
}

/// <summary>Stars around the balance when tokens arrive there.</summary>
abstract class BalanceStars : ITemplate
{
    /// <summary>
    /// Sets how long the stars live after they are switched on, and with it the length of the whole
    /// shower.
    /// </summary>
    public const float Shines = 1;

    public static SceneObject Build()
    {
        var stars = RewardSparks.Burst();
        (stars.Area, stars.Gravity, stars.PlayWhenEnabled, stars.Burst) = (new(60), 0, true, 12);
        // Sorted at 101, one above the layer of the flying tokens.
        return new("Stars")
        {
            ActiveSelf = false,
            Components =
            {
                new Canvas { OverridesSorting = true, SortingOrder = 101 },
                stars,
            },
        };
    }
}
