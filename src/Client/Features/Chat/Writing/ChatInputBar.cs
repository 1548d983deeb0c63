using Quorzel.Interface;

namespace Quorzel.Shared.UI.Chat;

/// <summary>The bar below a conversation: a field to write into, with its buttons.</summary>
sealed class ChatInputBar : KitObject
{
    const float Margin = 40, Below = 24;

    public ChatInputBar() : base("Input")
    {
        var send = new IconButton("Send", "send") { Surface = new(Theme.Brass, Theme.Ink), Radius = Corners.Pill };
        var field = new InputField("Message") { Term = "chat.write_message" };
        field.Components.Add(new LayoutElement { FlexibleWidth = 1, LayoutPriority = 2 });
        Component = new() { Field = field.Component, Send = send };
        Components.Add(new Image { Color = Theme.Night });
        Components.Add(new VerticalGroup { ExpandsWidth = true, Spacing = Theme.Space.BetweenTargets, Padding = new(Margin, Margin, Below, Below) });
        Components.Add(Component);
        Children.Add(Edge());
        Children.Add(new SceneObject("Line") { Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft }, new ReadingOrder() }, Children = { field, send } });
    }

    public ChatInputFieldSection Component { get; }

    static SceneObject Edge() => new("Edge")
    {
        Transform = { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Size = new(0, Theme.Hairline) },
        Components = { new Image { Color = Theme.Line, TakesRays = false }, new LayoutElement { IgnoresLayout = true } },
    };
}
