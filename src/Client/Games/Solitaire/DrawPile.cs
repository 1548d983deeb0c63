namespace Quorzel;

/// <summary>Closed cards beside the others, which answer a click.</summary>
public abstract class DrawPile : StateWidget, IWorldPressHandler
{
    const double BetweenClicks = 0.25;
    const float Pressed = 0.87f,
        PressLasts = 0.1f;

    double clickedAt = double.MinValue;

    protected abstract void Click();

    void IWorldPressHandler.OnWorldPress()
    {
        if (!FinishGameButton.IsRacing || Time.SinceStart - clickedAt < BetweenClicks || !RaycastInputController.CanRaycast(""))
            return;
        clickedAt = Time.SinceStart;
        Tweens.Sequence().Append(Transform.ScaleTo(Pressed, PressLasts)).Append(Transform.ScaleTo(1, PressLasts));
        Click();
    }
}
