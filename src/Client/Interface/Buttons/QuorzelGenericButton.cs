using System.Numerics;
using Quorzel.Haptics;

namespace Quorzel;

/// <summary>The button of nearly every screen. It shrinks while pressed, and rests for a moment after each click.</summary>
public partial class QuorzelGenericButton : Component, IPressHandler
{
    public Button? btn;

    /// <summary>The button's face.</summary>
    public Image? img;
    public Label? label;
    public bool useNewVibrations;
    public TapticFeedbackType vibrationType = TapticFeedbackType.ImpactFeedbackLight;

    Sprite? originalSprite;
    bool isPressed;

    public virtual bool interactable
    {
        get => FindButton().Interactable;
        set
        {
            FindButton().Interactable = value;
            AnimateButton(false);
        }
    }

    /// <summary>Takes the place of the listeners added at run time.</summary>
    public void OnClick(EventsManager.GenericFunction? callback, bool withThrottle = true, int throttleDuration = 500) =>
        EventsManager.Throttle(FindButton(), callback, withThrottle ? throttleDuration : 0);

    public void OnClickAction(Action? callback, bool withThrottle = true, int throttleDuration = 500) =>
        EventsManager.ThrottleAction(FindButton(), callback, withThrottle ? throttleDuration : 0);

    public void OnClickWithNoThrottle(Action action)
    {
        RemoveAllOnClickListeners();
        FindButton().Clicked.AddListener(action);
    }

    public void RemoveAllOnClickListeners() => FindButton().Clicked.RemoveAll();

    /// <summary>Without the movement that <see cref="interactable"/> makes.</summary>
    public void ToggleButtonInteractibility(bool interactable) => FindButton().Interactable = interactable;

    /// <summary>None gives the button its own picture back.</summary>
    public void ChangeButtonColor(Sprite? sprite = null)
    {
        if (img != null)
            img.Sprite = sprite.OrNull() ?? originalSprite;
    }

    /// <summary>Takes the place of the term that the button was made with.</summary>
    public void SetText(string? text)
    {
        if (label == null)
            return;
        label.Object.Get<LocalizedText>()?.DestroyNow();
        label.Text = text ?? "";
        label.Object.SetActive(label.Text != "");
    }

    public Image? GetButtonImage() => img.OrNull();

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Left || !FindButton().IsInteractable)
            return;
        isPressed = true;
        AnimateButton(true);
        if (useNewVibrations)
            QuorzelHaptics.Vibrate(vibrationType);
        if (onSuccess is not null)
            StartHold();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left)
            Release();
    }

    protected override void WhenCreated()
    {
        FindButton();
        img = img.OrNull() ?? Object.Get<Image>();
        originalSprite = img.OrNull()?.Sprite;
        // One that is only growing in rests at its full size.
        absScale = Transform.LocalScale.X == 0 ? Vector3.One : Vector3.Abs(Transform.LocalScale);
    }

    Button FindButton() => btn.OrNull() ?? (btn = Object.GetOrAdd<Button>());
}
