/*
 * Gives chat tests a running client whose server is played by the test. The constructor accepts
 * the socket and puts friend 7 in the store. Write sends as the user would, while Receive, Page
 * and Acknowledge pass server commands straight to MuxReceiver without going through the socket. A
 * test then reads what the client holds through Chat and Held, and what it sent through Sent.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;

namespace Quorzel.Client.Tests.Chat;

/// <summary>A client with one friend, Huda, and a server that says what a test has it say.</summary>
public abstract class OnlineChat : IDisposable
{
    /// <summary>
    /// The ids of both sides, the friend's 7 first; Write reaches the same friend with the prefix
    /// "f_" and the id 7.
    /// </summary>
    protected const string Channel = "f_7,1001";

    private protected OnlineHost online { get; } = new();

    protected OnlineChat()
    {
        online.Socket.Accept();
        UniduxWrapper.Dispatch(
            FriendsReducer.ActionCreator.SetCoplayers([
                new()
                {
                    Id = 7,
                    Login = "Huda",
                    relation = 1,
                },
            ])
        );
    }

    public void Dispose()
    {
        online.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static ChatState Chat => UniduxWrapper.State.GetState<ChatState>();

    /// <summary>
    /// Messages a and b with the texts one and two, stored in that order, read as "a:one b:two".
    /// </summary>
    protected static string Held =>
        string.Join(' ', Chat.chatMessages[Channel].Select(message => $"{message.message_id}:{message.Content()}"));

    /// <summary>What the last call of that name was given.</summary>
    protected JToken Sent(string call) => online.Socket.Sent.Select(JArray.Parse).Last(sent => (string?)sent[1] == call)[2][0]!;

    protected static void Write(string text, ChatMessageType type = ChatMessageType.TEXT) => ChatActions.SendMessage(text, "f_", 7, type);

    protected static void Receive(string id, string text, string channel = Channel, long author = 7, string type = "text") =>
        MuxReceiver.ExecCommand([
            "updateChat",
            channel,
            new JObject
            {
                ["content"] = new JArray(text),
                ["color"] = "#FFFFFF",
                ["bubble_data"] = null,
                ["user"] = new JObject { ["id"] = author },
                ["uuid"] = id,
                ["content_type"] = type,
            },
        ]);

    /// <summary>
    /// History messages are arrays read by position, unlike the named fields in Receive: text at 0,
    /// id at 1, author at 2, time at 4 and type at 7. The nulls keep the places between, and the
    /// time is the same for all, so it cannot tell their order.
    /// </summary>
    protected static void Page(params (string Id, string Text, long Author)[] messages) =>
        MuxReceiver.ExecCommand([
            "history",
            Channel,
            new JObject
            {
                ["messages"] = new JArray(
                    messages.Select(message => new JArray(
                        message.Text,
                        message.Id,
                        new JObject { ["id"] = message.Author, ["login"] = "sent" },
                        null!,
                        1_700_000_000,
                        null!,
                        null!,
                        "text"
                    ))
                ),
            },
        ]);

    /// <summary>
    /// A send_message must have gone out before, or Sent finds nothing and throws. The pseudo id is
    /// taken from the latest one, which ties the real id to that message.
    /// </summary>
    protected void Acknowledge(string id) =>
        MuxReceiver.ExecCommand([
            "sentChatAcknowledgment",
            new JObject
            {
                ["channel_id"] = Channel,
                ["acknowledged_message"] = new JObject
                {
                    ["pseudo_message_id"] = Sent("send_message")["pseudo_message_id"],
                    ["real_message_id"] = id,
                },
            },
        ]);

    protected void Reconnect()
    {
        online.Socket.Drop();
        // The dropped socket still counts, so more than one means that the client has opened
        // another, and only then is there something to accept.
        online.Host.Until(() => online.Sockets.Count > 1, "another connection", 30);
        online.Socket.Accept();
        online.Host.Frames(2);
    }
}
