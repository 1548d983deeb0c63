namespace Quorzel;

/// <summary>An on/off switch whose pictures change with its state. The handle's picture says which that is.</summary>
public sealed class QuorzelGenericToggle : Component
{
    const double Duration = 0.2;
    const string OnSlide = "GToggleMoveOn",
        OffSlide = "GToggleMoveOff";

    public Image? movingToggle;

    /// <summary>The handle's.</summary>
    public Sprite? onSprite,
        offSprite;

    /// <summary>The track's.</summary>
    public Sprite? offToggleSprite,
        onToggleSprite;
    public Button? thisButton;

    /// <summary>The button's own picture unless another is given.</summary>
    public Image? track;
    public float onXPos = -70,
        offXPos = 70;

    [Copied]
    bool isInteractable;
    bool state;

    /// <summary>Setting it shows the state at once, and tells nobody.</summary>
    public bool isOn
    {
        get => state;
        set => ForceToggle(value);
    }

    public bool interactable
    {
        get => isInteractable;
        set => thisButton!.Interactable = isInteractable = value;
    }

    public void ForceToggle(bool state)
    {
        this.state = state;
        Tweens.Kill((state ? OffSlide : OnSlide) + Object.Name);
        ShowSprites(state);
        var handle = movingToggle!.Transform;
        handle.AnchoredPosition = handle.AnchoredPosition with { X = state ? onXPos : offXPos };
    }

    /// <summary>Adds to the listeners: with two of them a click flips the switch twice.</summary>
    public void AddListener(Action<bool>? callBack = null) => thisButton!.Clicked.AddListener(() => Toggle(callBack));

    public void Toggle(Action<bool>? callBack)
    {
        var turnsOn = !ShowsOn;
        ShowSprites(turnsOn);
        movingToggle!.Transform.AnchoredMoveXTo(turnsOn ? onXPos : offXPos, Duration).WithId((turnsOn ? OnSlide : OffSlide) + Object.Name);
        state = ShowsOn;
        callBack?.Invoke(state);
    }

    protected override void WhenCreated() => state = ShowsOn;

    bool ShowsOn => movingToggle!.Sprite == onSprite;

    void ShowSprites(bool on)
    {
        movingToggle!.Sprite = on ? onSprite : offSprite;
        (track.OrNull() ?? thisButton!.Object.Get<Image>()!).Sprite = on ? onToggleSprite : offToggleSprite;
    }
}
