using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>Baloot by mouse.</summary>
public sealed class BalootTableTests : IAsyncLifetime
{
    readonly SteppedTime time = new();
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(
        FastServer.Options(time));

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Theory]
    [InlineData("Baloot", "Arabic")]
    [InlineData("Baloot", "English")]
    [InlineData("Tito", "Arabic")]
    public void A_hand_is_bought_and_played_to_its_result_and_another_game_after_it(string game, string language)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        time.RunWith(host);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        var player = new VavaderPlayer(host) { BuysBaloot = true };
        player.SitDown();
        host.Click("Start");
        player.Play(() => GameStore.InState("between_hands"));
        host.Until(() => Scenes.FindFirst<BalootLastPurchasePopup>() is not null, "the result", 5);
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 30);
        Assert.Null(Scenes.FindFirst<BalootLastPurchasePopup>());

        host.PlayAgain();
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        host.Seconds(1);
        Assert.Equal(2, server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Fact]
    public void A_reloaded_state_gives_the_same_picture_in_every_phase()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        time.RunWith(host);
        var player = SitDownWithQoyod(host);
        var due = new List<string> { "BalootHand", "BalootSecondHand", "" };
        while (due.Count > 0)
        {
            player.Play(() => VavaderPlayer.IsAsked && due.Contains(GameStore.gameModule!.GetCurrentLB(false)));
            var phase = GameStore.gameModule!.GetCurrentLB(false);
            Assert.True(due.Remove(phase), $"never seen: {string.Join(", ", due)}");
            TablePicture.AssertSameAfterReload(host, phase);
        }
    }

    [Fact]
    public void Newcomers_see_their_cards_while_they_buy_and_hear_what_siwa_costs_before_they_say_it()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true, language: "Arabic");
        time.RunWith(host);
        var player = SitDownWithQoyod(host);
        host.Until(() => Scenes.FindFirst<BalootBiddingPopup>() is not null, "the first question", 30);
        host.Seconds(1);
        Span<Vector3> corners = stackalloc Vector3[4];
        Scenes.FindFirst<BalootBiddingPopup>()!.Object.Transform.GetWorldCorners(corners);
        var card = CardsController.ins!.allCards[(int)GameStore.GetMyStack()[0]["id"]!];
        Assert.True(corners[0].Y > card.Object.Get<Collider>()!.Bounds.Max.Y, "the question lies on the cards");

        player.Play(() => VavaderPlayer.IsAsked && GameStore.gameModule!.CanSiwa());
        host.Click("siwa");
        host.ClickIn("first_siwa");
        host.Until(() => GameStore.InState("siwa"), "the claim");
    }

    /// <summary>At a table of one's own where any card can be played, with a whole game ahead.</summary>
    static VavaderPlayer SitDownWithQoyod(PlayingHost host)
    {
        host.ComeHome();
        OurWebSocket.Instance!.Send("engine", "play_now", [0, "Baloot", new JObject { ["game_options"] = new JObject { ["qoyod"] = "true" } }]);
        host.Until(() => GameStore.InState("new_game"), "a table", 30);
        if (GameStore.CanShowCardsStylePopup())
            host.Click("Choose");
        host.Click("Start");
        return new(host) { BuysBaloot = true };
    }
}
