/*
 * Runs one set of tests against both routers: the two derived classes pass their choice to the
 * base, which builds a ScreensHost with it for each test. Tests move with GoToScene, GoTo, GoBack
 * or the back key, let the host arrive, and then look for the screen's object and for the active
 * scene's name. A rule that holds for one router alone does not belong here.
 */
namespace Quorzel.Client.Tests.Shell;

public class OlderRouterTests() : RouterTests(isNewer: false);

public class NewerRouterTests() : RouterTests(isNewer: true);

/// <summary>What holds whichever router the server has chosen.</summary>
public abstract class RouterTests : IDisposable
{
    readonly ScreensHost host;
    readonly List<string> told = [];

    protected RouterTests(bool isNewer) => host = new(isNewer, "Store", "Clubs", "InClubNew", "Plain");

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Screens are found under their template's name with "(Clone)" added; null means that none is
    /// there.
    /// </summary>
    static SceneObject? Screen(string name) => Scenes.Find(name + "(Clone)");

    [Fact]
    public void The_first_screen_takes_the_place_of_the_splash_at_once()
    {
        host.Frames();
        Assert.NotNull(Screen("Home"));
        Assert.Null(Scenes.FindWithTag("SplashCanvas"));
    }

    [Fact]
    public void A_screen_that_says_nothing_of_its_size_fills_the_window()
    {
        host.GoTo("Plain");
        Assert.Equal(StartScene.Current!.Screens.Transform.Size, Screen("Plain")!.Transform.Size);
    }

    [Fact]
    public void A_screen_left_on_the_way_forward_comes_back_as_it_was()
    {
        var home = Screen("Home");
        host.GoTo("Store");
        // Going forward switches Home off but keeps it, so that going back can show the same
        // object. Store is left on the way back and is destroyed.
        Assert.False(home!.IsActive);
        var store = Screen("Store");
        host.GoBack();
        Assert.Same(home, Screen("Home"));
        Assert.True(store == null);
    }

    [Fact]
    public void A_second_change_is_dropped_while_the_first_is_under_way()
    {
        OurSceneManager.AddListenOnSceneChanged(told.Add);
        // Lets the first arrival at Home pass and forgets what was told of it, so the list holds
        // the changes made below and no others.
        host.Seconds(0.2);
        told.Clear();
        OurSceneManager.GoToScene("Store");
        OurSceneManager.GoToScene("Clubs");
        // Listeners hear of a change as soon as it is asked for, before the arrival. Clubs is
        // missing because it was dropped, not put off.
        Assert.Equal(["Store"], told);
        host.Arrive();
        Assert.Equal("Store", OurSceneManager.GetActiveScene());
    }

    [Fact]
    public void A_screen_that_does_not_exist_changes_nothing()
    {
        OurSceneManager.GoToScene("Tests");
        Assert.False(OurSceneManager.loadingScene);
        Assert.Equal("Home", OurSceneManager.GetActiveScene());
    }

    [Fact]
    public void Who_is_called_on_arrival_may_go_on()
    {
        // A change asked for during another is dropped, so the first must count as finished before
        // this callback runs; otherwise Clubs would never come.
        OurSceneManager.GoToScene("Store", () => OurSceneManager.GoToScene("Clubs"));
        host.Until(() => OurSceneManager.GetActiveScene() == "Clubs");
        host.Arrive();
        Assert.NotNull(Screen("Clubs"));
    }

    [Theory]
    [InlineData("Home")]
    [InlineData("Store")]
    public void A_reload_makes_the_screen_anew(string name)
    {
        host.Frames();
        // Home is up from the start and needs no trip. The old object has to be gone and a new one
        // there in either case, with no loading left open.
        if (name != "Home")
            host.GoTo(name);
        var screen = Screen(name);
        OurSceneManager.ReloadScene();
        host.Frames();
        Assert.True(screen == null);
        Assert.NotNull(Screen(name));
        Assert.False(OurSceneManager.loadingScene);
    }

    [Fact]
    public void The_back_key_leads_back_and_rests_at_home()
    {
        host.GoTo("InClubNew");
        host.PressKey(Key.Escape);
        host.Arrive();
        Assert.Equal("Home", OurSceneManager.GetActiveScene());
        // At Home the key neither quits the game nor leads back to the splash.
        host.PressKey(Key.Escape);
        host.Seconds(0.5);
        Assert.False(host.Engine.IsQuitting);
        Assert.Equal("Home", OurSceneManager.GetActiveScene());
    }

    [Fact]
    public void The_way_back_to_the_splash_leaves_no_screen_even_during_a_change()
    {
        host.GoTo("Store");
        OurSceneManager.GoToScene("Clubs");
        // Unlike an ordinary change, this one is not dropped while Clubs is loading. The half
        // second after it gives a late Clubs the chance to turn up, which it must not take.
        OurSceneManager.ResetToSplash();
        host.Until(() => OurSceneManager.GetActiveScene() == "Splash");
        host.Seconds(0.5);
        Assert.False(OurSceneManager.loadingScene);
        Assert.Null(Screen("Clubs"));
        OurSceneManager.GoToScene("Home");
        Assert.NotNull(Screen("Home"));
    }

    [Fact]
    public void The_router_changes_only_at_the_splash_screen()
    {
        var wasNewer = RoutesManagerHelper.ShouldUseNewRouteManager();
        // The changed setting has no effect on the trip to Store. It is taken up once the game has
        // been through the splash, and the last trip shows that going back works with the router
        // then chosen.
        SignedIn.Settings!.use_new_routes_management = !wasNewer;
        host.GoTo("Store");
        Assert.Equal(wasNewer, RoutesManagerHelper.ShouldUseNewRouteManager());
        OurSceneManager.ResetToSplash();
        host.Until(() => OurSceneManager.GetActiveScene() == "Splash");
        host.Frames(2);
        OurSceneManager.GoToScene("Home");
        Assert.NotEqual(wasNewer, RoutesManagerHelper.ShouldUseNewRouteManager());
        host.GoTo("Store");
        host.GoBack();
        Assert.NotNull(Screen("Home"));
    }
}
