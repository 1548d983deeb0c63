/*
 * Dispatches chat actions to the real store and reads ChatState back, so the reducer is tested
 * together with the friends and settings it consults. The constructor signs in user 1 and sets up
 * two coplayers before each test; messages from 7 therefore count as a friend's and those from 1
 * as the player's own. Held gives a channel's message ids from newest to oldest, the order in
 * which the state keeps them. Two tests also listen to ChatEventsManager, since some changes are
 * announced as events.
 */
using Quorzel.Models;
using static Quorzel.ChatEventsManager.EventName;
using static Quorzel.ChatReducer;

namespace Quorzel.Client.Tests.Store;

public sealed class ChatReducerTests : IDisposable
{
    const string Friend = "f_1,7",
        Club = "k_5";

    readonly ClientHost host = new();

    public ChatReducerTests()
    {
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1 },
                    user_settings = new(),
                }
            )
        );
        // The relation decides whose conversations are accepted: 7, with relation 1, is a friend,
        // while 8, with relation 4, is not.
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers([new() { Id = 7, relation = 1 }, new() { Id = 8, relation = 4 }]));
    }

    public void Dispose() => host.Dispose();

    static ChatState Chat => UniduxWrapper.State.GetState<ChatState>();

    static ChatMessage Message(string id, long author = 7) =>
        new("1700000000", "text " + id, new() { id = author }, "", 0, "text", true, id, null, null, null, null);

    /// <summary>
    /// The unread_count of 2 is what the tests later look for in chatCount to tell whether such an
    /// entry was taken over.
    /// </summary>
    static LastMessage Last(string channel, string id, long author = 7, long coplayer = 7) =>
        new()
        {
            channel_id = channel,
            message_id = id,
            author = new() { id = author },
            coplayer_id = coplayer,
            content = id,
            unread_count = 2,
            channel_muted = true,
        };

    static string Held(string channel) => string.Join(' ', Chat.chatMessages[channel].Select(message => message.message_id));

    [Fact]
    public void A_conversation_grows_at_both_ends_until_its_history_ends()
    {
        UniduxWrapper.Dispatch(ActionCreator.UpdateChat(Friend, Message("b")));
        UniduxWrapper.Dispatch(ActionCreator.UpdateChat(Friend, Message("c", author: 1)));
        // A page of history goes behind the oldest message in the order it came. It does not raise
        // the count, which stays at 2 for b and c, and its last entry, "_", is remembered as the
        // last one fetched. The coplayer stays 7 although c is the player's own.
        UniduxWrapper.Dispatch(ActionCreator.UpdateOldChatHistory([Message("a"), Message("_")], Friend));
        Assert.Equal("c b a _", Held(Friend));
        Assert.Equal(
            (2, "_", 7, "c"),
            (
                Chat.chatCount[Friend],
                Chat.lastFetchedMessages[Friend],
                Chat.lastMessages[Friend].coplayer_id,
                Chat.lastMessages[Friend].message_id
            )
        );
        // An empty page means that the beginning has been reached, so no more history is to be
        // asked for.
        UniduxWrapper.Dispatch(ActionCreator.UpdateOldChatHistory([], Friend));
        Assert.True(Chat.blockHistoryRetreival[Friend]);

        // The unknown d may follow messages that were missed, so it replaces the whole list
        // instead of joining it, and history is opened again to fill in what lies before.
        UniduxWrapper.Dispatch(ActionCreator.UpdateLastMessages(Last(Friend, "d"), Friend));
        Assert.Equal(("d", false, 2), (Held(Friend), Chat.blockHistoryRetreival[Friend], Chat.chatCount[Friend]));
        // Removal leaves an empty list under the key and blocks history; only the entry in
        // lastMessages is gone.
        UniduxWrapper.Dispatch(ActionCreator.RemoveLastMessageKey(Friend));
        Assert.Equal(("", true, false), (Held(Friend), Chat.blockHistoryRetreival[Friend], Chat.lastMessages.ContainsKey(Friend)));
    }

    /// <summary>
    /// UpdateChat alone does not bring the count to 2, so reaching it shows that the unread_count
    /// was taken over. That happens just for an unknown id from the friend: a known id is no news,
    /// and neither is an own message under a new id.
    /// </summary>
    [Theory]
    [InlineData("new", 7, true)]
    [InlineData("known", 7, false)]
    [InlineData("new", 1, false)]
    public void Only_news_from_others_replace_what_is_held(string id, long author, bool replaces)
    {
        UniduxWrapper.Dispatch(ActionCreator.UpdateChat(Friend, Message("known")));
        UniduxWrapper.Dispatch(ActionCreator.UpdateFriendsLastMessages([Last(Friend, id, author)]));
        Assert.Equal(replaces, Chat.chatCount[Friend] == 2);
        UniduxWrapper.Dispatch(ActionCreator.UpdateLastMessages(Last(Friend, id, author), Friend));
        Assert.Equal(replaces ? id : "known", Held(Friend));
    }

    [Fact]
    public void Whole_lists_are_taken_over_at_first_and_only_from_friends()
    {
        // Nothing is held yet, so even an own message is accepted, unlike when a conversation is
        // already there. The entry of coplayer 8 is dropped.
        UniduxWrapper.Dispatch(
            ActionCreator.UpdateFriendsLastMessages([Last(Friend, "mine", author: 1), Last("f_1,8", "stranger", coplayer: 8)])
        );
        Assert.Equal([Friend], Chat.lastMessages.Keys);
        Assert.Equal("mine", Held(Friend));
    }

    [Fact]
    public void Whoever_is_a_friend_again_has_his_conversation_back()
    {
        UniduxWrapper.Dispatch(ActionCreator.UpdateFriendsLastMessages([Last(Friend, "known")]));
        // With a club message held, the store is not empty when the list comes a second time, so
        // the friend's conversation has to be recognised as missing by itself.
        UniduxWrapper.Dispatch(ActionCreator.UpdateChat(Club, Message("other")));
        UniduxWrapper.Dispatch(ActionCreator.RemoveLastMessageKey(Friend));
        UniduxWrapper.Dispatch(ActionCreator.UpdateFriendsLastMessages([Last(Friend, "known")]));
        Assert.Equal(("known", false), (Held(Friend), Chat.blockHistoryRetreival[Friend]));
    }

    [Fact]
    public void Deleting_marks_the_message_and_the_replies_that_quote_it()
    {
        var changed = new List<string?>();
        ChatEventsManager.GetEvent<string?, ChatMessage>(UpdateChatMessage).Add((id, _) => changed.Add(id));
        var reply = Message("reply");
        // The quoted message is a separate object from the one in the list, so deleting has to
        // find and mark both by id.
        reply.replied_to_message = Message("gone");
        foreach (var message in new[] { Message("gone"), Message("stays"), reply })
            UniduxWrapper.Dispatch(ActionCreator.UpdateChat(Club, message));
        // The reply is selected but not among the deleted ids; the selection must be emptied all
        // the same.
        UniduxWrapper.Dispatch(ActionCreator.EnableDeleteMode(reply));
        UniduxWrapper.Dispatch(ActionCreator.UpdateDeletedMessages(Club, "sam", ["gone"]));
        Assert.Equal(["gone", "reply"], changed);
        // From newest to oldest these are reply, stays and gone. The reply itself is not marked,
        // only the message quoted in it, yet an event is raised for it because its row looks
        // different now.
        Assert.Equal([null, null, "sam"], Chat.chatMessages[Club].Select(message => message.deleted_by));
        Assert.Equal("sam", reply.replied_to_message.deleted_by);
        Assert.Empty(Chat.selectedChatMessages);
    }

    [Fact]
    public void A_sent_message_gets_the_servers_id()
    {
        var known = new List<string?>();
        ChatEventsManager.GetEvent<string?, ChatMessage>(UpdateChatMessageID).Add((id, message) => known.Add(id + message.message_id));
        // Until the server answers, a sent message has an empty id and is found by its pseudo_id.
        // The acknowledgment for p2 matches nothing and raises no event. For p1 the new id is set
        // before the event is raised, so a listener reads "m1" from the message.
        var sent = Message("");
        sent.pseudo_id = "p1";
        UniduxWrapper.Dispatch(ActionCreator.UpdateChat(Club, sent));
        UniduxWrapper.Dispatch(ActionCreator.UpdateMessageID(Club, "p2", "m2"));
        UniduxWrapper.Dispatch(ActionCreator.UpdateMessageID(Club, "p1", "m1"));
        Assert.Equal(["p1m1"], known);
        Assert.Equal(DeliveryStatus.DELIVERED, sent.delivery_status);
    }

    [Fact]
    public void The_leave_to_upload_comes_by_a_typed_action_only()
    {
        UniduxWrapper.Dispatch(ChatReducer.ActionType.SetMediaMessageMetadata, new MediaMessageMetadata { url = "there" });
        // A bare action of the same type carries no metadata and must not wipe what is there.
        // Dispatched together with a payload of the wrong type, it does clear it.
        UniduxWrapper.Dispatch(new ChatReducer.Action { ActionType = ChatReducer.ActionType.SetMediaMessageMetadata });
        Assert.Equal("there", Chat.mediaMessageMetadata!.url);
        UniduxWrapper.Dispatch(ChatReducer.ActionType.SetMediaMessageMetadata, "nonsense");
        Assert.Null(Chat.mediaMessageMetadata);
    }

    [Fact]
    public void Channels_are_muted_one_by_one_or_as_the_server_says()
    {
        UniduxWrapper.Dispatch(ActionCreator.ToggleMuteChannel(Club));
        Assert.True(Chat.channelsMuted[Club]);
        UniduxWrapper.Dispatch(ActionCreator.ToggleMuteChannel(Club));
        Assert.False(Chat.channelsMuted[Club]);
        // The server's answer replaces the whole map: the club's entry, still present as false,
        // disappears.
        UniduxWrapper.Dispatch(ActionCreator.UpdateMuteStatus(new() { [Friend] = true }));
        Assert.Equal([Friend], Chat.channelsMuted.Keys);
    }
}
