using System.Numerics;

namespace Quorzel;

public sealed partial class OurSceneManager
{
    /// <summary>Keeps a screen as it is, so that coming back costs nothing.</summary>
    static void Park(SceneObject screen)
    {
        if (StartScene.Current is not { } scene)
            return;
        Panel(screen).AnchoredPosition = Vector2.Zero;
        screen.SetParent(scene.Parked, keepWorldPose: false);
        Now.Parked.Add(screen);
    }

    /// <summary>Gives a parked screen back. Those parked after it were passed on the way to where the player was.</summary>
    static SceneObject? TakeParked(string name, StartScene scene)
    {
        var at = Now.Parked.FindIndex(screen => screen != null && screen.Name == name + "(Clone)");
        if (at < 0)
            return null;
        var found = Now.Parked[at];
        for (var i = Now.Parked.Count - 1; i > at; i--)
            Now.Parked[i].OrNull()?.Destroy();
        Now.Parked.RemoveRange(at, Now.Parked.Count - at);
        found.SetParent(scene.Screens, keepWorldPose: false);
        return found;
    }

    static void DropParked(Predicate<SceneObject> matches)
    {
        for (var i = Now.Parked.Count - 1; i >= 0; i--)
        {
            var screen = Now.Parked[i];
            if (screen != null && !matches(screen))
                continue;
            Now.Parked.RemoveAt(i);
            screen.OrNull()?.Destroy();
        }
    }
}
