using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.Client.Tests.Events;

/// <summary>A client on a server whose games are over as soon as the player likes, and end as the test says.</summary>
public abstract class EventGames : IAsyncLifetime
{
    /// <summary>How games end for whoever plays against computers.</summary>
    protected bool AreWon { get; set; } = true;

    private protected LocalServerHost Server { get; private set; } = null!;

    private protected PlayingHost Host { get; private set; } = null!;

    public async Task InitializeAsync()
    {
        // A new level, which would bring tokens and be celebrated above the event, is far.
        Server = await LocalServerHost.StartAsync(
            FastServer.Options() with
            {
                Level = 40,
                StandIn = setup => new DecidedGame(setup, () => AreWon),
            }
        );
        Host = new PlayingHost(Server, new(), language: "English");
        Host.ComeHome();
    }

    public async Task DisposeAsync()
    {
        Host.Dispose();
        await Server.DisposeAsync();
    }

    /// <summary>From the event to the table and back.</summary>
    /// <param name="isCut">The socket breaks as the game ends.</param>
    protected void Play(bool isWon, string button = "Play", bool isCut = false)
    {
        var (screen, before) = (OurSceneManager.GetActiveScene(), GameStore.GameID);
        var given = GamesGivenUp();
        AreWon = isWon;
        Host.Click(button);
        Host.Until(() => GameStore.GameID != before && GameStore.InState("new_game"), "the table", 20);
        foreach (var action in new[] { "start", "resign" })
            OurWebSocket.Instance!.Send("engine", "update_game_state", new JArray(GameStore.GameID!, new JObject { ["action"] = action }));
        if (isCut)
        {
            Host.Until(() => GamesGivenUp() > given, "the end on the server", 20);
            Server.Control.Drop(SignedIn.User!.id);
        }
        Host.Until(() => GameStore.InState("after_hands"), "the end", 20);
        GamesHelper.CloseTable();
        Host.Until(() => OurSceneManager.GetActiveScene() == screen && !OurSceneManager.loadingScene, "the event");
    }

    int GamesGivenUp() =>
        Server.Log.Entries.Count(entry =>
            entry.Name == "engine/update_game_state" && entry.ToString().Contains("resign", StringComparison.Ordinal)
        );
}
