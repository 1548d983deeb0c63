using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// A button with any face, with an icon, a text or both: `new GenericButton("Play") { Surface = Theme.Buttons.Play,
/// Type = Theme.Display3, Term = "retry" }`. Code binds it through its <see cref="Component"/>.
/// </summary>
class GenericButton : PressableObject
{
    readonly LinearGroup content;
    readonly Label label;

    /// <param name="component">One that can do more than usual, such as a <see cref="GenericButtonWithSplit"/>.</param>
    public GenericButton(string name, QuorzelGenericButton? component = null)
        : this(name, new HorizontalGroup { Padding = new(Theme.Space.Inside, 0), Spacing = 16 }, component) { }

    protected GenericButton(string name, LinearGroup content, QuorzelGenericButton? component = null)
        : base(name, Theme.Buttons.SolidGrey, Theme.ButtonHeight.Large)
    {
        this.content = content;
        content.Alignment = Alignment.MiddleCenter;
        label = Theme.ButtonL.Label(Surface.Label);
        Picture = new Icon(null, Surface.Label) { Object = { ActiveSelf = false } };
        Component = component.OrNull() ?? new();
        (Component.btn, Component.img, Component.label) = (Button, Background, label);
        if (component is GenericButtonWithSplit shining)
            shining.slicedImage = Background;
        Components.Add(Component);
        Components.Add(content);
        Components.Add(new ReadingOrder());
        Children.Add(Picture);
        Children.Add(new Words("Label", label) { Object = { ActiveSelf = false } });
    }

    public QuorzelGenericButton Component { get; }

    /// <summary>The name of an icon in "Icons/".</summary>
    public string Icon
    {
        set
        {
            Picture.Image.Sprite = Interface.Icon.Load(value);
            Picture.Object.SetActive(true);
        }
    }

    public SKColor IconColor
    {
        get => Picture.Image.Color;
        set => Picture.Image.Color = value;
    }

    public float IconSize
    {
        set => Picture.Size = value;
    }

    /// <summary>The term of its text.</summary>
    public string Term
    {
        set
        {
            label.Object.Components.Add(new LocalizedText { Term = value });
            label.Object.SetActive(true);
        }
    }

    /// <summary>A text that needs no translation, such as a number.</summary>
    public string Text
    {
        get => label.Text;
        set => Component.SetText(value);
    }

    public TypeStyle Type
    {
        set
        {
            label.FontSize = value.Size;
            label.IsBold = value.Bold;
        }
    }

    /// <summary>Keeps the text on one line, which shrinks to this size where it has no room. Comes after the <see cref="Type"/>.</summary>
    public float ShrinksTo
    {
        set => (label.Wraps, label.LargestSize, label.SmallestSize) = (false, label.FontSize, value);
    }

    public new Surface Surface
    {
        get => base.Surface;
        set
        {
            base.Surface = value;
            label.Color = Picture.Image.Color = value.Label;
        }
    }

    public Padding Padding
    {
        get => content.Padding;
        set => content.Padding = value;
    }

    public float Spacing
    {
        get => content.Spacing;
        set => content.Spacing = value;
    }

    public Icon Picture { get; }
}
