namespace Quorzel.Interface;

/// <summary>A dot for each page of a strip: `new PageDots(strip)`.</summary>
sealed class PageDots : KitObject
{
    const float Height = 18;

    public PageDots(PagedScrollView strip)
        : base("Dots")
    {
        Component = new PageMarks { Strip = strip };
        Components.Add(
            new HorizontalGroup
            {
                Alignment = Alignment.MiddleCenter,
                Spacing = Theme.Space.BetweenTargets,
                ControlsWidth = false,
                ControlsHeight = false,
            }
        );
        Components.Add(new LayoutElement { PreferredHeight = Height });
        Components.Add(Component);
    }

    /// <summary>To be told when there are other pages.</summary>
    public PageMarks Component { get; }
}

/// <summary>Marks the page to which the strip has turned. A single page needs no mark.</summary>
sealed class PageMarks : Component
{
    const float Size = 18,
        Idle = 0.78f;

    public required PagedScrollView Strip { get; init; }

    public void Mark()
    {
        var count = Strip.PageCount;
        // In the direction of the pages, whichever of both was turned round.
        Object.Get<HorizontalGroup>()!.IsReversed = Strip.Transform.LossyScale.X < 0 != Transform.LossyScale.X < 0;
        while (Object.ChildCount < count)
            Object.Children.Add(
                new SceneObject("Dot")
                {
                    Transform = { Size = new(Size) },
                    Components =
                    {
                        new RoundedImage { Radius = Corners.Pill, TakesRays = false },
                    },
                }
            );
        for (var i = 0; i < Object.ChildCount; i++)
        {
            var (dot, isOpen) = (Object.Children[i], i == Strip.Page);
            dot.SetActive(i < count && count > 1);
            dot.Get<RoundedImage>()!.Color = isOpen ? Theme.Brass : Theme.Line;
            dot.Transform.LocalScale = new(isOpen ? 1 : Idle);
        }
    }

    protected override void WhenCreated()
    {
        Strip.TurnStarted.AddListener(Mark);
        Strip.TurnEnded.AddListener(Mark);
    }

    protected override void WhenStarted() => Mark();
}
