/*
 * Keeps the set of objects that show a theme and switches them to another one. UIElement registers
 * itself while it is enabled. SetTheme puts the new theme into UIStyleManager before it calls
 * ApplyTheme on the registered objects, because they read it from there.
 */
using Quorzel.Shared.UI.DesignSystem;
using Quorzel.Utilities;

[assembly: BeforeFirstScene<ThemeManager>]

namespace Quorzel.Shared.UI.DesignSystem;

/// <summary>Switches the theme of everything that shows one.</summary>
sealed class ThemeManager : DoNotDestroy<ThemeManager>, IBeforeFirstScene
{
    /// <summary>
    /// Compared by reference, so registering the same object twice has no effect and equal objects
    /// stay apart.
    /// </summary>
    readonly HashSet<IThemeable> themeables = new(ReferenceEqualityComparer.Instance);

    public List<UITheme> availableThemes = [UITheme.Dark, UITheme.Light];

    public UIThemeVariant CurrentVariant { get; private set; } = UIThemeVariant.Dark;

    public static void BeforeFirstScene() =>
        Scenes.Place(new("DesignSystem") { Components = { new UIStyleManager(), new ThemeManager() } });

    public void SetTheme(UIThemeVariant themeId)
    {
        // An unknown variant leaves the current theme and variant as they were.
        if (availableThemes.Find(theme => theme.themeId == themeId) is not { } found)
        {
            Log.Warning($"Theme variant '{themeId}' not found.");
            return;
        }
        CurrentVariant = themeId;
        UIStyleManager.Instance!.currentTheme = found;
        ApplyThemeToAll();
    }

    public void Register(IThemeable component) => themeables.Add(component);

    public void Unregister(IThemeable component) => themeables.Remove(component);

    public void ApplyThemeToAll()
    {
        // Walks a copy, since ApplyTheme may enable or disable elements and so change the set
        // during the loop.
        foreach (var item in themeables.ToList())
            item.ApplyTheme();
    }
}
