using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.Cards;

/// <summary>
/// Shows the stack of the state that its object is named after. A card that comes from elsewhere is the same object, and glides here;
/// the <see cref="StackPlacer"/> beside it says where to.
/// </summary>
public class StackRenderer : EngineStateBehaviour
{
    const float Glide = 0.16f,
        Turn = 0.2f,
        Growth = 5;

    bool isFirst = true;

    /// <summary>How many cards are seen, those on top; −1 for all.</summary>
    public int maxCount { get; init; } = -1;

    public int startSortingOrder { get; init; }

    /// <summary>Shows the small faces that melds have.</summary>
    public bool isMini { get; init; }

    public string layer { get; init; } = "InGame";

    /// <summary>Other cards lie here than before.</summary>
    public Signal OnUpdateStack { get; } = new();

    public CardInfo[] CurrentCardsInfo { get; private set; } = [];

    public PlayableCard[] CurrentCards { get; private set; } = [];

    [ReturnsAlive]
    protected StackPlacer Placer => Object.Get<StackPlacer>()!;

    /// <summary>In the state.</summary>
    public string StackName => GameStore.MapStackNameToRealStackName(Object.Name);

    [KeyChangeEvent("change:gs:hs:stacks", Behavior = TriggerBehaviour.Instant)]
    public void OnStackChange()
    {
        if (CardsManager.IsReady && ShouldPullCards() && CardsHelper.GetStack(StackName) is { } cards)
            PullCards(cards);
    }

    public virtual void PullCards(CardInfo[] cards)
    {
        if (!CardsHelper.HasChanged(CurrentCardsInfo, cards))
            return;
        var (before, shown) = (CurrentCardsInfo, CardsManager.GetCards(cards));
        for (var i = 0; i < shown.Length; i++)
        {
            var card = shown[i];
            card.NewToStack = !card.PredictivePlay && !CardsHelper.ContainsCard(before, cards[i]);
            card.SetCardValue(cards[i], isMini);
            Place(card, i, shown.Length);
            card.PredictivePlay = false;
            card.Card.IsBuried = maxCount > 0 && i < shown.Length - maxCount;
        }
        (CurrentCardsInfo, CurrentCards) = (cards, shown);
        OnPullCards();
        isFirst = false;
        OnUpdateStack.Raise();
    }

    /// <summary>The player plays a card, and sees it here before the server answers.</summary>
    public void AnimateToSelf(PlayableCard card)
    {
        card.PredictivePlay = true;
        SoundManager.PlaySound("Shared/CardThrow_1");
        Place(card, CurrentCards.Length, CurrentCards.Length + 1);
    }

    protected virtual bool ShouldPullCards() => true;

    protected virtual void OnPullCards() { }

    protected override void Restore()
    {
        base.Restore();
        (CurrentCardsInfo, isFirst) = ([], true);
        OnStackChange();
    }

    /// <summary>The cards are there only now.</summary>
    protected override void WhenStarted() => Restore();

    void Place(PlayableCard card, int index, int count)
    {
        var (pose, moved) = (Placer.PoseOf(card.Card.ID, index, count), card.Card);
        moved.Object.SetParent(Object);
        moved.SetSortingLayerName(layer);
        moved.SetSortingOrder(startSortingOrder + index);
        moved.CardRotating.RotateCard(pose.Angle, Turn);
        moved.CardScaling.ForceSetScale(pose.Scale, Growth);
        if (isFirst)
        {
            moved.CardPositioning.MoveToPosQuickly(pose.Place);
            moved.CardScaling.SetToTargetScaleInstantly();
        }
        else
        {
            moved.CardPositioning.MoveToPos(pose.Place, Glide);
        }
    }
}
