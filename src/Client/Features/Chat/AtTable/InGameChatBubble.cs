using Quorzel.Models;

namespace Quorzel;

/// <summary>Shows what others write into the table's chat at their seats, too.</summary>
sealed class InGameChatBubble : Component
{
    const float Duration = 2;

    /// <summary>The last message that was looked at, at whichever table.</summary>
    static readonly PerRun<string?> lastId = new(() => null);

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            _ => ChatHelper.GetMessages(QuickChatHelper.TableChannel)?.FirstOrDefault(),
            message =>
            {
                if (message is not null && ShouldRenderBubble(QuickChatHelper.TableChannel, message))
                    Render(message);
            }
        );

    /// <summary>Of each message once. Neither what the player has written himself nor what was said before he came.</summary>
    static bool ShouldRenderBubble(string channelID, ChatMessage message)
    {
        if (QuickChatHelper.IsQuickChatMuted(channelID) || GameStore.IsEmpty() || lastId.Value == message.message_id)
            return false;
        lastId.Value = message.message_id;
        return !message.IsMyMessage() && message.from_mux;
    }

    static void Render(ChatMessage message)
    {
        var author = message.user?.id ?? 0;
        if (QuickChatCode.ToText(message.Content() ?? "") is { Length: > 0 } text)
            SharedEvents.OnActionBubbleEmit.Raise(
                new()
                {
                    content = text,
                    player = GameStore.GetPlayerIndex(author),
                    duration = Duration,
                }
            );
        else if (message.bubble_data?.emote_data is { emote_name: { } emote })
            SharedEvents.OnEmoteEmit.Raise(new(emote, author));
    }
}
