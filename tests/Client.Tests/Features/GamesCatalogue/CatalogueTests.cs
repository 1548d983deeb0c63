using Quorzel.Home;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.GamesCatalogue;

public sealed class CatalogueTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options());

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Theory]
    [InlineData("Arabic", "ليخه")]
    [InlineData("English", "likha")]
    public void A_game_is_found_starred_and_chosen(string language, string typed)
    {
        using var host = Open(language);
        SignedIn.Settings!.log_the_searched_games = true;
        Star();
        host.Click("Search");
        host.Type(typed + "a");
        host.PressKey(Key.Backspace);
        var found = Scenes.Find("Rows")!.GetAllInChildren<NormalGameBar>().First();
        Assert.Equal("Leekha", found.game);
        host.Click(found.switchFavoriteButton);
        Assert.Equal(["Leekha"], Tiles);
        Assert.All(Rows("Leekha"), row => Assert.True(row.filledStar.ActiveSelf));

        host.Click(found);
        host.Until(() => OurSceneManager.GetActiveScene() == "Home", "home");
        Assert.Equal("Leekha", HomeHub.GetCurrentGame());
        host.Until(() => Reported("game_store_searched_games") && Reported("on_games_store_leave"), "the reports");
        Assert.True(Reported("search_journey_completed"));
        Assert.False(Reported("search_journey_non_completed"));
        Assert.Contains(server.Log.Entries, entry => entry.ToString().Contains("\"SearchPerformed\":true", StringComparison.Ordinal));
    }

    [Fact]
    public void A_sixth_star_is_refused_and_all_stars_of_a_game_agree()
    {
        using var host = Open("English", hidesNone: true);
        Star("Vavader", "Baloot", "Dominoes", "Ludo", "Trix", "NoLongerThere");
        host.Click(Rows("Handgame").Single().switchFavoriteButton);
        Assert.False(PopupsScheduler.IsListEmpty());
        PopupsScheduler.Dismiss();
        Assert.Equal(["Vavader", "Baloot", "Dominoes", "Ludo", "Trix"], Tiles);

        host.Click(Scenes.FindAll<FavGameBar>().First(tile => tile.game == "Vavader").switchFavoriteButton);
        Assert.True(Rows("Vavader").Single().emptyStar.ActiveSelf);
        host.Click(Rows("Handgame").Single().switchFavoriteButton);
        Assert.Equal(["Baloot", "Dominoes", "Ludo", "Trix", "Handgame"], Tiles);
    }

    [Fact]
    public void What_the_server_hides_is_nowhere_and_what_is_popular_comes_first()
    {
        using var host = Open("English", prepare: user =>
            (user.home_hidden_games, user.popular_games) = (["Leekha", "Chess"], ["Uno", "Dama"])
        );
        Star("Chess", "Dama", "NoLongerThere");
        Assert.Equal(["Dama"], Tiles);
        Assert.Equal(
            ["Uno", "Dama", Quorzel.Models.LocalConsts.localGames[0]],
            Scenes.FindAll<NormalGameBar>().Take(3).Select(row => row.game)
        );
        Assert.DoesNotContain("Leekha", Scenes.FindAll<NewGameBar>().Select(banner => banner.game));
        Assert.Empty(Rows("Leekha"));
        host.Click("Search");
        host.Type("leekha");
        Assert.Empty(Rows("Leekha"));
    }

    [Fact]
    public void The_list_of_games_has_favourites_first_and_forgets_games_of_old()
    {
        using var host = Open("English");
        Star("Ludo", "HandDavovPartner");
        Resources.Load<Template>("Games/AllGamesList")!.Create(StartScene.Current!.Screens);
        host.Frames(3);
        Assert.Equal(["Ludo"], UniduxWrapper.State.GetState<SettingsState>().FavoriteGames);
        Assert.Equal(["Ludo", Quorzel.Models.LocalConsts.localGames[0]], Scenes.FindAll<GameBar>().Take(2).Select(row => row.game));
    }

    static string[] Tiles => [.. Scenes.FindAll<FavGameBar>().Select(tile => tile.game)];

    PlayingHost Open(string language, bool hidesNone = false, Action<Quorzel.Models.User>? prepare = null)
    {
        var host = new PlayingHost(server, new(), small: true, language: language);
        host.ComeHome();
        if (hidesNone)
            SignedIn.User!.home_hidden_games = [];
        prepare?.Invoke(SignedIn.User!);
        host.Click("/Splash/NavigationBar/Bar/AllGames");
        host.Until(() => OurSceneManager.GetActiveScene() == "AllGames" && Scenes.FindAll<GamesStoreRenderer>().Any(), "the catalogue");
        host.Seconds(0.5);
        return host;
    }

    bool Reported(string name) => server.Log.Entries.Any(entry => entry.ToString().Contains($"\"{name}\"", StringComparison.Ordinal));

    static void Star(params string[] games) => UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateFavoriteGames(games));

    static IEnumerable<NormalGameBar> Rows(string game) => Scenes.FindAll<NormalGameBar>().Where(row => row.game == game);
}
