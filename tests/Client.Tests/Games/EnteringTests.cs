using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample("redirectToGame", "[42]")]
[assembly: FrameExample("currentGame", """[42, {"id": 42, "module": "Engine::Vavader", "players_info": [{"id": 1001}]}]""")]
[assembly: FrameExample(
    "updateGameList",
    """[[{"id": 42, "module": "Vavader", "players": [{"id": 7, "login": "Ahmad"}], "options": {"private": true}}]]"""
)]
[assembly: FrameExample("game_leaderboard", """[{"this_week": [{"id": 7, "login": "Ahmad", "points": 12}], "last_week": []}]""")]

namespace Quorzel.Client.Tests.Games;

/// <summary>From home to a table and back, as a player goes.</summary>
public sealed class EnteringTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options());

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Fact]
    public void One_table_leads_to_the_next_on_a_new_screen()
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Click("Start");
        host.Until(() => GameStore.InState("hand_more"), "the game to start", 30);
        var first = Scenes.Find("Vavader");
        server.Control.Push(["redirectToGame", GameStore.GameID]);
        host.Until(() => Scenes.Find("Vavader") is { } table && table != first, "the next table", 30);
        host.Until(() => first == null, "the first one to go");
        host.Until(() => GameStore.InState("hand_more"), "its state");
    }

    [Fact]
    public async Task Who_is_called_to_a_table_while_screens_change_comes_there_too()
    {
        using var connection = new TestClient(server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter(module: "Vavader");
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Until(() => !OurSceneManager.loadingScene, "home to rest");
        OurSceneManager.GoToScene("Settings");
        Assert.True(OurSceneManager.loadingScene);
        GamesHelper.RedirectToGame(other.GameId, recording: false);
        host.Until(() => GameStore.GameID == other.GameId, "the table", 30);
    }

    [Fact]
    public void An_invitation_to_a_table_that_is_gone_leaves_the_player_where_he_is()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), new NewerRouterWeb());
        host.ComeHome();
        OurSceneManager.GoToScene("Settings");
        host.Until(() => !OurSceneManager.loadingScene, "the settings");
        DeepLinking.GoTo("quorzel://games/999999");
        host.Until(() => PopupsScheduler.TopPopupId == "game_not_found_popup", "the reason", 30);
        host.ClickIn("game_not_found_popup");
        host.Until(PopupsScheduler.IsListEmpty, "a free view");
        Assert.Equal("Settings", OurSceneManager.GetActiveScene());
    }

    [Theory]
    [InlineData("quorzel://games/")]
    [InlineData("quorzel://chat/g_")]
    public async Task A_link_leads_to_a_table_also_from_that_table_itself(string link)
    {
        using var connection = new TestClient(server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter(module: "Vavader");
        using var host = new PlayingHost(server, new MemoryDisk(), new NewerRouterWeb());
        host.ComeHome();
        DeepLinking.GoTo(link + other.GameId);
        host.Until(() => LoadGame.isLoaded && GameStore.GameID == other.GameId, "the table", 30);
        DeepLinking.GoTo("quorzel://games/" + other.GameId);
        host.Until(() => !GameStore.IsRequested(other.GameId) && PopupsScheduler.IsListEmpty(), "a free view", 30);
    }

    [Fact]
    public void News_waits_at_home_as_long_as_the_game_goes_on_there()
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Click("Start");
        host.Until(() => GameStore.InState("hand_more"), "the game to start", 30);
        PopupsScheduler.Enqueue(new("news") { Message = "You have a new title", SnoozeOptions = new() });
        var isTold = false;
        PopupsScheduler.OnPopupShown.Add(() => isTold = true);
        OurSceneManager.GoToHome();
        host.Until(() => GameStore.IsEmpty() && Scenes.Find("BackToTable") is { IsActive: true }, "the way back");
        host.Seconds(1);
        Assert.False(isTold);
        server.Control.Push(["currentGame", 0, new JObject()]);
        host.Until(() => isTold, "the news");
    }

    [Fact]
    public void A_player_goes_to_a_table_and_home_again()
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Until(() => Scenes.Find("Vavader") != null, "the table", 30);

        var title = OurSceneManager.GetActiveHeaderTitle()!.titleText;
        var game = title.Text;
        host.Window.Raise(new WindowEvent.CloseRequested());
        host.Until(() => PopupsScheduler.ContainsPopup("close_in_game"), "a question before the window closes");
        host.Seconds(1);
        PopupsScheduler.Dismiss();
        host.Click("BurgerGameListMenu");
        host.Click("LeaveGameButton");
        host.Click("LeaveGame");
        host.Until(() => title.Text != game, "home's title");
        GameEventManager.TriggerEvent("change:gs:state");
        Assert.NotEqual(game, title.Text);
        host.ComeHome();
        host.Until(GameStore.IsEmpty, "the table to be cleared away");
        Assert.Equal(["Home"], OurSceneManager.routesArray);
        Assert.False(host.Engine.IsQuitting);
        host.Window.Raise(new WindowEvent.CloseRequested());
        host.Frames();
        Assert.True(host.Engine.IsQuitting);
    }

    [Fact]
    public void The_way_back_to_a_table_covers_nothing_that_a_player_may_want_meanwhile()
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.Window.Resize(new(1080, 1620));
        host.ComeHome();
        RegularGamesActions.PlayNow("Vavader", null);
        host.Until(() => GameStore.IsTableOnScreen() && GameStore.IAmPlaying() && !OurSceneManager.loadingScene, "the table", 30);
        OurSceneManager.GoToHome();
        host.Until(
            () => OurSceneManager.IsActive("Home") && !OurSceneManager.loadingScene && Scenes.Find("BackToTable") is { IsActive: true },
            "the way back"
        );
        host.Window.Raise(new WindowEvent.CloseRequested());
        host.Until(() => PopupsScheduler.ContainsPopup("close_in_game"), "a question before the window closes");
        host.Seconds(1);
        PopupsScheduler.Dismiss();
        host.Seconds(1);
        host.Click("CollectablesHomeButton");
        host.Until(() => OurSceneManager.IsActive("CollectableItemsOnBoarding") && !OurSceneManager.loadingScene, "the collections");
        OurSceneManager.GoToScene("Clubs");
        host.Until(() => OurSceneManager.IsActive("Clubs") && !OurSceneManager.loadingScene, "the clubs");
        host.Seconds(1);
        host.Click("BackToTable");
        host.Until(GameStore.IsTableOnScreen, "the table again");
    }

    public enum Loss
    {
        Question,
        Answer,
        Connection,
    }

    [Theory]
    [InlineData(Loss.Question)]
    [InlineData(Loss.Answer)]
    [InlineData(Loss.Connection)]
    public void Whoever_wants_to_play_comes_to_a_table_although_the_connection_breaks(Loss loss)
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "a connection");
        server.Control.Silent = loss == Loss.Question;
        if (loss != Loss.Connection)
            RegularGamesActions.PlayNow("Vavader", null);
        if (loss == Loss.Answer)
            Assert.True(SpinWait.SpinUntil(() => server.Log.Entries.Any(entry => entry.Name == "redirectToGame"), TestClient.Patience));
        server.Control.Drop();
        host.Until(() => OurWebSocket.Instance is not { IsOpen: true }, "the loss to be noticed");
        server.Control.Silent = false;
        if (loss == Loss.Connection)
        {
            RegularGamesActions.PlayNow("Vavader", null);
            RegularGamesActions.PlayNow("Vavader", null);
        }
        host.Until(GameStore.IAmPlaying, "a table", 30);
        host.Seconds(2);
        Assert.False(PopupsScheduler.ContainsPopup("already_ingame_popup"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_table_that_is_gone_lets_its_players_go_unasked(bool isForgotten)
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Click("Start");
        host.Until(() => GameStore.InState("hand_more"), "the game to start", 30);
        server.Control.Push(
            isForgotten
                ? ["error", GameStore.GameID, "NotFound", "gone"]
                :
                [
                    "updateEngine",
                    GameStore.GameID,
                    new JObject
                    {
                        ["id"] = GameStore.GameID,
                        ["module"] = "Games::Vavader",
                        ["state"] = "dead",
                    },
                ]
        );
        host.Click("PrimaryButton");
        host.Until(() => !OurSceneManager.loadingScene && GameStore.IsEmpty(), "home", 30);
        Assert.Equal(["Home"], OurSceneManager.routesArray);
    }

    [Fact]
    public void Whoever_watches_sits_down_on_any_free_seat()
    {
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Until(() => Scenes.Find("Vavader") != null, "the table", 30);
        var watched = (JObject)GameStore.gs.DeepClone();
        watched["players_info"] = Json.Parse("""[{"id":5,"login":"Salma"},null,null,null]""");
        server.Control.Push(["updateEngine", GameStore.GameID, watched]);
        host.Until(() => Scenes.FindAll<SitHereUI>().Count == 3, "free seats");
        foreach (var seat in Scenes.FindAll<SitHereUI>())
            host.Click(seat.Object);
        host.Until(() => server.Log.Entries.Count(entry => entry.Name == "engine/join_game") == 3, "the calls");
    }
}
