/*
 * Plays voice games on a local server between a whole client in a PlayingHost and a second player
 * made of a TestClient and an OtherVoice. A test opens a table with OpenTable, then seats the
 * other with SitDown, which compares his game with the client's and so has to come second. The
 * client moves only while its host runs, so the other player's tasks are waited for through Wait
 * or host.Await; a plain await would leave the client standing still.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample("updateVoiceChatItems", """[{"voice_chat_tickets": 3}]""")]
[assembly: FrameExample("userLeftVoicePlatform", "[7]")]

namespace Quorzel.Client.Tests.Voice;

/// <summary>Two players at a table for talking; one of them is a whole client.</summary>
public sealed class VoiceTableTests
{
    [Fact]
    public async Task Players_hear_each_other_and_see_who_speaks()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk());
        using var other = new TestClient(server.Address);
        using var voice = new OtherVoice(server.Address, other);
        var microphone = (ScriptedMicrophone)host.Engine.Platform.Microphone;
        OpenTable(host);
        // Wait asks for success, so a task that fails shows up as a wait that runs out after 30
        // seconds and not as its own error.
        Wait(host, SitDown(other));
        host.Until(VoiceChatHelper.IsConnected, "the voices", 30);
        host.Until(() => microphone.IsOpen, "the microphone");

        // MainActiveChannel is empty until the client is in a channel, so the wait for the voices
        // has to come before this.
        Wait(host, voice.Join(VoiceChat.MainActiveChannel));
        // 1001 is the client's player and 1002 the other. Hear returns only for a piece that is
        // loud enough, so this proves that sound from the microphone gets through the server.
        Assert.Equal(1001, host.Await(voice.Hear(), "the player's voice", 30));
        host.Until(() => VoiceChat.IsPlayerIdConnectedToChannel(1002), "the other");
        Assert.False(VoiceChat.IsPlayerIdSpeaking(1002));
        // One short piece is sent and nothing after it: the sign of speaking has to appear and
        // then go out by itself.
        Wait(host, voice.Hum());
        host.Until(() => VoiceChat.IsPlayerIdSpeaking(1002), "the other's voice");
        host.Until(() => !VoiceChat.IsPlayerIdSpeaking(1002), "the end of it");

        // The same button closes the microphone and opens it again, and the device itself has to
        // follow, not just the icon.
        host.Click(Scenes.Find("VoiceControls")!.FindDeepChild("Microphone")!);
        host.Until(() => !microphone.IsOpen, "a closed microphone");
        host.Click(Scenes.Find("VoiceControls")!.FindDeepChild("Microphone")!);
        host.Until(() => microphone.IsOpen, "an open one");

        GameStore.LeaveGame();
        GamesHelper.CloseTable();
        // Leaving the table has to end both the channel and the recording.
        host.Until(() => VoiceChat.MainActiveChannel == "" && !microphone.IsOpen, "silence at home", 30);
    }

    [Fact]
    public async Task The_one_opponent_can_be_turned_down()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk());
        using var other = new TestClient(server.Address);
        using var voice = new OtherVoice(server.Address, other);
        // Options gives this game two seats, so there is a single opponent and a single row under
        // Voices.
        OpenTable(host, "Dominoes");
        host.Until(VoiceChatHelper.IsConnected, "the voices", 30);
        Wait(host, SitDown(other, "Dominoes"));
        Wait(host, voice.Join(VoiceChat.MainActiveChannel));
        host.Until(() => VoiceChat.IsPlayerIdConnectedToChannel(1002), "the other");
        CommonPopupsHelper.ShowGameSettingsPopup();
        host.Until(() => Scenes.Find("Voices") is { IsActive: true, ChildCount: 1 }, "how loud he is");

        // He may still be heard for a moment.
        Wait(host, other.Call("engine", "update_game_state", GameStore.GameID, new JObject { ["action"] = "leave" }));
        // Both halves are needed: without the first, a popup that had closed would also pass for
        // one with nobody to turn down.
        host.Until(
            () => PopupsScheduler.ContainsPopup("settings_popup") && Scenes.Find("Voices") is not { IsActive: true },
            "nobody to turn down"
        );
    }

    [Fact]
    public async Task Without_a_microphone_the_others_are_heard()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk());
        ((ScriptedMicrophone)host.Engine.Platform.Microphone).IsPresent = false;
        // The microphone is gone before the table opens, and the connection has to come about all
        // the same.
        OpenTable(host);
        host.Until(VoiceChatHelper.IsConnected, "the voices", 30);
        host.Click(Scenes.Find("VoiceControls")!.FindDeepChild("Microphone")!);
        host.Until(() => PopupsScheduler.ContainsPopup("insufficient_permissions"), "the reason");
        PopupsScheduler.Dismiss("insufficient_permissions");

        // The ticket is taken when the game begins.
        Assert.Equal(10, SignedIn.User!.voice_chat_tickets);
        // Being connected has cost nothing so far, as the 10 above shows; the start brings the
        // count to 9.
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        host.Until(() => SignedIn.User.voice_chat_tickets == 9, "a ticket less", 30);
    }

    [Fact]
    public async Task Nobody_listens_at_a_table_who_does_not_sit_there()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk());
        using var stranger = new TestClient(server.Address);
        using var voice = new OtherVoice(server.Address, stranger);
        OpenTable(host);
        Wait(host, stranger.SignIn("stranger"));
        // The stranger is signed in but has not joined the game, so the token for its channel is
        // refused, which Token returns as an empty string.
        Assert.Equal("", host.Await(voice.Token("join", VoiceChat.GameChannel(GameStore.GameID!.Value)), "the answer", 30));
        // A login token is still given, so the refusal is about the channel and not about the
        // player.
        Assert.NotEqual("", host.Await(voice.Token("login", ""), "the answer", 30));
    }

    /// <summary>
    /// Returns once the voice controls are active, so a test can click them or read
    /// GameStore.GameID right after.
    /// </summary>
    static void OpenTable(PlayingHost host, string game = "Vavader")
    {
        host.ComeHome();
        RegularGamesActions.VoiceChatMatchmake(game, Options(game));
        host.Until(() => GameStore.IsVoiceGame() && Scenes.Find("VoiceControls") is { IsActive: true }, "the table", 30);
    }

    /// <summary>Whoever wants to talk comes to those who wait for company.</summary>
    static async Task SitDown(TestClient other, string game = "Vavader")
    {
        await other.SignIn("another");
        await other.Connect();
        // The options are built by the same method as the client's, so that both ask for the same
        // kind of table.
        await other.Call("voice_chat", "join", game, Json.Write(Options(game)));
        // The second element of the message is the id of the game; it has to be the client's, or
        // the two sit at different tables.
        Assert.Equal(GameStore.GameID, (long)(await other.Receive("redirectToGame"))[1]);
    }

    /// <summary>With the fewest seats that the game may have.</summary>
    static JObject Options(string game)
    {
        var options = RegularGamesActions.DefaultGameOptions(game, clubGame: false);
        // Four seats for Vavader and two for any other name.
        options["num_players"] = game == "Vavader" ? 4 : 2;
        return options;
    }

    /// <summary>The engine goes on while the other client waits.</summary>
    static void Wait(TestHost host, Task task) => host.Until(() => task.IsCompletedSuccessfully, "the other client", 30);
}
