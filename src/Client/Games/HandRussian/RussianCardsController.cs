using Quorzel.Games.Cards;

namespace Quorzel.Games.HandRussian;

/// <summary>The player's hand. Its cards can always be put in order, and leave it only for the grid.</summary>
sealed class RussianCardsController : PlayableCardsController
{
    protected override bool CanDrop(CardInfo card) => RussianMovementController.Instance.HasTarget;

    protected override bool IsInteractable(CardInfo card) => true;

    protected override bool HasValidPlay() => true;

    protected override bool PlaysOneCard => false;

    /// <summary>Two taps play nothing.</summary>
    protected override void HandleRefusal()
    {
        if (RussianMovementController.Instance.IsOverGrid && GameStore.IsMyTurn() && !GamesHelper.IWentDown())
            GameStore.gameModule!.ShowError("down_before_tarkeeb");
    }

    protected override bool IsAllowedToPlay() => GameStore.IAmPlaying() && GameStore.InState("in_hand");

    protected override void AnimatePredictivePlay(PlayableCard card) { }

    protected override void PlayCard(CardInfo card, bool isAutomated)
    {
        if (!isAutomated)
            RussianMovementController.Instance.Drop(card);
    }
}
