/*
 * Plays the gifts that one player sends to others at the table. PlayInGameGiftingEvent checks that
 * the scene fits, loads the picture and finds the seats; Show then puts everything into one
 * container: stars at the sender, a sound, and an item flying to each receiver. Timing rests on
 * delays that all count from the start of Show, except the switch to an animated gift, which
 * counts from its loading. The container is destroyed at the end, and everything in it goes too.
 */
using System.Numerics;
using Quorzel.SocialGifting;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel;

/// <summary>Shows gifts as they fly from one seat of the table to others.</summary>
public static class SocialGiftingAnimationHelper
{
    const string SFX_GIFTING = "Sounds/SocialGifting/InGameGifting",
        MovingGifts = "gift_anim";
    /// <summary>
    /// In seconds. The stars burst after mainDelay, and the sound starts sfxDelayOffset earlier, at
    /// 0.75.
    /// </summary>
    const double mainDelay = 1,
        sfxDelayOffset = 0.25,
        animDelay = 1.5,
        Afterwards = 2,
        BurstLasts = 0.5;

    /// <summary>Half the height of the view for which the sizes are meant.</summary>
    const float UsualHalfHeight = 12;

    const float GlowSize = 4.2f,
        BurstSize = 4;

    static readonly Vector3 senderPositionOffset = new(-0.5f, 0.5f, 0),
        receiverPositionOffset = new(0, 0.5f, 0);

    /// <summary>
    /// Does nothing without a gift, in the after_hands state, outside the new game system or an
    /// InGame scene, or when the sender has no seat.
    /// </summary>
    public static void PlayInGameGiftingEvent(InGameGiftingEvent gifting)
    {
        if (
            gifting.gift is not { } gift
            || GameStore.InState("after_hands")
            || !GamesHelper.IsNewGameSystem()
            || !OurSceneManager.GetActiveScene().StartsWith("InGame", StringComparison.Ordinal)
            || SeatOf(gifting.sender) is not { } sender
        )
            return;
        // The sender's seat is looked up before loading and checked again after it, while
        // receivers are looked up only once the picture is there. Receivers without a seat drop
        // out.
        ImageLoader.LoadSprite(
            gift.image,
            sprite =>
            {
                // The player may be at another table by now, and seats may have been taken anew.
                if (sprite != null && gifting.game_id == GameStore.GameID && sender != null)
                    Show(gift, sprite, sender, [.. (gifting.receivers ?? []).Select(SeatOf).OfType<SceneObject>()]);
            },
            new() { CenterPivot = true }
        );
    }

    /// <summary>
    /// Expects seats that exist at this moment; with no receivers, nothing is created.
    /// </summary>
    internal static void Show(Gift gift, Sprite sprite, SceneObject sender, SceneObject[] receivers)
    {
        if (receivers.Length == 0)
            return;
        var settings = SignedIn.Settings ?? new();
        // The scale fits the effect to the camera: a half height of 6 gives 0.5, so everything is
        // half as large.
        var (duration, stay, scale) = (
            settings.social_gifting_ingame_animation_duration,
            settings.social_gifting_ingame_stay_duration,
            Camera.HalfHeight / UsualHalfHeight
        );
        var start = sender.Transform.Position + scale * senderPositionOffset;
        // Everything below hangs from this container, which gives it a common scale and sorting,
        // and one object to destroy.
        var container = Scenes.Place(
            new SceneObject("InGameGiftingAnimation")
            {
                Transform = { LocalScale = new(scale, scale, scale) },
                // Boards lie in the world, and reach under the seats.
                Components =
                {
                    new SortingGroup { SortingLayer = SortingLayer.InGameTemp, SortingOrder = 200 },
                },
            }
        );
        CreateParticleEffect(start, container, mainDelay);
        PlayInGameGiftingSFX(container, mainDelay - sfxDelayOffset);
        // Grows by a share of the flight time for each receiver, so the first item leaves without
        // extra delay and the others follow one after another.
        var additionalMoveDelay = 0.0;
        var template = Resources.Load<Template>("SocialGifting/GiftItem")!;
        foreach (var receiver in receivers)
        {
            var item = template.Create(container).Get<AnimatableGiftItem>()!;
            CreateGiftItemParticleEffect(item.Object);
            item.PlayInGameGiftSend(
                start,
                receiver.Transform.Position + receiverPositionOffset,
                sprite,
                receiver.Transform,
                duration,
                additionalMoveDelay,
                mainDelay,
                stay,
                gift,
                (_, animated) => Routines.Start(OnAnimatedGiftLoaded(item, animated), MovingGifts)
            );
            additionalMoveDelay += duration * AnimatableGiftItem.EXTRA_SHORT;
        }
        // The delay has also grown after the last receiver, so this lies beyond the end of the
        // last flight and stay, with Afterwards on top. Whoever lengthens an item's animation must
        // lengthen this too, or it is cut off.
        Tweens.Sequence().Interval(additionalMoveDelay + duration + stay + mainDelay + Afterwards).Call(container.Destroy);
    }

    /// <summary>
    /// Null for a player who has no index at this table.
    /// </summary>
    static SceneObject? SeatOf(long player) =>
        GameStore.GetPlayerIndex(player) is >= 0 and var index ? Scenes.FindWithTag(QuickChatHelper.ResolveSeatReference(index)) : null;

    /// <summary>Stars that burst at the sender's seat.</summary>
    static void CreateParticleEffect(Vector3 position, SceneObject parent, double delay)
    {
        // Transparent at first, so the stars stay unseen until the delay is over.
        var stars = new SpriteRenderer
        {
            Sprite = Resources.Load<Sprite>("Marks/gift-stars"),
            Size = new(BurstSize),
            Color = SkiaSharp.SKColors.Transparent,
        };
        var burst = new SceneObject("Stars") { Components = { stars } };
        parent.Children.Add(burst);
        (burst.Transform.Position, burst.Transform.LocalScale) = (position, new(0.4f));
        // After the delay the stars turn white, then grow from 0.4 to 1.2 and fade within the same
        // half second, because Join runs beside the step before it.
        Tweens
            .Sequence()
            .Interval(delay)
            .Call(() => stars.Color = SkiaSharp.SKColors.White)
            .Append(burst.Transform.ScaleTo(1.2f, BurstLasts).Ease(Ease.OutCubic))
            .Join(stars.FadeTo(0, BurstLasts))
            .Call(burst.Destroy);
    }

    static void CreateGiftItemParticleEffect(SceneObject parent)
    {
        var glow = new SceneObject("Glow")
        {
            Components =
            {
                new SpriteRenderer { Sprite = Resources.Load<Sprite>("Marks/gift-glow"), Size = new(GlowSize) },
            },
        };
        parent.Children.Add(glow);
        // As first sibling the glow comes before the item's other children.
        glow.SetAsFirstSibling();
    }

    static void PlayInGameGiftingSFX(SceneObject parent, double delay)
    {
        // The source sits on the container, so it must last until the sound is over.
        var source = parent.Add(new SoundSource { Clip = Resources.Load<SoundClip>(SFX_GIFTING) });
        Tweens
            .Sequence()
            .Interval(delay)
            .Call(() =>
            {
                // Read when the sound starts, so a volume changed during the delay still counts.
                source.Volume = SoundManager.GetVolume();
                source.Play();
            });
    }

    /// <summary>Of several that fly at once, the first one moves, and the others stay pictures.</summary>
    static IEnumerator<Wait> OnAnimatedGiftLoaded(AnimatableGiftItem item, AnimatedGift animatedGift)
    {
        // Waits 2.5 seconds from the moment the animated gift was loaded, not from the start of
        // Show.
        yield return Wait.Seconds(mainDelay + animDelay);
        // Either may have been destroyed with the container during the wait.
        if (item != null && animatedGift != null)
        {
            animatedGift.Object.SetActive(true);
            item.SetSpriteRendererState(false);
            animatedGift.PlayAnim(playAudio: true);
        }
        // Stops what still waits under the same key, which is what keeps the other gifts as
        // pictures. It also runs when this item is gone.
        Routines.Stop(MovingGifts);
    }
}
