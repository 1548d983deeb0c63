using Quorzel.Games.Cards;

namespace Quorzel.Games.Zadezuza;

/// <summary>The player's hand. A card that moves a marble may be thrown; if there is none, or the player has to, any card is burnt.</summary>
sealed class ZadezuzaCardsController : PlayableCardsController
{
    static bool MustBurn => (bool)GameStore.Read("hs.next_should_burn", false);

    protected override PlayableCard.ColorMaskType Mask =>
        HasValidPlay() && !MustBurn ? PlayableCard.ColorMaskType.None : PlayableCard.ColorMaskType.Burn;

    protected override bool CanDrop(CardInfo card) => MustBurn || ZadezuzaValidator.ActionsFor(card.val).Length > 0;

    protected override bool IsBurnPlay(CardInfo card) => MustBurn || ZadezuzaValidator.ActionsFor(card.val).Length == 0;

    protected override bool HasValidPlay() => ZadezuzaValidator.HasValidPlay;

    protected override bool ForceRelease() => MustBurn || (ZadezuzaValidator.ValidActions.Length > 0 && !HasValidPlay());

    protected override void HandleNoValidPlay()
    {
        if (MustBurn || ZadezuzaManager.Instance.IsDecided)
            return;
        var isWaiting = ZadezuzaManager
            .Instance.Marbles.Where(static marble => marble.PlayerId == GameStore.GetMyIndex())
            .All(static marble => marble.CurrentPos < 0);
        ZadezuzaTextPrompt.Show(isWaiting ? "games.zadezuza.nobody_down" : "games.zadezuza.no_valid_moves", shouldStay: true);
    }

    protected override bool IsAllowedToPlay() => base.IsAllowedToPlay() && !ZadezuzaHelper.HasThrown;

    protected override void PlayCard(CardInfo card, bool isAutomated)
    {
        if (isAutomated)
            return;
        ZadezuzaTextPrompt.Hide();
        ZadezuzaActions.PlayCard(card.id!.Value, RealIndex);
    }

    protected override void AnimatePredictivePlay(PlayableCard card)
    {
        card.SetInteractAbility(true, IsBurnPlay(card.cardInfo!) ? PlayableCard.ColorMaskType.Burn : PlayableCard.ColorMaskType.None);
        CardsManager.GetStack(CardsHelper.FireStackId)!.AnimateToSelf(card);
    }

    [KeyChangeEvent("change:gs:hs:player_turn")]
    public void OnPlayerTurnChange()
    {
        // The turn may have gone on without the player.
        if (!GameStore.IsMyTurn() || IsAllowedToPlay())
            ZadezuzaTextPrompt.Hide();
        if (MustBurn && IsAllowedToPlay())
            ZadezuzaTextPrompt.Show("games.zadezuza.should_burn_card", shouldStay: true);
    }
}
