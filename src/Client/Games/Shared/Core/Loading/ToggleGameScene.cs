namespace Quorzel;

/// <summary>Lets the player turn a table that can lie both ways.</summary>
public sealed class ToggleGameScene : StateWidget
{
    /// <summary>By then the table has come to rest.</summary>
    const float Delay = 2.5f;

    bool isAListener;

    /// <summary>Which game it is shows only when its state comes.</summary>
    protected override string[] events { get; } = ["change:gs"];

    public Button? switchButton { get; set; }

    internal static bool IsOffered =>
        !GameStore.IsEmpty()
        && GameStore.GetGameModuleName() is var module
        && GamesHelper.ShouldHaveSwitchButton(module)
        && GamesHelper.IsInTestNewGames(module);

    public override void Change()
    {
        if (!IsOffered)
        {
            DisableSwitchButton();
            return;
        }
        if (!isAListener)
        {
            isAListener = true;
            switchButton.OrNull()?.Clicked.AddListener(ToggleScene);
        }
        if (switchButton.OrNull()?.Object.ActiveSelf == false && !IsCallPending(EnableSwitchButton))
            CallLater(EnableSwitchButton, Delay);
    }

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

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        DisableSwitchButton();
    }

    void Show(bool shown) => switchButton.OrNull()?.Object.SetActive(shown);
}
