/*
 * Builds the dark and the light theme from the values of Quorzel.Interface.Theme, called Look
 * here. Of fills the button and popup presets for one variant from its palette, while the type and
 * the icons are shared by both. ThemeManager finds a theme by its themeId, and UIStyleManager
 * holds the one in force.
 */
using Quorzel.Interface;
using static Quorzel.Shared.UI.DesignSystem.UIFontStyle.QuorzelFontStyle;
using Look = Quorzel.Interface.Theme;

namespace Quorzel.Shared.UI.DesignSystem;

/// <summary>
/// Light comes first and so has the value 0, which a themeId that was not set would also have.
/// </summary>
public enum UIThemeVariant
{
    Light,
    Dark,
}

/// <summary>All that buttons and popups of the design system take their looks from.</summary>
sealed class UITheme
{
    /// <summary>
    /// Look gives the scale of a pressed button, but the presets want what it loses: a scale of 0.9
    /// would give 0.1.
    /// </summary>
    const float PressedLoss = 1 - Look.States.PressedScale;

    /// <summary>
    /// Static fields are initialised in the order they are written, so this one and pictures have
    /// to stay above Dark and Light, whose initialisers run Of and read both. Further down, the
    /// themes would get null for their type and icons. The entry normal has the same type as Body1,
    /// and Button1 the same as Button_Large.
    /// </summary>
    static readonly UIFontStyle type = new()
    {
        fontStyles =
        [
            new(normal, Look.Body1),
            new(Display, Look.Display1),
            new(Display2, Look.Display2),
            new(Display3, Look.Display3),
            new(Headline1, Look.Headline1),
            new(Headline2, Look.Headline2),
            new(Title1, Look.Title1),
            new(Title2, Look.Title2),
            new(Title3, Look.Title3),
            new(Subtitle1, Look.Subtitle1),
            new(Subtitle2, Look.Subtitle2),
            new(Subtitle3, Look.Subtitle3),
            new(Body1, Look.Body1),
            new(Body2, Look.Body2),
            new(Body2_Bold, Look.Body2_Bold),
            new(Button1, Look.ButtonL),
            new(Button_Small, Look.ButtonS),
            new(Button_Medium, Look.ButtonM),
            new(Button_Large, Look.ButtonL),
            new(Caption1, Look.Caption1),
            new(Caption2, Look.Caption2),
        ],
    };
    static readonly UIIcons pictures = new()
    {
        Large = Look.IconSize.Large,
        Medium = Look.IconSize.Medium,
        Small = Look.IconSize.Small,
    };

    /// <summary>
    /// One object for each variant, shared by whoever uses that theme; its fields can be written,
    /// so a change to one is seen everywhere.
    /// </summary>
    public static readonly UITheme Dark = Of(UIThemeVariant.Dark, Look.Dark),
        Light = Of(UIThemeVariant.Light, Look.Light);

    public UIThemeVariant themeId;
    public required ButtonStylePreset ButtonStyle;
    public required PopupStylePreset PopupStyle;
    public required UIFontStyle UIFontStyles;
    public required UIIcons icons;
    public required Palette Colors;

    static UITheme Of(UIThemeVariant variant, Palette colors)
    {
        // Both popup styles get this surface, so they look alike within a theme; only its face and
        // text colours come from the palette.
        var panel = new Surface(colors.Panel, colors.Text)
        {
            Rim = Look.Line,
            RimWidth = Look.Hairline,
            Shadow = Look.Lifted,
        };
        // The button surfaces are the same in both variants except for the outline, whose top and
        // bottom take the palette's colour. Widths are set here and heights come from Look; Square
        // passes one number for both sides. The three press scales are equal, so a pressed button
        // loses the same share at any size.
        return new()
        {
            themeId = variant,
            Colors = colors,
            UIFontStyles = type,
            icons = pictures,
            PopupStyle = new()
            {
                GenericPopupMaterial = panel,
                InGamePopupMaterial = panel,
                GenericContentHolderBackground = colors.Row,
            },
            ButtonStyle = new()
            {
                GreenButtonMaterial = Look.Buttons.Green,
                YellowButtonMaterial = Look.Buttons.Yellow,
                BlueButtonMaterial = Look.Buttons.Blue,
                RedButtonMaterial = Look.Buttons.Red,
                GreyButtonMaterial = Look.Buttons.Grey,
                SolidGreyButtonMaterial = Look.Buttons.SolidGrey,
                PurpleButtonMaterial = Look.Buttons.Purple,
                OutlineButtonMaterial = Look.Buttons.Outline with { Top = colors.OutlineFace, Bottom = colors.OutlineFace },
                buttonFontColor = Look.Ivory,
                Large = new(280, Look.ButtonHeight.Large),
                Medium = new(220, Look.ButtonHeight.Medium),
                Small = new(160, Look.ButtonHeight.Small),
                Square = new(Look.ButtonHeight.Square),
                LargeAnimationScale = PressedLoss,
                MediumAnimationScale = PressedLoss,
                SmallAnimationScale = PressedLoss,
                ClickStartAnimationDuration = Look.Motion.Press,
                ClickEndAnimationDuration = Look.Motion.Release,
            },
        };
    }
}
