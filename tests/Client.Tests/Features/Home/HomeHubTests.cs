using Quorzel.Home;

namespace Quorzel.Client.Tests.Home;

public class HomeHubTests
{
    /// <summary>The last of all games by name: another one than the first game, once there are several.</summary>
    const string Playable = "playable";

    [Theory]
    [InlineData("", "", "Vavader")]
    [InlineData("", """["Nonsense","playable"]""", Playable)]
    [InlineData("", "[]", "Vavader")]
    [InlineData("", """["Balo""", "Vavader")]
    [InlineData(Playable, """["Vavader"]""", Playable)]
    [InlineData("Nonsense", "", "Vavader")]
    public void Home_begins_with_the_last_game_or_a_favourite_that_can_be_played(string last, string favourites, string expected)
    {
        using var host = new ClientHost();
        string Name(string text) => text.Replace(Playable, GameStore.GetGamesKeys().Max(), StringComparison.Ordinal);
        StorageHelper.WriteStorage(StorageHelper.lastGamePrefs, Name(last));
        StorageHelper.WriteStorage(StorageHelper.FavoriteGames, Name(favourites));
        Scenes.Place(new SceneObject { Components = { new HomeHub() } });
        Assert.Equal(Name(expected), HomeHub.GetCurrentGame());
        Assert.Equal(Name(expected), UniduxWrapper.State.GetState<GameListState>().gameName);
    }

    [Fact]
    public void Listeners_hear_of_each_choice_while_there_is_a_home()
    {
        using var host = new ClientHost();
        List<string> heard = [];
        HomeHub.Register(ListenOnce, callAfterRegister: true);
        HomeHub.Register(heard.Add, callAfterRegister: true);
        HomeHub.SetCurrentGame("Trix");
        Assert.Empty(heard);

        var home = Scenes.Place(new SceneObject { Components = { new HomeHub() } });
        HomeHub.SetCurrentGame("Trix");
        Assert.Equal(["once Vavader", "Vavader", "Trix"], heard);
        Assert.Equal("Trix", StorageHelper.ReadStorage(StorageHelper.lastGamePrefs));

        home.DestroyNow();
        HomeHub.SetCurrentGame("Baloot");
        Assert.Equal("Trix", HomeHub.GetCurrentGame());

        void ListenOnce(string game)
        {
            heard.Add("once " + game);
            HomeHub.UnRegister(ListenOnce);
        }
    }
}
