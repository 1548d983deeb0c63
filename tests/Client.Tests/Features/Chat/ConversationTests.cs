/*
 * Plays conversations between player 1001 and the server through the helpers of OnlineChat: Write
 * and Receive put messages in, Page answers a request for history, Acknowledge confirms a sent
 * message, and Sent reads what went out. The results are read from the chat state, where Held
 * lists id and text from newest to oldest. Time passes only as the host is run, so timeouts are
 * reached by running it for seconds. The assembly attributes register sample frames for the chat
 * events.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Models;
using Quorzel.Shared.UI.Chat;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample(
    "history",
    """["f_7,1001", {"messages": [["Hello", "m1", {"id": 7, "login": "Huda"}, "{\"term\": \"x\"}", 1700000000, null, null, "text"]]}]"""
)]
[assembly: FrameExample(
    "updateChat",
    """["f_7,1001", {"content": ["Hello"], "color": "#FFFFFF", "bubble_data": null, "user": {"id": 7}, "uuid": "m2", "content_type": "text"}]"""
)]
[assembly: FrameExample(
    "oneToOneChannelsLastMessages",
    """[[{"channel_id": "f_7,1001", "coplayer_id": 7, "author": {"id": 7}, "content": "Hello", "message_id": "m1", "msg_timestamp": 1700000000, "content_type": "text"}]]"""
)]
[assembly: FrameExample(
    "updateMucLastMsg",
    """[{"channel_id": "k_5", "author": {"id": 7}, "content": "Hello", "message_id": "m1", "msg_timestamp": 1700000000, "content_type": "text"}]"""
)]
[assembly: FrameExample("mutedChannels", """[[{"channel_id": "k_5", "mute_active": true}]]""")]
[assembly: FrameExample("deleteMessage", """[{"channel_id": "k_5", "deleted_by": "Huda", "message_ids": ["m1"]}]""")]
[assembly: FrameExample(
    "sentChatAcknowledgment",
    """[{"channel_id": "k_5", "acknowledged_message": {"pseudo_message_id": "p", "real_message_id": "m1"}}]"""
)]
[assembly: FrameExample(
    "uploadMediaMessageUrl",
    """[{"channel_id": "k_5", "url": "http://x/", "object_key": "k", "max_content_size": 5, "content_type": "image", "expires_at": 99999999999}]"""
)]

namespace Quorzel.Client.Tests.Chat;

public sealed class ConversationTests : OnlineChat
{
    [Fact]
    public void What_the_player_writes_is_seen_at_once_and_gets_its_id_later()
    {
        // Blank input is neither shown nor sent, and other text is trimmed. The entry reads ":Hi"
        // because it has no id before the acknowledgment.
        Write("   ");
        Write("  Hi  ");
        Assert.Equal(":Hi", Held);
        Assert.Equal("Hi", (string?)Sent("send_message")["content"]);
        Acknowledge("m1");
        Assert.Equal(("m1:Hi", DeliveryStatus.DELIVERED), (Held, Chat.chatMessages[Channel][0].delivery_status));

        // An emote of this kind goes out with emote_data as its content but leaves no entry in the
        // conversation.
        Write("wave", ChatMessageType.GAME_EMOTE);
        Assert.Equal("m1:Hi", Held);
        Assert.Equal("wave", (string?)Sent("send_message")["content"]!["emote_data"]!["emote_name"]);
    }

    [Fact]
    public void A_lost_message_is_told_and_sent_again_under_the_same_id()
    {
        Write("Hi");
        var first = Sent("send_message");
        // No acknowledgment comes, and after 10.1 seconds the message counts as failed.
        online.Host.Seconds(10.1);
        var message = Chat.chatMessages[Channel][0];
        Assert.Equal(DeliveryStatus.FAILED, message.delivery_status);
        ChatActions.SendAgain(message);
        Assert.Equal(DeliveryStatus.SENT, message.delivery_status);
        Assert.Equal(2, OnlineHost.CallsOf(online.Socket).Count(call => call == "symposium/send_message"));
        // The two payloads are equal down to the last field, the client's own id included, so the
        // repeat can be recognised as the same message.
        Assert.Equal(first.ToString(), Sent("send_message").ToString());
    }

    [Fact]
    public void After_a_lost_connection_nothing_is_missing_and_nothing_is_there_twice()
    {
        // The channel has to be the open one, as its history is what the client asks for after
        // reconnecting.
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        Receive("a", "1");
        Write("arrived");
        Write("lost");
        // Newest first, so index 1 is "arrived" and index 0 is "lost".
        var row = Chat.chatMessages[Channel][1].pseudo_id;
        Reconnect();
        Assert.Equal(Channel, (string?)Sent("old_history"));
        // The page fills the gap and settles what became of both unconfirmed messages. "arrived"
        // is found in it and takes the id b, "lost" is not and stays on top without one, and the
        // known a is not added again.
        Page(("c", "missed", 7), ("b", "arrived", 1001), ("a", "1", 7));
        Assert.Equal(":lost c:missed b:arrived a:1", Held);
        // The entry keeps its pseudo_id although it has a server id now, so whatever is tied to
        // that id still finds it.
        Assert.Equal(row, Chat.chatMessages[Channel][2].pseudo_id);

        // The same message may come live after the page has brought it; its id is known, so the
        // count stays at 4.
        Receive("c", "missed");
        Assert.Equal(4, Chat.chatMessages[Channel].Count);
        online.Host.Seconds(10.1);
        Assert.Equal(
            [DeliveryStatus.FAILED, DeliveryStatus.DELIVERED],
            new[] { 0, 2 }.Select(place => Chat.chatMessages[Channel][place].delivery_status)
        );
    }

    [Fact]
    public void History_is_asked_for_a_page_at_a_time()
    {
        Receive("z", "last");
        // Asking three times from the same message sends one request, as the first is still
        // unanswered.
        for (var i = 0; i < 3; i++)
            ChatActions.FetchHistory("f_", 7, "z");
        Assert.Single(OnlineHost.CallsOf(online.Socket), call => call == "symposium/old_history");
        Page(("y", "older", 7), ("x", "stranger", 12));
        Assert.Equal("z:last y:older x:stranger", Held);
        // A friend is shown as the client knows him, whoever is none as he was sent.
        Assert.Equal(["Huda", "sent"], Chat.chatMessages[Channel].Skip(1).Select(message => message.user!.login));
        // Now that the page has arrived, a request from its oldest message is let through, and the
        // empty answer ends the history.
        ChatActions.FetchHistory("f_", 7, "x");
        Page();
        Assert.True(Chat.blockHistoryRetreival[Channel]);
    }

    /// <summary>
    /// A friend's channel counts only with a friend, so 8 is refused there, but in the club's
    /// channel the same author is accepted. Emotes of this kind are not kept, and the type is
    /// compared with case, so "Text" is unknown. Channels with m_ and g_ are refused, while p_ and
    /// the player's own b_ channel are kept, the latter even with author -1.
    /// </summary>
    [Theory]
    [InlineData("f_7,1001", 7, "text", true)]
    [InlineData("f_8,1001", 8, "text", false)]
    [InlineData("f_7,1001", 7, "game-emote", false)]
    [InlineData("f_7,1001", 7, "Text", false)]
    [InlineData("k_5", 8, "text", true)]
    [InlineData("k_6", 8, "text", false)]
    [InlineData("m_3", 8, "text", false)]
    [InlineData("g_4", 8, "text", false)]
    [InlineData("p_2", 8, "text", true)]
    [InlineData("b_1001", -1, "text", true)]
    public void Only_what_concerns_the_player_is_kept(string channel, long author, string type, bool isKept)
    {
        // Membership in club 5 is what separates k_5 from k_6.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(new() { id = 5 }));
        Receive("a", "1", channel, author, type);
        Assert.Equal(isKept, Chat.chatMessages.ContainsKey(channel));
    }

    [Fact]
    public void A_kind_that_this_version_does_not_know_says_so()
    {
        // The message is kept rather than dropped, and the list of chats shows a translated notice
        // instead of its empty content. The numeric timestamp ends up as text in the date.
        MuxReceiver.ExecCommand([
            "updateMucLastMsg",
            new JObject
            {
                ["channel_id"] = "p_5",
                ["author"] = new JObject { ["id"] = 7 },
                ["content"] = "",
                ["message_id"] = "m",
                ["msg_timestamp"] = 1_600_000_000,
                ["content_type"] = "hologram",
            },
        ]);
        Assert.Equal(I18n.T("last_messages.unsupported_version", applyRTL: false), ChatHelper.GetLastMessageText("p_5"));
        Assert.Equal("1600000000", Chat.chatMessages["p_5"][0].date);
    }

    [Fact]
    public void What_was_deleted_is_not_read_in_the_list_of_chats_either()
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(new() { id = 5 }));
        var card = SocialViewHeaderUI.Build("Club");
        // The card needs a canvas in the scene to be laid out and updated as frames run.
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() }, Children = { card } });
        var header = card.Get<SocialViewHeaderUI>()!;
        header.StartFunction(ChatHelper.CLUB_CHAT, new() { id = 5 });
        Receive("m1", "Rude", "k_5");
        online.Host.Frames(2);
        Assert.Contains("Rude", header.lastMessage.Label.Text, StringComparison.Ordinal);
        MuxReceiver.ExecCommand([
            "deleteMessage",
            new JObject
            {
                ["channel_id"] = "k_5",
                ["deleted_by"] = "Huda",
                ["message_ids"] = new JArray("m1"),
            },
        ]);
        // The header already shows the message, so the deletion has to reach it as a change and
        // not only on the next opening.
        online.Host.Frames(2);
        Assert.Contains(I18n.T("chat.message_deleted", applyRTL: false), header.lastMessage.Label.Text, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_picture_is_sent_unless_the_player_thinks_better_of_it(bool isCancelled)
    {
        var web = (ScriptedWeb)online.Host.Engine.Platform.Web;
        // The upload succeeds with an empty body; null leaves other requests without an answer
        // from here.
        web.Answer = request => request.Method == "PUT" ? ScriptedWeb.Text("") : null;
        // The leave to upload is already in the state when the popup opens, so submitting can go
        // straight to the PUT.
        UniduxWrapper.Dispatch(
            ChatReducer.ActionType.SetMediaMessageMetadata,
            new MediaMessageMetadata
            {
                url = "http://pictures/",
                object_key = "key",
                channel_id = Channel,
            }
        );
        ChatImageSelectConfirmation.Show(new(SkiaSharp.SKImage.Create(new(8, 8))), 100_000);
        online.Host.Frames(2);
        Scenes.FindFirst<ChatImageSelectConfirmation>()!.submitBtn.Button.Clicked.Raise();
        // The popup is dismissed after submitting, while the upload is under way. The upload is
        // still made, but the message that would show the picture must not follow.
        if (isCancelled)
            PopupsScheduler.DismissAll();
        online.Host.Until(() => web.Asked.Exists(request => request.Method == "PUT"), "the upload");
        // Gives a message time to go out after the upload. Without the wait, the cancelled case
        // would pass merely by looking too early.
        online.Host.Seconds(0.2);
        Assert.Equal(!isCancelled, OnlineHost.CallsOf(online.Socket).Contains("symposium/send_message"));
    }

    [Fact]
    public void Channels_are_named_after_both_friends()
    {
        // The smaller id comes first, compared as a number: as text, "1001" would sort before "9".
        // Types 1 and 2 give the prefixes f_ and k_.
        Assert.Equal(
            ["f_9,1001", "f_1001,2000", "k_5", "b_1001"],
            [
                ChatHelper.ResolveTargetChannel(1, 9),
                ChatHelper.ResolveTargetChannel(1, 2000),
                ChatHelper.ResolveTargetChannel(2, 5),
                ChatHelper.GetChatBotChannelID(1001),
            ]
        );
        // No channel has been opened in this test, which is answered with -1 instead of an
        // exception.
        Assert.Equal(-1, ChatHelper.GetCurrentChannelType());
    }
}
