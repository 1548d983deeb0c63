/*
 * Carries the plain values of a popup between runs. The constructor copies them from a BasePopup,
 * and ToPopup makes a new one from them. Texts, buttons and callbacks are not copied. Parameters
 * are not either: ToPopup asks PopupsActionsBuilder for them when the snooze options are marked as
 * cached, and otherwise leaves them empty.
 */
using SkiaSharp;

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>What the device keeps of a popup that waits. The rest is made again from the server's message.</summary>
sealed class PopupRecord
{
    public string? ID = "";
    public string? PrefabPath;
    public bool CloseBackground = true;
    public bool CloseButton = true;
    public bool BlurBackground;
    /// <summary>
    /// Read from a fresh popup, so this default follows the one in BasePopup.
    /// </summary>
    public Channels BackgroundColor = new(new BasePopup("").BackgroundColor);
    public Motion OpenAnimation = new(PopupAnimation.PopupAnimationTween.ScaleUp);
    public Motion DismissAnimation = new(PopupAnimation.PopupAnimationTween.ScaleDown);
    public SnoozeOptions? SnoozeOptions;

    /// <summary>
    /// Leaves the initial values above in force for each field that is not set afterwards.
    /// </summary>
    public PopupRecord() { }

    public PopupRecord(BasePopup popup)
    {
        ID = popup.ID;
        PrefabPath = popup.TemplatePath;
        CloseBackground = popup.CloseBackground;
        CloseButton = popup.CloseButton;
        BlurBackground = popup.BlurBackground;
        BackgroundColor = new(popup.BackgroundColor);
        // Only the kind is kept; OnStart, OnPlay and OnComplete are lost.
        OpenAnimation = new(popup.OpenAnimation.AnimationTween);
        DismissAnimation = new(popup.DismissAnimation.AnimationTween);
        // The same object, not a copy: a later change to it shows in both.
        SnoozeOptions = popup.SnoozeOptions;
    }

    /// <exception cref="Newtonsoft.Json.JsonException">The server's message cannot be understood.</exception>
    public BasePopup ToPopup() =>
        new(ID ?? "")
        {
            TemplatePath = PrefabPath,
            CloseBackground = CloseBackground,
            CloseButton = CloseButton,
            BlurBackground = BlurBackground,
            BackgroundColor = BackgroundColor.ToColor(),
            OpenAnimation = new(OpenAnimation.AnimationTween),
            DismissAnimation = new(DismissAnimation.AnimationTween),
            SnoozeOptions = SnoozeOptions,
            Parameters = (
                SnoozeOptions is { Cached: true } ? PopupsActionsBuilder.BuildParameters(ID ?? "", SnoozeOptions.CustomData) : null
            ) ?? new(),
        };

    /// <summary>
    /// A colour as four plain bytes, in the order that SKColor's constructor takes them.
    /// </summary>
    public record struct Channels(byte r, byte g, byte b, byte a)
    {
        public Channels(SKColor color)
            : this(color.Red, color.Green, color.Blue, color.Alpha) { }

        public readonly SKColor ToColor() => new(r, g, b, a);
    }

    public record struct Motion(PopupAnimation.PopupAnimationTween AnimationTween);
}
