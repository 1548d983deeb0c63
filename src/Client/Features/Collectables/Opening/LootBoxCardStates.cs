/*
 * Holds the two states that deal with a single card. LootBoxCardDrawAndRevealState takes the card
 * from the pack to the holder, shows the burst and turns it over; if the card was replaced, it
 * shows the earlier item first. A tap then leads to LootBoxCardSwapState, which reveals the card
 * really received. The manager reuses the same objects for all cards and sets ActiveCardIndex
 * before each entry.
 */
using Quorzel.Haptics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>A card leaves the box and turns over.</summary>
sealed class LootBoxCardDrawAndRevealState(OpeningStage stage) : LootBoxState(stage)
{
    static readonly SKColor warning = new(239, 98, 100);

    /// <summary>
    /// These outlive a single card, as the state object is reused, so each hint is given at most
    /// once in an opening.
    /// </summary>
    bool silverOnBoarding,
        cardOnBoarding;

    protected override void Enter() => Run(Reveal());

    public override void SkipState()
    {
        // The routine goes first, or it would start new sounds and tweens after they are cleared
        // away.
        Stop();
        Stage.Sounds.Stop(0, 1, 3);
        foreach (var title in Stage.Titles)
            Tweens.Kill(title.Transform);
        Stage.Titles[0].Transform.LocalScale = new(1);
        OpeningStage.Fade(Stage.Titles[1], 0, 0);
        Stage.Burst.Hide();
        // Reveal may have done this already. Repeating it leaves the same parent and the same
        // hidden card.
        TakeOut();
        // A running tween would overwrite the end values set below.
        Tweens.Kill(Card.Transform);
        Card.Transform.LocalPosition = default;
        Card.Transform.LocalScale = new(1);
        Card.Transform.Angle = 0;
        if (Card.ReplacedItem is null)
            Card.RevealItemImage();
        else
            Card.ShowReplaced();
        Stage.Say(0, "collectables.loot_box.tap_to_continue", 0);
        ExitState();
    }

    IEnumerator<Wait> Reveal()
    {
        var title = Stage.Titles[0].Transform;
        title.ScaleTo(0.94f, 0.05).OnComplete(() => title.ScaleTo(1, 0.1));
        // A replaced card keeps the second line, because Explain soon writes the warning there if
        // it is a collectable.
        if (Card.ReplacedItem is null)
            OpeningStage.Fade(Stage.Titles[1], 0, 0.4);
        Stage.Burst.Hide();
        TakeOut();
        Stage.Pack.Play(PackFigure.CardShoot, speed: 1.75f);
        QuorzelHaptics.Vibrate();
        Stage.Sounds.Play(1, "pack_shoot");
        // The card kept its place on the screen when it changed parent, so this moves it from the
        // pack to the holder's origin.
        Card.Transform.LocalMoveTo(default, 0.3).Ease(Ease.OutExpo);
        Card.Transform.LocalTurnTo(0, 0.2);
        Card.Transform.ScaleTo(1, 0.1).Ease(Ease.OutCubic).After(0.1);
        Stage.Sounds.Play(3, Card.IsCollectable ? "card_shoot" : "item_shoot");
        yield return Wait.Seconds(0.15);

        Stage.Burst.Show(Card.Rarity);
        Stage.Sounds.Play(0, SoundOf(Card));
        QuorzelHaptics.Vibrate();
        // The rarer, the longer the back stays. With the waits before and after, a common card
        // takes 0.25 s, an epic one 0.9 s, and an unknown or missing rarity 1.1 s.
        yield return Wait.Seconds(
            Card.Rarity switch
            {
                "common" => 0,
                "uncommon" or "rare" => 0.3,
                "epic" => 0.65,
                _ => 0.85,
            }
        );

        if (Card.ReplacedItem is null)
            Card.RevealItemImage();
        else
            Card.ShowReplaced();
        Explain();
        yield return Wait.Seconds(0.1);

        Stage.Say(0, "collectables.loot_box.tap_to_continue");
        ExitState();
    }

    /// <summary>It keeps its place on the screen. The one before makes room.</summary>
    void TakeOut()
    {
        if (ActiveCardIndex > 0)
            Stage.Cards[ActiveCardIndex - 1].Object.SetActive(false);
        Stage.MoveToRevealed(Card);
    }

    void Explain()
    {
        if (Stage.IsBoarding && Card.AppliesOn == ItemsHelpers.AppliesOn.SilverTokens && !silverOnBoarding)
        {
            silverOnBoarding = true;
            RenderOnBoarding("silver_tokens");
        }
        else if (Stage.IsBoarding && Card.AppliesOn != ItemsHelpers.AppliesOn.SilverTokens && !cardOnBoarding)
        {
            cardOnBoarding = true;
            RenderOnBoarding("collectables");
        }
        // Comes after the hints, so the warning wins the second line if both apply.
        if (Card is not { IsCollectable: true, ReplacedItem: not null })
            return;
        var line = Stage.Titles[1];
        // With 0 seconds no fade is started that could overwrite the colour set next.
        Stage.Say(1, "collectables.loot_box.swap_card", 0);
        line.Color = warning;
        line.Transform.ShakePosition(0.25, 20, vibrato: 20, randomness: 0);
    }

    /// <summary>Says what it is, and then what it is good for.</summary>
    void RenderOnBoarding(string what)
    {
        Stage.Say(1, "collectables.loot_box." + what, 0);
        var card = Card.Object;
        Guide.Tell(card, "", "collectables.onboarding." + what, () => Guide.Tell(card, $"collectables.onboarding.{what}_goal", ""));
    }

    /// <summary>
    /// An uncommon card sounds like a rare one, and a missing rarity like a legendary. Other
    /// rewards know two sounds: tokens, made as "rare", get reveal_item_rare, silver tokens
    /// reveal_item_common.
    /// </summary>
    static string SoundOf(LootboxCollectableItem card) =>
        card.IsCollectable
            ? "reveal_card_"
                + card.Rarity switch
                {
                    "uncommon" => "rare",
                    "common" or "rare" or "epic" => card.Rarity,
                    _ => "legendary",
                }
            : "reveal_item_" + (card.Rarity == "common" ? "common" : "rare");
}

/// <summary>A card that the player has plenty of becomes another one.</summary>
sealed class LootBoxCardSwapState(OpeningStage stage) : LootBoxState(stage)
{
    static readonly SKColor plain = new(163, 163, 168);

    /// <summary>
    /// Does not call ExitState, so the state stays incomplete until a tap skips it and the manager
    /// goes on.
    /// </summary>
    protected override void Enter()
    {
        Card.Transform.LocalScale = new(0.8f);
        Card.RevealItemImage();
        Card.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
        var line = Stage.Titles[1];
        // Replaces the warning colour, and starts transparent so that Say can fade the line in.
        line.Color = plain.WithAlpha(0);
        Stage.Say(1, "collectables.loot_box.swap_card_with");
        line.Transform.LocalScale = new(0.8f);
        line.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
        QuorzelHaptics.Vibrate();
    }

    public override void SkipState() => ExitState();

    protected override void ExitState()
    {
        // Ends a running fade before the colour is reset. The next text on this line then starts
        // hidden and in its usual colour.
        OpeningStage.Fade(Stage.Titles[1], 0, 0);
        Stage.Titles[1].Color = Theme.BrassLight.WithAlpha(0);
        base.ExitState();
    }
}
