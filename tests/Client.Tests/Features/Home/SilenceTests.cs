using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Home;

public class SilenceTests
{
    /// <summary>The title only leads back from other screens, and one is at home already.</summary>
    static readonly string[] restingHere = ["Title", "Home"];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whatever_can_be_pressed_at_home_answers(bool newerScreens)
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual with { NewerScreens = newerScreens });
        using var host = new PlayingHost(server, new(), small: true);
        host.ComeHome();
        host.Seconds(1);
        Clear();
        var silent = new List<string>();
        var pressed = 0;
        foreach (var control in Reachable(host).Where(control => !restingHere.Contains(control.Name)))
        {
            var before = Seen();
            host.Click(control);
            // Some ask the server first.
            if (!host.ComesTrue(() => !before.SetEquals(Seen()), 2))
                silent.Add(control.Name);
            pressed++;
            Clear();
            host.Until(() => !OurSceneManager.loadingScene, "the screen that was opened");
            if (OurSceneManager.GetActiveScene() != "Home")
                OurSceneManager.GoToHome();
            host.Seconds(1);
            // An answer may have brought its popup only now.
            Clear();
        }
        Assert.Empty(silent);
        Assert.True(pressed > 10, $"Only {pressed} things were found");
    }

    /// <summary>As the keyboard finds them: it passes over what a mouse could not press.</summary>
    static List<SceneObject> Reachable(TestHost host)
    {
        List<SceneObject> found = [];
        for (host.PressKey(Key.Tab); Selection.Current is { } next && !found.Contains(next); host.PressKey(Key.Tab))
            found.Add(next);
        return found;
    }

    /// <summary>The screen, with every popup and toast on it.</summary>
    static HashSet<object> Seen() => [OurSceneManager.GetActiveScene(), .. Scenes.Find("LightBoxCanvas")!.Children];

    static void Clear()
    {
        PopupsScheduler.DismissAll();
        PopupsScheduler.ClearQueue();
        LightBox.DismissAll();
    }
}
