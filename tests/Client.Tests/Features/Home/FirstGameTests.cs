using Newtonsoft.Json.Linq;
using Quorzel.Collectables.Helpers;
using Quorzel.Home;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Home;

public sealed class FirstGameTests : IAsyncLifetime
{
    const string Mascot = CollectablesPopupsHelper.MascotPopup;

    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options());

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Fact]
    public void A_new_player_is_shown_the_way_to_a_table_once()
    {
        using var host = new PlayingHost(server, new());
        host.Until(() => SignedIn.Settings is not null, "the settings");
        SignedIn.Settings!.ftue_selector = true;
        StorageHelper.ES3_Save(StorageHelper.ShowCollectablesHomeOnboarding, true);
        host.ComeHome();
        host.Click("Welcome");
        host.Click(Scenes.FindAll<FTUEGameBar>().First(bar => bar.game == "Vavader"));
        host.Until(() => Scenes.Find("FirstGameHint") != null, "the hint");
        // No other guide comes between.
        host.Seconds(3);
        Assert.False(PopupsScheduler.QueueContainsPopup(Mascot));
        host.Click("PlayNow");
        host.Until(() => Scenes.Find("Vavader") != null, "the table", 30);
        Assert.Contains(server.Log.Entries, entry => entry.ToString().Contains("ftue_selector_play_now", StringComparison.Ordinal));

        host.Click("BurgerGameListMenu");
        host.Click("LeaveGameButton");
        host.Click("LeaveGame");
        host.ComeHome();
        host.Frames(2);
        Assert.Null(Scenes.Find("FirstGameHint"));
        // Nor does it come with the tip on all games.
        host.Seconds(3);
        Assert.False(PopupsScheduler.QueueContainsPopup(Mascot));
        ComeBack();
        // Nor before a table where the player is awaited. The server, which knows of none, says so in between.
        for (var second = 0f; second < 3; second += 0.1f)
        {
            SitAt(7);
            host.Seconds(0.1f);
        }
        Assert.False(PopupsScheduler.QueueContainsPopup(Mascot));
        SitAt(0);
        ComeBack();
        host.Until(() => PopupsScheduler.QueueContainsPopup(Mascot), "the guide to the collections");

        static void SitAt(long table) =>
            UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateCurrentGame, new JObject { ["id"] = table });

        void ComeBack()
        {
            host.Click(Scenes.FindFirst<NavBarController>()!.FindButton("AllGames")!);
            host.Until(() => Scenes.Find("Home(Clone)") is not { IsActive: true }, "home to be left");
            OurSceneManager.GoToScene("Home");
            host.Until(() => Scenes.Find("Home(Clone)") is { IsActive: true }, "home");
        }
    }

    [Theory]
    [InlineData("Game-Baloot | summer", "", true, "Baloot")]
    [InlineData("summer | Game-Baloot", "", false, "Vavader")]
    [InlineData("Game-Unknown", "friends", true, "Vavader")]
    [InlineData("", "others", false, "Vavader")]
    public void Whoever_came_for_a_game_is_not_asked_for_one(string creative, string tracker, bool isSkipped, string game)
    {
        using var host = new PlayingHost(server, new());
        host.ComeHome();
        UniduxWrapper.State.GetState<SettingsState>().consts!.app_consts!.adjust_skip_selector_trackers = ["friends"];
        Assert.Equal(isSkipped, AdjustHelper.ShouldSkipSelector(new(creative, tracker)));
        host.Seconds(2);
        Assert.Equal(game, HomeHub.GetCurrentGame());
    }

    [Fact]
    public void The_first_steps_lead_to_the_games()
    {
        using var host = new PlayingHost(server, new());
        host.ComeHome();
        AppOnBoarding02.Show();
        host.Click("Skip");
        host.Until(
            () => OurSceneManager.GetActiveScene() == "AllGames" && Scenes.Find("AppOnBoarding") == null,
            "the games, with nothing before them"
        );
    }

    [Fact]
    public void The_guide_comes_once_and_a_link_is_followed_after_the_choice()
    {
        using var host = new PlayingHost(server, new());
        DeepLink.Open("quorzel://settings");
        host.Until(() => SignedIn.Settings is not null, "the settings");
        SignedIn.Settings!.ftue_selector = true;
        host.ComeHome();
        host.Click("Welcome");
        Assert.Equal("Home", OurSceneManager.GetActiveScene());
        host.Click(Scenes.FindAll<FTUEGameBar>().First(bar => bar.game == "Vavader"));
        host.Until(() => OurSceneManager.GetActiveScene() == "Settings", "the link's screen");

        I18n.ChangeLanguage("English");
        host.Until(() => Scenes.Find("Home(Clone)") == null, "the splash screen");
        host.Until(() => SignedIn.Settings is not null, "the settings again");
        SignedIn.Settings!.ftue_selector = true;
        host.ComeHome();
        host.Seconds(2);
        Assert.False(PopupsScheduler.ContainsPopup("ftue_popup"));
    }

    [Fact]
    public void The_list_puts_popular_games_first_and_hides_what_the_player_has_hidden()
    {
        using var host = new PlayingHost(server, new());
        host.ComeHome();
        var games = GameStore.GetGamesKeys().Order().ToArray();
        (SignedIn.User!.popular_games, SignedIn.User.home_hidden_games) = ([games[^1]], [.. games.SkipLast(1).Take(1)]);
        var selector = Resources.Load<Template>("Home/FirstGameSelector")!.Create(StartScene.Current!.Screens);
        host.Frames(2);
        string[] Listed(string list) => [.. selector.FindDeepChild(list)!.GetAllInChildren<FTUEGameBar>().Select(bar => bar.game)];
        Assert.Equal(games[^1], Listed("AllGames")[0]);
        Assert.DoesNotContain(SignedIn.User.home_hidden_games.FirstOrDefault(), Listed("AllGames"));
        Assert.Subset(Listed("AllGames").ToHashSet(), Listed("Recommended").ToHashSet());
    }
}
