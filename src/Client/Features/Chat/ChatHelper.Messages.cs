using Quorzel.Models;
using Quorzel.Shared.UI.Chat;

namespace Quorzel;

public static partial class ChatHelper
{
    /// <summary>Of what players send besides text.</summary>
    public const string AUDIO_CONTENT_TYPE = "audio/ogg",
        IMAGE_CONTENT_TYPE = "image/jpeg";

    /// <summary>Whoever wrote before these cannot be reported any more.</summary>
    const int MessagesToReport = 10;

    /// <summary>The newest first; none of a channel that is not known.</summary>
    public static List<ChatMessage>? GetMessages(string channelId) => State.chatMessages.GetValueOrDefault(channelId);

    public static ChatMessage? GetLastMessage(string channelId) => GetMessages(channelId)?.FirstOrDefault();

    /// <summary>The oldest that is held: history goes on before it.</summary>
    public static string? GetLastFetchedMessage(string channelId) => State.lastFetchedMessages.GetValueOrDefault(channelId);

    /// <summary>The newest message as lists show it, not yet shaped for reading from the right.</summary>
    public static string GetLastMessageText(string channelId) =>
        GetLastMessage(channelId) switch
        {
            null => "",
            { bubble_data.party_log: { } log } => log.FormatAction(false),
            var message when message.IsDeleted() => message.DeletedContent(false),
            { bubble_data.term: { Length: > 0 } term } => I18n.T(term, applyRTL: false),
            { bubble_data: not null } message when ReplyContainer.MessageToReplyToContent(message) is { Length: > 0 } card => card,
            { bubble_data: not null } => I18n.T("chat.sticker", applyRTL: false),
            var message => QuickChatCode.ToText(message.Content() ?? ""),
        };

    public static string GetLastMessageSenderLogin(string channelId) => GetLastMessage(channelId)?.Author()?.login ?? "";

    /// <summary>Whoever has written lately, without the player.</summary>
    public static List<Coplayer> GetReportPlayers(string channelId) =>
        [
            .. (GetMessages(channelId) ?? [])
                .Take(MessagesToReport)
                .Select(message => message.user)
                .OfType<User>()
                .Where(author => author.id != SignedIn.User?.id)
                .DistinctBy(author => author.id)
                .Select(author => new Coplayer(
                    author.id,
                    author.login,
                    author.avatar,
                    CoplayersHelper.UNKNOWN,
                    author.active_custom_items,
                    author.featurebits ?? 0,
                    author.subscription_tier
                )),
        ];

    /// <param name="targetType">Only the chats of competitions and open tables have the button.</param>
    public static bool ShouldRenderReportButton(int targetType)
    {
        var isOffered = targetType switch
        {
            COMP_CHAT => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is { allow_comp_chat: true },
            GAME_CHAT => !GameStore.isPrivateGame() && GameStore.IAmPlaying(),
            _ => false,
        };
        return isOffered
            && UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is { enable_chat_reporting: true }
            && State.channelID is { } open
            && GetReportPlayers(open).Count > 0;
    }
}
