/*
 * Decides what the player may do with a message, from its own state and ChatHelper's rules. Those
 * rules are asked for the conversation that is open, not for the message's own channel.
 */
namespace Quorzel.Models;

// What may be done with a message of the open conversation.
public partial class ChatMessage
{
    /// <summary>Stands in place of a deleted message.</summary>
    public string DeletedContent(bool applyRTL) =>
        ChatHelper.IsCurrentChatOfType(ChatHelper.CLUB_CHAT)
            ? I18n.T("chat.message_deleted_by_admin", new Dictionary<string, string> { ["LOGIN"] = deleted_by ?? "" }, applyRTL: applyRTL)
            : I18n.T("chat.message_deleted", applyRTL: applyRTL);

    /// <summary>
    /// In a club the right to delete decides, even over one's own messages; elsewhere one's own can
    /// go.
    /// </summary>
    public bool CanDelete() =>
        !IsSmartBubbleMessage()
        && !IsDeleted()
        && ChatHelper.GetCurrentChannelType() is var type
        && ChatHelper.IsMessageDeleteEnabled(type)
        && (type == ChatHelper.CLUB_CHAT ? ClubsHelper.Can(ClubsHelper.DELETE_CHAT_MESSAGES) : IsMyMessage());

    public bool CanReply() =>
        !IsDeleted() && ChatHelper.IsMessageReplyEnabled(ChatHelper.GetCurrentChannelType()) && !IsEmoteMessage() && !IsPartyLogMessage();

    public bool CanReport() => !IsMyMessage() && ChatHelper.IsMessageReportingEnabled() && !IsBubbleMessage();

    /// <summary>
    /// A message shown before its acknowledgement has an empty message_id, and so no menu yet.
    /// </summary>
    public bool CanOpenOptionsMenu() =>
        !string.IsNullOrEmpty(message_id)
        && !ChatHelper.IsDeleteModeActive()
        && !IsEmoteMessage()
        && (CanReply() || CanDelete() || CanReport());
}
