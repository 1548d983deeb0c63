namespace Quorzel.Shared.UI.DesignSystem.Menus;

/// <summary>A menu that slides in beside its button.</summary>
public sealed class SideMenu : Component
{
    const double Duration = 0.4;
    const float StartShare = 0.2f;

    /// <summary>The button's look while the menu is open.</summary>
    public SceneObject? onEffect;
    public Button? button;

    /// <summary>Lies behind the open menu; a press on it closes the menu.</summary>
    public Button? dismissButton;
    public Transform? menuRect;
    public TransparencyGroup? canvasGroup;

    /// <summary>The hidden row that the others are copies of.</summary>
    public SideMenuOption? template;
    public SceneObject? optionsParent;

    bool toggled;
    float menuRectEnabledPosition;

    public Transform? MenuRect => menuRect;

    public Signal OnMenuOpen { get; } = new();

    /// <summary>Adds a row that closes the menu once it has been chosen.</summary>
    public (SceneObject Row, TextLabel? Text) AddOption(string translatedText, Sprite? icon, Action? onClick)
    {
        var row = template!.Object.Copy(optionsParent);
        row.SetActive(true);
        row.Get<SideMenuOption>()!
            .Setup(translatedText, icon, () =>
            {
                onClick?.Invoke();
                CloseMenu();
            });
        return (row, row.GetInChildren<TextLabel>());
    }

    public void ToggleMenu()
    {
        if (toggled)
        {
            CloseMenu();
            return;
        }
        Show(true);
        OnMenuOpen.Raise();
        var panel = menuRect!;
        panel.AnchoredPosition = panel.AnchoredPosition with { X = -StartShare * panel.Size.X };
        canvasGroup!.Alpha = 0;
        panel.AnchoredMoveXTo(menuRectEnabledPosition, Duration).Ease(Ease.OutExpo);
        canvasGroup.FadeTo(1, Duration).Ease(Ease.OutExpo);
    }

    public void CloseMenu()
    {
        Tweens.Kill(menuRect!);
        Tweens.Kill(canvasGroup!);
        Show(false);
    }

    protected override void WhenStarted()
    {
        button!.Clicked.AddListener(ToggleMenu);
        dismissButton!.Clicked.AddListener(ToggleMenu);
        menuRectEnabledPosition = menuRect!.AnchoredPosition.X;
    }

    void Show(bool isOpen)
    {
        toggled = isOpen;
        onEffect!.SetActive(isOpen);
        dismissButton!.Object.SetActive(isOpen);
        menuRect!.Object.SetActive(isOpen);
    }
}
