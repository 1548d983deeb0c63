/*
 * Checks that the newcomers' page quotes both example sources word for word, then plays that
 * example against a local server. The second test plans the answers, starts the client with the
 * example's assembly as its feature and follows one list through loading, pushes, forgetting and a
 * return by way of the tile. UntilSeen waits for the rows after each step, since answers and
 * pushes take time to arrive.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Visitors;

namespace Quorzel.Client.Tests.Architecture;

/// <summary>The screen that docs/architecture.md shows to newcomers.</summary>
public class ExampleTests
{
    [Theory]
    [InlineData("Visitors.cs")]
    [InlineData("VisitorsTile.cs")]
    public void The_page_shows_it_as_it_is(string file) =>
        Assert.Contains(
            File.ReadAllText(Repository.Folder("tests", "Client.Tests", "Architecture", file)),
            File.ReadAllText(Repository.Folder("docs", "architecture.md")),
            StringComparison.Ordinal
        );

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task It_lists_what_the_server_answers_and_pushes_and_asks_before_it_forgets(bool isNewer)
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Settings = new() { ["use_new_routes_management"] = isNewer },
            }
        );
        server.Control.Plan(
            new("visitors") { Status = 200, Body = """{"visitors": [{"id": 1, "login": "Karim"}, {"id": 2, "login": "Salma"}]}""" }
        );
        // Karim has id 1, so this answers the delete that follows the click on the primary button.
        server.Control.Plan(new("visitors/1") { Status = 200, Body = "{}" });
        using var host = new PlayingHost(server, new(), small: true, feature: typeof(VisitorsScreen).Assembly);
        host.ComeHome();
        host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "the socket");
        OurSceneManager.GoToScene("Visitors");
        UntilSeen("Karim Salma");
        // This push gives Nour Karim Salma; the next moves Salma, whose id 2 is already listed, to
        // the front instead of adding her twice.
        server.Control.Push(["profile_visited", new JObject { ["id"] = 3, ["login"] = "Nour" }]);
        server.Control.Push(["profile_visited", new JObject { ["id"] = 2, ["login"] = "Salma" }]);
        UntilSeen("Salma Nour Karim");

        host.Click(Scenes.FindAll<VisitorRow>().Single(row => Name(row) == "Karim").Forget.Object);
        host.Until(() => PopupsScheduler.ContainsPopup("forget_visitor"), "the question");
        host.Click("PrimaryButton");
        UntilSeen("Salma Nour");
        Assert.False(PopupsScheduler.ContainsPopup("forget_visitor"));

        OurSceneManager.GetBack();
        host.Until(() => OurSceneManager.IsActive("Home") && !OurSceneManager.loadingScene, "home");
        host.Click("VisitorsTile");
        UntilSeen("Salma Nour");

        // The greatest Y comes first, so the joined names check the order of the rows as well as
        // who is in them.
        void UntilSeen(string names) =>
            host.UntilSame(
                () => names,
                () => string.Join(' ', Scenes.FindAll<VisitorRow>().OrderByDescending(row => row.Transform.Position.Y).Select(Name)),
                "the visitors"
            );

        static string Name(VisitorRow row) => row.Login.Object.GetInChildren<TextLabel>()!.Text;
    }
}
