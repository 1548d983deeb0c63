namespace Quorzel.Interface;

/// <summary>Paints a button's face, and lets all of the button pale while it is disabled.</summary>
sealed class ButtonFace : Component, IControlLook
{
    /// <summary>For the button beside it, whose tint would pale the face twice.</summary>
    public static readonly Tints Tints = new() { Disabled = new(1, 1, 1) };

    [Copied]
    Surface surface;

    [Copied]
    bool isDisabled;

    public Surface Surface
    {
        get => surface;
        set
        {
            surface = value;
            Paint();
        }
    }

    public void Show(ControlState state)
    {
        if (isDisabled == (state == ControlState.Disabled))
            return;
        isDisabled = !isDisabled;
        Paint();
    }

    void Paint()
    {
        // Of a button that is being destroyed, parts are gone already.
        if (Object.Get<RoundedImage>() is not { } face || Object.Get<TransparencyGroup>() is not { } group)
            return;
        (surface with { Shadow = isDisabled ? null : surface.Shadow }).Cover(face);
        group.Alpha = isDisabled ? Theme.States.DisabledAlpha : 1;
    }
}
