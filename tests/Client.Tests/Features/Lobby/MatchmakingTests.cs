using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Lobby;

public sealed class MatchmakingTests
{
    [Fact]
    public async Task Only_the_player_gives_up_a_search()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new());
        host.ComeHome();
        host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "the socket");
        Search();
        server.Control.Push(["matchmaking_dequeued"]);
        host.Until(() => !IsSearching(), "the end of the search");

        Search();
        host.Click("Cancel");
        host.Until(() => Cancelled() > 0, "the player's wish");
        Assert.Equal(1, Cancelled());

        void Search()
        {
            server.Control.Push([
                "matchmaking_enqueued",
                new JObject
                {
                    ["queue_type"] = "zozura",
                    ["full_screen_matchmaking"] = false,
                    ["number_of_players"] = 4,
                },
            ]);
            host.Until(() => IsSearching(), "the search");
        }

        static bool IsSearching() => Scenes.FindAll<MatchmakingPopUp>().Any();

        int Cancelled() => server.Log.Entries.Count(entry => entry.Name == "matchmaking/cancel");
    }
}
