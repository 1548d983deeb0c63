using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>Items to swipe through, the chosen one in the middle and larger: `new Swiper("Rooms", 300, 400, room, another)`.</summary>
sealed class Swiper : KitObject
{
    readonly SceneObject content;
    readonly float itemWidth,
        height;

    public Swiper(string name, float itemWidth, float height, params SceneObject[] items)
        : base(name)
    {
        (this.itemWidth, this.height) = (itemWidth, height);
        var row = new HorizontalGroup();
        content = new SceneObject("Items")
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(0, 1),
                Pivot = new(0, 0.5f),
            },
            Components =
            {
                row,
                new ContentFitter { Width = Fit.Preferred },
            },
        };
        Add(items);
        // Nothing of it is seen: it only says how far the row has moved.
        var bar = new ScrollBar { Interactable = false };
        Component = new QuorzelGenericSwiper
        {
            scrollRect = new ScrollView
            {
                Content = content.Transform,
                Vertical = false,
                HorizontalBar = bar,
            },
            horizontalScrollbar = bar,
            Content = items,
            animate = true,
        };
        Components.Add(new ReadingSpace());
        Components.Add(new Image { Color = SKColors.Transparent });
        // What lies beside the chosen one goes on to the edge of the screen.
        Components.Add(new RectangleMask { Padding = new(-Theme.Space.ScreenMargin) });
        Components.Add(new LayoutElement { PreferredHeight = height });
        Components.Add(new SwiperEnds { Row = row, ItemWidth = itemWidth });
        Components.Add(Component.scrollRect);
        Components.Add(Component);
        Children.Add(content);
        Children.Add(new SceneObject("Position") { Components = { bar } });
    }

    public QuorzelGenericSwiper Component { get; }

    /// <summary>Takes the place of all that were there.</summary>
    public void SetItems(IReadOnlyList<SceneObject> items)
    {
        content.DestroyChildrenNow();
        Add(items);
        Layouts.Rebuild(Transform);
        Component.Childs = [.. items];
    }

    void Add(IReadOnlyList<SceneObject> items)
    {
        foreach (var item in items)
        {
            item.GetOrAdd<LayoutElement>().PreferredWidth = itemWidth;
            item.GetOrAdd<LayoutElement>().PreferredHeight = height;
            item.GetOrAdd<TransparencyGroup>();
            content.Children.Add(item);
        }
    }
}

/// <summary>Room at both ends, so that also the first and the last item get to the middle.</summary>
sealed class SwiperEnds : Component
{
    public required HorizontalGroup Row { get; init; }
    public required float ItemWidth { get; init; }

    protected override void WhenEnabled() => WhenResized();

    protected override void WhenResized() => Row.Padding = new(MathF.Max(0, (Transform.Size.X - ItemWidth) / 2), 0);
}
