using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>
/// Lays out the cards below a stack object: gives each a place, an angle, a scale and an order. It does so whenever
/// their number or the way they lie has changed, and when it is asked to.
/// </summary>
public sealed partial class StackSortingController : Component
{
    /// <summary>How fast cards glide, turn and grow, unless a layout says otherwise.</summary>
    const float Glide = 0.1f,
        Turn = 0.2f,
        Growth = 5;

    float currentSpacing;
    StacksType currentStackType;
    bool initCards;
    int firstCardLayer;

    public StacksType stackType { get; set; }

    /// <summary>Of the cards in this stack; 0 hides them.</summary>
    public float cardScale { get; set; } = 1;

    /// <summary>Between neighbours; they overlap where it is negative.</summary>
    public float spacing { get; set; }

    /// <summary>The most cards that lie apart in a deck, a discard pile or a fan; 0 for any number.</summary>
    public int maxDeckCards { get; set; }

    /// <summary>Half the room for cards, in stacks that do not go by their bounds.</summary>
    public float stackBoundary { get; set; } = 2;

    /// <summary>From the stack's place to where its rows lie.</summary>
    public Vector2 shift { get; set; }

    /// <summary>Melds leave the drawing orders of their cards alone.</summary>
    public bool dontEditOrderLayerForCards { get; set; }

    public int gridRow { get; set; } = 2;

    public int gridColumn { get; set; } = 2;

    /// <summary>Where the cards of a hand come from. A hand needs one.</summary>
    public Transform? stackHoldCardsPos { get; set; }

    public bool useStackPosiioning { get; set; }

    public bool useStackScaling { get; set; }

    /// <summary>How many lay there when they were last laid out: another stack may take some before the frame is over.</summary>
    public int CurrentChildCount { get; private set; }

    [ReturnsAlive]
    public StackMarkerBounds? StackMarkerBounds => Object.Get<StackMarkerBounds>();

    [ReturnsAlive]
    public StackPositioning? StackPositioning => Object.Get<StackPositioning>();

    [ReturnsAlive]
    public StackScaling? StackScaling => Object.Get<StackScaling>();

    /// <param name="message">"reorder" when the player has moved a card within the hand, else empty.</param>
    public void ReSort(string message) => Sort(includeInactive: false);

    public void ReSort(bool includeInactive) => Sort(includeInactive);

    /// <param name="cardLayer">The drawing order of the first card.</param>
    public void ReSortCircleStack(int cardLayer)
    {
        firstCardLayer = cardLayer;
        Sort(includeInactive: false);
    }

    public void Sort(bool includeInactive)
    {
        CurrentChildCount = Object.ChildCount;
        // A hand that was emptied is dealt anew.
        initCards &= CurrentChildCount > 0;
        var cards = Object.GetAllInChildren<CardController>(includeInactive);
        if (cards.Count == 0)
            return;
        try
        {
            if (IsHand)
                Deal(cards);
            else
                Scale(cards);
            Lay(cards);
        }
        catch (Exception exception)
        {
            Analytics.Log("Catch sort: " + exception.Message);
            Analytics.LogException(exception);
            GameStore.ReloadAfterDrawing();
        }
    }

    protected override void WhenCreated()
    {
        if (useStackPosiioning)
            Object.GetOrAdd<StackPositioning>();
        if (useStackScaling)
            Object.GetOrAdd<StackScaling>();
        if (stackType == StacksType.NewCircleStacker && !GamesHelper.ShouldUseTheNewCircleStacker())
        {
            stackType = StacksType.CircleStack;
            Transform.LocalPosition = Transform.LocalPosition with { Y = 0 };
        }
        Note();
    }

    protected override void LateStep()
    {
        if (Object.ChildCount == CurrentChildCount && spacing == currentSpacing && stackType == currentStackType)
            return;
        Note();
        Sort(includeInactive: false);
    }

    bool IsHand =>
        stackType is StacksType.PlayerStack or StacksType.CircleStack or StacksType.PlayerStackTwoRows or StacksType.NewCircleStacker;

    void Note() => (CurrentChildCount, currentSpacing, currentStackType) = (Object.ChildCount, spacing, stackType);

    /// <summary>Cards grow out of the hold point: those of a new hand one after the other, those that were there before all at once.</summary>
    void Deal(List<CardController> cards)
    {
        if (initCards)
            return;
        var from = Transform.ToLocal(stackHoldCardsPos!.Position);
        var isNew = GameStore.HasChanged("round") || GameStore.GetOldStack(GameStore.MapStackNameToRealStackName(Object.Name)).Count == 0;
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].CardScaling.SetScaleZero();
            cards[i].CardPositioning.MoveToPosQuickly(from);
            cards[i].CardPositioning.DealAfter(isNew ? i * Theme.Motion.BetweenDeals : 0);
        }
        initCards = true;
    }

    void Scale(List<CardController> cards)
    {
        foreach (var card in cards)
        {
            if (stackHoldCardsPos is { } from)
                card.CardPositioning.MoveToPosQuickly(Transform.ToLocal(from.Position));
            if (!card.CardScaling.IsCardFreeze)
                card.CardScaling.SetScale(cardScale, saveToStackScale: true, keepScale: false, Growth);
        }
    }
}
