namespace Quorzel.Interface;

/// <summary>Lets all of a piece pale while the control beside it is disabled.</summary>
sealed class DisabledFade : Component, IControlLook
{
    public void Show(ControlState state)
    {
        // Of a piece that is being destroyed, parts are gone already.
        if (Object.Get<TransparencyGroup>() is { } group)
            group.Alpha = state == ControlState.Disabled ? Theme.States.DisabledAlpha : 1;
    }
}
