using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.Client.Tests.Shell;

public class SideMenuTests
{
    [Fact]
    public async Task A_table_has_a_menu_that_goes_with_it()
    {
        await using var server = await LocalServerHost.StartAsync(
            new() { Seed = 1, AnswerDelay = TimeSpan.Zero, OpponentPause = TimeSpan.Zero, Time = new FastTime(50) });
        using var host = new PlayingHost(server, new());
        Resources.Register(new Template("Scenes/AllCompetitions", () => new SceneObject { Children = { new SceneObject("Panel") } }));
        host.ComeHome();
        host.Click("PlayNow");
        host.Click("Casual");
        host.Click("BurgerGameListMenu");
        host.Click("CompetitionsGameButton");
        host.Until(() => OurSceneManager.GetActiveScene() == "AllCompetitions", "the competitions");
    }
}
