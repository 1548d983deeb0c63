/*
 * Fills one row of a side menu, adding its click action to the listeners the button already has.
 */
namespace Quorzel.Shared.UI.DesignSystem.Menus;

public sealed class SideMenuOption : Component
{
    public TextLabel? text;
    public Image? iconImage;
    public Button? button;

    public void Setup(string translatedText, Sprite? icon, Action? onClick)
    {
        text!.Text = translatedText;
        iconImage!.Sprite = icon;
        if (onClick is not null)
            button!.Clicked.AddListener(onClick);
    }
}
