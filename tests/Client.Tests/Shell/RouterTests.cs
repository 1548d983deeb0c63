using Quorzel.Shell;

namespace Quorzel.Client.Tests.Shell;

public class RouterTests : IDisposable
{
    readonly TestHost host = new();
    readonly List<string> told = [];

    public RouterTests()
    {
        ClientStart.Load(host.Engine);
        foreach (var name in new[] { "Store", "Clubs", "Settings", "InClubNew" })
            Resources.Register(new Template("Scenes/" + name, () => new SceneObject { Children = { new SceneObject("Panel") } }));
        ClientStart.Begin("nowhere");
        host.Until(() => StartScene.Current is not null);
        OurSceneManager.GoToScene("Home");
    }

    public void Dispose() => host.Dispose();

    static SceneObject? Screen(string name) => Scenes.Find(name + "(Clone)");

    void GoTo(string name, Action? arrived = null)
    {
        OurSceneManager.GoToScene(name, arrived);
        host.Until(() => !OurSceneManager.loadingScene, name);
    }

    [Fact]
    public void The_first_screen_takes_the_place_of_the_splash_at_once()
    {
        host.Frames();
        Assert.NotNull(Screen("Home"));
        Assert.Null(Scenes.FindWithTag("SplashCanvas"));
        Assert.Equal(["Home"], OurSceneManager.routesArray);
    }

    [Fact]
    public void A_screen_left_on_the_way_forward_comes_back_as_it_was()
    {
        var home = Screen("Home");
        GoTo("Store");
        Assert.False(home!.IsActive);
        var store = Screen("Store");
        OurSceneManager.GetBack();
        host.Until(() => !OurSceneManager.loadingScene);
        host.Frames();
        Assert.Same(home, Screen("Home"));
        Assert.True(store == null);
    }

    [Fact]
    public void Settings_are_made_anew_each_time()
    {
        GoTo("Settings");
        var settings = Screen("Settings");
        GoTo("InClubNew");
        host.Frames();
        Assert.True(settings == null);
        Assert.Equal(["Home", "InClubNew"], OurSceneManager.routesArray);
    }

    [Fact]
    public void A_second_change_is_dropped_while_the_first_is_under_way()
    {
        OurSceneManager.AddListenOnSceneChanged(told.Add);
        host.Seconds(0.2);
        told.Clear();
        OurSceneManager.GoToScene("Store");
        OurSceneManager.GoToScene("Clubs");
        Assert.Equal(["Store"], told);
        host.Until(() => !OurSceneManager.loadingScene);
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
        GoTo("Store", () => OurSceneManager.GoToScene("Clubs"));
        host.Until(() => !OurSceneManager.loadingScene);
        Assert.Equal(["Home", "Clubs"], OurSceneManager.routesArray);
        Assert.NotNull(Screen("Clubs"));
    }

    [Fact]
    public void A_reload_makes_the_screen_anew()
    {
        var home = Screen("Home");
        OurSceneManager.ReloadScene();
        host.Frames();
        Assert.True(home == null);
        Assert.NotNull(Screen("Home"));
        Assert.False(OurSceneManager.loadingScene);
    }

    [Fact]
    public void The_back_key_leads_back_and_rests_at_home()
    {
        GoTo("Store");
        host.PressKey(Key.Escape);
        host.Until(() => OurSceneManager.GetActiveScene() == "Home" && !OurSceneManager.loadingScene);
        host.PressKey(Key.Escape);
        host.Seconds(0.5);
        Assert.False(host.Engine.IsQuitting);
        Assert.Equal("Home", OurSceneManager.GetActiveScene());
    }

    [Fact]
    public void The_way_back_to_the_splash_leaves_no_screen_even_during_a_change()
    {
        GoTo("Store");
        OurSceneManager.GoToScene("Clubs");
        OurSceneManager.ResetToSplash();
        host.Until(() => OurSceneManager.GetActiveScene() == "Splash");
        host.Seconds(0.5);
        Assert.False(OurSceneManager.loadingScene);
        Assert.Null(Screen("Clubs"));
        OurSceneManager.GoToScene("Home");
        Assert.NotNull(Screen("Home"));
    }
}
