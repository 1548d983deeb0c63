namespace Quorzel.Interface;

/// <summary>How far something has come: `new ProgressBar("Gifts")`, then `bar.Component.SetFill(320, 500)`.</summary>
sealed class ProgressBar : KitObject
{
    const float Thickness = 28,
        Inset = 4,
        TextRoom = 60;

    readonly Label numbers = new TypeStyle(Theme.Caption1.Size, Bold: true).Label(Theme.BrassLight);
    readonly LayoutElement room = new()
    {
        Height = Thickness,
        FlexibleWidth = 1,
        FlexibleHeight = 0,
    };

    public ProgressBar(string name)
        : base(name)
    {
        var fill = new SceneObject("Fill")
        {
            Components =
            {
                new RoundedImage
                {
                    Gradient = new(Theme.BrassLight, Theme.Brass),
                    Radius = Corners.Pill,
                    FillAmount = 0,
                    TakesRays = false,
                },
            },
        };
        fill.Transform.Fill(Inset);
        var text = new Words("Numbers", numbers)
        {
            Object = { ActiveSelf = false },
            Transform =
            {
                AnchorMin = new(1, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 0),
                Size = new(0, TextRoom),
                AnchoredPosition = new(-TextRoom, 0),
            },
        };
        numbers.Wraps = false;
        Component = new()
        {
            fill = fill,
            text = text,
            milestoneTemplate = new Milestone(),
        };
        Transform.Size = new(400, Thickness);
        Components.Add(Theme.Pill.Image());
        Components.Add(room);
        Components.Add(new ReadingSpace { TurnsTexts = false });
        Components.Add(Component);
        Children.Add(fill);
        Children.Add(text);
        Children.Add(Component.milestoneTemplate);
    }

    public QuorzelGenericProgressBar Component { get; }
}
