namespace Quorzel.Shared.UI.DesignSystem.Buttons;

/// <param name="OnClick">What a click does, after the button's own movement.</param>
/// <param name="ThrottleDurationMs">Clicks that follow within this time are dropped; 0 drops none.</param>
public readonly record struct ClickBindingOptions(Action? OnClick, int ThrottleDurationMs = 0);

/// <summary>The design system's button: colour, size and icons come from its style and the theme.</summary>
public partial class UIButton : Component
{
    public void SetText(string? text) => NotYet.Say("The design system's button");

    public void SetSubText(string? newSubText) { }

    public void SetDisableState(bool disabled) { }

    public void SetStyle(UIButtonStyle style) { }

    public void SetOnClick(ClickBindingOptions options) { }
}
