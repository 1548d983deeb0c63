/*
 * Collects a button's text, style and click action, then creates the button from a template in one
 * step. The setters only store values and return the builder, so they can be chained in any order,
 * except that SetStyle replaces the whole style and drops what earlier style setters chose. Build
 * does the work, and hands the style object over without copying it, so buttons built twice from
 * one builder share it.
 */
namespace Quorzel.Shared.UI.DesignSystem.Buttons;

/// <summary>Makes a button at run time: `UIButtonBuilder.Create(row).SetText(…).SetOnClick(…).Build()`.</summary>
public sealed class UIButtonBuilder
{
    internal const string DefaultTemplate = "UIButtons/UIButtonPrefab";

    readonly Transform parent;
    /// <summary>
    /// Null when nothing was found; that shows only in Build, which throws.
    /// </summary>
    readonly Template? buttonTemplate;
    string text = "";
    UIButtonStyle buttonStyleConfig = new() { quorzelFontStyle = UIFontStyle.QuorzelFontStyle.Button1 };
    /// <summary>
    /// Left unset, it has no action and drops no clicks; the button still plays its movement when
    /// clicked.
    /// </summary>
    ClickBindingOptions clickBindingOptions;

    public UIButtonBuilder(Transform parent, string? path = null)
    {
        this.parent = parent;
        // A null and an empty path both lead to the default template.
        buttonTemplate = Resources.Load<Template>(string.IsNullOrEmpty(path) ? DefaultTemplate : path);
    }

    public static UIButtonBuilder Create(Transform parent) => new(parent);

    public UIButtonBuilder SetText(string text)
    {
        this.text = text;
        return this;
    }

    /// <summary>The setters called after this one change the caller's style.</summary>
    public UIButtonBuilder SetStyle(UIButtonStyle style)
    {
        buttonStyleConfig = style;
        return this;
    }

    /// <summary>
    /// Changes the style held at this moment, which after SetStyle is the caller's own object.
    /// </summary>
    public UIButtonBuilder SetColorStyle(ButtonStyle style)
    {
        buttonStyleConfig.buttonStyle = style;
        return this;
    }

    public UIButtonBuilder SetSize(ButtonSize size)
    {
        buttonStyleConfig.buttonSize = size;
        return this;
    }

    public UIButtonBuilder SetFontStyle(UIFontStyle.QuorzelFontStyle style)
    {
        buttonStyleConfig.quorzelFontStyle = style;
        return this;
    }

    /// <param name="customSprite">Shown for <see cref="ButtonIcon.Custom"/>.</param>
    public UIButtonBuilder SetLeftIcon(ButtonIcon icon, Sprite? customSprite = null)
    {
        buttonStyleConfig.prependingIcon = icon;
        // A sprite passed with any other icon is dropped, and one from an earlier call is cleared.
        buttonStyleConfig.customPrependingSprite = icon == ButtonIcon.Custom ? customSprite : null;
        return this;
    }

    /// <inheritdoc cref="SetLeftIcon"/>
    public UIButtonBuilder SetRightIcon(ButtonIcon icon, Sprite? customSprite = null)
    {
        buttonStyleConfig.appendingIcon = icon;
        buttonStyleConfig.customAppendingSprite = icon == ButtonIcon.Custom ? customSprite : null;
        return this;
    }

    public UIButtonBuilder SetMinWidth(float width)
    {
        buttonStyleConfig.minWidth = width;
        return this;
    }

    public UIButtonBuilder SetOnClick(ClickBindingOptions options)
    {
        clickBindingOptions = options;
        return this;
    }

    /// <exception cref="InvalidOperationException">There is no button at the path.</exception>
    public UIButton Build()
    {
        // Throws both when the template is missing and when the object made from it carries no
        // UIButton.
        var button = buttonTemplate.OrNull()?.Create(parent.Object).Get<UIButton>()
            ?? throw new InvalidOperationException("There is no template of a button at that path");
        // The style comes first and applies the theme with the template's text; the builder's text
        // then takes its place, and an empty one hides the label.
        button.SetStyle(buttonStyleConfig);
        button.SetText(text);
        button.SetOnClick(clickBindingOptions);
        return button;
    }
}
