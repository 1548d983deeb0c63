namespace Quorzel.Engine;

/// <summary>Something the player can operate. Its picture shows whether it is hovered, pressed or disabled.</summary>
public abstract class Control : Component, IPressHandler, IHoverHandler
{
    [Copied]
    bool interactable = true;

    [Copied]
    Tints tints = new();

    [Copied]
    Graphic? target;
    bool isHovered,
        isPressed,
        isResting;

    /// <summary>Switched off, it still takes presses and clicks, so that nothing below gets them, but does nothing.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>Switched off for a moment, after a click for example: it keeps the looks of one that is not.</summary>
    public bool IsResting
    {
        get => isResting;
        set
        {
            isResting = value;
            ShowState();
        }
    }

    public Tints Tints
    {
        get => tints;
        set
        {
            tints = value;
            ShowState();
        }
    }

    /// <summary>Tab passes it over, since the keys have another way to do the same.</summary>
    public bool IsForPointer { get; set; }

    /// <summary>The picture to tint: the object's own unless another is given.</summary>
    [ReturnsAlive]
    public Graphic? Target
    {
        get => target.OrNull() ?? (HasOwner ? Object.Get<Graphic>() : null);
        set
        {
            target = value;
            ShowState();
        }
    }

    /// <summary>Switched on, and not switched off by a group above.</summary>
    public bool IsInteractable
    {
        get
        {
            for (var at = Object; interactable && at is not null; at = at.Parent)
            {
                if (at.Get<TransparencyGroup>() is { IsActiveAndEnabled: true, Interactable: false })
                    return false;
            }
            return interactable;
        }
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        isPressed |= pointer.Button == PointerButton.Left;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        isPressed &= pointer.Button != PointerButton.Left;
        ShowState();
    }

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
        isHovered = true;
        ShowState();
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        isHovered = false;
        ShowState();
    }

    protected override void WhenEnabled() => ShowState();

    protected override void WhenDisabled()
    {
        isHovered = isPressed = false;
        ShowState();
    }

    internal void ShowState()
    {
        if (!HasOwner)
            return;
        var state = State;
        if (Target is { } picture)
            picture.StateTint = tints.For(state);
        foreach (var component in Object.Components.Snapshot())
        {
            if (component is IControlLook look)
                look.Show(state);
        }
    }

    ControlState State =>
        !IsActiveAndEnabled ? ControlState.Normal
        : !IsInteractable && !isResting ? ControlState.Disabled
        : isPressed ? ControlState.Pressed
        : isHovered ? ControlState.Hover
        : ControlState.Normal;
}
