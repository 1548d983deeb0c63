using Quorzel.Models;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Shell;

/// <summary>The application at home, without a server, and with empty screens in place of some that it may lack.</summary>
sealed class ScreensHost : TestHost
{
    public ScreensHost(bool isNewer, params string[] screens)
    {
        ClientStart.Load(Engine);
        StandIn(screens);
        UniduxWrapper.State.GetState<SettingsState>().user_settings = new UserSettings { use_new_routes_management = isNewer };
        ClientStart.Begin("nowhere");
        Until(() => StartScene.Current is not null);
        OurSceneManager.GoToScene("Home");
    }

    /// <summary>For those that nobody has built yet.</summary>
    public static void StandIn(params IEnumerable<string> screens)
    {
        foreach (var path in screens.Select(name => "Scenes/" + name).Except(Resources.TemplatePaths))
            Resources.Register(new Template(path, () => new SceneObject { Children = { new SceneObject("Panel") } }));
    }

    public void GoTo(string name)
    {
        OurSceneManager.GoToScene(name);
        Arrive();
        Assert.Equal(name, OurSceneManager.GetActiveScene());
    }

    public void GoBack()
    {
        OurSceneManager.GetBack();
        Arrive();
    }

    /// <summary>Until the change of screen under way is over.</summary>
    public void Arrive()
    {
        Until(() => !OurSceneManager.loadingScene, "the screen");
        Frames();
    }
}
