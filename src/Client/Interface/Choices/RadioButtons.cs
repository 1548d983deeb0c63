using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>Options one below the other: `new RadioButtons("Speed") { Terms = ["fast", "normal"] }`.</summary>
sealed class RadioButtons : KitObject
{
    const float Size = 54,
        StarSize = 32,
        LabelGap = 21;

    public RadioButtons(string name)
        : base(name)
    {
        Component.toggle = MakeMark();
        // The mark glides from edge to edge of the rows, where their rings are.
        Components.Add(new VerticalGroup { Padding = new(Size / 2, 0, 0, 0), ExpandsWidth = true });
        Components.Add(new ReadingSpace { TurnsTexts = false });
        Components.Add(Component);
    }

    public QuorzelGenericRadioButton Component { get; } = new();

    public string[] Terms
    {
        set
        {
            Component.labels = Array.ConvertAll<string, TextLabel>(value, static term =>
            {
                var label = Theme.Body1.Label(Theme.Ivory);
                _ = new Words("Label", label, atStart: true) { Term = term };
                return label;
            });
            Component.segmentButtons = Array.ConvertAll(Component.labels, static label => MakeOption(label.Object));
            Component.rings = Array.ConvertAll(Component.segmentButtons, static button => (RoundedImage)button.Target!);
            foreach (var button in Component.segmentButtons)
                Children.Add(button.Object);
            Component.Begin(0);
        }
    }

    /// <summary>To be set after the options.</summary>
    public int Chosen
    {
        set => Component.Begin(value);
    }

    static Button MakeOption(SceneObject label)
    {
        var ring = new RoundedImage
        {
            IsHollow = true,
            Radius = Corners.Pill,
            OutlineWidth = 4,
        };
        var button = new Button { Target = ring, Tints = ButtonFace.Tints };
        _ = new SceneObject("Option")
        {
            Transform = { Pivot = new(0, 0.5f) },
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new LayoutElement { Height = Theme.Space.TouchTarget },
                new HorizontalGroup { Padding = new(Size / 2 + LabelGap, 0, 0, 0), Alignment = Alignment.MiddleLeft },
                new TransparencyGroup(),
                new DisabledFade(),
                button,
            },
            Children =
            {
                new SceneObject("Ring")
                {
                    Transform =
                    {
                        AnchorMin = new(0, 0.5f),
                        AnchorMax = new(0, 0.5f),
                        Size = new(Size),
                    },
                    Components =
                    {
                        ring,
                        new LayoutElement { IgnoresLayout = true },
                    },
                },
                label,
            },
        };
        return button;
    }

    static Transform MakeMark() =>
        new SceneObject("Mark")
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(0, 0.5f),
                Size = new(StarSize),
            },
            Components =
            {
                new Image
                {
                    Sprite = Resources.Load<Sprite>("Marks/star"),
                    Color = Theme.Brass,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        }.Transform;
}
