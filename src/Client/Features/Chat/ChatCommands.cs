[assembly: AtLoad<Quorzel.ChatCommands>]

namespace Quorzel;

/// <summary>Chat, parties and voice.</summary>
abstract class ChatCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Postpone(
            "history", "updateChat", "oneToOneChannelsLastMessages", "updateMucLastMsg", "mutedChannels", "deleteMessage",
            "sentChatAcknowledgment", "uploadMediaMessageUrl", "mediaMessageSendingFailed", "deleteParty", "updatePartiesList",
            "mergeParty", "userLeftVoicePlatform", "updateVoiceChatItems");
    }
}
