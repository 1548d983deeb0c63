/*
 * Finds the type settings for a text style or button size and puts them on labels. UIFontStyle
 * holds a theme's entries, and its static lookups search those of the theme passed in. The
 * CustomFontStyle they return then sets font, weight and size on a TextLabel. On a miss, the
 * lookup for texts returns a fallback and the one for buttons returns null.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Shared.UI.DesignSystem;

/// <summary>The type of one text style. Without a font the label keeps its own.</summary>
sealed record CustomFontStyle(UIFontStyle.QuorzelFontStyle style, Font? font, float size, bool isBold = false)
{
    public CustomFontStyle(UIFontStyle.QuorzelFontStyle style, TypeStyle type)
        : this(style, Font.Default, type.Size, type.Bold) { }

    public void Set(TextLabel label)
    {
        SetFont(label);
        label.FontSize = size;
    }

    /// <summary>
    /// Leaves the label's size alone; Set is the one that changes it too. The weight is overwritten
    /// even when the label keeps its own font.
    /// </summary>
    public void SetFont(TextLabel label)
    {
        label.Font = font.OrNull() ?? label.Font;
        label.IsBold = isBold;
    }
}

/// <summary>A theme's type. Of several entries for a style the first counts.</summary>
public sealed class UIFontStyle
{
    public enum QuorzelFontStyle
    {
        normal,
        Display,
        Display2,
        Display3,
        Headline1,
        Headline2,
        Title1,
        Title2,
        Title3,
        Subtitle1,
        Subtitle2,
        Subtitle3,
        Body1,
        Body2,
        Button1,
        Button_Small,
        Button_Medium,
        Button_Large,
        Caption1,
        Caption2,
        Body2_Bold,
    }

    const float FallbackSize = 18;

    internal List<CustomFontStyle> fontStyles = [];

    /// <summary>
    /// The fallback has no font and is not bold, so a label given it keeps its font, loses any bold
    /// and gets size 18.
    /// </summary>
    internal static CustomFontStyle GetFontStyle(QuorzelFontStyle quorzelFontStyle, UITheme theme) =>
        theme.UIFontStyles.Find(quorzelFontStyle) ?? new(QuorzelFontStyle.normal, null, FallbackSize);

    /// <summary>Only the size of the button decides.</summary>
    internal static CustomFontStyle? GetButtonFontStyle(UIButtonStyle buttonStyle, UITheme theme) =>
        theme.UIFontStyles.Find(
            buttonStyle.buttonSize switch
            {
                ButtonSize.Large => QuorzelFontStyle.Button_Large,
                ButtonSize.Medium => QuorzelFontStyle.Button_Medium,
                _ => QuorzelFontStyle.Button_Small,
            }
        );

    /// <summary>
    /// Null when the theme has no entry for the style; the callers decide what that means.
    /// </summary>
    CustomFontStyle? Find(QuorzelFontStyle wanted) => fontStyles.Find(entry => entry.style == wanted);
}
