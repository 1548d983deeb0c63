/*
 * Assembles a pager from ready pages: a clipped view with the pages side by side, and a row of
 * dots below it. The constructor prepares the pages, makes one dot for each in the same order, and
 * hands content, scroll view and dots to a QuorzelGenericSlider. That component finds the pages
 * itself when it is created, and from then on does the turning and marking. The content's width is
 * fixed from the number of pages given here.
 */
using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>Pages to turn by dragging, with a dot for each: `new PageSlider("Emotes", 400, page, another)`.</summary>
sealed class PageSlider : KitObject
{
    /// <summary>
    /// Width serves as the layout width of a page, the width of the view and the slider's step,
    /// which must agree for a page to come to rest exactly in view.
    /// </summary>
    const float DotSize = 16,
        DotRoom = 48,
        Width = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin;

    /// <param name="pages">Each carries a <see cref="QuorzelSliderPage"/>, or gets one.</param>
    public PageSlider(string name, float height, params SceneObject[] pages)
        : base(name)
    {
        // Anchored and pivoted at the left, so x = 0 shows the first page and -2 × Width the
        // third.
        var content = new SceneObject("Pages")
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(0, 1),
                Pivot = new(0, 0.5f),
                SizeDelta = new(pages.Length * Width, 0),
            },
            Components =
            {
                new HorizontalGroup { ExpandsWidth = true, ExpandsHeight = true },
            },
        };
        var dots = new SceneObject("Dots") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } } };
        foreach (var page in pages)
        {
            page.GetOrAdd<LayoutElement>().PreferredWidth = Width;
            // The slider allows scrolling only if it finds as many page components as the content
            // has children, so a page without one would block it.
            page.GetOrAdd<QuorzelSliderPage>();
            content.Children.Add(page);
            dots.Children.Add(Dot());
        }
        var scroll = new ScrollView { Content = content.Transform, Vertical = false };
        // The list of pages is left empty, which makes the slider gather them from the content.
        // The dots' positions in the list are what link them to pages.
        Component = new QuorzelGenericSlider
        {
            scroll = scroll,
            content = content.Transform,
            pageWidth = Width,
            buttons = [.. dots.Children.Select(static dot => dot.Get<Button>()!)],
            buttonsHolder = dots.Transform,
            filledRadioButton = Resources.Load<Sprite>("Marks/page-open"),
            emptyRadioButton = Resources.Load<Sprite>("Marks/page"),
        };
        Components.Add(new ReadingSpace());
        Components.Add(new VerticalGroup { Alignment = Alignment.UpperCenter });
        Components.Add(Component);
        Children.Add(
            new SceneObject("View")
            {
                Components =
                {
                    new Image { Color = SKColors.Transparent },
                    new RectangleMask(),
                    scroll,
                    new LayoutElement { PreferredWidth = Width, PreferredHeight = height },
                },
                Children = { content },
            }
        );
        Children.Add(dots);
    }

    public QuorzelGenericSlider Component { get; }

    /// <summary>
    /// The button takes up 48 units around a picture of 16, leaving more room to press than is
    /// seen. The picture is the button's target because the slider changes the sprite there; it
    /// scales the whole button, so an open dot appears 16 × 1.55 = 24.8 wide.
    /// </summary>
    static SceneObject Dot()
    {
        var picture = new Image { Sprite = Resources.Load<Sprite>("Marks/page"), TakesRays = false };
        return new SceneObject("Dot")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new Button { Target = picture },
                new LayoutElement { PreferredWidth = DotRoom, PreferredHeight = DotRoom },
            },
            Children =
            {
                new SceneObject("Picture") { Transform = { Size = new(DotSize) }, Components = { picture } },
            },
        };
    }
}
