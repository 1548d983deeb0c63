/*
 * Moves a row of pages so that one of them is current, by drag, by mark or by code. A drag notes
 * the scroll position at its start and end, and ChangeThePage derives the target from the two;
 * GoToPage is given its target. Both go through TurnTo, which updates marks and currentPage, and
 * Snap, which slides the content and reports focus on arrival. WhenCreated collects the pages and
 * connects the listeners, so scroll and content must be set before it runs.
 */
using System.Globalization;

namespace Quorzel;

/// <summary>Pages side by side. A drag turns one of them, however far it went, and the content always comes to rest on a page.</summary>
public sealed class QuorzelGenericSlider : Component
{
    const float SnapTime = 0.1f,
        MarkTime = 0.15f,
        OpenMarkSize = 1.55f,
        LeastDrag = 0.04f;

    public ScrollView? scroll;
    public Transform? content;
    public Sprite? filledRadioButton,
        emptyRadioButton;
    public int deafultPage;
    public float pageWidth = 1080;
    public float spacingBetweenPages;
    public List<QuorzelSliderPage> pages = [];

    /// <summary>A mark for each page.</summary>
    public List<Button> buttons = [];
    public Button? pagePaginationButton;
    public Transform? buttonsHolder;

    /// <summary>Without it, the page follows wherever the content is let go.</summary>
    public bool pageSnapping = true;

    int currentPage;
    /// <summary>
    /// The first is set while a slide begun by GoToPage is under way and holds off further calls; a
    /// new drag lifts it. The second remembers that a page still has to be told of its focus once
    /// the slide ends.
    /// </summary>
    bool stopTransitions,
        isFocusDue;
    /// <summary>
    /// These hold the scroll view's horizontal position at the start and end of a drag, not the
    /// pointer's.
    /// </summary>
    float mousePosDownX,
        mousePosUpX;
    Action<int>? onPageChangeCallback;
    Tween? snapping;

    public int GetNumberOfPages() => pages.Count;

    /// <summary>The page nearest to where the content is.</summary>
    public int GetCurrentPage() => (int)MathF.Round((content!.Object.ChildCount - 1) * scroll!.HorizontalPosition, MidpointRounding.ToEven);

    /// <summary>
    /// Holds a single callback: another one replaces it, and null removes it.
    /// </summary>
    public void OnPageChangeCallback(Action<int>? callback) => onPageChangeCallback = callback;

    /// <summary>
    /// Ignored for a number out of range, with scrolling disabled, or during an earlier slide of
    /// this kind. The callback runs as the slide starts, before OnPageFocus, and also when the page
    /// is already the current one.
    /// </summary>
    public void GoToPage(int pageNumber)
    {
        if (pageNumber < 0 || pageNumber >= pages.Count || !scroll!.Enabled || stopTransitions)
            return;
        stopTransitions = isFocusDue = true;
        TurnTo(pageNumber);
        Snap();
        onPageChangeCallback?.Invoke(currentPage);
    }

    /// <summary>
    /// Registers the page and copies a button for it, but does not put it into the content;
    /// pagePaginationButton and buttonsHolder must be set. The first page has index 0 and the label
    /// 1.
    /// </summary>
    public void AddPage(QuorzelSliderPage page)
    {
        var index = pages.Count;
        page.parentSlider = this;
        pages.Add(page);
        var button = pagePaginationButton!.Object.Copy(buttonsHolder!.Object).Get<Button>()!;
        button.Object.SetActive(true);
        if (button.Object.GetInChildren<RichLabel>() is { } number)
            number.Text = (index + 1).ToString(CultureInfo.InvariantCulture);
        button.Clicked.AddListener(() => GoToPage(index));
        buttons.Add(button);
    }

    /// <summary>The page that a drag leads to.</summary>
    public int PageToSnapTo()
    {
        if (!pageSnapping)
            return GetCurrentPage();
        var moved = mousePosUpX - mousePosDownX;
        // With four pages a drag must cover 0.04 / 4 = 0.01 of the scroll range to count. From
        // page 1, both 0.33 to 0.4 and 0.33 to 0.9 lead to page 2; beyond the ends the page stays.
        return MathF.Abs(moved) < LeastDrag / pages.Count ? currentPage : Math.Clamp(currentPage + MathF.Sign(moved), 0, pages.Count - 1);
    }

    public void ChangeThePage()
    {
        var target = PageToSnapTo();
        mousePosDownX = 0;
        var isOther = target != currentPage;
        isFocusDue |= isOther;
        if (isOther)
            TurnTo(target);
        // Also done when the page stays the same, so that a drag too short to turn it slides back.
        if (pages[target].snap)
        {
            scroll!.StopMovement();
            Snap();
        }
        if (isOther)
            onPageChangeCallback?.Invoke(currentPage);
    }

    public void OnStartDragBro()
    {
        // The old slide would pull against the drag. Its completion would have lifted
        // stopTransitions, so that is done here.
        snapping?.Kill();
        stopTransitions = false;
        mousePosDownX = scroll!.HorizontalPosition;
    }

    public void OnEndDragBro()
    {
        mousePosUpX = scroll!.HorizontalPosition;
        ChangeThePage();
    }

    public void Changing(System.Numerics.Vector2 position)
    {
        // Matters only without page snapping, where the current page follows the scrolling as it
        // happens.
        if (!stopTransitions && pages.Count > 1 && !pageSnapping && GetCurrentPage() != currentPage)
            ChangeThePage();
    }

    protected override void WhenCreated()
    {
        // A list filled beforehand is kept if it matches the number of children. Otherwise active
        // children with a page component count: with three children of which one is inactive, two
        // pages are found and scrolling stays off.
        if (pages.Count == 0 || pages.Count != content!.Object.ChildCount)
            pages =
            [
                .. content!
                    .Object.Children.Where(static child => child.ActiveSelf)
                    .Select(static child => child.Get<QuorzelSliderPage>())
                    .OfType<QuorzelSliderPage>(),
            ];
        foreach (var page in pages)
            page.parentSlider = this;
        // What is no page can't be turned.
        scroll!.Enabled = pages.Count == content.Object.ChildCount;
        for (var i = 0; i < buttons.Count && i < pages.Count; i++)
        {
            // A copy for each round, since the listeners would otherwise share the loop variable
            // and see its final value.
            var page = i;
            buttons[i].Object.SetActive(true);
            buttons[i].Clicked.AddListener(() => GoToPage(page));
        }
        scroll.DragStarted.AddListener(OnStartDragBro);
        scroll.DragEnded.AddListener(OnEndDragBro);
        scroll.Moved.AddListener(Changing);
        GoToPage(deafultPage);
    }

    void TurnTo(int page)
    {
        // The old mark is emptied before the new one is filled, so that it ends up filled when
        // both are the same, as on opening page 0.
        Mark(currentPage, emptyRadioButton, 1);
        Mark(page, filledRadioButton, OpenMarkSize);
        if (page != currentPage)
            pages[currentPage].OnPageUnfocus();
        currentPage = page;
    }

    void Snap()
    {
        // For page 2 with a width of 1080 and no spacing the content goes to x = -2160.
        snapping?.Kill();
        // Past an end, the view would glide back as well.
        snapping = content!
            .AnchoredMoveXTo(-(pageWidth + spacingBetweenPages) * currentPage, SnapTime)
            .Ease(Ease.Linear)
            .OnStep(scroll!.StopMovement)
            .OnComplete(() =>
            {
                stopTransitions = false;
                if (isFocusDue)
                    pages[currentPage].OnPageFocus();
                isFocusDue = false;
            });
    }

    void Mark(int page, Sprite? sprite, float size)
    {
        // There may be fewer marks than pages; those without one are turned all the same.
        if (page >= buttons.Count)
            return;
        if (buttons[page].Target is Image picture)
            picture.Sprite = sprite;
        buttons[page].Transform.ScaleTo(size, MarkTime);
    }
}

/// <summary>A page of a slider.</summary>
public class QuorzelSliderPage : Component
{
    public QuorzelGenericSlider? parentSlider;

    /// <summary>The slider comes to rest on it after a drag.</summary>
    public bool snap = true;

    /// <summary>
    /// Called when the slide has ended, not when a short drag returns to the same page. GoToPage
    /// with the current page calls it again without an unfocus between.
    /// </summary>
    public virtual void OnPageFocus() { }

    /// <summary>
    /// Called as the turn begins, while this page is still in view.
    /// </summary>
    public virtual void OnPageUnfocus() { }
}
