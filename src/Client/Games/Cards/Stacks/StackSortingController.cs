namespace Quorzel;

/// <summary>Lays out the cards below a stack object: gives each a place, an angle, a scale and an order.</summary>
public sealed partial class StackSortingController : Component
{
    public StacksType stackType { get; set; }

    /// <summary>Of the cards in this stack; 0 hides them.</summary>
    public float cardScale { get; set; } = 1;

    /// <summary>Between neighbours; they overlap where it is negative.</summary>
    public float spacing { get; set; }

    /// <summary>The radius of a fan.</summary>
    public float distance { get; set; } = 1;

    /// <summary>Where the cards of a hand come from. A hand needs one.</summary>
    public Transform? stackHoldCardsPos { get; set; }

    public bool useStackPosiioning { get; set; }

    public bool useStackScaling { get; set; }

    public int CurrentChildCount { get; private set; }

    [ReturnsAlive]
    public StackMarkerBounds? StackMarkerBounds => Object.Get<StackMarkerBounds>();

    [ReturnsAlive]
    public StackPositioning? StackPositioning => Object.Get<StackPositioning>();

    [ReturnsAlive]
    public StackScaling? StackScaling => Object.Get<StackScaling>();

    /// <param name="message">"reorder" when the player has moved a card within the hand, else empty.</param>
    public void ReSort(string message) => NotYet.Say("Laying out stacks");

    public void ReSort(bool includeInactive) => NotYet.Say("Laying out stacks");

    /// <param name="cardLayer">The drawing order of the first card.</param>
    public void ReSortCircleStack(int cardLayer) => NotYet.Say("Laying out stacks");
}
