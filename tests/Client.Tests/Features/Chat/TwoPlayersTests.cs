/*
 * Runs a whole client, user 1001, and a bare TestClient, user 1002, against one local server, and
 * checks what passes between them. Both tests begin with BecomeFriends, which VoiceMessageTests
 * uses too. The first follows texts, a reply, a deletion and a dropped connection through the
 * store, read with Held; the second works the conversation's buttons to send an emote and a
 * picture. Tasks of the other client are waited for through the host, because the engine has to go
 * on for the client to react.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Shared.UI.Chat;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Chat;

/// <summary>A whole client, and somebody else who speaks to the same server.</summary>
public sealed class TwoPlayersTests
{
    /// <summary>
    /// Both ids, the client's first; BecomeFriends works with the same two numbers.
    /// </summary>
    const string Channel = "f_1001,1002";

    [Fact]
    public async Task Friends_write_to_each_other_through_a_lost_connection()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk());
        using var other = new TestClient(server.Address);
        BecomeFriends(host, other);

        ChatActions.SendMessage("مرحبا", "f_", 1002, ChatMessageType.TEXT);
        // The command is an array of name, channel and message, so the message is at 2, and its
        // content is again an array with the text at 0.
        Assert.Equal("مرحبا", (string?)host.Await(other.Receive("updateChat"), "the message", 30)[2]["content"]![0]);
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        Wait(host, Write("one"));
        host.Until(() => Held == "one مرحبا", "the answer");

        // This message is quoted by the reply, then deleted by its id, and is itself asked whether
        // it is deleted.
        var answer = ChatHelper.GetLastMessage(Channel)!;
        ChatActions.SendMessage("reply", "f_", 1002, ChatMessageType.TEXT, answer);
        Assert.Equal("one", (string?)host.Await(other.Receive("updateChat"), "the reply", 30)[2]["replied_to_message"]!["content"]);
        Wait(
            host,
            other.Call(
                "symposium",
                "delete_messages",
                new JObject { ["channel_id"] = Channel, ["message_ids"] = new JArray(answer.message_id!) }
            )
        );
        host.Until(answer.IsDeleted, "that it is deleted");

        // "two" is written after the client's connection is dropped, so the client has to catch
        // up. The exact comparison also shows that nothing is doubled and that the deleted "one"
        // keeps its place and text.
        server.Control.Drop(1001);
        Wait(host, Write("two"));
        host.Until(() => Held == "two reply one مرحبا", "what was missed", 30);

        // The text doubles as the pseudo id, which stays unique as long as each call here writes
        // something different.
        Task Write(string text) =>
            other.Call(
                "symposium",
                "send_message",
                new JObject
                {
                    ["channel_id"] = Channel,
                    ["content"] = text,
                    ["content_type"] = "text",
                    ["pseudo_message_id"] = text,
                }
            );
    }

    [Fact]
    public async Task Pictures_and_emotes_are_sent_from_below_the_line()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk());
        using var other = new TestClient(server.Address);
        BecomeFriends(host, other);
        var conversation = new Conversation();
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        PopupsScheduler.LBCanvas.Object.Children.Add(conversation);
        host.Frames(3);

        host.Click(conversation.Object.FindDeepChild("Emotes")!);
        host.Frames(2);
        host.Click(conversation.Object.FindDeepChild("Happy")!);
        Assert.Equal(
            "Happy",
            (string?)host.Await(other.Receive("updateChat"), "the emote", 30)[2]["bubble_data"]!["emote_data"]!["emote_name"]
        );
        // The type is asserted inside the condition, so a last row of another kind ends the test
        // at once; only the movement is waited for.
        host.Until(
            () => Assert.IsType<EmoteChatMessage>(conversation.List.VisibleRows[^1].Row).Emote.Object.GetInChildren<SpineEmote>() != null,
            "that it moves"
        );

        ((ScriptedDevice)host.Engine.Platform.Device).Picture = new(
            "picture.png",
            File.ReadAllBytes(Path.Combine(Repository.Folder("assets"), "Marks", "window.png"))
        );
        // The scripted device already holds the picture, so choosing Image gets it without a real
        // file dialog.
        host.Click(conversation.Object.FindDeepChild("Plus")!);
        host.Frames(2);
        host.Click(conversation.Object.FindDeepChild("Image")!);
        host.Until(() => PopupsScheduler.ContainsPopup("chat_image_select_confirmation"), "the question");
        host.Seconds(0.5);
        PopupsScheduler
            .GetPopupFromList("chat_image_select_confirmation")!
            .SceneObject!.GetInChildren<ChatImageSelectConfirmation>()!
            .submitBtn.Button.Clicked.Raise();
        var image = host.Await(other.Receive("updateChat"), "the picture", 30)[2]["bubble_data"]!["image"]!;
        // Here a row of another kind only prolongs the wait, until the client's own picture is
        // there with its sprite loaded.
        host.Until(
            () => conversation.List.VisibleRows[^1].Row is ImageChatMessage own && own.Picture.mediaImage.Sprite != null,
            "its own picture"
        );
        host.Seconds(0.5);
        host.Click(((ImageChatMessage)conversation.List.VisibleRows[^1].Row).Frame.Bubble);
        host.Until(() => Scenes.FindAll<ChatImagePreview>().FirstOrDefault()?.image.Object.IsActive == true, "the large picture");
        using var web = new HttpClient();
        // FF D8 are the first bytes of a JPEG, so the PNG that was chosen is served as a JPEG.
        Assert.Equal([0xFF, 0xD8], host.Await(web.GetByteArrayAsync(new Uri((string)image["url"]!)), "the file", 30)[..2]);
    }

    /// <summary>
    /// The client must be home and the other signed in and connected before the request is made.
    /// The client asks, the other answers with state 1, and the wait for the pending request keeps
    /// that answer from coming too early.
    /// </summary>
    internal static void BecomeFriends(PlayingHost host, TestClient other)
    {
        host.ComeHome();
        Wait(host, other.SignIn("another"));
        Wait(host, other.Connect());
        CoplayersHelper.AddCoplayer(1002);
        host.Until(() => CoplayersHelper.IsPending(1002), "the request");
        Wait(host, other.Post("/en/coplayers/transition", new() { ["id"] = "1001", ["state"] = 1 }));
        host.Until(() => CoplayersHelper.IsCoplayer(1002), "the friendship");
    }

    /// <summary>The engine goes on while the other client waits.</summary>
    static void Wait(TestHost host, Task task) => host.Until(() => task.IsCompletedSuccessfully, "the other client", 30);

    /// <summary>
    /// Newest first: after "مرحبا" and then "one" it reads "one مرحبا". A channel without messages
    /// gives an empty string, so it can be polled before anything has arrived.
    /// </summary>
    static string Held => string.Join(' ', (ChatHelper.GetMessages(Channel) ?? []).Select(message => message.Content()));
}
