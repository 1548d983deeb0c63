namespace Quorzel.Interface;

/// <summary>Draws its object in front of the screen around it, whenever it is shown.</summary>
sealed class BringForward : Component
{
    protected override void WhenEnabled() => Canvas.Raise(Object);
}
