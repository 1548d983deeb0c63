using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>For games played by mouse: the server's clock goes with the frames of whoever plays.</summary>
public abstract class PlayedTable : IAsyncLifetime
{
    private protected SteppedTime Time { get; } = new();

    private protected LocalServerHost Server { get; private set; } = null!;

    private protected virtual LocalServerOptions ServerOptions => FastServer.Options(Time);

    /// <summary>With the tools that testers have.</summary>
    private protected LocalServerOptions ForTesters =>
        FastServer.Options(Time) with
        {
            Settings = new(FastServer.Settings) { ["testing_utility_user"] = true },
        };

    /// <summary>From a first start to a game that has begun. A busy machine must not let turns pass.</summary>
    private protected PlayingHost SitDown(string game, string language, JObject? options = null, bool isQuick = false, bool small = true)
    {
        var host = new PlayingHost(Server, new MemoryDisk(), small: small, language: language);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        OurWebSocket.Instance!.Send(
            "engine",
            isQuick ? "quick_game" : "play_now",
            [0, game, new JObject { ["game_options"] = new JObject(options ?? []) { ["play_timeout"] = 300 } }]
        );
        host.Click("Start");
        return host;
    }

    /// <summary>Ends a game that has shown enough, as <see cref="ForTesters"/> allows.</summary>
    private protected static void EndGame(TestHost host)
    {
        if (!GameStore.InState("after_hands"))
            GameStore.UpdateGameState(
                new JObject
                {
                    ["action"] = "testing_utility_result",
                    ["scores"] = new JArray(Enumerable.Range(1, GameStore.GetNumPlayers())),
                }
            );
        host.Until(static () => GameStore.InState("after_hands"), "the end", 60);
    }

    /// <summary>Plays something of the hand: by dragging it onto the table, or by a double click.</summary>
    private protected static void PlayHeld(TestHost host, Component held, bool drag)
    {
        Place place = Camera.WorldToScreen(held.Transform.Position);
        if (drag)
        {
            host.Press(place);
            host.DragBy(0, 900);
            host.Release();
            return;
        }
        host.Click(place);
        host.Click(place);
    }

    /// <summary>Whoever does so is told how it is played. Note before that the hint was seen, so that it doesn't come by itself.</summary>
    private protected static void TapOnce(TestHost host, Component held)
    {
        host.Click(Camera.WorldToScreen(held.Transform.Position));
        host.Until(
            static () => Scenes.FindAll<PlayCardHint>(includeInactive: false).Any(static hint => hint.isShowing),
            "how it is played",
            3
        );
    }

    /// <summary>Cuts the connection, or has the whole state sent again.</summary>
    private protected void Disturb(TestHost host, bool isCut)
    {
        var hasCome = false;
        GameStore.OnSetGS.Add(_ => hasCome = true);
        if (isCut)
        {
            Server.Control.Drop();
            host.Until(static () => !OurWebSocket.Instance!.IsOpen, "the loss to be noticed");
        }
        else
        {
            GameStore.ReloadGame(false);
        }
        host.Until(() => hasCome, "the state", 60);
    }

    public async Task InitializeAsync() => Server = await LocalServerHost.StartAsync(ServerOptions);

    public async Task DisposeAsync() => await Server.DisposeAsync();
}
