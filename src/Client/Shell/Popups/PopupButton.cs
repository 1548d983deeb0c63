using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>A button of the generic popup. It closes nothing by itself.</summary>
public sealed class PopupButton
{
    public string? Title;
    public UIButtonStyle? Style;
    public Action? Callback;
}
