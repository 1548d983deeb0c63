using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;

namespace Quorzel.Client.Tests.Chat;

/// <summary>A whole client, and somebody else who speaks to the same server.</summary>
public sealed class TwoPlayersTests
{
    [Fact]
    public async Task Friends_write_to_each_other_through_a_lost_connection()
    {
        await using var server = await LocalServerHost.StartAsync(new() { AnswerDelay = TimeSpan.Zero });
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        using var other = new TestClient(server.Address);
        Wait(host, other.SignIn("another"));
        Wait(host, other.Connect());

        CoplayersHelper.AddCoplayer(1002);
        host.Until(() => CoplayersHelper.IsPending(1002), "the request");
        Wait(host, other.Post("/en/coplayers/transition", new() { ["id"] = "1001", ["state"] = 1 }));
        host.Until(() => CoplayersHelper.IsCoplayer(1002), "the friendship");

        ChatActions.SendMessage("مرحبا", "f_", 1002, ChatMessageType.TEXT);
        Assert.Equal("مرحبا", (string?)host.Await(other.Receive("updateChat"), "the message", 30)[2]["content"]![0]);
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID("f_1001,1002"));
        Wait(host, Write("one"));
        host.Until(() => Held == "one مرحبا", "the answer");

        server.Control.Drop(1001);
        Wait(host, Write("two"));
        host.Until(() => Held == "two one مرحبا", "what was missed", 30);

        Task Write(string text) => other.Call("symposium", "send_message", new JObject
        {
            ["channel_id"] = "f_1001,1002", ["content"] = text, ["content_type"] = "text", ["pseudo_message_id"] = text,
        });
    }

    /// <summary>The engine goes on while the other client waits.</summary>
    static void Wait(TestHost host, Task task) => host.Until(() => task.IsCompletedSuccessfully, "the other client", 30);

    static string Held => string.Join(' ', (ChatHelper.GetMessages("f_1001,1002") ?? []).Select(message => message.Content()));
}
