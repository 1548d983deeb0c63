namespace Quorzel.Shared.UI.DesignSystem.Buttons;

/// <param name="OnClick">What a click does, after the button's own movement has begun.</param>
/// <param name="ThrottleDurationMs">Clicks that follow within this time are dropped; 0 drops none.</param>
public readonly record struct ClickBindingOptions(Action? OnClick, int ThrottleDurationMs = 0);
