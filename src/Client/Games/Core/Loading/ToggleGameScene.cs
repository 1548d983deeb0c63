namespace Quorzel;

/// <summary>Lets the player turn a table that can lie both ways.</summary>
public sealed class ToggleGameScene : Component
{
    /// <summary>By then the table has come to rest.</summary>
    const float Delay = 2.5f;

    bool isAListener;

    public Button? switchButton { get; set; }

    public void ToggleScene()
    {
        if (GameStore.IsFakeTurn())
            return;
        var module = GameStore.GetGameModuleName();
        if (OurSceneManager.GetActiveScene() == "InGameLandscape")
            StorageHelper.ES3_Save(module + "PortraitTooltip", 1);
        GamesHelper.ToggleGameScene(module);
    }

    public void EnableSwitchButton() => Show(true);

    public void DisableSwitchButton()
    {
        CancelCalls(EnableSwitchButton);
        Show(false);
    }

    protected override void WhenEnabled()
    {
        var module = GameStore.GetGameModuleName();
        if (!GamesHelper.ShouldHaveSwitchButton(module) || !GamesHelper.IsInTestNewGames(module))
        {
            DisableSwitchButton();
            return;
        }
        if (!isAListener)
        {
            isAListener = true;
            switchButton.OrNull()?.Clicked.AddListener(ToggleScene);
        }
        if (!IsCallPending(EnableSwitchButton))
            CallLater(EnableSwitchButton, Delay);
    }

    protected override void WhenDisabled() => DisableSwitchButton();

    void Show(bool shown) => switchButton.OrNull()?.Object.SetActive(shown);
}
