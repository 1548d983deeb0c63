using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Lobby;

public sealed class LobbyTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options());

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Fact]
    public void Home_leads_back_to_the_table_where_the_player_sits()
    {
        using var host = Home();
        // As when another screen was in between.
        Scenes.Find("Home(Clone)")!.SetActive(false);
        Scenes.Find("/Splash")!.FindDeepChild("Home(Clone)")!.SetActive(true);
        foreach (var id in (int[])[7, 0])
        {
            UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateCurrentGame, new JObject { ["id"] = id });
            host.Frames();
            Assert.Equal(id > 0, Scenes.Find("/Splash")!.FindDeepChild("BackToGame")!.IsActive);
            Assert.Equal(id == 0, Scenes.Find("/Splash")!.FindDeepChild("PlayNow")!.IsActive);
        }
    }

    [Fact]
    public void A_double_click_on_play_now_chooses_no_game()
    {
        using var host = Home();
        host.Click("PlayNow");
        host.Click(Pointer.Position);
        var popup = Scenes.FindAll<PlayNowPopUp>().Single();
        // A choice locks all the others.
        Assert.True(popup.aiPartneringButton.interactable);
        host.Click(popup.casualGameButton);
        Assert.False(popup.aiPartneringButton.interactable);
    }

    [Fact]
    public async Task An_open_list_of_tables_learns_of_new_ones()
    {
        using var connection = new TestClient(server.Address);
        var other = await TableClient.SignIn(connection, "other");
        using var host = Home();
        host.Click("Tables");
        host.Until(() => Scenes.FindFirst<GamesList>()?.Tables.Data.Count > 0, "the tables", 30);
        var tables = Scenes.FindFirst<GamesList>()!.Tables.Data;
        var last = tables.Max(static table => table.id);
        // It goes on with the client's frames.
        _ = other.Enter("create_game_state");
        host.Until(() => tables.Any(table => table.id > last), "the new table", 30);
    }

    [Fact]
    public void Whoever_still_sits_at_a_table_may_leave_it_for_a_new_one()
    {
        using var host = Home();
        RegularGamesActions.PlayNow("Vavader", null);
        host.Until(() => GameStore.GameID > 0, "the table", 30);
        var first = GameStore.GameID;
        OurSceneManager.GoToHome();
        host.Until(() => !OurSceneManager.loadingScene && GameStore.IsEmpty(), "home");
        RegularGamesActions.PlayNow("Trix", null);
        host.Until(() => Scenes.Find("PrimaryButton") != null, "the refusal");
        host.Click("PrimaryButton");
        host.Until(() => GameStore.GameID > first, "the new table", 30);
        Assert.True(GameStore.IsTrix());
    }

    [Fact]
    public void A_public_table_opens_at_a_click()
    {
        using var host = Home();
        host.Click("Tables");
        host.Until(() => Scenes.FindAll<GameIndexBar>().Any(), "the tables");
        host.Click(Scenes.FindAll<GameIndexBar>().First());
        host.Until(() => Scenes.Find("Vavader") != null, "the table", 30);
    }

    [Fact]
    public void A_row_used_again_tells_nothing_of_the_table_before()
    {
        using var host = Home();
        var row = GameIndexBar.Build();
        StartScene.Current!.Screens.Children.Add(row);
        var bar = row.Get<GameIndexBar>()!;
        var players = Enumerable.Range(1, 4).Select(id => new PublicListGameUser { id = id, avatar = "q:default" }).ToArray();
        bar.UpdateGameIndex(
            new()
            {
                state = "playing",
                num_players = 4,
                players_info = players,
                by_level = 12,
                game_options = new() { punishable = true, play_timeout = 8 },
            }
        );
        Assert.Equal(
            ("games.full_game", true, true, "8"),
            (bar.stateText.Term, bar.punishable.ActiveSelf, bar.minLevel.Object.Parent!.ActiveSelf, bar.gameSpeed.Text)
        );
        bar.UpdateGameIndex(
            new()
            {
                state = "playing",
                num_players = 2,
                players_info = [players[0], new()],
                by_level = 1,
                game_options = new() { punishable = false, play_timeout = 30 },
            }
        );
        Assert.Equal(
            ("games.in_progress", false, false, "45"),
            (bar.stateText.Term, bar.punishable.ActiveSelf, bar.minLevel.Object.Parent!.ActiveSelf, bar.gameSpeed.Text)
        );
        bar.UpdateGameIndex(
            new()
            {
                num_players = 4,
                players_info = players,
                voice_chat = true,
            }
        );
        Assert.Equal((true, false, false), (bar.voiceTicketIcon.ActiveSelf, bar.gameInfoIcons.ActiveSelf, bar.stateText.Object.ActiveSelf));
    }

    [Fact]
    public void The_players_own_rank_is_in_view_wherever_the_list_stands()
    {
        using var host = Home();
        host.Click("Leaderboard");
        host.Until(() => Scenes.FindAll<LeaderboardItem>().Count() > 5, "the ranking");
        var mine = Scenes.FindAll<MyLeaderboardPanel>().Single();
        host.UntilSame(
            () => mine.GetCurrentRank().ToString(System.Globalization.CultureInfo.InvariantCulture),
            () => mine.myRank.Text,
            "the rank"
        );
        host.Seconds(1);
        Scenes.FindAll<GameLeaderboard>().Single().Rows.ScrollTo(mine.GetCurrentRank() - 1);
        host.Until(() => !mine.trans.Object.IsActive, "the panel to go");
        mine.SetRankAndScore("150", 0);
        Assert.Equal("+99", mine.myRank.Text);
    }

    PlayingHost Home()
    {
        var host = new PlayingHost(server, new(), small: true, language: "English");
        host.ComeHome();
        host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "the socket");
        host.Seconds(1);
        return host;
    }
}
