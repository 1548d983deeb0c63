using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>A bar in a popup that counts down the player's own time, and closes the popup when it is over.</summary>
sealed class TimerPopupUI : StateWidget
{
    const float Late = 0.35f;

    public static readonly SkiaSharp.SKColor RedColor = DesignConsts.ConvertColor("#db1f2a"),
        NormalColor = DesignConsts.ConvertColor("#f6a700");

    protected override string[] events { get; } = ["change:gs", "change:gs:timeouts", "change:gs:state_tm_constant"];

    /// <summary>Shows the same share as the timer at the player's picture.</summary>
    public bool usePlayerTimer;
    public Image? timeImg;

    float stateTimeout;

    public override void Change()
    {
        timeImg!.Color = NormalColor;
        stateTimeout = GameStore.GetTimeout(GameStore.GetMyIndex());
        if (!usePlayerTimer)
            timeImg.FillAmount = stateTimeout;
        else
            (timeImg.FillAmount, stateTimeout) = (TurnTime.Share(stateTimeout, TurnTime.Full), TurnTime.Full);
    }

    protected override void WhenCreated() => timeImg!.FillAmount = 0;

    protected override void Step()
    {
        if (timeImg!.FillAmount <= 0 || stateTimeout <= 0)
            return;
        timeImg.FillAmount -= Time.Delta / stateTimeout;
        if (timeImg.FillAmount >= Late)
            return;
        timeImg.Color = RedColor;
        if (timeImg.FillAmount == 0 && PopupsScheduler.GetPopupAround(Object) is { } popup)
            PopupsScheduler.Dismiss(popup.ID);
    }
}
