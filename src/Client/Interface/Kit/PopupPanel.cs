using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// The panel of a popup, as high as what lies in it: `new PopupPanel("Welcome", "gifts") { Children = { … } }`.
/// A star with an icon breaks its upper edge, and the close button lies in the corner where reading ends.
/// </summary>
sealed class PopupPanel : KitObject
{
    /// <summary>From the edges to the middle of a button in a corner.</summary>
    public const float CornerInset = 80;

    const float StarSize = 190,
        StarIconSize = 84,
        BelowStar = 120;

    /// <param name="icon">None leaves out the star.</param>
    public PopupPanel(string name, string? icon, float width = Theme.PopupWidth)
        : base(name)
    {
        Theme.Popup.Cover(Background);
        Group.Padding = new(
            Theme.Space.InsideWide,
            Theme.Space.InsideWide,
            icon is null ? Theme.Space.InsideWide : BelowStar,
            Theme.Space.InsideWide
        );
        Transform.Size = new(width, 0);
        Components.Add(Background);
        Components.Add(Group);
        Components.Add(new ContentFitter { Height = Fit.Preferred });
        Children.Add(Corner);
        if (icon is not null)
            Children.Add(Star(Icon = new Icon(icon, Theme.BrassLight, StarIconSize)));
    }

    public RoundedImage Background { get; } = new() { Radius = Theme.Radius.Popup };

    public VerticalGroup Group { get; } = new() { Spacing = Theme.Space.Inside, ExpandsWidth = true };

    /// <summary>Holds the close button, below all that comes into the panel later.</summary>
    public SceneObject Corner { get; } = MakeCorner();

    /// <summary>In the star.</summary>
    public Icon? Icon { get; }

    /// <summary>The title of a popup, by its term. It keeps clear of a button in a corner.</summary>
    public static SceneObject Header(string term)
    {
        var header = Line("Header", term, Theme.Headline1, Theme.BrassLight);
        header.Components.Add(new ClearOfCorner());
        return header;
    }

    public static SceneObject Line(string name, string term, TypeStyle type, SKColor color) =>
        new Words(name, type, color, wraps: true) { Term = term };

    /// <summary>The field on which a popup's text or picture lies.</summary>
    public static SceneObject Field(string name, params ReadOnlySpan<SceneObject> children)
    {
        var field = new Column(name, Theme.Space.Inside)
        {
            Padding = new(Theme.Space.InsideWide),
            ExpandsWidth = true,
            Components =
            {
                new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel },
            },
        };
        foreach (var child in children)
            field.Children.Add(child);
        return field;
    }

    /// <summary>Buttons of the same width side by side, the first one where reading begins.</summary>
    public static SceneObject Buttons(params ReadOnlySpan<SceneObject> buttons)
    {
        var row = new Row("Buttons", Theme.Space.BetweenBlocks, Alignment.UpperLeft) { ExpandsWidth = true };
        foreach (var button in buttons)
        {
            // All alike, however long their texts are.
            button.Get<LayoutElement>()!.PreferredWidth = 0;
            row.Children.Add(button);
        }
        return row;
    }

    static SceneObject Star(Icon icon) =>
        new("Star")
        {
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Size = new(StarSize),
            },
            Components =
            {
                new Image { Sprite = Resources.Load<Sprite>("Marks/popup-star"), TakesRays = false },
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { icon },
        };

    sealed class ClearOfCorner : Component, ILayoutSelf
    {
        const float FromEdge = CornerInset + Theme.Space.TouchTarget / 2;

        public void SetLayout(Axis axis)
        {
            // Not every popup shows the button.
            if (axis == Axis.Horizontal && Object.Parent?.Find("Corner")?.Find("CloseButton") is { ActiveSelf: true })
                Transform.Size = Transform.Size with { X = Math.Min(Transform.Size.X, Transform.Parent!.Size.X - 2 * FromEdge) };
        }
    }

    static SceneObject MakeCorner() =>
        new("Corner")
        {
            Transform = { AnchorMin = new(0, 0), AnchorMax = new(1, 1) },
            Components =
            {
                new LayoutElement { IgnoresLayout = true },
                new RTL { reverseTexts = false },
            },
            Children =
            {
                new IconButton("CloseButton", "close")
                {
                    Transform =
                    {
                        AnchorMin = new(1, 1),
                        AnchorMax = new(1, 1),
                        AnchoredPosition = new(-CornerInset),
                    },
                },
            },
        };
}
