namespace Quorzel;

/// <summary>Makes the button beside it lead to a screen.</summary>
public sealed class GoTo : Component
{
    public string sceneName { get; init; } = "Home";

    protected override void WhenStarted() => Object.Get<Button>()!.Clicked.AddListener(GoToScene);

    public void GoToScene()
    {
        if (sceneName == "Store")
            OurSceneManager.GoToStore("", "default");
        else
            OurSceneManager.GoToScene(sceneName);
    }
}
