using Newtonsoft.Json.Linq;

namespace Quorzel.RunningGamePopup;

public interface IState
{
    void Handle(JObject game);
}

/// <summary>A label rises, and the ring of the time left runs.</summary>
public sealed class MyTurnState(SceneObject turnIndicator, SceneObject turnTimerCircle) : IState
{
    internal const float Raised = 104;

    const float Duration = 0.5f;

    public void Handle(JObject game)
    {
        if (turnTimerCircle.ActiveSelf)
            return;
        turnTimerCircle.SetActive(true);
        turnIndicator.SetActive(true);
        Move(turnIndicator, Raised);
    }

    internal static Tween Move(SceneObject label, float height)
    {
        Tweens.Kill(label.Transform);
        return label.Transform.AnchoredMoveTo(new(0, height), Duration).Ease(Ease.OutBack);
    }
}

public sealed class NotMyTurnState(SceneObject turnIndicator, SceneObject turnTimerCircle) : IState
{
    public void Handle(JObject game)
    {
        if (!turnTimerCircle.ActiveSelf)
            return;
        turnTimerCircle.SetActive(false);
        MyTurnState.Move(turnIndicator, 0).OnComplete(() => turnIndicator.SetActive(false));
    }
}
