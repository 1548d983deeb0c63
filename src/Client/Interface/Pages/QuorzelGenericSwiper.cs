/*
 * Keeps one item of a row chosen and brings it to the middle through the value of a scroll bar.
 * LayOut assigns the items their resting values between 0 and 1; scrolling then lets GetSelected
 * choose the item nearest the current value, and Step eases the bar to the chosen one's resting
 * value. ChangeContent chooses directly and holds GetSelected off on the way. The scroll view and
 * the bar must be set before any of this runs.
 */
namespace Quorzel;

/// <summary>Items side by side, of which the one in the middle is chosen: by dragging, or by code.</summary>
public class QuorzelGenericSwiper : Component
{
    const float SlowEnough = 400,
        IdleAlpha = 0.5f,
        IdleSize = 0.75f,
        FadeTime = 0.2f,
        ScaleTime = 0.35f;

    public ScrollBar? horizontalScrollbar;
    public ScrollView? scrollRect;
    public SceneObject[]? Content;

    /// <summary>Items show whether they are chosen.</summary>
    public bool animate;
    public int selectedSort = 2;

    readonly List<Action<int>> onChangeContent = [];
    readonly List<Action> onInitializedContent = [];
    /// <summary>
    /// Resting values of the bar, not widths: five items have 0, 0.25, 0.5, 0.75 and 1.
    /// </summary>
    readonly List<float> contentWidth = [];
    int currentSelected;
    /// <summary>
    /// The first is the gap between two resting values. The second counts the seconds of easing; at
    /// 1 or more Step leaves the bar alone.
    /// </summary>
    float distance,
        animationTimer;
    /// <summary>
    /// Set while the bar eases to an item chosen by code, so that those passed on the way are not
    /// chosen; Step lifts it when the time is up or the content moves fast.
    /// </summary>
    bool isForceMode;

    public int CurrentIndex => currentSelected;

    /// <summary>
    /// Starts again with the middle item and calls the initialised callbacks. An empty array is
    /// only stored.
    /// </summary>
    public SceneObject[] Childs
    {
        set
        {
            Content = value;
            if (value.Length > 0)
                LayOut();
        }
    }

    public void OnChange(Action<int> callback) => onChangeContent.Add(callback);

    public void RemoveOnChange(Action<int> callback) => onChangeContent.Remove(callback);

    public void OnInitialized(Action callback) => onInitializedContent.Add(callback);

    public void ChangeContent(int index) => ChangeContent(index, true);

    /// <param name="forceMode">On the way there, no other item is chosen.</param>
    public void ChangeContent(int index, bool forceMode)
    {
        (isForceMode, animationTimer) = (forceMode, 0);
        // The index must lie within Content, since Step looks up its resting value. Change
        // callbacks run in here, before the items are animated.
        Choose(index);
        if (animate)
        {
            for (var i = 0; i < Content!.Length; i++)
                AnimateChildren(Content[i], i == currentSelected);
        }
    }

    public void PreviousTicket() => ChooseBeside(-1);

    public void NextTicket() => ChooseBeside(1);

    /// <summary>
    /// Puts the easing at its end, so that Step does not pull against the finger.
    /// </summary>
    public void OnDragStart() => animationTimer = 1;

    public void OnDragEnd()
    {
        if (Content.IsNullOrEmpty())
            return;
        // Starts the easing anew, towards whichever item the drag has left chosen.
        animationTimer = 0;
        AnimateChildren(Content[currentSelected], true);
    }

    public void OnScrollChanged()
    {
        if (!isForceMode)
            GetSelected();
    }

    /// <summary>
    /// Canvas, group and the dimmable child are optional; an item without them only changes its
    /// size.
    /// </summary>
    public virtual void AnimateChildren(SceneObject child, bool isSelected, bool isClickMode = false)
    {
        if (!animate)
            return;
        if (child.Get<Canvas>() is { } canvas)
        {
            canvas.OverridesSorting = isSelected;
            if (isSelected)
                canvas.SortingOrder = selectedSort;
        }
        child.FindDeepChild("QGSDimmable")?.SetActive(!isSelected);
        child.Get<TransparencyGroup>()?.FadeTo(isSelected ? 1 : IdleAlpha, FadeTime);
        child.Transform.ScaleTo(isSelected ? 1 : IdleSize, ScaleTime);
    }

    protected override void WhenCreated()
    {
        scrollRect!.DragStarted.AddListener(OnDragStart);
        scrollRect.DragEnded.AddListener(OnDragEnd);
        scrollRect.Moved.AddListener(_ => OnScrollChanged());
        if (!Content.IsNullOrEmpty())
            LayOut();
    }

    protected override void Step()
    {
        if (Content is not { Length: > 1 })
            return;
        // Waits while a drag or a fast glide is moving the content; easing sets in once it has
        // slowed down.
        if (MathF.Abs(scrollRect!.Velocity.X) > SlowEnough || animationTimer >= 1)
        {
            isForceMode = false;
            return;
        }
        animationTimer += Time.Delta;
        var value = horizontalScrollbar!.Value;
        // The share of the remaining way grows with the timer: with 0.5 to go, a timer of 0.1
        // moves the bar by 0.05. At 1 it lands exactly on the resting value.
        horizontalScrollbar.Value = value + (contentWidth[currentSelected] - value) * Math.Clamp(animationTimer, 0, 1);
    }

    /// <summary>
    /// Does nothing at the ends, as there is no wrapping round, nor when horizontal scrolling is
    /// off.
    /// </summary>
    void ChooseBeside(int way)
    {
        var next = currentSelected + way;
        if (scrollRect!.Horizontal && next >= 0 && next < (Content?.Length ?? 0))
            ChangeContent(next);
    }

    void LayOut()
    {
        var count = Content!.Length;
        // A single item would otherwise lead to a division by zero.
        distance = count == 1 ? 1 : 1f / (count - 1);
        contentWidth.Clear();
        contentWidth.AddRange(Enumerable.Range(0, count).Select(i => i * distance));
        // Opens on the middle item, or the one left of the middle for an even count: index 2 of
        // five, index 1 of four.
        ChangeContent((count + 1) / 2 - 1, true);
        onInitializedContent.ForEach(static callback => callback());
    }

    void GetSelected()
    {
        var at = horizontalScrollbar!.Value;
        for (var i = 0; i < (Content?.Length ?? 0); i++)
        {
            // With five items, one is chosen within 0.125 of its resting value, so 0.3 gives index
            // 1. Exactly halfway neither neighbour qualifies and the former choice stands. A
            // single item skips the test.
            if (Content!.Length > 1 && MathF.Abs(at - contentWidth[i]) >= distance / 2)
            {
                AnimateChildren(Content[i], false);
                continue;
            }
            if (i == currentSelected)
                continue;
            AnimateChildren(Content[i], true);
            // Ends the glide, so the speed drops below the limit above which Step holds back.
            scrollRect!.StopMovement();
            Choose(i);
        }
    }

    void Choose(int index)
    {
        currentSelected = index;
        // Goes through a copy, so that a callback may add or remove callbacks. The index is set
        // beforehand, so they already read the new CurrentIndex.
        foreach (var callback in onChangeContent.ToArray())
            callback(index);
    }
}
