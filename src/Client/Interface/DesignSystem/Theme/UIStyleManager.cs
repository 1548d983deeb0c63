/*
 * Keeps the current theme, which ThemeManager.SetTheme replaces, and answers font lookups from it.
 */
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Utilities;

namespace Quorzel.Shared.UI.DesignSystem;

/// <summary>Holds the theme in force.</summary>
sealed class UIStyleManager : DoNotDestroy<UIStyleManager>
{
    /// <summary>
    /// Starts out matching ThemeManager.CurrentVariant, which is Dark too.
    /// </summary>
    public UITheme currentTheme = UITheme.Dark;

    public CustomFontStyle GetFontStyle(UIFontStyle.QuorzelFontStyle style) => UIFontStyle.GetFontStyle(style, currentTheme);

    public CustomFontStyle? GetFontStyleForButton(UIButtonStyle buttonStyle) => UIFontStyle.GetButtonFontStyle(buttonStyle, currentTheme);
}
