using System.Globalization;
using Quorzel.Chat;
using Quorzel.Helpers;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel;

/// <summary>Somebody in the list of conversations, with all that his row shows, so that the list can tell which rows have changed.</summary>
sealed record SocialViewEntry(ISocialViewListItem Item, string Channel)
{
    public Coplayer? Player => Item as Coplayer;

    public Party? Party => Item as Party;

    public bool IsFriend { get; private init; }

    /// <summary>The player has asked, and waits.</summary>
    public bool IsPending { get; private init; }

    public bool MayBeInvited { get; private init; }

    public bool HasMessages { get; private init; }

    public string Sender { get; private init; } = "";

    public string LastMessage { get; private init; } = "";

    public string Age { get; private init; } = "";

    public int Unread { get; private init; }

    public bool IsMuted { get; private init; }

    public static SocialViewEntry Of(ISocialViewListItem item)
    {
        var channel = ChannelOf(item);
        var chat = UniduxWrapper.State.GetState<ChatState>();
        var last = ChatHelper.GetLastMessage(channel);
        var player = item as Coplayer;
        return new(item, channel)
        {
            IsFriend = player is not null && CoplayersHelper.IsCoplayer(player.Id),
            IsPending = player is not null && CoplayersHelper.IsPending(player.Id),
            MayBeInvited = player is not null && CoplayersHelper.ShouldRenderInviteToButton(player.Id),
            HasMessages = last is not null,
            Sender = last?.HasSenderLogin() == true ? last.Author()?.login ?? "" : "",
            LastMessage = last is null ? I18n.T("chat.start_conversation", applyRTL: false) : ChatHelper.GetLastMessageText(channel),
            Age = long.TryParse(last?.date, CultureInfo.InvariantCulture, out var date) ? TimeHelper.UpdateTimeStampAgoDisplay(date) : "",
            Unread = chat.chatCount.GetValueOrDefault(channel),
            IsMuted = chat.channelsMuted.GetValueOrDefault(channel),
        };
    }

    public static string ChannelOf(ISocialViewListItem item) =>
        item switch
        {
            Coplayer player => ChatHelper.ResolveTargetChannel(ChatHelper.FRIENDS_CHAT, player.Id),
            Party party => party.GetChannelID(),
            _ => ChatHelper.GetChatBotChannelID(SignedIn.User?.id ?? 0),
        };
}
