using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Home;

public sealed class HomeTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync() => await server.DisposeAsync();

    PlayingHost ComeHome(params Template[] built)
    {
        var host = new PlayingHost(server, new());
        Array.ForEach(built, Resources.Register);
        host.ComeHome();
        return host;
    }

    static SceneObject Find(string name) => StartScene.Current!.Object.FindDeepChild(name)!;

    static string TextOf(string name) => Find(name).GetInChildren<Label>()!.Text;

    static void Change(Action<UserSettings> change)
    {
        change(SignedIn.Settings!);
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(SignedIn.Settings!));
    }

    [Theory]
    [InlineData("PlayNow", "Games/PlayNowPopUp")]
    [InlineData("Competitions", "Scenes/AllCompetitions")]
    [InlineData("CreateGame", "Games/NewGamePopUp")]
    [InlineData("Leaderboard", "GamesLeaderBoard")]
    [InlineData("Tables", "GamesList")]
    public void A_button_opens_what_is_there(string button, string path)
    {
        using var host = ComeHome(new Template(path, () => new SceneObject { Children = { new SceneObject("Opened") } }));
        host.Click(button);
        host.Until(() => Scenes.Find("Opened") != null, path);
    }

    [Fact]
    public void A_game_that_ends_on_the_way_gives_its_room_back()
    {
        using var host = ComeHome();
        OurSceneManager.GoToScene("Settings");
        host.Until(() => Scenes.Find("Settings(Clone)") != null && !OurSceneManager.loadingScene, "the settings");
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateCurrentGame, new JObject { ["id"] = 42, ["module"] = "Engine::Vavader" });
        host.Until(() => Scenes.Find("Settings(Clone)")!.Transform.OffsetMin.Y > 0, "the bar to the table");
        OurSceneManager.GoToHome();
        host.Until(() => StartScene.Current!.Screens.ChildCount == 2, "both screens");
        UniduxWrapper.Dispatch<GameListReducer.ActionType, object?>(GameListReducer.ActionType.UpdateCurrentGame, null);
        host.Until(() => !OurSceneManager.loadingScene, "home");
        host.Until(() => StartScene.Current!.Screens.Children.Single().Transform.OffsetMin.Y == 0, "its whole height");
    }

    [Fact]
    public void Rules_stay_open_in_a_window_of_another_shape()
    {
        using var host = ComeHome();
        var home = Scenes.Find("Home(Clone)")!;
        host.Click("Rules");
        host.Until(() => Scenes.FindFirst<WebPage>() != null, "the rules");
        host.LayWindowWide();
        host.Seconds(2);
        Assert.NotNull(Scenes.FindFirst<WebPage>());
        host.PressKey(Key.Escape);
        host.Until(() => home == null, "home laid out anew");
    }

    [Fact]
    public void What_another_game_or_level_has_is_hidden_or_locked()
    {
        using var host = ComeHome();
        host.Until(() => Find("GiftRoadTile/Locked").IsActive, "the lock");
        Assert.Contains("8", TextOf("GiftRoadTile/Locked"));
        Assert.False(Find("Rooms").IsActive);
    }

    [Fact]
    public void Tokens_and_membership_follow_the_server()
    {
        using var host = ComeHome();
        host.Until(() => TextOf("Tokens") == "24,850", "the tokens");
        host.Until(() => OurWebSocket.Instance?.IsOpen == true, "the connection");
        server.Control.Push(["mergeUser", new JObject { ["game_tokens"] = 1_250_000, ["zorva_left"] = 3 }]);
        host.Until(() => TextOf("Tokens") == "1,250,000", "other tokens");
        Assert.StartsWith("3", new string([.. TextOf("Zorva/Days").Where(char.IsDigit)]));
    }

    [Fact]
    public void The_rules_are_those_of_the_chosen_game()
    {
        using var host = ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("TrixPartner");
        host.Click("Rules");
        Assert.EndsWith("/rules?g=trix_partner&q_embedded=true", Assert.Single(Scenes.FindAll<WebPage>()).Url!.AbsoluteUri);
    }

    [Fact]
    public void A_title_for_a_while_gives_way_to_the_one_before_it()
    {
        using var host = ComeHome();
        var header = OurSceneManager.GetActiveHeaderTitle()!;
        var title = header.titleText.Text;
        header.SetTempTitle("Messages");
        header.SetTempTitle("Requests");
        Assert.Equal("Messages", header.titleText.Text);
        header.RevertTitle();
        Assert.Equal(title, header.titleText.Text);
    }

    [Fact]
    public void What_is_special_about_a_game_is_told_before_one_sits_down()
    {
        using var host = ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("UnoPlus");
        host.Seconds(2);
        host.Click("Tutorial");
        Assert.True(PopupsScheduler.ContainsPopup("uno_plus_tutorial_popup"));
        Quorzel.Home.HomeHub.SetCurrentGame("Uno");
        Assert.False(Find("Tutorial").IsActive);
    }

    [Fact]
    public void News_count_until_they_are_opened()
    {
        using var host = ComeHome();
        host.Until(() => Find("News/Badge").IsActive, "the count");
        Assert.Equal("3", TextOf("News/Badge"));
        host.Click("News");
        Assert.False(Find("News/Badge").IsActive);
        Assert.EndsWith("/news", Assert.Single(Scenes.FindAll<WebPage>()).Url!.AbsoluteUri);
        Assert.Equal("3", StorageHelper.ReadStorage(StorageHelper.NewsSeenCountKey));
    }

    [Fact]
    public void Choosing_a_game_asks_for_its_competitions()
    {
        using var host = ComeHome();
        Change(settings => settings.quick_access_carousel_competitions = true);
        Quorzel.Home.HomeHub.SetCurrentGame("Baloot");
        host.Until(
            () =>
                server.Log.Entries.Any(entry =>
                    entry.Name == "web/fetch_suggested_competitions_list" && entry.ToString().Contains("Baloot")
                ),
            "the request"
        );
    }

    [Fact]
    public void Another_language_begins_again_at_home()
    {
        using var host = ComeHome();
        I18n.ChangeLanguage("English");
        host.Until(() => Scenes.Find("Home(Clone)") == null, "the splash screen");
        host.ComeHome();
        host.Until(() => TextOf("PlayNow") == "Play now", "English");
        Assert.Equal("Home", TextOf("Title"));
    }

    [Fact]
    public void Banners_turn_by_themselves_and_by_hand_and_open_their_links()
    {
        using var host = ComeHome();
        host.Until(
            () =>
                Find("Banners")
                    .GetAllInChildren<Quorzel.Home.BannerUI>()
                    .TrueForAll(static banner => banner.image.Object.IsActive || banner.Object.GetInChildren<TimeCounter>() is not null),
            "the pictures, and the offer that needs none"
        );
        var strip = Find("Banners").GetInChildren<PagedScrollView>()!;
        Assert.Equal(3, strip.PageCount);
        host.Until(() => strip.Page == 1, "the next page");
        host.Until(() => strip.Page == 0, "the way back", 20);
        host.Seconds(0.5);

        // Reading from the right, the next page comes from the left.
        host.Press("Strip");
        host.DragBy(600, 0);
        host.Release();
        Assert.Equal(1, strip.Page);

        // The one that the keyboard has reached comes into view, and stays.
        for (var i = 0; i < 30 && Selection.Current?.IsChildOf(strip.Object) != true; i++)
            host.PressKey(Key.Tab);
        Assert.Equal(0, strip.Page);
        host.Seconds(6);
        Assert.Equal(0, strip.Page);
    }
}
