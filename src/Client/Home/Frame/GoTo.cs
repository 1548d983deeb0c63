namespace Quorzel;

/// <summary>Has the button beside it open a screen.</summary>
public sealed class GoTo : Component
{
    public string sceneName = "Home";

    public void GoToScene()
    {
        if (sceneName == "Store")
            OurSceneManager.GoToStore("", "default");
        else
            OurSceneManager.GoToScene(sceneName);
    }

    protected override void WhenStarted()
    {
        var clicked = Object.Get<Button>()!.Clicked;
        clicked.RemoveAll();
        clicked.AddListener(GoToScene);
    }
}
