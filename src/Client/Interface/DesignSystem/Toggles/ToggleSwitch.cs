/*
 * Shows a switch and flips it when pressed. Setting Value jumps to the new state in silence, while
 * Toggle, tied to the button at the start, animates the change, vibrates and raises the signal.
 * Both ways store toggleValue before they draw, because the colours and the handle's place are
 * worked out from it. Both also end a motion that is still running, so that two never work on the
 * same parts.
 */
using Quorzel.Haptics;
using SkiaSharp;

namespace Quorzel.Shared.UI.DesignSystem.Toggles;

/// <summary>An on/off switch with a handle that slides.</summary>
public sealed partial class ToggleSwitch : Component
{
    /// <summary>
    /// The distance from the middle to either side: on is 37, off is -37, so the handle travels 74.
    /// </summary>
    const float HandleOffsetPos = 37;
    const double Duration = 0.2;

    static readonly TrackColors on = new(new(0xFF4EA55B), new(0xFF10722A), new(0xFF57915A)),
        off = new(new(0xFF232323), new(0xFF1C1C1C), new(0xFF232323));

    /// <summary>The handle's pictures in both states.</summary>
    public Image? onHandle,
        offHandle;
    public RoundedImage? containerImage;
    public Button? toggleButton;
    public Transform? handle;

    [Copied]
    bool toggleValue = true;
    Sequence? motion;

    /// <summary>Raised when the player has flipped the switch.</summary>
    public Signal onValueChange { get; } = new();

    /// <summary>Setting it shows the state at once, and tells nobody.</summary>
    public bool Value
    {
        get => toggleValue;
        // Draws at once, so the handle, its two pictures and the track have to be assigned before.
        set
        {
            toggleValue = value;
            UpdateVisualsInstant();
        }
    }

    /// <summary>What the player's press does.</summary>
    public void Toggle()
    {
        toggleValue = !toggleValue;
        UpdateVisuals();
        // Raised when the motion has only just begun; listeners that read Value already get the
        // new state.
        onValueChange.Raise();
    }

    protected override void WhenCreated() => UpdateVisualsInstant();

    protected override void WhenStarted() => toggleButton!.Clicked.AddListener(Toggle);

    TrackColors Colors => toggleValue ? on : off;

    float HandlePlace => toggleValue ? HandleOffsetPos : -HandleOffsetPos;

    void UpdateVisualsInstant()
    {
        // A motion left running would overwrite the place and colours set below.
        motion?.Kill();
        handle!.AnchoredPosition = handle.AnchoredPosition with { X = HandlePlace };
        onHandle!.Color = SKColors.White.WithAlpha((byte)(toggleValue ? 255 : 0));
        offHandle!.Color = SKColors.White.WithAlpha((byte)(toggleValue ? 0 : 255));
        Colors.Paint(containerImage!);
    }

    void UpdateVisuals()
    {
        motion?.Kill();
        // toggleValue is already the new state, so the colours to start from are those of the
        // other one. Both delegates of the colour tween capture share, which keeps its progress
        // from 0 to 1.
        var (from, to, share) = (toggleValue ? off : on, Colors, 0f);
        motion = Tweens.Sequence();
        // OutBack carries the handle a little past its place and back again.
        motion.Join(handle!.AnchoredMoveXTo(HandlePlace, Duration).Ease(Ease.OutBack));
        motion.Join(onHandle!.FadeTo(toggleValue ? 1 : 0, Duration).Ease(Ease.OutExpo));
        motion.Join(offHandle!.FadeTo(toggleValue ? 0 : 1, Duration).Ease(Ease.OutExpo));
        motion.Join(
            Tweens
                .To(containerImage!, _ => share, (image, value) => from.Towards(to, share = value).Paint(image), 1, Duration)
                .Ease(Ease.OutExpo)
        );
        QuorzelHaptics.Vibrate(TapticFeedbackType.SelectionFeedback);
    }

    readonly record struct TrackColors(SKColor Top, SKColor Bottom, SKColor Border)
    {
        public void Paint(RoundedImage track)
        {
            track.Gradient = new(Top, Bottom);
            track.OutlineColor = Border;
        }

        public TrackColors Towards(TrackColors end, float share)
        {
            // Keeps the share within the two colours, so that an ease running past its end cannot
            // push a channel out of a byte's range.
            share = Math.Clamp(share, 0, 1);
            return new(Mix(Top, end.Top, share), Mix(Bottom, end.Bottom, share), Mix(Border, end.Border, share));
        }

        /// <summary>
        /// Alpha is not mixed: the result is opaque, as are the colours above. The cast cuts off
        /// fractions: halfway from red 35 to 78 is 56.5 and gives 56.
        /// </summary>
        static SKColor Mix(SKColor a, SKColor b, float share) =>
            new((byte)float.Lerp(a.Red, b.Red, share), (byte)float.Lerp(a.Green, b.Green, share), (byte)float.Lerp(a.Blue, b.Blue, share));
    }
}
