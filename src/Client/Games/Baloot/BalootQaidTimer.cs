using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>A ring that drains while a claim is answered or proved, and closes the popup around it when it is empty.</summary>
sealed class BalootQaidTimer : StateWidget
{
    const float Late = 0.35f,
        Size = 84,
        Width = 10;

    protected override string[] events { get; } = ["change:gs", "change:gs:timeouts", "change:gs:state_tm_constant"];

    public required TurnRing timeImg { get; init; }

    /// <summary>The key of how long a full ring lasts, where the time may have begun before.</summary>
    public string? fullTime { get; init; }

    float stateTimeout;
    bool turnsRed;

    public static SceneObject Build(string? fullTime = null)
    {
        var ring = new TurnRing { Width = Width, TakesRays = false };
        return new Row("Timer", alignment: Alignment.MiddleCenter)
        {
            Children =
            {
                new SceneObject("Ring")
                {
                    Components =
                    {
                        ring,
                        new LayoutElement { PreferredWidth = Size, PreferredHeight = Size },
                        new BalootQaidTimer { timeImg = ring, fullTime = fullTime },
                    },
                },
            },
        };
    }

    public override void Change()
    {
        var left = TimeLeft();
        stateTimeout = fullTime is null ? left : (float)GameStore.Read(fullTime, 0);
        timeImg.Color = TimerPopupUI.NormalColor;
        timeImg.FillAmount = stateTimeout > 0 ? left / stateTimeout : 0;
        turnsRed = timeImg.FillAmount > Late;
    }

    protected override void Step()
    {
        if (timeImg.FillAmount <= 0 || stateTimeout <= 0)
            return;
        timeImg.FillAmount -= Time.Delta / stateTimeout;
        if (turnsRed && timeImg.FillAmount < Late)
            timeImg.Color = TimerPopupUI.RedColor;
        if (timeImg.FillAmount == 0 && PopupsScheduler.GetPopupAround(Object) is { } popup)
            PopupsScheduler.Dismiss(popup.ID);
    }

    static float TimeLeft()
    {
        if (GameStore.Read("qaid_type").ToText() != "")
            return GameStore.GetTimeout((int)GameStore.Read("qaid_caller", -1));
        return GameStore.GetTimeout(GameStore.GetMyIndex()) is > 0 and var mine
            ? mine
            : Enumerable.Range(0, GameStore.GetNumPlayers()).Max(GameStore.GetTimeout);
    }
}
