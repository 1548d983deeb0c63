namespace Quorzel.Shared.UI.Generic;

/// <summary>A column whose items the player puts in order. They follow its first child, which marks the free place.</summary>
public sealed class ReorderableList : Component, ILayoutElement
{
    const double SlideTime = 0.2,
        FadeTime = 0.1;
    const float OthersAlpha = 0.5f;

    public float spacing;

    /// <summary>Lies where the dragged item will go.</summary>
    public Transform? placementIndicator;

    /// <summary>Raised at the end of every drag, whether or not the order is another.</summary>
    public Signal onOrderingChange { get; } = new();

    public LayoutSize SizeAlong(Axis axis) =>
        axis == Axis.Horizontal
            ? LayoutSize.None
            : LayoutSize.Fixed(MathF.Max(0, Items.Sum(item => item.mainRect!.Size.Y + spacing) - spacing));

    public void ArrangeListItems() =>
        Arrange(
            static (item, y) =>
            {
                if (!item.isDragging)
                    item.mainRect!.AnchoredPosition = new(0, y);
            }
        );

    public void ArrangeListItemsAnimated() =>
        Arrange(
            (item, y) =>
            {
                if (item.isDragging)
                    placementIndicator!.AnchoredPosition = new(0, y);
                else
                    item.slide = item.mainRect!.AnchoredMoveTo(new(0, y), SlideTime).Ease(Ease.OutBack);
            }
        );

    internal void ListItemBeganDragging(ReorderableListItem dragged)
    {
        placementIndicator!.Object.SetActive(true);
        placementIndicator.AnchoredPosition = dragged.mainRect!.AnchoredPosition;
        foreach (var item in Items.Where(item => item != dragged))
            item.canvasGroup!.FadeTo(OthersAlpha, FadeTime).Ease(Ease.OutCubic);
    }

    internal void ListItemEndedDragging(ReorderableListItem dragged)
    {
        placementIndicator!.Object.SetActive(false);
        foreach (var item in Items.Where(item => item != dragged))
        {
            Tweens.Kill(item.canvasGroup!);
            item.canvasGroup!.Alpha = 1;
        }
        ArrangeListItemsAnimated();
        onOrderingChange.Raise();
    }

    protected override void WhenStarted() => ArrangeListItems();

    List<ReorderableListItem> Items => Object.GetAllInChildren<ReorderableListItem>();

    void Arrange(Action<ReorderableListItem, float> place)
    {
        var y = 0f;
        foreach (var item in Items)
        {
            // A slide that is under way would win over the new place.
            if (!item.isDragging)
                item.slide?.Kill();
            place(item, y);
            y -= item.mainRect!.Size.Y + spacing;
        }
    }
}
