using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Games;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Arenas;

public sealed class ArenaTableTests : PlayedTable
{
    const int Citadel = 2,
        Fee = 400,
        First = 1600,
        Second = 600;

    /// <summary>A resident whose deal goes nowhere takes all the time there is.</summary>
    const double LongestRound = 240;

    private protected override LocalServerOptions ServerOptions =>
        FastServer.Options(Time) with
        {
            Level = 40,
            Settings = new(FastServer.Settings) { ["testing_utility_user"] = true },
        };

    static JArray Joining => ["arenas", "Solitaire", new JObject { ["arena_option_id"] = Citadel }];

    /// <summary>Testers choose how a deal ends.</summary>
    static JObject Ending(int score) => new() { ["action"] = "testing_utility_result", ["scores"] = new JArray(score) };

    static int CardsSeen =>
        CardsController.ins!.allCards.Count(card =>
            card.Object.IsActive && card.Transform.LocalScale.X > 0 && card.Object.Get<TransparencyGroup>() is null or { Alpha: 1 }
        );

    [Theory]
    [InlineData("Arabic", false)]
    [InlineData("English", true)]
    public async Task An_arena_of_eight_is_played_at_one_table_to_its_prizes(string language, bool isCutAndNewer)
    {
        await using var server = await LocalServerHost.StartAsync(
            ServerOptions with
            {
                Settings = new(ServerOptions.Settings) { ["use_new_routes_management"] = isCutAndNewer },
            }
        );
        using var other = new TestClient(server.Address);
        await other.SignIn("other");
        await other.Connect();
        await other.Call("matchmaking", "join", [.. Joining]);
        var rival = Task.Run(() => Play(other, 4000));

        using var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        var before = SignedIn.User!.game_tokens;
        OurSceneManager.GoToScene(ZirovavArena.Screen);
        OurWebSocket.Instance!.Send("matchmaking", "join", Joining);
        host.Until(() => SolitaireArena.Instance is not null, "the first table", 60);
        var table = Scenes.FindFirst<InGameData>();
        for (var round = 0; round < 3; round++)
        {
            host.Until(
                () =>
                    !SolitaireArena.RoundTransitionInProgress
                    && GameStore.InState("in_hand")
                    && (int)GameStore.Read("arena_round", -1) == round,
                $"round {round}",
                60
            );
            host.Seconds(1);
            Assert.Equal((28, 8, ""), (CardsSeen, Scenes.FindAll<ArenaPlayer>().Count(), Scenes.FindFirst<PopUpsManager>()!.lbActive));
            Assert.Same(table, Scenes.FindFirst<InGameData>());
            var game = GameStore.GameID;
            GameStore.UpdateGameState(Ending(5000));
            if (round == 2)
                break;
            host.Until(() => SolitaireArena.RoundTransitionInProgress, "the end of the round", LongestRound);
            if (isCutAndNewer)
                server.Control.Drop(SignedIn.User!.id);
            host.Until(() => GameStore.GameID != game, "the next deal", 60);
        }
        host.Until(() => Scenes.Find("GameSummarySolo") is { IsActive: true }, "the summary", LongestRound);
        host.Until(() => SignedIn.User!.game_tokens == before - Fee + First, "the prize");
        Assert.Equal(Second, host.Await(rival, "what the other client got", 60));
        host.Seconds(2);
        host.Click("Leave");
        host.Until(() => OurSceneManager.IsActive(ZirovavArena.Screen), "the results", 30);
        host.Seconds(2);
    }

    [Fact]
    public void Who_comes_back_finds_the_running_round_and_is_told_once_that_he_is_out()
    {
        var disk = new MemoryDisk();
        using (var host = Enter(disk))
        {
            OurWebSocket.Instance!.Send("matchmaking", "join", Joining);
            host.Until(() => ZirovavArena.ArenaGame?.game_id is not null, "the first round", 60);
        }
        using var again = Enter(disk);
        again.Until(() => ZirovavArena.ArenaGame?.game_id is not null, "the arena", 30);
        again.Click("BackToTable");
        again.Until(() => SolitaireArena.Instance is not null && GameStore.InState("in_hand"), "the table", 60);
        again.Until(
            () => (string?)Server.Log.Entries.Last(entry => entry.Name == "location/set_location").Content![0] == "arena/601",
            "the place"
        );
        again.Seconds(2);
        GameStore.UpdateGameState(Ending(0));
        again.Until(() => Scenes.Find("GameSummarySolo") is { IsActive: true }, "the summary", LongestRound);
        Assert.Equal(0, CardsSeen);
        // The others play on.
        again.Until(() => ZirovavArena.ArenaGame is { state: "finished" }, "the end of the arena", 2 * LongestRound);
        again.Seconds(3);
        Assert.Equal("GameSummarySolo", Scenes.FindFirst<PopUpsManager>()!.lbActive);
    }

    [Fact]
    public void Who_has_slept_through_the_end_sees_the_summary_and_nothing_else()
    {
        using var host = Enter(new());
        OurWebSocket.Instance!.Send("matchmaking", "join", Joining);
        host.Until(() => SolitaireArena.Instance is not null && GameStore.InState("in_hand"), "the first round", 60);
        // What a client hears when it comes back: the arena is over, and its table gone.
        var last = (JArray)Server.Log.Entries.Last(entry => entry.Name == "update_arena").Content!.DeepClone();
        last[1]["state"] = "finished";
        foreach (var player in last[1]["players"]!)
            player["state"] = "finished";
        Server.Control.Push(last);
        Server.Control.Push(["error", GameStore.GameID, "NotFound", "This game is over"]);
        host.Until(() => Scenes.Find("GameSummarySolo") is { IsActive: true }, "the summary", 30);
        Assert.False(PopupsScheduler.ContainsPopup("game_not_found_popup"));
    }

    [Fact]
    public void Who_has_left_the_table_is_called_to_the_next_round()
    {
        using var host = Enter(new());
        OurWebSocket.Instance!.Send("matchmaking", "join", Joining);
        EndRoundFrom("Home", 0);
        host.Until(() => Scenes.FindFirst<Toast>() is not null, "the call", LongestRound);
        host.Click(Scenes.FindFirst<Toast>()!.Object);
        // Who looks at the arena is led to the table at once.
        EndRoundFrom(ZirovavArena.Screen, 1);
        AwaitRound(2);

        void EndRoundFrom(string screen, int round)
        {
            AwaitRound(round);
            var game = GameStore.GameID;
            OurSceneManager.GoToScene(screen);
            var place = screen == "Home" ? screen : "arena/601";
            host.Until(
                () =>
                    OurSceneManager.IsActive(screen)
                    && !OurSceneManager.loadingScene
                    && (string?)Server.Log.Entries.Last(entry => entry.Name == "location/set_location").Content![0] == place,
                screen
            );
            OurWebSocket.Instance!.Send("engine", "update_game_state", [game, Ending(5000)]);
        }

        void AwaitRound(int round) =>
            host.Until(
                () =>
                    SolitaireArena.Instance is not null && GameStore.InState("in_hand") && (int)GameStore.Read("arena_round", -1) == round,
                $"round {round}",
                LongestRound
            );
    }

    PlayingHost Enter(MemoryDisk disk)
    {
        var host = new PlayingHost(Server, disk, small: true, language: "English");
        host.ComeHome();
        return host;
    }

    /// <returns>The tokens that he has won.</returns>
    static async Task<int> Play(TestClient client, int score)
    {
        var (last, tokens, won) = (0L, 0, 0);
        while (true)
        {
            var frame = await client.Receive();
            if ((string?)frame[0] == "mergeUser" && (int?)frame[1]["game_tokens"] is { } now)
                (tokens, won) = (now, now - tokens);
            if ((string?)frame[0] != "update_arena")
                continue;
            if ((string?)frame[1]["state"] == "finished")
                return won;
            if ((long?)frame[1]["game_id"] is not { } game || game == last)
                continue;
            last = game;
            await client.Call("engine", "update_game_state", game, Ending(score));
        }
    }
}
