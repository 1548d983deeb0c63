using Quorzel.Client.Tests.Connection;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>A game whose table lies both ways, which the player turns in the middle of it.</summary>
public sealed class TurnedTableTests
{
    const string Game = ResignableGame.Name;

    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 300)]
    [InlineData(true, 0)]
    [InlineData(true, 300)]
    public async Task A_table_opens_as_the_window_lies_and_its_game_goes_on_whatever_shape_it_gets(bool hasNewerRouter, int delay)
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Options() with
            {
                StandIn = ResignableGame.StandIn,
                AnswerDelay = TimeSpan.FromMilliseconds(delay),
                OpponentPause = TimeSpan.FromMilliseconds(200),
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), hasNewerRouter ? new NewerRouterWeb() : null, small: true);
        ResignableGame.EnterClient();
        host.ComeHome();
        Assert.Equal(hasNewerRouter, RoutesManagerHelper.ShouldUseNewRouteManager());
        var player = new VavaderPlayer(host);
        host.LayWindowWide();
        RegularGamesActions.QuickGame(Game, null);
        host.Until(() => Scenes.Find("StartInvitePopUp") is { IsActive: true }, "the offer to start", 30);
        Assert.Equal("InGameLandscape", OurSceneManager.GetActiveScene());
        host.Click("Start");

        player.Play(() => IsAsked);
        foreach (var screen in new[] { "InGame", "InGameLandscape" })
        {
            host.LayWindowWide();
            host.Until(() => OurSceneManager.GetActiveScene() == screen && IsAsked, $"the same question at {screen}", 30);
        }
        Turn(host, "InGame");
        host.Until(() => IsAsked, "the same question", 30);
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());

        // With a card in the hand.
        host.Press(VavaderPlayer.EdgeOf(CardsController.ins!.allCards[(int)GameStore.GetMyStack()[0]["id"]!]));
        host.Frames(2);
        Assert.True(RaycastInputController.ins!.IsCardSelected);
        GamesHelper.ToggleGameScene(Game);
        host.Release();
        host.Until(
            () => OurSceneManager.GetActiveScene() == "InGameLandscape" && Scenes.FindFirst<InGameData>() is not null,
            "the wide table",
            30
        );
        // It lies as the window does again, and follows it.
        host.LayWindowWide();
        host.Until(
            () => OurSceneManager.GetActiveScene() == "InGame" && Scenes.FindFirst<InGameData>() is not null,
            "the upright table",
            30
        );
        host.LayWindowWide();
        host.Until(
            () => OurSceneManager.GetActiveScene() == "InGameLandscape" && Scenes.FindFirst<InGameData>() is not null,
            "the wide table again",
            30
        );
        Turn(host, "InGame");
        var table = Scenes.FindFirst<InGameData>();
        host.Window.Resize(new(540, 1000));
        host.Until(() => Scenes.FindFirst<InGameData>() is { } made && made != table, "the table for this window", 30);

        // The window has turned along, and then the player turns it back by hand.
        Turn(host, "InGameLandscape");
        host.LayWindowWide();
        host.Until(
            () => OurSceneManager.GetActiveScene() == "InGame" && Scenes.FindFirst<InGameData>() is not null,
            "the table upright like the window",
            30
        );
        // There and back before the table has followed.
        host.LayWindowWide();
        host.Until(() => Scenes.FindFirst<InGameData>() is null, "the screen for the wide table", 30);
        host.LayWindowWide();
        host.Until(
            () => OurSceneManager.GetActiveScene() == "InGame" && Scenes.FindFirst<InGameData>() is not null,
            "the table upright again",
            30
        );
        player.Play();
        var acts = server.Log.Entries.Where(entry => entry.Name == "engine/update_game_state").Select(entry => entry.ToString()).ToList();
        Assert.Equal(acts.Distinct(), acts);
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Name == "error");
    }

    [Fact]
    public async Task A_table_without_a_wide_screen_fills_a_broad_window_and_its_game_goes_on()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Options());
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        player.Play(() => IsAsked);
        host.Seconds(5);
        var left = MyRing;
        host.LayWindowWide();
        host.Until(() => LiesWide && IsAsked, "the same question at the wide table", 30);
        Assert.InRange(MyRing, 0.01f, left);
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        foreach (var isWide in new[] { false, true })
        {
            host.Press(VavaderPlayer.EdgeOf(CardsController.ins!.allCards[(int)GameStore.GetMyStack()[0]["id"]!]));
            host.Frames(2);
            Assert.True(RaycastInputController.ins!.IsCardSelected);
            host.LayWindowWide();
            host.Release();
            host.Until(() => LiesWide == isWide && Scenes.FindFirst<InGameData>() is not null, "the table for this window", 30);
            host.Seconds(2);
            var held = GameStore.GetMyStack().Count;
            player.Play(() => GameStore.GetMyStack().Count < held && GameStore.IsMyTurn());
        }
        Assert.Equal("InGame", OurSceneManager.GetActiveScene());
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Name == "error");
    }

    static bool LiesWide => Scenes.FindFirst<TableDesign>() is { Size: { X: var width, Y: var height } } && width > height;

    static float MyRing =>
        Scenes.FindAll<TimerCircleUI>().Single(ring => ring.playerUI.RealIndex == GameStore.GetMyIndex()).timeImg.FillAmount;

    static bool IsAsked => Scenes.Find("BidPopUp") is { IsActive: true };

    static void Turn(TestHost host, string screen)
    {
        host.Until(() => Scenes.Find("Turn") is { IsActive: true }, "the button", 30);
        host.Click("Turn");
        host.Until(() => OurSceneManager.GetActiveScene() == screen && Scenes.FindFirst<InGameData>() is not null, "the other table", 30);
        // Until the cards lie where a finger looks for them.
        host.Seconds(2);
    }
}
