/*
 * Lets ThemeManager restyle registered objects of any type through one call.
 */
namespace Quorzel.Shared.UI.DesignSystem;

public interface IThemeable
{
    void ApplyTheme();
}
