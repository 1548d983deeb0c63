/*
 * Runs an endless routine that holds a card, charges it, throws it on the table and lets it lie.
 * Build makes the card with its three effects as children, so that they move and scale with it,
 * and hands the same effects to the animator. The routine sets the pace, while Step closes the
 * line between the start and the end of a charge. Vibrations are forced, so they are felt here
 * even if the player has switched them off.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Games.SpecialMoments;

/// <summary>Shows again and again how a card is charged and hits the table, with what is felt of it.</summary>
sealed class SpecialMomentPreviewAnimator : Component
{
    const float Scale = 58,
        Held = -110,
        Landed = 60,
        Flight = 0.18f,
        BeforeCharge = 0.5f,
        FullFor = 0.45f,
        LiesFor = 1.4f;

    bool isCharging;
    float time;

    /// <summary>The one that is shown.</summary>
    public Item? momentItem { get; set; }

    public required SceneObject Card { get; init; }
    public required SpecialMomentEffect Charging { get; init; }
    public required SpecialMomentEffect Charged { get; init; }
    public required SpecialMomentEffect Hit { get; init; }

    public static SceneObject Build(MomentLook look)
    {
        var card = new SceneObject("Card")
        {
            Transform = { LocalScale = new(Scale), AnchoredPosition = new(0, Held) },
            Children = { new Artwork("Cards/faces/spades-a", CardDesign.Current.Size) },
        };
        return new("MomentPreview")
        {
            Components =
            {
                new SpecialMomentPreviewAnimator
                {
                    Card = card,
                    Charging = Add(MomentContent.Charging(look)),
                    Charged = Add(MomentContent.Charged(look)),
                    Hit = Add(MomentContent.OnCard(look)),
                },
            },
            Children = { card },
        };

        SpecialMomentEffect Add(SceneObject effect)
        {
            // Added to the root of a finished tree, as the player looks for emitters, sounds and
            // frame among the children when it is created.
            var player = new SpecialMomentEffect();
            effect.Components.Add(player);
            card.Children.Add(effect);
            return player;
        }
    }

    protected override void WhenStarted() => StartRoutine(Play());

    /// <summary>
    /// A vibration runs on in the device and would outlast the preview.
    /// </summary>
    protected override void WhenDestroyed() => SpecialMomentsHelper.StopHaptics();

    protected override void Step()
    {
        if (!isCharging)
            return;
        time += Time.Delta;
        Charging.Frame!.UpdateFill(time / Duration);
    }

    /// <summary>
    /// The setting is 0 while the constants are missing. The lower bound keeps the division in Step
    /// defined and the charge long enough to be seen.
    /// </summary>
    static float Duration => MathF.Max(SpecialMomentsHelper.ChargingDuration, 0.5f);

    IEnumerator<Wait> Play()
    {
        // A round takes 0.5 + 0.45 + 0.18 + 1.4 = 2.53 seconds besides the charge, so at least
        // 3.03.
        while (true)
        {
            Card.Transform.AnchoredPosition = new(0, Held);
            Charging.Frame!.UpdateFill(0);
            yield return Wait.Seconds(BeforeCharge);
            OnStartCharging();
            yield return Wait.Seconds(Duration);
            OnEndCharging();
            yield return Wait.Seconds(FullFor);
            Charged.Stop();
            Charging.Frame!.UpdateFill(0);
            // The move and the wait after it share one time, so the hit plays just as the card
            // arrives.
            Card.Transform.AnchoredMoveTo(new Vector2(0, Landed), Flight).Ease(Ease.InCubic);
            yield return Wait.Seconds(Flight);
            OnCardHit();
            yield return Wait.Seconds(LiesFor);
        }
    }

    void OnStartCharging()
    {
        (time, isCharging) = (0, true);
        Charging.Play();
        SpecialMomentsHelper.HandleChargingStartHaptic(momentItem, force: true);
    }

    void OnEndCharging()
    {
        isCharging = false;
        Charging.Stop();
        Charged.Play();
        // Has to come before the next call, or it would cancel the knock that marks the end.
        SpecialMomentsHelper.StopHaptics();
        SpecialMomentsHelper.HandleChargingEndHaptic(momentItem, force: true);
    }

    void OnCardHit()
    {
        Hit.Play();
        SpecialMomentsHelper.HandleCardHitHaptic(momentItem, force: true);
    }
}
