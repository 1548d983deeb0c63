using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Utils;

namespace Quorzel.Shared.UI.DesignSystem.Buttons;

/// <summary>The design system's button: colour, size and icons come from its style and the theme.</summary>
public sealed partial class UIButton : UIElement
{
    public string text = "",
        subText = "";
    public UIButtonStyle UIButtonStyle = new();

    public TextLabel? label,
        subLabel;
    public Image? prependingImage,
        appendingImage;
    public LayoutElement? layoutElement;

    /// <summary>The padding inside the edge; whether the content fills the width.</summary>
    public HorizontalGroup? contentHolder;
    public Button? buttonRef;

    /// <summary>Holds icons and texts in a row or a column.</summary>
    public SceneObject? layoutObject;

    [Copied]
    internal ButtonFace? background;

    public void SetText(string? text)
    {
        this.text = text ?? "";
        label!.Text = this.text;
        label.Object.SetActive(this.text != "");
    }

    /// <summary>A second, smaller line. Free and square buttons have none.</summary>
    public void SetSubText(string? newSubText)
    {
        subText = newSubText ?? "";
        subLabel!.Text = subText;
        subLabel.Object.SetActive(subText != "" && UIButtonStyle.buttonSize is not (ButtonSize.Free or ButtonSize.Square));
    }

    /// <summary>For buttons of free size only.</summary>
    public void SetFontSize(int fontSize)
    {
        if (UIButtonStyle.buttonSize == ButtonSize.Free)
            SetSize(label!, fontSize);
    }

    public void SetDisableState(bool disabled) => buttonRef!.Interactable = !disabled;

    public void SetStyle(UIButtonStyle style)
    {
        UIButtonStyle = style;
        ApplyTheme();
    }

    /// <summary>Takes the place of the listeners added at run time.</summary>
    public void SetOnClick(ClickBindingOptions options)
    {
        var button = buttonRef!;
        button.Clicked.RemoveAll();
        button.Clicked.AddListener(() => UIThrottler.Throttle(button, options.ThrottleDurationMs, () =>
            {
                AnimateButtonClick();
                options.OnClick?.Invoke();
            }));
    }

    void AnimateButtonClick()
    {
        var preset = UIStyleManager.Instance!.currentTheme.ButtonStyle;
        Tweens.Kill(Transform);
        var side = MathF.Sign(Transform.LocalScale.X);
        Transform.LocalScale = new(side, 1, 1);
        var pressed = 1 - preset.GetButtonAnimationScale(UIButtonStyle.buttonSize);
        var motion = Tweens.Sequence();
        motion.Append(
            Transform.ScaleTo(new System.Numerics.Vector3(side * pressed, pressed, 1), preset.ClickStartAnimationDuration).Ease(Ease.Linear)
        );
        motion.Append(Transform.ScaleTo(new System.Numerics.Vector3(side, 1, 1), preset.ClickEndAnimationDuration).Ease(Ease.Linear));
    }

    /// <summary>A text that is too long for its button shrinks.</summary>
    static void SetSize(TextLabel label, float size)
    {
        label.LargestSize = label.FontSize = size;
        label.SmallestSize = MathF.Min(size, SmallestText);
    }
}
