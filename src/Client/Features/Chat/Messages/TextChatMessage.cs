using Quorzel.Interface;
using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.TextMessages>]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.LocalizedTextMessages>]

namespace Quorzel.Shared.UI.Chat;

sealed class TextMessages() : MessageKind<TextChatMessage>("text");

sealed class LocalizedTextMessages() : MessageKind<TextChatMessage>("localized_text");

sealed class TextChatMessage : BaseChatMessage, ITemplate
{
    public required TextChatMessageContent Text { get; init; }

    public static SceneObject Build()
    {
        var frame = new MessageFrame("TextMessage");
        var text = new TextChatMessageContent { messageText = MessageFrame.Words(Theme.Body1, Theme.Ink) };
        frame.Content.Add(new SceneObject("Text") { Components = { text.messageText, text } });
        frame.Components.Add(new TextChatMessage { Frame = frame, Text = text });
        return frame;
    }

    protected override void WhenEnabled() => Listen(Frame.Press.Clicked, Text.OnClick);

    protected override void RenderContent(ChatMessage message)
    {
        Text.Render(message);
        var shown = message.IsDeleted() ? Frame.Deleted : Text.messageText;
        Frame.PlaceTime(isBeside: Frame.FitsBesideTime(shown), isAtRight: !shown.IsRightToLeft);
    }
}
