namespace Quorzel;

/// <summary>What players say at the table with prepared phrases and emotes.</summary>
public static partial class QuickChatHelper
{
    public static bool IsQuickChatMuted(string channelID) => Chat.muteQuickChat.GetValueOrDefault(channelID);

    /// <summary>The message was sent at the table on display, whose players may be heard.</summary>
    public static bool ShouldRenderQuickMessage(long gameID) =>
        GameStore.GameID == gameID && !IsQuickChatMuted(ChatHelper.ResolveTargetChannel(ChatHelper.GAME_CHAT, gameID));

    public static bool ShouldRenderEmote(long gameID, string emoteName) => ShouldRenderQuickMessage(gameID);

    public static void ToastDisabledChat() =>
        ToastMessage.ShowText(I18n.T(GameStore.IAmPlaying() ? "chat.disabled_quick_chat" : "chat.watcher"));

    /// <summary>The channel of the table on display.</summary>
    internal static string TableChannel => ChatHelper.ResolveTargetChannel(ChatHelper.GAME_CHAT, GameStore.GameID ?? 0);

    static ChatState Chat => UniduxWrapper.State.GetState<ChatState>();
}
