/*
 * Holds the looks of a theme's buttons and popups and picks the right one for a style or size. The
 * fields are plain data that UITheme.Of fills in; the Get methods choose among them and fall back
 * to a default instead of throwing. Surface, size and press scale are looked up separately, so any
 * colour can go with any size.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.DesignSystem.Popups;
using SkiaSharp;

namespace Quorzel.Shared.UI.DesignSystem;

/// <summary>A theme's buttons.</summary>
sealed class ButtonStylePreset
{
    public Surface GreenButtonMaterial,
        YellowButtonMaterial,
        BlueButtonMaterial,
        RedButtonMaterial,
        GreyButtonMaterial,
        OutlineButtonMaterial,
        SolidGreyButtonMaterial,
        PurpleButtonMaterial;
    public SKColor buttonFontColor;

    /// <summary>Width and height.</summary>
    public Vector2 Large,
        Medium,
        Small,
        Square;

    /// <summary>How much of its size a pressed button loses.</summary>
    public float LargeAnimationScale,
        MediumAnimationScale,
        SmallAnimationScale;
    public float ClickStartAnimationDuration,
        ClickEndAnimationDuration;

    /// <summary>
    /// Green has no arm of its own: it reaches the green surface through the default, as does any
    /// value not listed.
    /// </summary>
    public Surface GetButtonMaterial(ButtonStyle style) =>
        style switch
        {
            ButtonStyle.Yellow => YellowButtonMaterial,
            ButtonStyle.Blue => BlueButtonMaterial,
            ButtonStyle.Grey => GreyButtonMaterial,
            ButtonStyle.Red => RedButtonMaterial,
            ButtonStyle.Outline => OutlineButtonMaterial,
            ButtonStyle.SolidGrey => SolidGreyButtonMaterial,
            ButtonStyle.Purple => PurpleButtonMaterial,
            _ => GreenButtonMaterial,
        };

    /// <summary>
    /// Large is the default, so an unlisted size gives a large button.
    /// </summary>
    public Vector2 GetButtonSize(ButtonSize size) =>
        size switch
        {
            ButtonSize.Medium => Medium,
            ButtonSize.Small => Small,
            ButtonSize.Square => Square,
            _ => Large,
        };

    /// <summary>
    /// The result is a loss, not a factor: 0.1 would mean a pressed button at 0.9 of its size.
    /// Square has no arm and takes the large value.
    /// </summary>
    public float GetButtonAnimationScale(ButtonSize size) =>
        size switch
        {
            ButtonSize.Medium => MediumAnimationScale,
            ButtonSize.Small => SmallAnimationScale,
            _ => LargeAnimationScale,
        };
}

/// <summary>A theme's popups.</summary>
sealed class PopupStylePreset
{
    public Surface GenericPopupMaterial,
        InGamePopupMaterial;
    public SKColor GenericContentHolderBackground;

    public Surface GetMaterial(PopupStyle style) => style == PopupStyle.InGamePopup ? InGamePopupMaterial : GenericPopupMaterial;
}
