using System.Globalization;
using Quorzel.Ads.ProgressiveAds;

namespace Quorzel;

/// <summary>Lies on a button that shows adverts: it rests during the pause between two of them, and counts that down.</summary>
public sealed class ProgressiveAdsCooldownTimerButton : Component
{
    public required SceneObject timerObject { get; init; }

    /// <summary>What the button usually says.</summary>
    public required SceneObject mainTextObject { get; init; }
    public required SceneObject loadingCircleObject { get; init; }
    public required Label timerText { get; init; }
    public Button? button { get; init; }

    bool timerEnabled;
    Func<int> calculateTimeLeftInSecondsFunc = () => 0;
    Action? onTimerEndAction;
    int shown = -1;

    public void InitCooldownButton(Func<int> timeLeftInSecondsFunc) => calculateTimeLeftInSecondsFunc = timeLeftInSecondsFunc;

    /// <summary>Asks the server how long the pause lasts, as after each view.</summary>
    /// <param name="hasViewsLeft">Whoever has watched all of them needs no pause.</param>
    /// <param name="isPausing">One of the questions of <see cref="ProgressiveAdsCooldownHelper"/>.</param>
    public void Refresh(bool hasViewsLeft, Func<bool> isPausing, Action? onTimerEnd = null)
    {
        if (!hasViewsLeft || !AdsHelper.AdsCooldownTimerEnabled())
        {
            ToggleLoadingCircle(false);
            ToggleTimer(false, null);
            return;
        }
        ToggleLoadingCircle(true);
        AdsActions.UpdateCooldownTimers(() =>
        {
            if (this == null)
                return;
            ToggleLoadingCircle(false);
            ToggleTimer(isPausing(), onTimerEnd);
        });
    }

    public void ToggleTimer(bool showTimer, Action? onTimerEnd)
    {
        SetInteractable(!showTimer);
        onTimerEndAction = onTimerEnd;
        timerEnabled = showTimer;
        shown = -1;
        timerObject.SetActive(showTimer);
        mainTextObject.SetActive(!showTimer);
    }

    /// <summary>Whoever hides it says next what the button shows instead: <see cref="ToggleTimer"/>.</summary>
    public void ToggleLoadingCircle(bool showLoadingCircle)
    {
        SetInteractable(!showLoadingCircle);
        loadingCircleObject.SetActive(showLoadingCircle);
        if (!showLoadingCircle)
            return;
        mainTextObject.SetActive(false);
        timerObject.SetActive(false);
    }

    protected override void Step()
    {
        if (!timerEnabled)
            return;
        var left = calculateTimeLeftInSecondsFunc();
        if (left != shown)
            timerText.Text = string.Create(CultureInfo.InvariantCulture, $"{left / 60 % 60:D2}:{left % 60:D2}");
        shown = left;
        if (left > 0)
            return;
        var ended = onTimerEndAction;
        ToggleTimer(false, null);
        ended?.Invoke();
    }

    void SetInteractable(bool value)
    {
        if (button != null)
            button.Interactable = value;
    }
}
