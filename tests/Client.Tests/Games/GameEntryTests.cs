/*
 * Checks that each game registered through GameModuleAttribute is complete. The one test goes over
 * the games twice: first over HTTP against a local server for the rules in Arabic and English,
 * then in a loaded client for icons, colour, list entry and texts. Both rounds report to Need,
 * which collects the gaps, so a single run names them all.
 */
using Quorzel.LocalServer;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Games;

public class GameEntryTests
{
    /// <summary>Whoever adds a game finds here what it still lacks.</summary>
    [Fact]
    public async Task Every_game_has_a_picture_a_colour_its_names_and_a_page_of_rules()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var web = new HttpClient { BaseAddress = server.Address };
        var missing = new List<string>();
        foreach (var game in GameModuleAttribute.All.Select(game => game.Name))
        {
            foreach (var language in new[] { "ar", "en" })
                Need(
                    (await web.GetAsync(new Uri($"{language}/pages/rules/{game}", UriKind.Relative))).IsSuccessStatusCode,
                    $"src/LocalServer/Pages/rules/{game}.{language}.txt"
                );
        }

        using var host = new TestHost();
        ClientStart.Load(host.Engine);
        foreach (var game in GameModuleAttribute.All)
        {
            Need(game.Picture != null, $"assets/GameIcons/{game.Name}.svg");
            Need(Resources.Load<Sprite>("SquareGameIcons/" + game.Name) != null, $"assets/SquareGameIcons/{game.Name}.svg");
            Need(game.Plate.Alpha == 0xFF, $"a colour in [assembly: GameModule<{game.Name}>]");
            Need(Quorzel.Models.LocalConsts.localGames.Contains(game.Name), $"{game.Name} in LocalConsts.localGames");
            // A game called Pool would need games.Pool, games.pool and games.Pool.players.
            foreach (var term in new[] { game.Name, game.Name.ToLowerInvariant(), game.Name + ".players" })
                Need(I18n.TermExists("games." + term), $"the text games.{term}");
        }
        // With no game registered both loops would do nothing and the test would pass without a
        // check.
        Assert.NotEmpty(GameModuleAttribute.All);
        Assert.True(missing.Count == 0, string.Join("\n", missing));

        void Need(bool isThere, string what)
        {
            if (!isThere)
                missing.Add(what);
        }
    }
}
