using System.Numerics;

namespace Quorzel;

/// <summary>
/// A row of cards or tiles in the player's hand: its children, in their order. The player puts them in order, carries
/// them into other rows, and plays them by letting them go outside or by tapping twice. What that means for the game,
/// its listeners know.
/// </summary>
public sealed partial class PlayableElementsController : Component
{
    const float Settling = 10,
        Raised = 0.75f,
        Arrived = 0.002f;

    /// <summary>Of one element, in the row's own units, as are all lengths here that say nothing else.</summary>
    public float elementWidth { get; set; } = 1;

    public float elementHeight { get; set; } = 2;

    /// <summary>What is left free of the screen's width, in units of the world.</summary>
    public float horizontalPadding { get; set; }

    /// <summary>The row lies right above the one that comes before it among its siblings.</summary>
    public bool siblingIndexBasedStacking { get; set; }

    public float stackingVerticalSpacing { get; set; }

    /// <summary>Between neighbours, where there is room for it.</summary>
    public float preferredSpacing { get; set; } = 0.2f;

    /// <summary>How fast elements go to their places, and the row to its scale.</summary>
    public float interpolationSpeed { get; set; } = 10;

    /// <summary>From the finger to the element that it holds, at the element's scale.</summary>
    public Vector3 selectionOffset { get; set; }

    public bool sortingAllowed { get; set; } = true;

    /// <summary>Elements may move to other rows that allow it too.</summary>
    public bool elementsTransferAllowed { get; set; } = true;

    /// <summary>The row shrinks until its elements have room.</summary>
    public bool scaleControllerToFitElements { get; set; }

    /// <summary>All such rows are as small as the smallest.</summary>
    public bool unifyScalingAcrossControllers { get; set; }

    public float minScale { get; set; } = 0.8f;

    public float maxScale { get; set; } = 1;

    /// <summary>Takes what is carried out of every row; none for the scene itself.</summary>
    public Transform? parentOfDisconnectedElement { get; set; }

    /// <summary>An element that stands out of the row, because it was chosen.</summary>
    public SceneObject? raisedElement { get; set; }

    /// <summary>Elements may be played. Put in order they can be in any case.</summary>
    public bool controllerEnabled { get; private set; } = true;

    [ReturnsAlive]
    SortingGroup sortingGroup => Object.Get<SortingGroup>()!;

    public void EnableController() => controllerEnabled = true;

    public void DisableController() => controllerEnabled = false;

    protected override void WhenCreated()
    {
        Object.GetOrAdd<SortingGroup>();
        Object.Components.Add(backKey = new() { Enabled = false, Close = PutBack });
    }

    protected override void WhenEnabled()
    {
        if (elementsTransferAllowed)
            together.Value.Rows.Add(this);
    }

    protected override void WhenDisabled()
    {
        together.Value.Rows.Remove(this);
        DeSelectSelectedElement();
    }

    protected override void Step()
    {
        Measure();
        Stack();
        if (PickUpOrSettle())
            return;
        Drag();
        if (scaleControllerToFitElements)
            Transform.LocalScale = Motion.Blend(Transform.LocalScale, new(TargetScale), Time.Delta * interpolationSpeed);
    }

    /// <summary>Whether an element was picked up. Until then, all that are not held go to their places.</summary>
    bool PickUpOrSettle()
    {
        var canPickUp = Pointer.WentDown && !IsCovered();
        var isPickedUp = false;
        for (var i = 0; i < Object.ChildCount; i++)
        {
            var element = Object.Children[i];
            // Of those that overlap, the last one lies on top.
            if (canPickUp && SlotOf(i).Contains(Pointed) && MayPickUp(element))
                isPickedUp |= Select(element, i);
            else if (!isPickedUp)
                Settle(element, i);
        }
        return isPickedUp;
    }

    void Settle(SceneObject element, int index)
    {
        if (element != currentSelectedElement)
            element.Transform.LocalPosition = Near(
                element.Transform.LocalPosition,
                new(PlaceOf(index), element == raisedElement ? Raised : 0, 0),
                interpolationSpeed
            );
        element.Transform.LocalScale = Near(element.Transform.LocalScale, Vector3.One, Settling);
    }

    /// <summary>What has almost arrived is there, and rests.</summary>
    static Vector3 Near(Vector3 from, Vector3 to, float speed) =>
        Vector3.DistanceSquared(from, to) < Arrived * Arrived ? to : Motion.Blend(from, to, Time.Delta * speed);
}
