using System.Globalization;

namespace Quorzel;

// A channel's id is the key of its type and the id of whom or what it leads to, as in "k_5".
public static partial class ChatHelper
{
    public const int FRIENDS_CHAT = 1,
        CLUB_CHAT = 2,
        COMP_CHAT = 3,
        GAME_CHAT = 4,
        PARTY_CHAT = 5,
        BOT_CHAT = 6;

    const int KeyLength = 2;

    public static readonly IReadOnlyDictionary<string, int> chatTypes = new Dictionary<string, int>
    {
        ["f_"] = FRIENDS_CHAT,
        ["k_"] = CLUB_CHAT,
        ["m_"] = COMP_CHAT,
        ["g_"] = GAME_CHAT,
        ["p_"] = PARTY_CHAT,
        ["b_"] = BOT_CHAT,
    };

    public static readonly IReadOnlyDictionary<int, string> chatKeys = chatTypes.ToDictionary(entry => entry.Value, entry => entry.Key);

    /// <param name="to">The friend, club, competition, table or party; for the bot the player.</param>
    public static string ResolveTargetChannel(int chatType, long to)
    {
        var player = SignedIn.User?.id ?? 0;
        var target = chatType == FRIENDS_CHAT ? $"{Math.Min(player, to)},{Math.Max(player, to)}" : $"{to}";
        return chatKeys[chatType] + target;
    }

    public static string GetChatBotChannelID(long userId) => ResolveTargetChannel(BOT_CHAT, userId);

    public static string GetChatKey(string channelId) => channelId[..Math.Min(KeyLength, channelId.Length)];

    /// <exception cref="KeyNotFoundException">There is no such type.</exception>
    public static int GetChatType(string channelId) => chatTypes[GetChatKey(channelId)];

    /// <summary>Whom or what a channel leads to: the friend in "f_7,12", the club in "k_5".</summary>
    /// <exception cref="FormatException">The id has no number there.</exception>
    public static long GetChatTarget(string channelId)
    {
        if (!channelId.StartsWith('f'))
            return Number(channelId.Split('_').ElementAtOrDefault(1));
        var both = channelId.Split('_', 2)[^1].Split(',');
        var first = Number(both[0]);
        return first == SignedIn.User?.id ? Number(both.ElementAtOrDefault(1)) : first;

        static long Number(string? text) => long.Parse(text ?? "", CultureInfo.InvariantCulture);
    }

    /// <summary>-1 while no conversation is open.</summary>
    public static int GetCurrentChannelType() => State.channelID is { Length: > 0 } open ? GetChatType(open) : -1;

    public static bool IsCurrentChatOfType(int chatType) => GetCurrentChannelType() == chatType;

    /// <summary>The conversation of that channel can still be opened as it is.</summary>
    public static bool ShouldRouteToConversation(int chatType, long targetID) =>
        chatType switch
        {
            GAME_CHAT => (GameStore.GameID ?? 0) == targetID,
            COMP_CHAT => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition?.id == targetID,
            CLUB_CHAT => UniduxWrapper.State.GetState<ClubsState>().currentGroup is { } club
                && SignedIn.User is { } player
                && ClubsHelper.IsMember(club, player)
                && GameStore.IAmPlaying(),
            _ => CoplayersHelper.IsCoplayer(targetID),
        };

    static ChatState State => UniduxWrapper.State.GetState<ChatState>();
}
