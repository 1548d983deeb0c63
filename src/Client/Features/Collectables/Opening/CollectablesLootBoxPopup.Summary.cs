/*
 * Ends the opening of a loot box: the cards are laid out in a grid, then fly to the counters in
 * the info bar. ShowAll stops what is still running and starts DisplayCardsGrid, which sets the
 * counters to their values before this box, calls LayOut and lets the cards pop up one after
 * another. The continue button then starts AnimateItemsToInfoBar, which sends each card to the
 * counter TargetOf picks, counts up and closes the popup. The signed-in balances are taken to
 * include the contents already, except in the first visit's free box.
 */
using System.Numerics;
using Quorzel.Haptics;
using Quorzel.Interface;

namespace Quorzel.Collectables;

// All cards side by side, until they fly to where they are counted.
sealed partial class CollectablesLootBoxPopup
{
    const int SoundsOfItems = 12,
        SoundsOfCards = 4;
    const float Gap = 28,
        BelowTitle = 110,
        AboveContinue = 40;

    readonly Random random = Randomness.Generator();
    int collectedCardsCount;

    /// <summary>
    /// Counts copies, not kinds. It is 0 during boarding, so the counter then starts from nothing.
    /// </summary>
    int CardsOwned => stage.IsBoarding ? 0 : SignedIn.User?.collectables?.Values.Sum() ?? 0;

    /// <summary>Also for who does not want to see them one by one.</summary>
    void ShowAll()
    {
        // Runs once: the flag set below turns away a second call, which would start a second grid
        // routine.
        if (gridShow || this == null)
            return;
        (gridShow, unpacked) = (true, true);
        stateManager.End();
        burst.Hide();
        foreach (var card in stage.Cards)
        {
            // A tween still running would go on moving the card after it has been put in place.
            Tweens.Kill(card.Transform);
            stage.MoveToRevealed(card);
            card.RevealItemImage();
        }
        StartRoutine(DisplayCardsGrid());
    }

    IEnumerator<Wait> DisplayCardsGrid()
    {
        stage.HideTextTitles(animated: false);
        skipBtn.Object.SetActive(false);
        packBody.Object.SetActive(false);
        sounds.Stop(0, 1, 2, 3);
        // Has to follow the stop above, which silences channel 2 as well.
        sounds.Play(2, "summary_start");
        // With 40 cards owned and 3 cards in the box it starts at 37, and the flight counts it up
        // to 40.
        collectedCardsCount = Math.Max(0, CardsOwned - stage.Cards.Count(card => card.IsCollectable));
        Count(collectedCards, collectedCardsCount);
        Count(tokens, Before(SignedIn.User?.game_tokens, receivedTokens));
        Count(silverTokens, Before(SignedIn.User?.silver_tokens, receivedSilverTokens));
        infoBar.SetActive(true);
        stage.Say(0, "congratulations");
        if (stage.IsBoarding)
            stage.Say(1, "collectables.loot_box.swap");
        LayOut();
        foreach (var card in stage.Cards)
        {
            card.Object.SetActive(true);
            card.Transform.LocalScale = default;
            card.SetInGrid();
            card.SetLabel();
            if (card.ReplacedItem is not null)
                card.ShowReplaced();
        }
        // A card starts every 0.05 seconds and grows for 0.2, so several grow at once.
        foreach (var card in stage.Cards)
        {
            PlayItem();
            card.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
            yield return Wait.Seconds(0.05);
        }
        // Gives the last card time to finish growing, because TurnInto animates the same scale.
        yield return Wait.Seconds(0.2);
        foreach (var card in stage.Cards.Where(card => card.ReplacedItem is not null))
            TurnInto(card);
        continueButton.Component.OnClick(() =>
        {
            // Hidden first, so that a second tap cannot start the flight again.
            continueButton.Object.SetActive(false);
            StartRoutine(AnimateItemsToInfoBar());
        });
        continueButton.Object.SetActive(true);
    }

    /// <summary>As large as they can be with all of them in view.</summary>
    void LayOut()
    {
        revealedCardsHolder.Transform.AnchoredPosition = default;
        var room = revealedCardsHolder.Transform.Rect.Size;
        // Height taken at the top by the titles and at the bottom by the button, each with its
        // distance. Boarding has a second title, hence one more line. The first title hangs from
        // the top edge with a negative Y, so the minus makes it a length.
        var (top, bottom) = (
            -textTitles[0].Transform.AnchoredPosition.Y + BelowTitle + (stage.IsBoarding ? LineHeight : 0),
            continueButton.Transform.AnchoredPosition.Y + Theme.ButtonHeight.Large + AboveContinue
        );
        // On a wide screen the whole width counts, on an upright one at most the canvas width.
        var space = new Vector2(
            Math.Min(room.X, room.X > room.Y ? room.X : Theme.CanvasWidth) - 2 * Theme.Space.ScreenMargin,
            room.Y - top - bottom
        );
        var (columns, width) = (1, 0f);
        // Tries each number of columns and keeps the one with the widest cards; on a tie the fewer
        // columns stay. The rows are rounded up: 7 cards in 3 columns give (7 + 2) / 3 = 3.
        // Without cards the loop is skipped and columns stays 1, so the divisions below hold.
        for (var tried = 1; tried <= stage.Cards.Count; tried++)
        {
            var rows = (stage.Cards.Count + tried - 1) / tried;
            // The smaller of two limits: the width left per column, and the height left per row
            // turned back into a width.
            var fits = Math.Min((space.X - Gap * (tried - 1)) / tried, ((space.Y - Gap * (rows - 1)) / rows) / HeightOf(1));
            if (fits > width)
                (columns, width) = (tried, fits);
        }
        width = Math.Min(width, CardWidth * 0.8f);
        var lines = (stage.Cards.Count + columns - 1) / columns;
        for (var i = 0; i < stage.Cards.Count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            // The last row may be shorter and is centred by its own count: of 7 cards in 3 columns
            // it holds 1, which lands in the middle.
            var inRow = row == lines - 1 ? stage.Cards.Count - row * columns : columns;
            var across = (column - (inRow - 1) / 2f) * (width + Gap) * (I18n.IsCurrentLangRTL() ? -1 : 1);
            var card = stage.Cards[i].Transform;
            card.Size = new(width, HeightOf(width));
            card.Angle = 0;
            // Row 0 is the highest: 3 lines stand at +1, 0 and -1 steps. If the top takes 300 and
            // the bottom 200, the whole grid moves down by 50, to the middle of the free room.
            card.AnchoredPosition = new(across, (bottom - top) / 2 + ((lines - 1) / 2f - row) * (HeightOf(width) + Gap));
        }
    }

    /// <summary>
    /// Grows in step with the width, which is why LayOut can use HeightOf(1) as the ratio.
    /// </summary>
    static float HeightOf(float width) => width * CollectableCardItemView.Proportion / 0.8f;

    /// <summary>
    /// The picture changes while the card is at its smallest, between shrinking and growing back.
    /// </summary>
    void TurnInto(LootboxCollectableItem card) =>
        card
            .Transform.ScaleTo(0.65f, 0.1)
            .Ease(Ease.OutCubic)
            .OnComplete(() =>
            {
                card.RevealItemImage();
                PlayItem();
                card.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
            });

    void PlayItem()
    {
        // Next(12) gives 0 to 11, so the sounds are numbered from 1 to 12.
        sounds.Play(1, $"summary_item_{1 + random.Next(SoundsOfItems)}");
        QuorzelHaptics.Vibrate();
    }

    IEnumerator<Wait> AnimateItemsToInfoBar()
    {
        sounds.Play(0, "summary_move");
        stage.HideTextTitles(animated: false);
        foreach (var card in stage.Cards)
        {
            // A card without a counter stays where it is and takes up no time.
            if (TargetOf(card) is not { } target)
                continue;
            card.HideLabel();
            card.Transform.MoveTo(target.Transform.Position, 0.25).Ease(Ease.InQuad);
            // Starts 0.1 late and takes 0.15, so the card vanishes just as its flight of 0.25
            // ends.
            card.Transform.ScaleTo(0, 0.15).Ease(Ease.InQuad).After(0.1);
            var isCard = card.IsCollectable;
            Pulse(target, isCard ? 1 : 2, () =>
                sounds.Play(isCard ? 3 : 2, isCard ? $"summary_impact_card_{1 + random.Next(SoundsOfCards)}" : "summary_impact_item")
            );
            yield return Wait.Seconds(0.1);
            if (isCard)
                Count(collectedCards, ++collectedCardsCount);
            else if (target == tokens)
                CountUp(tokens, SignedIn.User?.game_tokens, receivedTokens);
            else
                CountUp(silverTokens, SignedIn.User?.silver_tokens, receivedSilverTokens);
        }
        Tweens.To(backgroundSound, static source => source.Volume, static (source, volume) => source.Volume = volume, 0, 0.4);
        yield return Wait.Seconds(0.5);
        infoBar.Get<TransparencyGroup>()!.FadeTo(0, 0.2).Ease(Ease.OutSine);
        // The popup closes only when the background has faded out.
        backgroundImage.FadeTo(0, 0.2).Ease(Ease.OutSine).OnComplete(Close);
    }

    GenericButton? TargetOf(LootboxCollectableItem card) =>
        card.AppliesOn switch
        {
            ItemsHelpers.AppliesOn.Tokens => tokens,
            ItemsHelpers.AppliesOn.SilverTokens => silverTokens,
            ItemsHelpers.AppliesOn.Collectable => collectedCards,
            _ => null,
        };

    /// <summary>
    /// The sound comes once, after 0.2 seconds, however many beats follow; each beat takes 0.1.
    /// </summary>
    static void Pulse(GenericButton target, int times, Action hit)
    {
        var beat = Tweens.Sequence().Interval(0.2).Call(hit);
        for (var i = 0; i < times; i++)
            beat.Append(target.Transform.ScaleTo(1.1f, 0.05)).Append(target.Transform.ScaleTo(1, 0.05));
    }

    /// <summary>What is in the free box of the first visit is given at the end of that.</summary>
    int Before(int? balance, int received) => Math.Max(0, (balance ?? 0) - (onBoarding && stage.IsBoarding ? 0 : received));

    static void Count(GenericButton counter, int value) => counter.Component.SetText(StringHelpers.NumberFormat(value));

    /// <summary>
    /// The end is the start plus what was received, not the balance. With a balance of 500 and 50
    /// received it runs from 450 to 500, but in the first visit's free box, not yet paid out, from
    /// 500 to 550.
    /// </summary>
    void CountUp(GenericButton counter, int? balance, int received) =>
        counter.Component.label!.DOTextInt(Before(balance, received), Before(balance, received) + received, 0.3, static value =>
            StringHelpers.NumberFormat(value)
        );
}
