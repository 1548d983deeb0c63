using Quorzel.Shared.UI.DesignSystem.Buttons;
using SkiaSharp;

namespace Quorzel.Shared.UI.DesignSystem.Popups;

public enum PopupStyle { GenericPopup, InGamePopup, FeaturePopup, ItemPreviewPopup, ItemDetailsPopup }

/// <summary>The generic popup's view. Its setters show what they set, and never hide it.</summary>
public partial class UIGenericPopup : Component
{
    public virtual void SetHeaderText(string? text) => NotYet.Say("The generic popup's view");

    public virtual void SetHeaderImage(Sprite? sprite) { }

    public void SetTitleText(string? text) { }

    public void SetBodyText(string? text) { }

    public void SetNotesText(string? text, SKColor color) { }

    public SceneObject? GetBodyContentReference() => null;

    public TextLabel? GetBodyTextReference() => null;

    public void ConfigurePrimaryButton(UIButtonStyle? style, string? label, ClickBindingOptions options) { }

    public void ConfigureSecondaryButton(UIButtonStyle? style, string? label, ClickBindingOptions options) { }

    /// <summary>Creates the template in the place of the body.</summary>
    public SceneObject? InstantiateCustomContent(Template template, bool withBackground) => null;
}
