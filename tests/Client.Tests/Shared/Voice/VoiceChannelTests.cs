/*
 * Drives VoiceChat from channel to channel over scripted sockets. Until lets the client run and
 * calls Serve before each check; Serve accepts or refuses a connecting socket and passes what was
 * sent to Answer, which replies and notes the channel in joined. The server therefore acts only
 * while a test waits through Until. Under host.Until, host.Seconds or host.Frames it stays mute,
 * which is how an answer can be made to come late.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Voice;

/// <summary>The ways between channels, with the server's part played by hand.</summary>
public sealed class VoiceChannelTests : IDisposable
{
    readonly ScriptedWeb web = new();
    readonly ClientHost host;
    readonly List<string> joined = [];
    /// <summary>
    /// Serve reads this each time it meets a connecting socket, so a test can change it midway;
    /// sockets already open are not touched.
    /// </summary>
    bool answers = true;

    public VoiceChannelTests()
    {
        host = new(Platform.InMemory() with { Web = web });
        // The token repeats what follows the last equals sign of the query, so a query that ends
        // in =Channel1 gives t-Channel1. Answer gets the channel back out of it.
        web.Answer = request => ScriptedWeb.Text($$"""{"token":"t-{{request.Address.Query.Split('=')[^1]}}"}""");
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new MeApi { user = new() { id = 5 } }));
        UniduxWrapper.State.GetState<SettingsState>().consts = new()
        {
            app_consts = new() { vivox_server_uri = "ws://voices", voice_chat_reconnect_limit = 3 },
        };
        // Whoever has just joined a channel waits a little before the next.
        host.Seconds(11);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_latest_wish_wins_and_one_login_serves_them_all()
    {
        VoiceChat.ConnectToChannel("Channel1");
        VoiceChat.ConnectToChannel("Channel2");
        VoiceChat.ConnectToChannel("Channel3");
        // The three wishes came without a frame between them, so the first two are never sent as a
        // join.
        Until(() => VoiceChat.MainActiveChannel == "Channel3");
        VoiceChat.ConnectToChannel("Channel4");
        // A change of channel passes through a moment without any. The wish for Channel5 falls
        // into that gap and replaces Channel4, which is why joined ends up with two entries.
        Until(() => VoiceChat.MainActiveChannel == "");
        VoiceChat.ConnectToChannel("Channel5");
        Until(() => VoiceChat.MainActiveChannel == "Channel5");
        Assert.Equal(["Channel3", "Channel5"], joined);

        VoiceChat.ExitAllChannelsAndLogout();
        Until(() => VoiceChat.MainActiveChannel == "");
        // The connection outlives the logout for a while: the one socket is still open after 40
        // seconds and closed after 50.
        host.Seconds(40);
        Assert.Equal(SocketState.Open, Assert.Single(web.Sockets).State);
        host.Seconds(10);
        Assert.Equal(SocketState.Closed, web.Sockets[0].State);
    }

    [Fact]
    public void A_lost_connection_is_taken_up_again_until_there_is_no_hope()
    {
        var hasFailed = false;
        VoiceChat.OnConnectionFailsToRecover.Add(() => hasFailed = true);
        VoiceChat.ConnectToChannel("Channel1");
        Until(() => VoiceChat.IsConnectedToChannel);
        web.Sockets[^1].Drop();
        // Read before any frame has passed, so the drop itself has to change the status.
        Assert.Equal(VivoxConnectionStatus.Recovering, VoiceChat.ConnectionStatus);
        Until(() => VoiceChat.IsConnectedToChannel);
        Assert.False(hasFailed);

        // From here each new socket is refused, until the client gives up and calls the listener.
        answers = false;
        web.Sockets[^1].Drop();
        Until(() => hasFailed);
        // Once the client has given up, a new wish changes nothing. It takes
        // ExitAllChannelsAndLogout to clear the failure, after which Channel2 can be joined.
        VoiceChat.ConnectToChannel("Channel1");
        Assert.Equal((VivoxConnectionStatus.FailedToRecover, ""), (VoiceChat.ConnectionStatus, VoiceChat.MainActiveChannel));
        answers = true;
        VoiceChat.ExitAllChannelsAndLogout();
        VoiceChat.ConnectToChannel("Channel2");
        Until(() => VoiceChat.IsConnectedToChannel);
    }

    [Fact]
    public void The_first_connection_is_tried_again_too()
    {
        answers = false;
        VoiceChat.ConnectToChannel("Channel1");
        // A second socket proves that the refusal of the first was followed by another try.
        Until(() => web.Sockets.Count == 2);
        answers = true;
        Until(() => VoiceChat.IsConnectedToChannel);
    }

    [Fact]
    public void Whoever_has_left_is_not_brought_in_by_a_late_answer()
    {
        VoiceChat.ConnectToChannel("Channel1");
        Until(() => VoiceChat.IsConnectedToChannel);
        VoiceChat.ConnectToChannel("Channel2");
        Until(() => VoiceChat.MainActiveChannel == "");
        // This waits through the host and not through Until, so Serve does not take the message
        // and the join stays unanswered.
        host.Until(() => web.Sockets[^1].Sent.Exists(said => said.Contains("join", StringComparison.Ordinal)), "the wish to join");
        var late = web.Sockets[^1];
        VoiceChat.ExitAllChannelsAndLogout();
        host.Seconds(11);
        // The answer is pushed by hand on the socket that asked, after the player has left.
        late.Push("""{"joined":"Channel2","participants":[]}""");
        host.Frames(2);
        Assert.Equal("", VoiceChat.MainActiveChannel);
    }

    void Until(Func<bool> holds) =>
        host.Until(
            () =>
            {
                Serve();
                return holds();
            },
            seconds: 60
        );

    void Serve()
    {
        // Only the newest socket is served, as a reconnect opens another one; before the first
        // there is nothing to do.
        if (web.Sockets.LastOrDefault() is not { } socket)
            return;
        if (socket.State == SocketState.Connecting)
        {
            if (answers)
                socket.Accept();
            else
                socket.Refuse("Nobody is there");
        }
        // The copy is needed because Answer removes from Sent during the loop, which would
        // otherwise break the enumeration.
        foreach (var said in socket.Sent.Select(JObject.Parse).ToList())
            Answer(socket, said);
    }

    void Answer(ScriptedSocket socket, JObject said)
    {
        // Messages are taken in the order they were sent, so the one at hand is at the front.
        socket.Sent.RemoveAt(0);
        if (said["login"] is not null)
            socket.Push("""{"logged_in":"Player5"}""");
        if (said["leave"] is { } left)
            socket.Push($$"""{"left":"{{left}}"}""");
        if (said["join"] is not { } token)
            return;
        // Cuts the t- off again: t-Channel3 becomes Channel3.
        var channel = $"{token}"[2..];
        joined.Add(channel);
        socket.Push($$"""{"joined":"{{channel}}","participants":[]}""");
    }
}
