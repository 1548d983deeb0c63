/*
 * Checks which game the home hub begins with and who is told when it changes. What is stored has
 * to be written before a HomeHub is placed, because the first choice is taken from it then.
 */
using Quorzel.Home;

namespace Quorzel.Client.Tests.Home;

public class HomeHubTests
{
    /// <summary>
    /// The last game wins, then the first favourite, then Vavader. An empty list and JSON that
    /// breaks off count as no favourites.
    /// </summary>
    [Theory]
    [InlineData("", "", "Vavader")]
    [InlineData("", """["Baloot","Trix"]""", "Baloot")]
    [InlineData("", "[]", "Vavader")]
    [InlineData("", """["Balo""", "Vavader")]
    [InlineData("Trix", """["Baloot"]""", "Trix")]
    public void Home_begins_with_the_last_game_or_a_favourite(string last, string favourites, string expected)
    {
        using var host = new ClientHost();
        StorageHelper.WriteStorage(StorageHelper.lastGamePrefs, last);
        StorageHelper.WriteStorage(StorageHelper.FavoriteGames, favourites);
        Scenes.Place(new SceneObject { Components = { new HomeHub() } });
        Assert.Equal(expected, HomeHub.GetCurrentGame());
        Assert.Equal(expected, UniduxWrapper.State.GetState<GameListState>().gameName);
    }

    [Fact]
    public void Listeners_hear_of_each_choice_while_there_is_a_home()
    {
        using var host = new ClientHost();
        List<string> heard = [];
        // Without a hub there is no game to report, so even callAfterRegister stays silent until
        // one is placed.
        HomeHub.Register(ListenOnce, callAfterRegister: true);
        HomeHub.Register(heard.Add, callAfterRegister: true);
        HomeHub.SetCurrentGame("Trix");
        Assert.Empty(heard);

        var home = Scenes.Place(new SceneObject { Components = { new HomeHub() } });
        HomeHub.SetCurrentGame("Trix");
        // The Trix chosen before there was a hub is lost, so both listeners first hear Vavader.
        Assert.Equal(["once Vavader", "Vavader", "Trix"], heard);
        Assert.Equal("Trix", StorageHelper.ReadStorage(StorageHelper.lastGamePrefs));

        home.DestroyNow();
        HomeHub.SetCurrentGame("Baloot");
        Assert.Equal("Trix", HomeHub.GetCurrentGame());

        void ListenOnce(string game)
        {
            heard.Add("once " + game);
            // Leaves while the listeners are being called, which must not make the next one miss
            // its turn.
            HomeHub.UnRegister(ListenOnce);
        }
    }
}
