using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.SmartBubbleMessages>]

namespace Quorzel.Shared.UI.Chat;

sealed class SmartBubbleMessages() : MessageKind<SmartBubbleChatMessage>("bubble");

/// <summary>An invitation, a request or a gift, as a card to press.</summary>
sealed class SmartBubbleChatMessage : BaseChatMessage, ITemplate
{
    public required SmartBubbleChatMessageContent smartBubbleContent { get; init; }

    public static SceneObject Build()
    {
        var (frame, card) = (new MessageFrame("SmartBubbleMessage") { HasPaper = false }, new ChatCard());
        frame.Content.Add(card);
        frame.Components.Add(new SmartBubbleChatMessage { Frame = frame, smartBubbleContent = card.Component });
        return frame;
    }

    protected override void RenderContent(ChatMessage message)
    {
        smartBubbleContent.Render(message);
        if (message.bubble_data?.gift_data is null)
            return;
        // The line itself says who has given what to whom.
        Frame.Avatar.Object.SetActive(false);
        Frame.Login.Object.SetActive(false);
    }

    protected override void OnClick(PointerEvent pointer) => smartBubbleContent.PlayGift();
}
