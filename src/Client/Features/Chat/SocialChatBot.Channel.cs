namespace Quorzel.Models;

public partial class SocialChatBot
{
    public bool HasLastMessage()
    {
        channelID = ChatHelper.GetChatBotChannelID(SignedIn.User?.id ?? 0);
        return ChatHelper.GetLastMessage(channelID) != null;
    }

    public bool ShouldShowBanner() => HasLastMessage() && IsChatBotEnabled() && !IsInsideGameScene();
}
