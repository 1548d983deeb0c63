/*
 * Lets a list item be moved by pointer or arrow keys, with the sibling index as the one record of
 * the order. A press arms the item, and Step or OnBeginDrag starts the drag, whichever comes
 * first. From then on Step draws the item after the pointer and swaps it with a neighbour once it
 * has passed half a slot, while the list slides the others and the marker. Release ends the drag
 * and hands over to the list, which settles the items and raises the change signal.
 */
using System.Numerics;
using Quorzel.Haptics;

namespace Quorzel.Shared.UI.Generic;

/// <summary>An item of a <see cref="ReorderableList"/>: it follows the pointer, and changes places with whom it passes. The arrow keys move it, too.</summary>
public sealed class ReorderableListItem : Control, IDragHandler, IKeyHandler
{
    /// <summary>
    /// At 0, the first Step after a press already starts the drag, even if the pointer has not
    /// moved.
    /// </summary>
    const double TimeToActivate = 0,
        LiftTime = 0.4;
    /// <summary>
    /// A shadow that is a child of the lifted item ends at 1.04 × 0.96 = 0.9984, so it keeps almost
    /// its resting size while the item grows.
    /// </summary>
    const float Lifted = 1.04f,
        LiftedShadow = 0.96f,
        FollowTime = 0.05f;

    /// <summary>For the owner of the list.</summary>
    public string identifier = "";

    /// <summary>What moves: a child of the list.</summary>
    public Transform? mainRect;
    public TransparencyGroup? canvasGroup;

    /// <summary>Seen below the item while it is dragged.</summary>
    public RoundedImage? shadow;

    ReorderableList? parentList;
    bool pointerDown;
    double timeClicked;
    /// <summary>
    /// The first is the place of the slot now held and shifts with each swap made in a drag; the
    /// second is the pointer's distance from the item at the start, which keeps it from jumping;
    /// the third is carried from step to step by the smoothing.
    /// </summary>
    Vector2 initialPosition,
        positionOffset,
        velocity;

    [ReturnsAlive]
    public ReorderableList ParentList => parentList.OrNull() ?? (parentList = Object.GetInParents<ReorderableList>()!);

    /// <summary>
    /// The list reads this while arranging: a dragged item is left to the pointer, and the marker
    /// takes its slot instead.
    /// </summary>
    internal bool isDragging { get; private set; }

    /// <summary>On the way to its place; it may be growing or shrinking meanwhile.</summary>
    internal Tween? slide;

    /// <summary>Counted from 0: the first child of the list is no item.</summary>
    public int GetOrder() => mainRect!.Object.SiblingIndex - 1;

    /// <summary>
    /// Places the items at once, without a slide, and does not raise onOrderingChange.
    /// </summary>
    public void SetOrder(int order)
    {
        mainRect!.Object.SiblingIndex = order + 1;
        ParentList.ArrangeListItems();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        (pointerDown, timeClicked) = (true, Time.Game);
    }

    public void OnBeginDrag(PointerEvent pointer) => BeginDragging();

    /// <summary>Keeps the list around it from scrolling.</summary>
    public void OnDrag(PointerEvent pointer) { }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        // Must be cleared before the list is told, or its arranging would move the marker and
        // leave this item where it was let go.
        pointerDown = isDragging = false;
        Lift(false);
        ParentList.ListItemEndedDragging(this);
    }

    public void OnKey(Key key, KeyModifiers modifiers)
    {
        var step = key switch
        {
            Key.Up => -1,
            Key.Down => 1,
            _ => 0,
        };
        // Swap comes last because it changes the order; it is reached only for an arrow key
        // outside a drag, and at either end it returns false, so nothing is raised.
        if (step == 0 || isDragging || !Swap(step))
            return;
        ParentList.ArrangeListItemsAnimated();
        ParentList.onOrderingChange.Raise();
    }

    protected override void Step()
    {
        if (pointerDown && Time.Game - timeClicked >= TimeToActivate)
            BeginDragging();
        if (!isDragging)
            return;
        mainRect!.AnchoredPosition = Motion.Smooth(
            mainRect.AnchoredPosition,
            PointerInList - positionOffset,
            ref velocity,
            FollowTime,
            Time.Delta
        );
        // Y grows upwards, so a positive way leads to a lower sibling index.
        var way = mainRect.AnchoredPosition.Y - initialPosition.Y;
        var slot = ParentList.spacing + mainRect.Size.Y;
        var step = way > 0 ? -1 : 1;
        if (MathF.Abs(way) <= slot / 2 || !Swap(step))
            return;
        // Moves the reference by one slot, so the swap is not undone at once. With a slot of 120,
        // a way of -61 swaps downwards and becomes 59, which is below the 60 needed to swap back.
        initialPosition.Y -= slot * step;
        ParentList.ArrangeListItemsAnimated();
        QuorzelHaptics.Vibrate();
    }

    protected override void WhenDisabled()
    {
        pointerDown = isDragging = false;
        base.WhenDisabled();
    }

    Vector2 PointerInList
    {
        get
        {
            // This point and an anchored position may have different origins; the constant
            // difference cancels out, since positionOffset was measured in the same way.
            var point = ParentList.Transform.ToLocal(Pointer.WorldPosition);
            return new(point.X, point.Y);
        }
    }

    void BeginDragging()
    {
        if (isDragging)
            return;
        isDragging = true;
        // A slide still running would pull against the pointer. This has to precede Lift, whose
        // growing is a tween on the same transform.
        Tweens.Kill(mainRect!);
        initialPosition = mainRect!.AnchoredPosition;
        positionOffset = PointerInList - initialPosition;
        velocity = default;
        ParentList.ListItemBeganDragging(this);
        Lift(true);
    }

    /// <summary>Changes places with a neighbour, if there is one on that side.</summary>
    bool Swap(int step)
    {
        // Index 0 belongs to the marker, hence the lower limit of 1. Only the order changes here;
        // the caller has to arrange the list for it to be seen.
        var (place, item) = (mainRect!.Object.SiblingIndex + step, mainRect.Object);
        if (place < 1 || place >= item.Parent!.ChildCount)
            return false;
        item.SiblingIndex = place;
        return true;
    }

    void Lift(bool isUp)
    {
        if (isUp)
        {
            Canvas.Raise(mainRect!.Object);
        }
        else
        {
            mainRect!.Object.Get<RayTester>()?.Destroy();
            mainRect.Object.Get<Canvas>()?.Destroy();
        }
        // Ends the tweens of an earlier lift or drop, so that a quick release does not leave two
        // of them pulling the shadow both ways.
        Tweens.Kill(shadow!);
        Tweens.Kill(shadow!.Transform);
        mainRect.ScaleTo(isUp ? Lifted : 1, LiftTime).Ease(Ease.OutCubic);
        shadow.Transform.ScaleTo(isUp ? LiftedShadow : 1, LiftTime).Ease(Ease.OutCubic);
        shadow.FadeTo(isUp ? 1 : 0, LiftTime).Ease(Ease.OutCubic);
        QuorzelHaptics.Vibrate(TapticFeedbackType.SelectionFeedback);
    }
}
