using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.EstimationWaitingTimerPopUp>("Prefabs/Popups/Games/Estimation/EstimationDashCallWaiting")]

namespace Quorzel;

/// <summary>Tells that the others still think about a dash call.</summary>
sealed class EstimationWaitingTimerPopUp : StateWidget, ITemplate
{
    const float Late = 0.35f;

    protected override string[] events { get; } = ["change:gs", "change:gs:timeouts", "change:gs:state_tm_constant"];

    public required Image timeImg { get; init; }

    float stateTimeout;

    public static SceneObject Build()
    {
        var rest = QuestionPopup.Rest();
        var panel = TablePopup.Panel("EstimationDashCallWaiting");
        panel.Group.Padding = new(Theme.Space.Inside);
        panel.Group.Spacing = Theme.Space.BetweenBlocks;
        panel.Components.Add(new EstimationWaitingTimerPopUp { timeImg = rest });
        panel.Children.Add(QuestionPopup.TimeLeft(rest));
        panel.Children.Add(TablePopup.Text("estimation.dash.waiting"));
        return panel;
    }

    public override void Change()
    {
        if (
            !GameStore.InState("blind_dashing")
            || (GameStore.Read("made_dash_call") ?? new JArray()).All(hasAnswered => (bool?)hasAnswered == true)
        )
            Object.SetActive(false);
    }

    protected override void WhenEnabled()
    {
        (timeImg.Color, timeImg.FillAmount, stateTimeout) = (TimerPopupUI.NormalColor, 1, GameStore.GetGameSpeed());
        base.WhenEnabled();
    }

    protected override void Step()
    {
        timeImg.FillAmount = stateTimeout > 0 ? timeImg.FillAmount - Time.Delta / stateTimeout : 0;
        if (timeImg.FillAmount <= 0)
            Object.SetActive(false);
        else if (timeImg.FillAmount < Late)
            timeImg.Color = TimerPopupUI.RedColor;
    }
}
