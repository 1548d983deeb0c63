/*
 * Fills a popup's header, body, notes and buttons, and switches on the parts that receive
 * something. Text setters go through Show, and buttons go through ConfigureButton, whether they
 * come from the template or are added at run time. Lay must have filled the fields first, since
 * the setters use them unchecked. ApplyTheme gives fonts, colours and materials and leaves the
 * texts alone, so it may run before or after the setters.
 */
using Quorzel.Shared.UI.DesignSystem.Buttons;
using SkiaSharp;
using static Quorzel.Shared.UI.DesignSystem.UIFontStyle.QuorzelFontStyle;

namespace Quorzel.Shared.UI.DesignSystem.Popups;

/// <summary>
/// Names the material that the theme's popup style hands out for a background.
/// </summary>
public enum PopupStyle
{
    GenericPopup,
    InGamePopup,
    FeaturePopup,
    ItemPreviewPopup,
    ItemDetailsPopup,
}

/// <summary>The generic popup's view. Its setters show what they set, and never hide it.</summary>
public partial class UIGenericPopup : UIElement
{
    public TextLabel? header,
        title,
        body,
        notesText;
    public RoundedImage? background,
        contentBackground;
    public UIButton? primaryActionBtn,
        secondaryActionBtn;
    public SceneObject? headerSection,
        buttonsArea,
        titleSection,
        bodySection;
    /// <summary>
    /// Null where the panel was built without an icon.
    /// </summary>
    public Image? headerImage;

    public override void ApplyTheme()
    {
        base.ApplyTheme();
        SetTextStyle(header!, Headline1, Theme.Colors.Title);
        SetTextStyle(title!, Subtitle3, Theme.Colors.Text);
        SetTextStyle(body!, Body1, Theme.Colors.Text);
        // No colour is given here, as the caller of SetNotesText chooses it.
        styleManager.GetFontStyle(Caption2).Set(notesText!);
        Theme.PopupStyle.GetMaterial(PopupStyle.GenericPopup).Cover(background!);
        if (contentBackground != null)
            contentBackground.Color = Theme.PopupStyle.GenericContentHolderBackground;
    }

    public virtual void SetHeaderText(string? text) => Show(header!, text, headerSection);

    public virtual void SetHeaderImage(Sprite? sprite)
    {
        // Without a sprite the template's icon stays as it is.
        if (sprite == null)
            return;
        headerImage!.Sprite = sprite;
        // Unlike the template's icon it has colours of its own.
        headerImage.Color = SKColors.White;
        headerImage.Object.SetActive(true);
    }

    public void SetTitleText(string? text) => Show(title!, text, titleSection);

    public void SetBodyText(string? text) => Show(body!, text, bodySection);

    /// <summary>
    /// The colour is taken over even when the text is empty and nothing gets shown.
    /// </summary>
    public void SetNotesText(string? text, SKColor color)
    {
        notesText!.Color = color;
        Show(notesText, text);
    }

    /// <summary>Where content of one's own goes.</summary>
    public SceneObject GetBodyContentReference()
    {
        // Shows the section but not the body label, so content placed here stands alone unless
        // SetBodyText was called too.
        bodySection!.SetActive(true);
        return bodySection;
    }

    public TextLabel? GetBodyTextReference() => body;

    /// <summary>Creates the template in the place of the body.</summary>
    public SceneObject? InstantiateCustomContent(Template template, bool withBackground)
    {
        // Switches off only the image behind the content; the section and what it holds stay
        // visible.
        if (contentBackground != null)
            contentBackground.Enabled = withBackground;
        return template.Create(GetBodyContentReference());
    }

    public void ConfigurePrimaryButton(UIButtonStyle? style, string? label, ClickBindingOptions options) =>
        ConfigureButton(primaryActionBtn!, style, label, options);

    public void ConfigureSecondaryButton(UIButtonStyle? style, string? label, ClickBindingOptions options) =>
        ConfigureButton(secondaryActionBtn!, style, label, options);

    /// <param name="style">None leaves the button as its template has it.</param>
    public virtual UIButton ConfigureButton(UIButton button, UIButtonStyle? style, string? label, ClickBindingOptions options)
    {
        button.Object.SetActive(true);
        // A null label becomes an empty text, which hides the button's label and leaves room for
        // an icon alone.
        button.SetText(label);
        // Replaces the listener of an earlier call, so configuring a button twice does not make it
        // act twice.
        button.SetOnClick(options);
        // Applying the style after the text loses nothing, because the button sets its stored text
        // again with the theme.
        if (style is not null)
            button.SetStyle(style);
        // The area starts hidden, and a button inside it would stay unseen without this.
        buttonsArea!.SetActive(true);
        return button;
    }

    /// <summary>Adds a button and hands it over.</summary>
    public void CreateActionButton(UIButtonStyle? style, string? label, ClickBindingOptions options, Action<UIButton>? callback) =>
        callback?.Invoke(ConfigureButton(UIButtonBuilder.Create(buttonsArea!.Transform).Build(), style, label, options));

    void SetTextStyle(TextLabel label, UIFontStyle.QuorzelFontStyle style, SKColor color)
    {
        styleManager.GetFontStyle(style).Set(label);
        // Comes after the font style, so that this colour is the one that remains.
        label.Color = color;
    }

    static void Show(TextLabel label, string? text, SceneObject? section = null)
    {
        // An empty text changes nothing: after "Round 2", a call with "" still shows "Round 2".
        if (string.IsNullOrEmpty(text))
            return;
        label.Text = text;
        label.Object.SetActive(true);
        // The label sits inside its section, so both must be active; the notes pass no section.
        section.OrNull()?.SetActive(true);
    }
}
