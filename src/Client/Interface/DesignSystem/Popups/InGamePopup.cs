/*
 * Builds the generic popup in a narrower panel with medium buttons, no icon and two separator
 * lines. Build lets the base class lay out the parts, then slips the lines between them. Both
 * lines start hidden, and the overridden setters show them once there is a header or a button to
 * set apart.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Look = Quorzel.Interface.Theme;

[assembly: Template<Quorzel.Shared.UI.DesignSystem.Popups.InGamePopup>("UIPopups/InGamePopup")]

namespace Quorzel.Shared.UI.DesignSystem.Popups;

/// <summary>The view at a table: narrow, so that hand and seats stay visible.</summary>
public sealed class InGamePopup : UIGenericPopup, ITemplate
{
    /// <summary>Most characters in a line of its body: for <see cref="I18n"/>, which breaks texts.</summary>
    public const int LineLength = 22;

    public SceneObject? headerSeparator,
        buttonsSeparator;

    public static new SceneObject Build()
    {
        var view = new InGamePopup { headerSeparator = Separator("HeaderSeparator"), buttonsSeparator = Separator("ButtonsSeparator") };
        var panel = Lay(view, new PopupPanel("InGamePopup", icon: null, Look.TablePopupWidth), ButtonSize.Medium);
        view.headerSeparator.SetParent(panel, keepWorldPose: false);
        // Taking the body's index puts the line just before it: with the body at 1, the line
        // becomes 1 and the body 2.
        view.headerSeparator.SiblingIndex = view.bodySection!.SiblingIndex;
        view.buttonsSeparator.SetParent(panel, keepWorldPose: false);
        view.buttonsSeparator.SiblingIndex = view.buttonsArea!.SiblingIndex;
        return panel;
    }

    public override void ApplyTheme()
    {
        base.ApplyTheme();
        // Must follow the base call, which covers the same background with the generic material.
        Theme.PopupStyle.GetMaterial(PopupStyle.InGamePopup).Cover(background!);
    }

    public override void SetHeaderText(string? text)
    {
        base.SetHeaderText(text);
        // The line follows the latest text: an empty one hides it.
        headerSeparator!.SetActive(!string.IsNullOrEmpty(text));
    }

    public override UIButton ConfigureButton(UIButton button, UIButtonStyle? style, string? label, ClickBindingOptions options)
    {
        // Primary, secondary and added buttons all pass through here, so the first one configured
        // brings up the line.
        buttonsSeparator!.SetActive(true);
        return base.ConfigureButton(button, style, label, options);
    }

    static SceneObject Separator(string name) =>
        new(name)
        {
            ActiveSelf = false,
            Components =
            {
                new Image { Color = Look.Line, TakesRays = false },
                new LayoutElement { PreferredHeight = Look.Hairline },
            },
        };
}
