namespace Quorzel;

public sealed partial class NewTabsManager
{
    public void GoBackHome() => OurSceneManager.GoToHome();
}
