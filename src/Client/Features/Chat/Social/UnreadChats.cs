namespace Quorzel;

/// <summary>How many messages call the player to his conversations.</summary>
static class UnreadChats
{
    /// <summary>Of all channels but those that are muted, open, or of places where he is not.</summary>
    public static int Count()
    {
        var chat = UniduxWrapper.State.GetState<ChatState>();
        var open = SocialViewManager.IsConversationActive ? chat.channelID : null;
        var table = GameStore.GameID is { } game ? ChatHelper.ResolveTargetChannel(ChatHelper.GAME_CHAT, game) : null;
        return chat.chatCount.Where(channel => Calls(channel.Key)).Sum(channel => channel.Value);

        bool Calls(string channel) =>
            channel != open
            && channel.FirstOrDefault() switch
            {
                'a' or 'g' => channel == table && channel != chat.channelID,
                // On its own screen a club's chat is the open one, and read there.
                'k' => channel != chat.channelID && IsOwnClub() && !IsMuted(channel),
                // Whoever has left a party finds its chat nowhere.
                'p' => UniduxWrapper.State.GetState<PartyState>().parties.ContainsKey(ChatHelper.GetChatTarget(channel))
                    && !IsMuted(channel),
                _ => !IsMuted(channel),
            };

        bool IsMuted(string channel) => chat.channelsMuted.GetValueOrDefault(channel);
    }

    static bool IsOwnClub() =>
        UniduxWrapper.State.GetState<ClubsState>().currentGroup is { } club && SignedIn.User?.group is { } own && club.id == own.id;
}
