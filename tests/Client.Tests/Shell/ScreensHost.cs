/*
 * Starts the client on a TestHost with stand-by screens that hold one empty panel, and lets a test
 * move between them. Going and going back both end in Arrive, so a test sees a finished change of
 * screen.
 */
using Quorzel.Models;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Shell;

/// <summary>The application at home, without a server.</summary>
sealed class ScreensHost : TestHost
{
    /// <param name="screens">Empty ones, besides its own.</param>
    public ScreensHost(bool isNewer, params string[] screens)
    {
        ClientStart.Load(Engine);
        foreach (var name in screens)
            Resources.Register(new Template("Scenes/" + name, () => new SceneObject { Children = { new SceneObject("Panel") } }));
        // Chooses the router, and so has to be set before the first change of screen.
        UniduxWrapper.State.GetState<SettingsState>().user_settings = new UserSettings { use_new_routes_management = isNewer };
        ClientStart.Begin("nowhere");
        Until(() => StartScene.Current is not null);
        // Only begins the change; a test calls Arrive before it looks at Home.
        OurSceneManager.GoToScene("Home");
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
