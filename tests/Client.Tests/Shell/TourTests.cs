/*
 * Walks the client through the same screens under the old and the new router and compares what
 * each walk showed and reported. Walk starts its own server and host, its local function Note
 * writes one line per step, and the places sent to the server are added at the end. A separate
 * test covers a link that is followed before home is ready.
 */
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;

namespace Quorzel.Client.Tests.Shell;

/// <summary>A walk through the application looks the same under both routers.</summary>
public class TourTests
{
    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public async Task The_same_tour_shows_and_reports_the_same(string language) =>
        Assert.Equal(await Walk(language, isNewer: false), await Walk(language, isNewer: true));

    [Fact]
    public async Task A_link_that_is_quicker_than_home_has_home_behind_it()
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Settings = new() { ["use_new_routes_management"] = true },
            }
        );
        using var host = new PlayingHost(server, new(), small: true);
        // The settings name the router, so the link must not be followed before they are there.
        host.Until(() => SignedIn.Settings is not null, "the settings");
        DeepLinking.GoTo("https://www.quorzel.com/en/settings");
        // The last route is Home while Settings stays on show: home has been slipped in behind it,
        // and Escape then finds it.
        host.Until(() => RoutesManager.LastRoute()?.Name == "Home" && !OurSceneManager.loadingScene, "the way home");
        Assert.Equal("Settings", OurSceneManager.GetActiveScene());
        host.PressKey(Key.Escape);
        host.ComeHome();
    }

    static async Task<IReadOnlyList<string>> Walk(string language, bool isNewer)
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Settings = new() { ["use_new_routes_management"] = isNewer, ["show_info_bar_with_avatar"] = true },
            }
        );
        using var host = new PlayingHost(server, new(), language: language, small: true);
        var seen = new List<string>();
        host.ComeHome();
        host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "the socket");
        // Without this check both walks could run under one router and agree for no reason.
        Assert.Equal(isNewer, RoutesManagerHelper.ShouldUseNewRouteManager());

        Note("at home");
        host.Click("/Splash/NavigationBar/Bar/Store");
        Note("store");
        DeepLinking.GoTo("https://www.quorzel.com/en/clubs/5");
        Note("a club by link");
        host.PressKey(Key.Escape);
        Note("back by key");
        OurSceneManager.GoToHome();
        Note("home");
        host.ClickInHeader("SettingsHeaderButton");
        Note("settings");
        host.Click("BackArrow");
        Note("back by arrow");
        host.Click("/Splash/NavigationBar/Bar/Clubs");
        // Reloads at once, without a Note for the clubs, so the step also covers a reload that
        // follows hard on a click.
        OurSceneManager.ReloadScene();
        Note("reload");
        ResetUser.LogOut();
        host.Until(() => OurSceneManager.GetActiveScene() == "Splash", "the splash");
        host.ComeHome();
        Note("signed out");
        var places = server
            .Log.Entries.Where(entry => entry is { Kind: TrafficKind.FrameIn, Name: "location/set_location" })
            .Select(entry => entry.Content!.ToString(Newtonsoft.Json.Formatting.None));
        // Distinct drops repeated places, so the routers may differ in how often they report a
        // place, but not in which places they report.
        return [.. seen, .. places.Distinct()];

        void Note(string step)
        {
            // Lets the change begin; asked at once, loadingScene could still be false from the
            // step before.
            host.Seconds(1);
            host.Until(() => !OurSceneManager.loadingScene, step);
            var header = OurSceneManager.GetActiveHeaderTitle()!;
            host.Until(() => header.titleText.Text != "", $"a title {step}");
            var frame = StartScene.Current!.Frame;
            // Scene, title, header buttons, the info bars that are active and the state of the
            // tabs, joined into one line so that a failed comparison names its step.
            string[] shown =
            [
                OurSceneManager.GetActiveScene(),
                header.titleText.Text,
                .. header.Object.GetAllInChildren<QuorzelGenericButton>().Select(button => button.Name),
                .. new[] { "Bar", "BarWithAvatar" }.Where(bar => frame.FindDeepChild(bar)!.IsActive),
                NavBarController.Instance!.isBarActive() ? "tabs" : "no tabs",
            ];
            seen.Add($"{step}: {string.Join(", ", shown)}");
        }
    }
}
