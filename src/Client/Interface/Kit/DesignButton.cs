using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Generic;

[assembly: Template<Quorzel.Interface.DesignButton>(UIButtonBuilder.DefaultTemplate)]

namespace Quorzel.Interface;

/// <summary>A button of the design system. Its colour and size are those of the theme.</summary>
sealed class DesignButton : PressableObject, ITemplate
{
    readonly UIButtonStyle style = new();

    public DesignButton(string name = "Button")
        : base(name, Theme.Buttons.Green, Theme.ButtonHeight.Large)
    {
        var before = new Icon(null, Theme.Ivory, name: "IconBefore") { Object = { ActiveSelf = false } };
        var after = new Icon(null, Theme.Ivory, name: "IconAfter") { Object = { ActiveSelf = false } };
        var (label, subLabel) = (Line("Label"), Line("SubLabel"));
        var content = new SceneObject("Content")
        {
            Components = { new ReadingOrder() },
            Children =
            {
                before,
                new Column("Texts", alignment: Alignment.MiddleCenter) { Children = { label.Object, subLabel.Object } },
                after,
            },
        };
        Component = new UIButton
        {
            UIButtonStyle = style,
            label = label,
            subLabel = subLabel,
            prependingImage = before.Image,
            appendingImage = after.Image,
            layoutElement = Room,
            contentHolder = new HorizontalGroup
            {
                Alignment = Alignment.MiddleCenter,
                ExpandsHeight = true,
                Padding = new(Theme.Space.Inside, 0),
            },
            buttonRef = Button,
            layoutObject = content,
            background = Face,
        };
        Components.Add(Component.contentHolder);
        Components.Add(Component);
        Children.Add(content);
    }

    /// <summary>For code that changes the button later.</summary>
    public UIButton Component { get; }

    /// <summary>The term of its text.</summary>
    public string Term
    {
        set => Components.Add(new UIButtonLocalize { term = value });
    }

    public ButtonStyle Style
    {
        get => style.buttonStyle;
        set => style.buttonStyle = value;
    }

    public ButtonSize Size
    {
        get => style.buttonSize;
        set => style.buttonSize = value;
    }

    /// <summary>Stands before the text.</summary>
    public ButtonIcon Icon
    {
        get => style.prependingIcon;
        set => style.prependingIcon = value;
    }

    public static SceneObject Build() => new DesignButton();

    static RichLabel Line(string name)
    {
        var label = Theme.ButtonL.RichLabel(Theme.Ivory);
        label.Wraps = false;
        _ = new Words(name, label) { Object = { ActiveSelf = false } };
        return label;
    }
}
