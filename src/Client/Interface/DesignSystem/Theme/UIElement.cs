namespace Quorzel.Shared.UI.DesignSystem;

/// <summary>What takes its looks from the theme, and takes them anew when that changes.</summary>
public abstract class UIElement : Component, IThemeable
{
    private protected UIStyleManager styleManager = null!;

    private protected UITheme Theme => styleManager.currentTheme;

    /// <summary>Who overrides this calls the base first.</summary>
    public virtual void ApplyTheme() => styleManager = UIStyleManager.Instance!;

    protected override void WhenStarted() => ApplyTheme();

    protected override void WhenEnabled() => ThemeManager.Instance?.Register(this);

    protected override void WhenDisabled() => ThemeManager.Instance?.Unregister(this);
}
