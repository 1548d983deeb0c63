/*
 * Feeds the client misshapen frames and checks that it goes on working. One test bends examples of
 * each command and executes them directly, another bends and replays the frames of a real game,
 * and others send fixed texts through the socket. Frames that may fail run inside Host.Forgive, so
 * the proof lies in what follows: a good frame must still change the player's tokens. The seeds
 * are fixed, so that a failure can be repeated.
 */
using System.Reflection;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;

namespace Quorzel.Client.Tests.Connection;

public class FramesOfAnyShapeTests
{
    const int TriesForEach = 60;

    /// <summary>Commands without an example of their own are tried with this.</summary>
    const string Common = """
        [42, {"id": 42, "user_id": 1001, "name": "Vavader", "amount": 3, "is_new": true, "rewards": {"tokens": 5}, "users": [{"id": 7, "login": "Ahmad"}]}, [1, "2", {"id": 3}], "text"]
        """;

    /// <summary>
    /// A command without examples gives an empty group here, not an error, which lets
    /// DefaultIfEmpty bring in Common.
    /// </summary>
    static readonly ILookup<string, string> examples = typeof(FrameExampleAttribute)
        .Assembly.GetCustomAttributes<FrameExampleAttribute>()
        .ToLookup(example => example.Command, example => example.Arguments);

    [Fact]
    public void No_command_does_harm_whatever_shape_its_arguments_have()
    {
        using var online = new OnlineHost();
        var damage = new FrameDamage(seed: 5);
        online.Socket.Accept();
        Assert.NotEmpty(MuxReceiver.Commands);
        // An example whose command has no handler would otherwise never be tried, and nobody would
        // notice.
        Assert.Empty(examples.Select(example => example.Key).Except(MuxReceiver.Commands.Keys));
        foreach (var command in MuxReceiver.Commands.Keys)
        {
            foreach (var good in examples[command].DefaultIfEmpty(Common))
            {
                var frame = JArray.Parse(good);
                // Apply leaves the first element alone, so each try still reaches this command.
                frame.AddFirst(command);
                for (var i = 0; i < TriesForEach; i++)
                {
                    var bent = damage.Apply(frame);
                    // What a command throws is reported at once; what it leaves behind must not fail later.
                    online.Host.Forgive(() => MuxReceiver.ExecCommand(bent));
                    online.Host.Frames();
                }
            }
            StillWorks(online, command);
        }
    }

    /// <summary>Bends what the server has really sent during a game, and sends it again.</summary>
    [Fact]
    public async Task A_table_survives_batches_and_states_of_any_shape()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Options());
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        SitDown();
        server.Control.PlaysForPlayers = true;
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        host.Until(() => GameStore.InState("after_hands"), "the end", 200);

        var damage = new FrameDamage(seed: 5);
        // The list is complete before the replay begins, so what is pushed below is not bent in
        // turn.
        var frames = server.Log.Entries.Where(entry => entry.Kind == TrafficKind.FrameOut).Select(entry => (JArray)entry.Content!).ToList();
        host.Forgive(() =>
        {
            for (var i = 0; i < frames.Count; i++)
            {
                server.Control.Push(damage.Apply(frames[i]));
                // The good frame carries the round's number, so waiting for that number shows that
                // this very frame was applied after the bent one.
                server.Control.Push(["mergeUser", new JObject { ["game_tokens"] = i }]);
                host.Until(() => SignedIn.User!.game_tokens == i, $"the good frame after {frames[i]}");
            }
            // Gives harm that comes with a delay the time to show itself.
            host.Seconds(5);
        });

        // Leaving the table and sitting down at a new one shows that the damage does not outlast
        // the game.
        OurSceneManager.GoToHome();
        host.Until(() => !OurSceneManager.loadingScene && GameStore.IsEmpty(), "home");
        SitDown();

        void SitDown()
        {
            OurWebSocket.Instance!.Send(
                "engine",
                "play_now",
                [0, "Vavader", new JObject { ["game_options"] = new JObject { ["final_score"] = 1 } }]
            );
            host.Until(() => GameStore.InState("new_game"), "a table", 30);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("[\"mergeUser\"")]
    [InlineData("{\"mergeUser\":1}")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("[[]]")]
    [InlineData("[null,1]")]
    [InlineData("[\"runEngineCommands\"]")]
    [InlineData("[\"runEngineCommands\",0,{\"cmds\":[[\"change\"]]}]")]
    public void A_frame_that_makes_no_sense_is_dropped(string text)
    {
        using var online = new OnlineHost();
        online.Socket.Accept();
        online.Host.Forgive(() =>
        {
            online.Socket.Push(text);
            // Deep nesting without an end must be dropped just like the text before it.
            online.Socket.Push(new string('[', 100_000));
            online.Host.Frames(2);
        });
        StillWorks(online, text);
    }

    /// <summary>
    /// A value of the wrong kind leaves the 5 tokens as they were, while null sets them to 0. The
    /// level in the same frame is taken in each case.
    /// </summary>
    [Theory]
    [InlineData("\"x\"", 5)]
    [InlineData("1e300", 5)]
    [InlineData("[]", 5)]
    [InlineData("null", 0)]
    public void A_value_that_makes_no_sense_takes_nothing_from_the_player(string value, int tokens)
    {
        using var online = new OnlineHost();
        online.Socket.Accept();
        online.Socket.Push($$"""["mergeUser",{"game_tokens":{{value}},"level":3}]""");
        online.Host.Frames(2);
        Assert.Equal((1001, tokens, 3), (SignedIn.User!.id, OnlineHost.Tokens, SignedIn.User.level));
    }

    [Fact]
    public void The_report_of_a_failed_frame_does_not_tell_the_session()
    {
        var log = new List<string>();
        void Note(LogLine line) => log.Add(line.Text + line.Exception);
        using var online = new OnlineHost();
        Log.Written += Note;
        online.Host.Forgive(() => MuxReceiver.ExecCommand(["currentGame", "x", new JObject { ["session"] = OnlineHost.Session }]));
        Log.Written -= Note;
        // Without this check, the next one would also pass if nothing had been reported.
        Assert.Contains(log, line => line.StartsWith("Msg: ", StringComparison.Ordinal));
        Assert.DoesNotContain(log, line => line.Contains(OnlineHost.Session, StringComparison.Ordinal));
    }

    static void StillWorks(OnlineHost online, string after)
    {
        // What came before may have closed the socket; the client's next one must then be accepted
        // first.
        if (online.Socket.State != SocketState.Open)
            online.Socket.Accept();
        // The number must differ from the current one, or the check could pass without the frame:
        // 777 is followed by 778, and then by 777 again.
        var tokens = OnlineHost.Tokens == 777 ? 778 : 777;
        online.Socket.Push(OnlineHost.Grant(tokens));
        online.Host.Frames(2);
        Assert.True(OnlineHost.Tokens == tokens, $"No good frame works after {after}");
    }
}
