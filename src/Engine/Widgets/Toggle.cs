namespace Quorzel.Engine;

/// <summary>Is switched on and off by a click.</summary>
public class Toggle : Control, IClickHandler
{
    [Copied]
    bool isOn;

    [Copied]
    SceneObject? mark;

    [Copied]
    ToggleGroup? group;

    /// <summary>Setting another value raises <see cref="ValueChanged"/>.</summary>
    public bool IsOn
    {
        get => isOn;
        set => Switch(value, silently: false);
    }

    /// <summary>Shown only while it is on.</summary>
    public SceneObject? Mark
    {
        get => mark.OrNull();
        set
        {
            mark = value;
            Mark?.SetActive(isOn);
        }
    }

    /// <summary>At most one toggle of a group is on.</summary>
    public ToggleGroup? Group
    {
        get => group.OrNull();
        set
        {
            Group?.Remove(this);
            group = value;
            if (HasOwner)
                Group?.Add(this);
        }
    }

    public UiEvent<bool> ValueChanged { get; set; } = [];

    public void SetSilently(bool on) => Switch(on, silently: true);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractable && pointer.Button == PointerButton.Left)
            IsOn = !IsOn;
    }

    protected override void WhenCreated()
    {
        Group?.Add(this);
        Mark?.SetActive(isOn);
    }

    protected override void WhenDestroyed() => Group?.Remove(this);

    internal void Switch(bool on, bool silently)
    {
        if (isOn == on)
            return;
        if (HasOwner)
            Group?.Add(this);
        if (!on && Group is { AllowsNone: false } strict && !strict.HasOtherOn(this))
            return;
        isOn = on;
        Mark?.SetActive(on);
        if (!HasOwner)
            return;
        if (on)
            Group?.SwitchOffOthers(this, silently);
        if (!silently)
            ValueChanged.Raise(on);
    }
}
