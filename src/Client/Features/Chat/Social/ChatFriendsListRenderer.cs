using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.ChatFriendsListRenderer>("Chat/ChatFriendsList")]

namespace Quorzel;

/// <summary>The elder list of chats, of friends alone.</summary>
sealed class ChatFriendsListRenderer : Component, ITemplate
{
    public required ItemList<SocialViewEntry, FriendsListItemUI> List { get; init; }

    public static SceneObject Build()
    {
        var list = new ItemList<SocialViewEntry, FriendsListItemUI>();
        return new ListView("ChatFriendsList", list)
        {
            Components = { new ChatFriendsListRenderer { List = list } },
            Component = { IsLoading = true },
            Empty = new NothingHere("friends", "friends.none"),
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(this, ["Chat", FriendsReducer.name], Render, useTakeUntilDisable: true);

    void Render(State state)
    {
        var friends = state.GetState<FriendsState>();
        if (!friends.coplayersLoaded)
            return;
        var last = state.GetState<ChatState>().lastMessages;
        List.Data.Update(
            [
                .. friends
                    .Coplayers.Where(player => player.relation == CoplayersHelper.FRIENDS)
                    .OrderByDescending(player => OrderOf(player, last))
                    .Select(SocialViewEntry.Of),
                .. friends.Coplayers.Where(player => player.relation == CoplayersHelper.PENDING).Select(SocialViewEntry.Of),
            ],
            entry => entry.Channel
        );
    }

    /// <summary>None, which comes after all others, for a message that tells no time.</summary>
    static long? OrderOf(Coplayer player, Dictionary<string, LastMessage> messages) =>
        messages.TryGetValue(SocialViewEntry.ChannelOf(player), out var last) ? last.msg_timestamp + (player.online ? int.MaxValue : 0)
        : player.online ? int.MaxValue
        : int.MinValue;
}
