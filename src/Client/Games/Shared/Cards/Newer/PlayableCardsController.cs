using System.Numerics;
using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.Cards;

/// <summary>
/// The player's own hand at a newer table, in one row or two. A card is played by letting it go outside the hand or by tapping it
/// twice, and can be chosen in the same way before the turn comes. What that means, each game says.
/// </summary>
public abstract partial class PlayableCardsController : EngineStateBehaviour, IDealingReceiver
{
    const float Growth = 5,
        Turn = 0.2f;

    static readonly PerRun<PlayableCardsController?> latest = new(() => null);

    readonly Dictionary<int, PlayableCard> cardObjectReference = [];
    PlayableCard? selectedCardForPrePlay;

    [ReturnsAlive]
    public static PlayableCardsController? Instance => latest.Value.OrNull();

    public required PlayableElementsController controllerRow1 { get; init; }

    public PlayableElementsController? controllerRow2 { get; init; }

    /// <summary>Other cards are in the hand, or in another order.</summary>
    public Signal OnUpdatedCards { get; } = new();

    public Vector3 Position => controllerRow1.Transform.Position;

    public string StackName => CardsHelper.PlayerStackId(RealIndex);

    public int RealIndex => GameStore.GetMyIndex();

    /// <summary>The cards in the hand.</summary>
    protected IReadOnlyCollection<PlayableCard> PlayerCards => cardObjectReference.Values;

    IEnumerable<PlayableElementsController> Rows => controllerRow2 == null ? [controllerRow1] : [controllerRow1, controllerRow2];

    [KeyChangeEvent("change:gs:hs:stacks", "change:gs:hs:threw", "change:gs:fake_turn")]
    public void OnPlayerStackChange()
    {
        if (!CardsManager.IsReady || CardsHelper.GetMyStack() is not { } hand)
            return;
        foreach (var card in PlayerCards.Where(card => !hand.Any(held => held.id == card.Card.ID)).ToArray())
            Release(card, isAutomated: true);
        if (ShouldPullCards())
            ReceiveCards(hand);
        ToggleTurnBasedInteractAbility();
    }

    [KeyChangeEvent("change:gs:hs:player_turn")]
    public void OnTurnChange() => ToggleTurnBasedInteractAbility();

    public void ReceiveCards(CardInfo[] cards)
    {
        foreach (var info in cards)
        {
            var card = CardsManager.GetCard(info.id!.Value);
            if (PlayableElementsController.IsHeld(card.Object))
                continue;
            if (
                !cardObjectReference.TryAdd(card.Card.ID, card)
                && card.cardInfo == info
                && Rows.Any(row => card.Object.Parent == row.Object)
            )
                continue;
            card.SetCardValue(info, isMini: false);
            card.PredictivePlay = false;
            Take(card);
        }
        Arrange();
    }

    /// <summary>The card lies elsewhere now, whatever the server knows.</summary>
    public void GiveAway(PlayableCard card)
    {
        PlayableElementsController.OnElementDestroyedExternally(card.Object);
        cardObjectReference.Remove(card.Card.ID);
    }

    /// <summary>Whether the card may leave the hand now.</summary>
    protected abstract bool CanDrop(CardInfo card);

    /// <summary>Whether the card does nothing but leave the hand.</summary>
    protected virtual bool IsBurnPlay(CardInfo card) => false;

    /// <summary>Whether the card looks as if it could be played.</summary>
    protected virtual bool IsInteractable(CardInfo card) => CanDrop(card) || ForceRelease();

    protected abstract bool HasValidPlay();

    /// <summary>After it the server has to answer before there is another one.</summary>
    protected virtual bool PlaysOneCard => true;

    /// <summary>The card may leave the hand although it can't be played.</summary>
    protected virtual bool ForceRelease() => false;

    /// <summary>It is the player's turn, and there is nothing to play.</summary>
    protected virtual void HandleNoValidPlay() { }

    /// <summary>The player wants to play a card that must stay in the hand.</summary>
    protected virtual void HandleRefusal() => GameStore.gameModule?.PlayGameSound("invalid_card_move", false, 0);

    /// <param name="isAutomated">The server has taken the card, so there is nothing to tell it.</param>
    protected abstract void PlayCard(CardInfo card, bool isAutomated);

    /// <summary>As if the player had dropped it.</summary>
    public void Play(CardInfo card) => PlayCard(card, isAutomated: false);

    /// <summary>Shows where the card goes before the server answers.</summary>
    protected abstract void AnimatePredictivePlay(PlayableCard card);

    protected virtual bool IsAllowedToPlay() => GameStore.IsMyTurn() && !GameStore.IsFakeTurn() && GameStore.InState("in_hand");

    protected virtual bool ShouldPullCards() => !CardsDealer.IsDealing;

    /// <summary>What lies over the cards while they can be played.</summary>
    protected virtual PlayableCard.ColorMaskType Mask => PlayableCard.ColorMaskType.None;

    protected override void WhenCreated()
    {
        latest.Value = this;
        base.WhenCreated();
    }

    protected override void WhenEnabled()
    {
        Listen(PlayableElementsController.OnElementTappedOnce, OnTappedOnce);
        Listen(PlayableElementsController.OnElementDoubleTapped, OnDoubleTapped);
        Listen(PlayableElementsController.OnElementDoubleTappedPrePlay, PrePlayCard);
        Listen(PlayableElementsController.OnSelectionReturned, OnControllerSelectionRelease);
        Listen(PlayableElementsController.OnSelectedElementMove, OnSelectedCardMove);
        Listen(PlayableElementsController.ElementDisconnectValidation, ValidateCardDisconnection);
        base.WhenEnabled();
    }

    /// <summary>A card that was played but not taken comes back.</summary>
    protected override void Restore()
    {
        base.Restore();
        DeActivatePrePlay();
        cardObjectReference.Clear();
        OnPlayerStackChange();
    }

    protected override void WhenStarted() => Restore();

    void Take(PlayableCard card)
    {
        if (Rows.All(row => card.Object.Parent != row.Object))
            card.Object.SetParent(RowFor(card).Object);
        card.Card.CardPositioning.ResetFlags();
        card.Card.CardScaling.ForceSetScale(1, Growth);
        card.Card.CardRotating.RotateCard(0, Turn);
        card.Card.SetSortingLayerName("InGame");
        card.Card.SetSortingOrder(0);
    }

    /// <summary>Lets the player play, or plays what was chosen in advance.</summary>
    void ToggleTurnBasedInteractAbility(bool forceDisable = false)
    {
        var isAllowed = !forceDisable && IsAllowedToPlay();
        if (isAllowed && selectedCardForPrePlay != null)
        {
            var chosen = selectedCardForPrePlay;
            DeActivatePrePlay();
            if (CanDrop(chosen.cardInfo!) && !IsBurnPlay(chosen.cardInfo!))
            {
                Release(chosen, isAutomated: false);
                return;
            }
        }
        if (isAllowed)
            PlayableElementsController.EnableAllControllers();
        else
            PlayableElementsController.DisableAllControllers();
        foreach (var card in PlayerCards)
            card.SetInteractAbility(isAllowed && IsInteractable(card.cardInfo!), isAllowed ? Mask : PlayableCard.ColorMaskType.None);
        if (isAllowed && PlayerCards.Count > 0 && !HasValidPlay())
            HandleNoValidPlay();
    }

    /// <returns>False if the card stays in the hand.</returns>
    bool Release(PlayableCard card, bool isAutomated)
    {
        if (!isAutomated && !CanDrop(card.cardInfo!) && !ForceRelease())
        {
            HandleRefusal();
            return false;
        }
        if (selectedCardForPrePlay == card)
            DeActivatePrePlay();
        GiveAway(card);
        if (!isAutomated)
        {
            AnimatePredictivePlay(card);
            ToggleTurnBasedInteractAbility(forceDisable: PlaysOneCard);
        }
        PlayCard(card.cardInfo!, isAutomated);
        return true;
    }

    bool ValidateCardDisconnection(SceneObject element)
    {
        DeActivatePrePlay();
        return element.Get<PlayableCard>() is not { } card || Release(card, isAutomated: false);
    }

    void OnTappedOnce(SceneObject element)
    {
        if (element.Get<PlayableCard>()?.cardInfo is { } card && IsInteractable(card))
            RaycastInputController.OnTappedOnce.Raise();
    }

    void OnDoubleTapped(SceneObject element)
    {
        if (element.Get<PlayableCard>() is { } card)
            Release(card, isAutomated: false);
    }

    void PrePlayCard(SceneObject element)
    {
        DeActivatePrePlay();
        if (!GameStore.IAmPlaying() || !GameStore.InState("in_hand") || GameStore.gameModule?.ShouldHavePreDrop() != true)
            return;
        selectedCardForPrePlay = element.Get<PlayableCard>();
        foreach (var row in Rows)
            row.raisedElement = element;
    }

    void DeActivatePrePlay()
    {
        selectedCardForPrePlay = null;
        foreach (var row in Rows)
            row.raisedElement = null;
    }

    /// <summary>A card that was refused is back among the others only then.</summary>
    void OnControllerSelectionRelease(SceneObject element) =>
        CallLater(
            () =>
            {
                Note();
                OnUpdatedCards.Raise();
            },
            0
        );

    /// <summary>Whoever touches a card thinks again.</summary>
    void OnSelectedCardMove(SceneObject element, Vector3 pointer) => DeActivatePrePlay();
}
