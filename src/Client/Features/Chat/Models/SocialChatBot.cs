using Quorzel.Chat;

namespace Quorzel.Models;

/// <summary>The chat bot's entry in the social list.</summary>
public partial class SocialChatBot(User? user) : ISocialViewListItem
{
    public string? channelID;
    public User? user = user;

    public bool IsChatBotEnabled() => SignedIn.Settings?.chat_bot == true;

    public bool IsInsideGameScene() => Whereabouts.Now.Screen.StartsWith("InGame", StringComparison.Ordinal);

    /// <summary>Puts the bot ahead of whatever is ordered by its plain time stamp.</summary>
    public long GetSortingOrder(long? lastMessageTimestamp = null) => (lastMessageTimestamp ?? 0) + int.MaxValue;
}
