/*
 * Starts a casual game on a local server, then leaves the table twice through its side menu, once
 * for home and once for the competitions. In between it returns to the table.
 */
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Shell;

public class SideMenuTests
{
    [Fact]
    public async Task A_table_has_a_menu_that_goes_with_it()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Options() with { Seed = 1 });
        using var host = new PlayingHost(server, new());
        // Gives the last step a screen to arrive at; an empty panel will do, as only the scene's
        // name is checked.
        Resources.Register(new Template("Scenes/AllCompetitions", () => new SceneObject { Children = { new SceneObject("Panel") } }));
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Click("Start");
        host.Until(() => GameStore.InState("hand_more"), "the game to start", 30);
        // Kept to prove that BackToTable leads to this very game and not to a new one.
        var game = GameStore.GameID;
        host.Click("BurgerGameListMenu");
        host.Click("HomeGameButton");
        host.Until(() => OurSceneManager.GetActiveScene() == "Home" && !OurSceneManager.loadingScene, "home");
        host.Click("BackToTable");
        host.Until(() => GameStore.GameID == game && GameStore.IAmPlaying(), "the same table", 30);

        host.Click("BurgerGameListMenu");
        host.Click("CompetitionsGameButton");
        host.Until(() => OurSceneManager.GetActiveScene() == "AllCompetitions", "the competitions");
    }
}
