/*
 * Shows the toss as a run of pictures, then swaps in a larger still one with the arrow, lets a
 * shine pass over it and fades it out. Build makes the object switched off, with both pictures as
 * children. PlayCoinTossAnimation switches it on and starts Toss, which runs to its end by itself.
 * On the way Toss raises OnCoinLanded on the shared Match, and the referee and his banner follow
 * from that event, not from a call made here.
 */
using SkiaSharp;

namespace Quorzel.Games.ShootIt;

/// <summary>A coin is tossed, and its arrow shows who begins.</summary>
sealed class ShootItCoinToss : Component
{
    const int FlippingFrame = 4,
        AnimationFrameCount = 25;
    const double DeltaTime = 1 / 30.0,
        ShineSeconds = 1,
        BeforeLanded = 0.5,
        Stays = 1.1,
        FadeSeconds = 0.25;
    const float Radius = 1.5f,
        ShineAngleNormal = 3.14f,
        ShineAngleFlipped = 1.57f,
        ShineWidth = 0.05f,
        ShineGlow = 0.7f;

    static readonly SKColor gold = new(212, 163, 58);

    readonly Match match = ShootIt.Match;
    readonly Sprite[] sprites =
    [
        .. Enumerable.Range(0, AnimationFrameCount).Select(frame => Resources.Load<Sprite>($"Sprites/ShootIt/coin/frame-{frame:00}")!),
    ];

    /// <summary>Turning, and lying there.</summary>
    public required SpriteRenderer spriteRenderer { get; init; }
    public required SpriteRenderer highResCoin { get; init; }

    public static SceneObject Build()
    {
        // The coin fills both pictures differently.
        var turning = FieldOrder.Picture("coin/frame-00", new(Radius * 300 / 86.4f), FieldOrder.Coin);
        // Radius stands first, so the sum stays in floating point: 1.5 * 256 / 120 = 3.2, whereas
        // 256 / 120 alone would be cut to 2.
        var landed = FieldOrder.Picture("coin/arrow", new(Radius * 256 / 120), FieldOrder.Coin);
        return new("Coin")
        {
            ActiveSelf = false,
            Components =
            {
                new ShootItCoinToss { spriteRenderer = turning, highResCoin = landed },
            },
            Children =
            {
                new SceneObject("Turning") { Components = { turning } },
                new SceneObject("Landed") { ActiveSelf = false, Components = { landed } },
            },
        };
    }

    /// <param name="right">The opponent begins, who sits there.</param>
    public void PlayCoinTossAnimation(bool right)
    {
        Object.SetActive(true);
        spriteRenderer.Object.SetActive(true);
        highResCoin.Object.SetActive(false);
        StartRoutine(Toss(right), GameStore.GAME_COROUTINES);
    }

    IEnumerator<Wait> Toss(bool flip)
    {
        ShootItAudioController.PlayOneShotAudio(OneShotAudio.FieldCoinToss);
        Transform.LocalScale = System.Numerics.Vector3.One;
        var elapsed = 0.0;
        for (var frame = 0; frame < AnimationFrameCount - 1; elapsed += Time.Delta)
        {
            // The picture follows from the time passed, so a slow client skips some and the toss
            // lasts as long: after 0.1 seconds it is frame 3. Frame 24 ends the loop, but only
            // after it has been shown once.
            frame = Math.Clamp((int)Math.Round(elapsed / DeltaTime), 0, AnimationFrameCount - 1);
            // The mirroring sits on the parent, so the landed picture inherits it and its arrow
            // points the other way. That is why the scale is set back to one before a toss.
            if (flip && frame >= FlippingFrame)
                Transform.LocalScale = new(-1, 1, 1);
            spriteRenderer.Sprite = sprites[frame];
            yield return Wait.NextFrame;
        }
        spriteRenderer.Object.SetActive(false);
        highResCoin.Object.SetActive(true);
        // Undoes the fade of an earlier toss, which left the picture at alpha 0.
        highResCoin.Color = SKColors.White;
        Shine(flip);
        yield return Wait.Seconds(BeforeLanded);
        match.OnCoinLanded.Raise(flip);
        yield return Wait.Seconds(Stays);
        highResCoin.FadeTo(0, FadeSeconds).OnComplete(() => Object.SetActive(false));
    }

    void Shine(bool flip)
    {
        var material = highResCoin.Material;
        material.SetFloat(Material.ShineRotate, flip ? ShineAngleFlipped : ShineAngleNormal);
        material.SetFloat(Material.ShineWidth, ShineWidth);
        material.SetFloat(Material.ShineGlow, ShineGlow);
        material.SetColor(Material.ShineColor, gold);
        material.SetFloat(Material.ShineLocation, 0);
        material.FloatTo(Material.ShineLocation, 1, ShineSeconds).Ease(Ease.OutCubic);
    }
}
